namespace Mewkin2;

/// <summary>An action with an effect of the house.</summary>
public abstract class FacilityLoopEffectAction : FacilityLoopSimpleAction
{
    public ParticleEffect? targetEffect;
    public float delay;

    readonly Action<FacilityLoopCreateObject.Product> act;

    protected FacilityLoopEffectAction() => act = _ =>
    {
        if (targetEffect.IsAlive())
            Act(targetEffect);
    };

    protected sealed override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (targetEffect is not null)
            line.After(delay, product, act);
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
