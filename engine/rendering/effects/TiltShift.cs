namespace Engine.Rendering;

/// <summary>Blurs the world towards the top and the bottom of the picture, as in photographs of small models.</summary>
public static class TiltShift
{
    /// <summary>0 is off, 1 the full blur at the edges.</summary>
    public static float Strength { get; set; }

    /// <summary>The height that stays sharp, from 0 at the bottom to 1.</summary>
    public static float Focus { get; set; } = 0.45f;

    /// <summary>How far from there, of the whole height, the blur begins, and where it is complete.</summary>
    public static float Begin { get; set; } = 0.2f;
    public static float Full { get; set; } = 0.6f;
}
