namespace Mewkin2;

/// <summary>Effects that a Mewkin carries around. They go home, or end, when they are stopped or when their Mewkin starts over.</summary>
static class AttachedEffects
{
    /// <summary>Null while it isn't loaded; it will be the next time.</summary>
    public static ParticleEffect? Rent(int id)
    {
        if (!EffectManager.IsValid || id <= 0)
            return null;
        if (EffectManager.I.IsLoaded(id))
            return EffectManager.I.Rent(id);
        EffectManager.I.Preload(id).Forget();
        return null;
    }

    public static void FollowVisibility(MewkinBase mewkin, ParticleEffect effect) => mewkin.CarriedEffects.Add(effect);

    /// <summary>Stops what lies under the key, and gives the blackboard in which it lay.</summary>
    /// <param name="own">That of the running script, for a Mewkin without a behaviour.</param>
    public static Vorneth.VisualScripting.Blackboard Clear(MewkinBase mewkin, string key, Vorneth.VisualScripting.Blackboard own)
    {
        var blackboard = mewkin.Blackboard ?? own;
        Stop(mewkin, blackboard.Get<ParticleEffect>(key));
        blackboard.Remove(key);
        return blackboard;
    }

    /// <summary>Somebody else may carry it by now: scripts remember effects that went home long ago.</summary>
    public static void Stop(MewkinBase mewkin, ParticleEffect? effect)
    {
        if (!effect.IsAlive() || !mewkin.CarriedEffects.Remove(effect))
            return;
        effect.Owner.SetActive(false);
        effect.Get<RendererVanisher>()?.DestroyNow();
        if (EffectManager.IsValid && EffectManager.I.Return(effect, showError: false))
        {
            effect.Transform.SetParent(EffectManager.I.CachedTransform);
            effect.Transform.LocalScale = Vector3.One;
            effect.ResetScale();
        }
        else if (mewkin.CurrentRandomActionData is { } action)
        {
            action.RemoveParticleEffect(effect);
        }
        else
        {
            effect.Owner.DestroyNow();
        }
    }
}

/// <summary>All that one Mewkin carries. They are seen only while it is, and as long as it keeps to what it does.</summary>
sealed class CarriedEffects
{
    readonly List<ParticleEffect> effects = new(4);

    public CarriedEffects(MewkinBase mewkin)
    {
        mewkin.OnShowAction += Show;
        mewkin.OnHideAction += Hide;
        mewkin.OnStartOver += () =>
        {
            for (var i = effects.Count - 1; i >= 0; i--)
                AttachedEffects.Stop(mewkin, effects[i]);
        };
    }

    public void Add(ParticleEffect effect)
    {
        effects.RemoveAll(static effect => effect.IsGone);
        effects.Add(effect);
    }

    public bool Remove(ParticleEffect effect) => effects.Remove(effect);

    void Show()
    {
        foreach (var effect in effects)
            if (effect.IsAlive())
                effect.Play();
    }

    void Hide()
    {
        foreach (var effect in effects)
            if (effect.IsAlive())
                effect.Owner.SetActive(false);
    }
}
