using Engine.UI;

namespace Authoring.Screens;

/// <summary>Where something lies in what holds it, in units of the layout. Positions count from the anchor, y upwards.</summary>
public readonly record struct Place(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Size)
{
    /// <summary>From the middle.</summary>
    public static Place Center(float x, float y, float width, float height) => At(0.5f, 0.5f, x, y, width, height);

    /// <summary>From a point of the holder, given in fractions, to the same point of the thing.</summary>
    public static Place At(float across, float up, float x, float y, float width, float height)
    {
        var anchor = new Vector2(across, up);
        return new Place(anchor, anchor, anchor, new Vector2(x, y), new Vector2(width, height));
    }

    /// <summary>The whole holder, up to margins; negative ones reach beyond it.</summary>
    public static Place Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
        => new(
            Vector2.Zero, Vector2.One, new Vector2(0.5f), new Vector2(left - right, bottom - top) / 2,
            new Vector2(-left - right, -bottom - top));

    /// <summary>A band across the holder's top.</summary>
    public static Place Top(float from, float height, float margin = 0)
        => new(new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1), new Vector2(0, -from), new Vector2(-2 * margin, height));

    /// <summary>A band across the holder's bottom.</summary>
    public static Place Bottom(float from, float height, float margin = 0)
        => new(Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), new Vector2(0, from), new Vector2(-2 * margin, height));

    /// <summary>From top to bottom in the middle; on wide screens it stays a column.</summary>
    public static Place Column(float width, float bottom, float top)
        => new(
            new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0.5f), new Vector2(0, (bottom - top) / 2),
            new Vector2(width, -bottom - top));

    public void Apply(RectTransform rect)
    {
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = (AnchorMin, AnchorMax, Pivot, Size);
        rect.AnchoredPosition = Position;
    }
}
