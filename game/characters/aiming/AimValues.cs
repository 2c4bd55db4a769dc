namespace Mewkin2;

/// <summary>How strongly a joint turns to what it aims at.</summary>
/// <param name="Weight">Fades the whole aim in and out.</param>
/// <param name="LocalWeight">What the request asks for.</param>
/// <param name="GlobalWeight">What the joint gives.</param>
/// <param name="OverrideWeightValue">Stands in for the two above, to the extent of the next value.</param>
/// <param name="Relative">At 1 the aim comes on top of the animation, at 0 it takes its place.</param>
public readonly record struct AimValues(
    float Weight, float LocalWeight, float GlobalWeight, float OverrideWeightValue, float OverrideWeightRate, float Pitch, float Yaw, float Relative)
{
    public float Strength => Weight * float.Lerp(LocalWeight * GlobalWeight, OverrideWeightValue, Math.Clamp(OverrideWeightRate, 0f, 1f));

    public static AimValues Lerp(in AimValues a, in AimValues b, float share) => new(
        float.Lerp(a.Weight, b.Weight, share), float.Lerp(a.LocalWeight, b.LocalWeight, share), float.Lerp(a.GlobalWeight, b.GlobalWeight, share),
        float.Lerp(a.OverrideWeightValue, b.OverrideWeightValue, share), float.Lerp(a.OverrideWeightRate, b.OverrideWeightRate, share),
        float.Lerp(a.Pitch, b.Pitch, share), float.Lerp(a.Yaw, b.Yaw, share), float.Lerp(a.Relative, b.Relative, share));
}
