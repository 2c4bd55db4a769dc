namespace Mewkin2;

/// <summary>An action with an effect of the house.</summary>
public abstract class FacilityLoopEffectAction : FacilityLoopSimpleAction
{
    public ParticleEffect? targetEffect;
    public float delay;

    protected sealed override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (targetEffect is { } effect)
            line.After(delay, () =>
            {
                if (effect.IsAlive())
                    Act(effect);
            });
    }

    protected abstract void Act(ParticleEffect effect);
}

public sealed class FacilityLoopEffectPlayAction : FacilityLoopEffectAction
{
    protected override void Act(ParticleEffect effect) => effect.Play();
}

public sealed class FacilityLoopEffectStopAction : FacilityLoopEffectAction
{
    protected override void Act(ParticleEffect effect) => effect.Stop();
}
