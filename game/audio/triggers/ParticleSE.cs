using System.Collections;
using Engine.Particles;

namespace Mewkin2;

/// <summary>Sounds when the effect beside it begins, and again with every loop.</summary>
public sealed class ParticleSE : Component
{
    public AudioData? audioData;
    public ParticleSystem? particle;
    public bool isSpatial;

    Routine? routine;

    protected override void OnEnable() => Play();

    public void Play()
    {
        if (!particle.IsAlive() || audioData is null || !SoundManager.IsValid)
            return;
        if (isSpatial)
            SoundManager.I.SE.Play(audioData, Owner);
        else
            SoundManager.I.SE.Play(audioData);
        if (!particle.Loop)
            return;
        routine?.Stop();
        routine = StartRoutine(WaitForPlaying());
    }

    /// <summary>A loop whose particles outlive it sounds only when the first of them are gone.</summary>
    public IEnumerator WaitForPlaying()
    {
        // The system may be enabled after this.
        yield return null;
        if (particle is not { IsGone: false, IsPlaying: true, Loop: true } system)
            yield break;
        var duration = Math.Max(system.Duration, Constant.GameFramePerSecond);
        var period = duration * Math.Max(1, MathF.Ceiling(system.StartLifetime / duration - 1e-4f));
        for (var elapsed = 0f; elapsed <= period; elapsed += Time.deltaTime)
        {
            yield return null;
            if (!system.IsAlive() || !system.IsPlaying)
                yield break;
        }
        if (system.Loop)
            Play();
    }
}
