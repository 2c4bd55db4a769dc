namespace Engine.Rendering;

/// <summary>How strong each effect over the picture is.</summary>
public record struct EffectValues()
{
    /// <summary>Darkens everything but the renderers and graphics that are marked to stay bright; 1 is black.</summary>
    public float Darkness;

    /// <summary>Blurs the world towards the top and the bottom of the picture, as in photographs of small models.</summary>
    public float TiltShift;

    /// <summary>The height that stays sharp, from 0 at the bottom to 1.</summary>
    public float Focus = 0.45f;

    /// <summary>0 leaves only greys, 1 changes nothing.</summary>
    public float Saturation = 1;
    public float Contrast = 1;
    public float Brightness = 1;

    /// <summary>Below 0 the world turns bluish, above it golden.</summary>
    public float Warmth;

    internal readonly bool GradesColors => (Saturation, Contrast, Brightness, Warmth) != (1, 1, 1, 0);
}
