/*
 * Runs a bound particle system during a clip. OnCreate stops it, so that it doesn't play before
 * its clip; OnProgress starts it whenever it isn't playing, and OnEnd stops it. OnSetTime instead
 * puts it straight to a given time.
 */
using Engine.Particles;
using Vorneth.Sequences;

namespace Mewkin2.Sequences.Timeline;

[Name("EffectTrack"), ParentBehaviour(typeof(TimelineSequence)), ChildBehaviour(typeof(TimelineParticleClip))]
public sealed class TimelineEffectTrack : TrackBehaviour;

/// <summary>Particles play for as long as the clip lasts.</summary>
[Name("パーティクル再生")]
public sealed class TimelineParticleClip : ClipBehaviour
{
    [Saved, Binding(typeof(ParticleSystem)), Convert] Binding particleSystemBinding;

    /// <summary>What still flies at the end goes at once.</summary>
    public bool isClear = true;

    ParticleSystem? particleSystem;
    /// <summary>
    /// Kept here so that OnBegin can apply a speed that was set before the clip began.
    /// </summary>
    float speed = 1f;

    public Binding ParticleSystemBinding { get => particleSystemBinding; set => particleSystemBinding = value; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track)
    {
        particleSystem = resolver.Resolve<ParticleSystem>(particleSystemBinding);
        particleSystem.OrNull()?.Stop();
    }

    /// <summary>
    /// Clip time is divided by the speed: time 3 at speed 2 simulates 1.5.
    /// </summary>
    public override void OnSetTime(float time) => particleSystem.OrNull()?.Simulate(time / speed);
    public override void OnBegin() => ApplySpeed();

    public override void OnSetSpeed(float speed)
    {
        this.speed = speed;
        ApplySpeed();
    }

    void ApplySpeed()
    {
        if (particleSystem.IsAlive())
            particleSystem.Speed = speed;
    }

    public override void OnProgress(float fromTime, float toTime)
    {
        // Passes only for a live system that isn't playing. One that is already running is left to
        // itself; one that has run out during the clip is started again.
        if (particleSystem is not { IsGone: false, IsPlaying: false })
            return;
        particleSystem.Play();
        // Adds the step just passed to the present state, so that the particles don't begin one
        // step late.
        particleSystem.Simulate((toTime - fromTime) / speed, restart: false);
    }

    public override void OnEnd()
    {
        if (!particleSystem.IsAlive())
            return;
        // Stopped before the clear, so that no new particles follow.
        particleSystem.Stop();
        if (isClear)
            particleSystem.Clear();
    }
}
