/*
 * Shows, hides and fades whatever renders at or below a bound object. OnCreate gathers the
 * renderers and their materials once; keys then work through SetValue and the fading clip through
 * SetAlpha, both on those lists. Visibility and alpha are separate, so an object that is hidden
 * and shown again keeps its alpha. Renderers added below the object later aren't reached.
 */
using Engine.Rendering;
using Vorneth.Sequences;

namespace Mewkin2.Sequences.Timeline;

/// <summary>Shows, hides and fades an object with all below it, while its scripts live on.</summary>
[Name("RenderingTrack"), ParentBehaviour(typeof(TimelineSequence)), ChildBehaviour(typeof(TimelineRenderingChangeAlphaClip))]
[ChildBehaviour(typeof(TimelineRenderingEnableKey)), ChildBehaviour(typeof(TimelineRenderingDisableKey)),
ChildBehaviour(typeof(TimelineRenderingToggleKey))]
public sealed class TimelineRenderingTrack : TrackBehaviour
{
    const string DitherKeyword = "ENABLE_DITHER";

    [Saved, Binding(typeof(SceneObject)), Convert] Binding rootObjectBinding;
    [Saved] bool defaultValue = true;
    [Saved] bool finishRevertAlpha;
    Renderer[] renderers = [];
    Material[] materials = [];

    public Binding RootObjectBinding { get => rootObjectBinding; set => rootObjectBinding = value; }
    public bool DefaultValue { get => defaultValue; set => defaultValue = value; }

    /// <summary>Nothing stays faint once the sequence is given up.</summary>
    public bool FinishRevertAlpha { get => finishRevertAlpha; set => finishRevertAlpha = value; }

    [field: NotSaved] public bool CurrentValue { get; set; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
    {
        // Without a root both lists stay empty, so later calls change nothing on screen.
        if (resolver.Resolve<SceneObject>(rootObjectBinding) is not { } root)
            return;
        // Inactive ones are included, so parts that get switched on later have the right state
        // too.
        renderers = [.. root.FindAll<Renderer>(inactive: true)];
        // OfType drops null entries, so SetAlpha has only to test for materials that are gone
        // since.
        materials = [.. renderers.SelectMany(static renderer => renderer.Materials).OfType<Material>()];
        SetValue(defaultValue);
    }

    /// <summary>
    /// Remembers the value last asked for, which the toggle key turns round; it isn't read back
    /// from the renderers.
    /// </summary>
    public void SetValue(bool value)
    {
        CurrentValue = value;
        foreach (var renderer in renderers)
            if (renderer.IsAlive())
                renderer.Enabled = value;
    }

    public void SetAlpha(float alpha)
    {
        foreach (var material in materials)
        {
            if (!material.IsAlive())
                continue;
            // Dithering is on below full alpha and off at 1. It is switched even for a material
            // without a colour property, which the next step skips.
            material.Switch(DitherKeyword, alpha < 1f);
            // Only the alpha is replaced; red, green and blue stay as they are.
            if (material.Has(ShaderPropertyId._Color))
                material.Set(ShaderPropertyId._Color, material.GetColor(ShaderPropertyId._Color) with { A = alpha });
        }
    }

    /// <summary>
    /// Sets full alpha, not the one that the materials had before the fade.
    /// </summary>
    protected override void OnDestroy()
    {
        if (finishRevertAlpha)
            SetAlpha(1f);
    }
}

[Name("Enable")]
public sealed class TimelineRenderingEnableKey : TimelineKey<TimelineRenderingTrack>
{
    protected override void Fire(TimelineRenderingTrack track) => track.SetValue(true);
}

[Name("Disable")]
public sealed class TimelineRenderingDisableKey : TimelineKey<TimelineRenderingTrack>
{
    protected override void Fire(TimelineRenderingTrack track) => track.SetValue(false);
}

[Name("Toggle")]
public sealed class TimelineRenderingToggleKey : TimelineKey<TimelineRenderingTrack>
{
    protected override void Fire(TimelineRenderingTrack track) => track.SetValue(!track.CurrentValue);
}

/// <summary>Fades by a curve over the length of the clip. What it shows last stays.</summary>
[Name("ChangeAlpha")]
public sealed class TimelineRenderingChangeAlphaClip : ClipBehaviour
{
    public Curve curve = Curve.Linear();
    public bool reverse;

    TimelineRenderingTrack? track;

    public float TotalTime => EndTime - StartTime;

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track)
        => this.track = track as TimelineRenderingTrack;
    /// <summary>
    /// Only the end of the step matters, since the alpha follows from the time alone and not from
    /// the step before.
    /// </summary>
    public override void OnProgress(float fromTime, float toTime) => OnSetTime(toTime);

    public override void OnSetTime(float time)
    {
        // The time is turned into a share of the clip: 0.5 of 2 seconds reads the curve at 0.25.
        // If the curve gives 0.25 there, reverse makes it 0.75. A clip without length reads the
        // curve at 1.
        var alpha = curve.Evaluate(TotalTime > 0f ? time / TotalTime : 1f);
        track?.SetAlpha(reverse ? 1f - alpha : alpha);
    }
}
