/*
 * Holds helpers that load interface sprites and build rects, labels and scrolling lists in code.
 * Box is the base for placed elements, and List puts a clipped scroll area with a growing column
 * of rows on top of it. Callers add their rows to the layout group that List returns, not to the
 * outer box.
 */
using System.Numerics;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;

namespace App.Shows;

/// <summary>Short ways to put a page of the interface together.</summary>
static class Page
{
    public static readonly Color Ink = Color.Hex("#6B4A32");

    /// <summary>A surface of the game's own interface.</summary>
    public static Sprite Skin(string name)
    {
        // Mounts before loading, so a page can ask for a sprite without any set-up of its own.
        LocalContent.Mount();
        return Assets.Load<Sprite>("ui/kit/" + name);
    }

    public static Sprite Icon(string name)
    {
        LocalContent.Mount();
        return Assets.Load<Sprite>("ui/icon/" + name);
    }

    /// <summary>A list that scrolls, with soft ends; what it gives back holds the rows.</summary>
    public static T List<T>(Transform panel, Vector2 at, Vector2 size) where T : LayoutGroup
    {
        // Anchored to the middle of the panel's top edge, so the offset counts from there.
        var list = Box<TouchArea>("List", panel, new Vector2(0.5f, 1), at, size);
        list.Owner.Add<RectClip>().Softness = new Vector2(0, 24);
        var scroll = list.Owner.Add<ScrollRect>();
        scroll.Horizontal = false;
        var rows = SceneObject.Rect("Rows", list.Transform).Add<T>();
        // The 24 units of padding at both ends match the softness of the clip, so the first and
        // last rows can rest clear of the fade.
        rows.Padding = new Vector4(8, 24, 8, 24);
        rows.Owner.Add<SizeFitter>().Vertical = FitMode.Preferred;
        var content = rows.Owner.RectTransform;
        // The content spans the list's width and hangs from its top edge. With the pivot at the
        // top, it grows downwards as the fitter sets its height from the rows.
        content.AnchorMin = new Vector2(0, 1);
        content.AnchorMax = Vector2.One;
        content.Pivot = new Vector2(0.5f, 1);
        content.SizeDelta = Vector2.Zero;
        scroll.Content = content;
        return rows;
    }

    public static T Box<T>(string name, Transform parent, Vector2 anchor, Vector2 at, Vector2 size) where T : Component
    {
        var rect = SceneObject.Rect(name, parent).RectTransform;
        // Both anchors are the same point, so SizeDelta is the size itself and not a margin to the
        // parent.
        rect.AnchorMin = anchor;
        rect.AnchorMax = anchor;
        rect.SizeDelta = size;
        rect.AnchoredPosition = at;
        return rect.Owner.Add<T>();
    }

    /// <summary>
    /// Slicing keeps the corners whole at any size; it goes by the border stored in the sprite.
    /// </summary>
    public static void Dress(Image image, Sprite skin) => (image.Sprite, image.Kind) = (skin, ImageKind.Sliced);

    public static Label Write(string name, Transform parent, string text, float size, Color color, TextStyle? style = null)
    {
        var label = SceneObject.Rect(name, parent).Add<Label>();
        label.Rect.Stretch();
        (label.Text, label.Color, label.TouchTarget) = (text, color, false);
        // The style is copied with a new size and alignment, so whatever the caller set for those
        // is overridden, while its own style object stays as it was.
        label.Style = (style ?? new TextStyle()) with { Size = size, Align = TextAlign.Center, Place = TextPlace.Middle };
        return label;
    }
}
