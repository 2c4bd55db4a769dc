namespace Mewkin2;

// An idle house snores.
public partial class FacilityControl
{
    public float sleepingHeightOffset = -0.4f;
    public float sleepingXOffset, sleepingZOffset;

    ParticleEffect? sleepingEffect;
    CancellationTokenSource? sleepingEffectCTS;

    protected virtual bool CanShowSleepingEffect => true;

    /// <summary>Once the player is there to see it.</summary>
    async Task ShowSleepingEffect()
    {
        if (!CanShowSleepingEffect)
            return;
        sleepingEffectCTS?.Cancel();
        var own = sleepingEffectCTS = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        await Wait.Until(static () => ServiceLocator<IGameSession>.Instance is { IsGameStart: true } && EffectManager.IsValid
            && EffectManager.I.IsLoaded(EffectId.Sleeping), own.Token);
        if (sleepingEffect is not null || EffectManager.I.Rent(EffectId.Sleeping) is not { } effect)
            return;
        sleepingEffect = effect;
        effect.Transform.SetParent(CachedTransform);
        effect.Transform.LocalPosition = new Vector3(sleepingXOffset, GetFacilityBoundSizeY() + sleepingHeightOffset, sleepingZOffset);
        effect.Transform.LocalScale = Vector3.One;
        AddRenderers(effect.Owner);
        effect.Play();
    }

    /// <summary>The effect is rented: it has to be back before the house goes.</summary>
    public void HideSleepingEffect()
    {
        sleepingEffectCTS?.Cancel();
        sleepingEffectCTS = null;
        if (sleepingEffect is { IsGone: false } effect)
        {
            RemoveRenderers(effect.Owner);
            EffectManager.ReturnEffect(effect);
        }
        sleepingEffect = null;
    }

    public void PauseSleepingEffect() => sleepingEffect.OrNull()?.Stop();
    public void RestartSleepingEffect() => sleepingEffect.OrNull()?.Play();
}
