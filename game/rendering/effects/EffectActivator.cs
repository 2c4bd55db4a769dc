using Engine.Particles;

namespace Mewkin2;

/// <summary>Plays an effect while its object is on.</summary>
public sealed class EffectActivator : Component
{
    public ParticleSystem? effect;

    protected override void OnEnable() => effect.OrNull()?.Play();
    protected override void OnDisable() => effect.OrNull()?.Stop();
}
