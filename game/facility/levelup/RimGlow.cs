/*
 * Fades the rim colour of a set of renderers to a given glow, holds it, and fades it back. Play
 * first reads each material's rim values, sets power and lift in one step, and lets only the
 * colour run through the local Fade. Whether the fades end, are cancelled or throw, the finally
 * block writes the values it read back.
 */
using Engine.Rendering;

namespace Mewkin2;

static class RimGlow
{
    static readonly int RimFresnelPower = Shader.Id("_RimFresnelPower"), RimLift = Shader.Id("_RimLift");

    /// <summary>Lets things shine, and leaves them as they were.</summary>
    public static async Task Play(IEnumerable<Renderer> renderers, FacilityLevelupSetting.RimSetting look, CancellationToken token)
    {
        // ToArray fixes the set once: materials[i] and before[i] are paired by index from here on.
        var materials = renderers.Where(static renderer => renderer.IsAlive() && renderer.SharedMaterial is not null)
            .Select(static renderer => renderer.Material!).ToArray();
        var before = Array.ConvertAll(materials, static material => (
            Color: material.GetVector(ShaderPropertyId._RimColor), Power: material.GetVector(RimFresnelPower).X,
            Lift: material.GetVector(RimLift).X));
        var glow = new Vector4(look.RimColor.R, look.RimColor.G, look.RimColor.B, look.RimColor.A);
        foreach (var material in materials)
        {
            material.Set(RimFresnelPower, look.rimFresnelPower);
            material.Set(RimLift, look.rimLift);
        }
        try
        {
            await Fade(look.rimStartCurve, static share => share);
            await Wait.Seconds(look.bloomWaitTime, token);
            // The share is turned round, so a curve that rises takes the glow away: at 0.25 the
            // colour is still 0.75 of the way to the glow.
            await Fade(look.rimEndEase, static share => 1f - share);
        }
        finally
        {
            for (var i = 0; i < materials.Length; i++)
            {
                materials[i].Set(ShaderPropertyId._RimColor, before[i].Color);
                materials[i].Set(RimFresnelPower, before[i].Power);
                materials[i].Set(RimLift, before[i].Lift);
            }
        }

        async Task Fade(Curve curve, Func<float, float> share) => await Tweens.FromTo(0f, curve.Duration, curve.Duration, time =>
        {
            for (var i = 0; i < materials.Length; i++)
                materials[i].Set(
                    ShaderPropertyId._RimColor,
                    Vector4.Lerp(before[i].Color, glow, share(Math.Clamp(curve.Evaluate(time), 0f, 1f))));
        }).Ease(Ease.Linear).EndWith(token);
    }
}
