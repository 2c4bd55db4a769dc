using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>Gives things names by which lessons find them.</summary>
public static partial class Kit
{
    public static Button Marked(this Button button, MarkerName name)
    {
        button.Owner.Add<ButtonMarker>().key = name;
        return button;
    }

    public static ScrollView Marked(this ScrollView list, MarkerName name)
    {
        list.Owner.Add<ScrollViewMarker>().key = name;
        return list;
    }

    /// <summary>For what is only looked at.</summary>
    public static SceneObject Marked(this SceneObject part, MarkerName name)
    {
        part.Add<RectTransformMarker>().key = name;
        return part;
    }

    /// <summary>For a button of a list's cell.</summary>
    public static Button Marked(this Button button, ChildMarkerName name)
    {
        button.Owner.Add<ChildButtonMarker>().key = name;
        return button;
    }
}
