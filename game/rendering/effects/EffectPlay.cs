namespace Mewkin2;

/// <summary>
/// One play of an effect that goes back by itself. Whoever ends it too late doesn't end what the effect plays for somebody else by
/// then.
/// </summary>
public readonly struct EffectPlay(ParticleEffect effect)
{
    readonly int play = effect.Plays;

    public void Stop()
    {
        if (effect.IsAlive() && effect.Plays == play)
            effect.Stop();
    }
}
