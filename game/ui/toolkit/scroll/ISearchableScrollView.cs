using Engine.UI;

namespace Vorneth.CanvasUIExtension;

/// <summary>A list in which something can be found by its key, such as by lessons that point at it.</summary>
public interface ISearchableScrollView<in T>
{
    int DataListCount { get; }
    bool IsInitialized { get; }

    /// <summary>Its place in the list, or -1.</summary>
    int GetIndex(T key, int listId = 0);

    /// <summary>What shows it at present, if it is in view.</summary>
    RectTransform? GetElement(T key, int listId = 0);
}
