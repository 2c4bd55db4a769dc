namespace Mewkin2;

/// <summary>How strongly a joint turns to what it aims at.</summary>
/// <param name="weight">Fades the whole aim in and out.</param>
/// <param name="localWeight">What the request asks for.</param>
/// <param name="globalWeight">What the joint gives.</param>
/// <param name="overrideWeightValue">Stands in for the two above, to the extent of the next value.</param>
/// <param name="relative">At 1 the aim comes on top of the animation, at 0 it takes its place.</param>
public readonly record struct AimValues(
    float weight, float localWeight, float globalWeight, float overrideWeightValue, float overrideWeightRate,
    float rotationPitch, float rotationYaw, float relative)
{
    public float Strength => weight * float.Lerp(localWeight * globalWeight, overrideWeightValue, Math.Clamp(overrideWeightRate, 0f, 1f));

    public static AimValues Lerp(in AimValues a, in AimValues b, float share) => new(
        float.Lerp(a.weight, b.weight, share),
        float.Lerp(a.localWeight, b.localWeight, share),
        float.Lerp(a.globalWeight, b.globalWeight, share),
        float.Lerp(a.overrideWeightValue, b.overrideWeightValue, share), float.Lerp(a.overrideWeightRate, b.overrideWeightRate, share),
        float.Lerp(a.rotationPitch, b.rotationPitch, share),
        float.Lerp(a.rotationYaw, b.rotationYaw, share),
        float.Lerp(a.relative, b.relative, share));
}
