using Engine.UI;

namespace Mewkin2;

/// <summary>Something of the interface that a lesson can let stand out.</summary>
public interface IUIHighlight
{
    RectTransform? RectTransform { get; }
    void StartHighlight();
    void EndHighlight();
}
