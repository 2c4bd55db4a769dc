using Engine.Particles;

namespace Mewkin2;

/// <summary>The sparks that a flying icon leaves behind.</summary>
public sealed class UIItemCollectTrail : Component
{
    public ParticleSystem particles = null!;

    public void Begin()
    {
        Owner.SetActive(true);
        particles.Play();
    }

    /// <summary>Ends when the last spark is gone.</summary>
    public async Task End(CancellationToken token)
    {
        particles.Stop();
        await Wait.Until(() => !particles.IsPlaying, token);
    }

    public void Clear() => Owner.SetActive(false);
}
