using System.Numerics;

namespace Engine.Text;

public enum TextAlign { Left, Center, Right }

public enum TextPlace { Top, Middle, Bottom }

/// <summary>What to do with a text that is larger than its box.</summary>
public enum TextOverflow
{
    /// <summary>It runs over the edge.</summary>
    Show,

    /// <summary>It ends with "…" at the last place that fits.</summary>
    Ellipsis,

    /// <summary>It gets smaller, down to <see cref="TextStyle.SmallestSize"/>.</summary>
    Shrink,
}

/// <summary>How a text looks before its tags have their say. Lengths are in the units of the text's box.</summary>
[Serializable]
public record struct TextStyle
{
    public TextStyle() { }

    public FontWeight Weight = FontWeight.Bold;
    public float Size = 36;
    public Color Color = Color.White;
    public float LineHeight = 1.35f;

    /// <summary>Added after every character.</summary>
    public float Spacing;

    public TextAlign Align;
    public TextPlace Place;
    public bool Wrap = true;
    public bool RichText = true;
    public TextOverflow Overflow;
    public float SmallestSize = 20;
    public float Outline;
    public Color OutlineColor = Color.White;
    public Vector2 ShadowOffset;
    public Color ShadowColor = Color.Clear;
}
