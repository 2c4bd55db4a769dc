/*
 * Walks the canvases from last to first, and the pieces of each likewise, so the first graphic to
 * pass the tests is the answer. A nested canvas is searched at its own place among the pieces, by
 * the same method.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Finds what a finger touches: the last drawn graphic there that takes touches.</summary>
public static class Touchables
{
    public static Graphic? At(Vector2 screen)
    {
        var canvases = UiWorld.Current.SortedCanvases();
        for (var i = canvases.Count - 1; i >= 0; i--)
            if (canvases[i].StandsAlone && canvases[i].IsOnScreen && Find(canvases[i], screen) is { } hit)
                return hit;
        return null;
    }

    static Graphic? Find(Canvas canvas, Vector2 screen)
    {
        var content = canvas.Content;
        // Has to come before Pieces is read, as graphics may have joined or left since the order
        // was last built.
        content.Refresh();
        var world = Canvas.FromScreen(canvas.Transform, screen);
        var pieces = content.Pieces;
        for (var i = pieces.Length - 1; i >= 0; i--)
        {
            ref readonly var piece = ref pieces[i];
            if (piece.Nested is { } nested)
            {
                // A miss inside the nested canvas doesn't end the search; it goes on with the
                // pieces beneath.
                if (Find(nested, screen) is { } inner)
                    return inner;
            }
            else if (piece.Graphic is { TouchTarget: true, ActiveAndEnabled: true } graphic && content.Limits.Blocks(piece.Group)
                && graphic.Contains(graphic.Rect.ToLocal(world))
                && content.Limits.LetsThrough(piece.Clip, world) && PassesFilters(graphic, screen))
                return graphic;
        }
        return null;
    }

    static bool PassesFilters(Graphic graphic, Vector2 screen)
    {
        // Climbs to the root, beyond the canvas too: one refusing filter rules out the graphic,
        // not what lies beneath it.
        for (var t = (Transform?)graphic.Transform; t is not null; t = t.Parent)
        {
            var components = t.Owner.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is ITouchFilter filter && components[i].ActiveAndEnabled && !filter.LetsThrough(screen))
                    return false;
        }
        return true;
    }
}
