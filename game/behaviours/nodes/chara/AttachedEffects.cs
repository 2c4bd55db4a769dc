using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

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

    public static void FollowVisibility(MewkinBase mewkin, ParticleEffect effect) => effect.Owner.GetOrAdd<CarriedEffect>().Follow(mewkin);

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
        if (!effect.IsAlive() || effect.Owner.Get<CarriedEffect>() is not { } carried || carried.Mewkin != mewkin)
            return;
        carried.LetGo();
        effect.Owner.SetActive(false);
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

/// <summary>Shows an effect only while its Mewkin is seen, and as long as the Mewkin keeps to what it does.</summary>
sealed class CarriedEffect : Component
{
    readonly Action show, hide, end;

    public CarriedEffect() => (show, hide, end) = (Show, Hide, End);

    public MewkinBase? Mewkin { get; private set; }

    public void Follow(MewkinBase mewkin)
    {
        LetGo();
        Mewkin = mewkin;
        mewkin.OnShowAction += show;
        mewkin.OnHideAction += hide;
        mewkin.OnStartOver += end;
    }

    public void LetGo()
    {
        if (Mewkin is null)
            return;
        Mewkin.OnShowAction -= show;
        Mewkin.OnHideAction -= hide;
        Mewkin.OnStartOver -= end;
        Mewkin = null;
    }

    void Show()
    {
        Owner.SetActive(true);
        Owner.Get<ParticleEffect>()?.Play();
    }

    void End() => AttachedEffects.Stop(Mewkin!, Owner.Get<ParticleEffect>());

    void Hide() => Owner.SetActive(false);

    protected override void OnDestroy() => LetGo();
}
