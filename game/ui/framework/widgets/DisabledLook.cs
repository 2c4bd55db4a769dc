using Engine.Rendering;
using Engine.Text;
using Engine.UI;

/// <summary>What one graphic wears while its button can't be pressed.</summary>
[Serializable]
public sealed class DisabledLook
{
    public Graphic graphic = null!;
    public Color color = Color.White;

    /// <summary>Only for images; without one they keep their own.</summary>
    public Sprite? sprite;

    /// <summary>Only for labels; without one they keep their own.</summary>
    public TextStyle? style;

    /// <summary>Puts it on, and the next time off again; meanwhile the other look is kept here.</summary>
    public void Swap()
    {
        (graphic.Color, color) = (color, graphic.Color);
        if (graphic is Image image && sprite is { } picture)
            (sprite, image.Sprite) = (image.Sprite, picture);
        if (graphic is Label label && style is { } other)
            (style, label.Style) = (label.Style, other);
    }
}
