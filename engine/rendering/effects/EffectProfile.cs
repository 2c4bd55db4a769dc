namespace Engine.Rendering;

/// <summary>An authored look: the effects that it sets, each to how much. What it leaves out stays as it is.</summary>
public sealed class EffectProfile : DataAsset
{
    public float? Darkness, TiltShift, Focus, Saturation, Contrast, Brightness, Warmth;

    internal void Blend(ref EffectValues into, float weight)
    {
        Blend(ref into.Darkness, Darkness, weight);
        Blend(ref into.TiltShift, TiltShift, weight);
        Blend(ref into.Focus, Focus, weight);
        Blend(ref into.Saturation, Saturation, weight);
        Blend(ref into.Contrast, Contrast, weight);
        Blend(ref into.Brightness, Brightness, weight);
        Blend(ref into.Warmth, Warmth, weight);
    }

    static void Blend(ref float value, float? wanted, float weight)
    {
        if (wanted is { } target)
            value = float.Lerp(value, target, weight);
    }
}
