using Engine.Particles;

namespace Mewkin2;

/// <summary>The sparkle before and behind the boxes.</summary>
public sealed partial class UITreasureBoxRewardDialog
{
    const int LevelUpBGEffectId = 374, LevelUpFrontEffectId = 33;

    ParticleEffect? bgEffect;
    ParticleEffect? frontEfffect;

    /// <summary>Without its sparkle the dialog opens all the same.</summary>
    static async Task LoadEffects()
    {
        if (!EffectManager.IsValid)
            return;
        foreach (var id in new[] { LevelUpBGEffectId, LevelUpFrontEffectId })
            try
            {
                await EffectManager.I.Preload(id);
            }
            catch (Exception error)
            {
                Faults.Warn($"The rewards come without effect {id}: {error.Message}");
            }
    }

    void PlayEffects()
    {
        if (!param.isShowEffect || !EffectManager.IsValid)
            return;
        if (EffectManager.I.IsLoaded(LevelUpFrontEffectId))
            EffectManager.StartEffect(ref frontEfffect, LevelUpFrontEffectId, CommonUI.I.Transform);
        if (effectBGParent is not null && EffectManager.I.IsLoaded(LevelUpBGEffectId))
            EffectManager.StartEffect(ref bgEffect, LevelUpBGEffectId, effectBGParent);
    }

    void EndEffects()
    {
        if (bgEffect is not null)
            EffectManager.ReturnEffect(bgEffect);
        if (frontEfffect is not null)
            FadeOut(frontEfffect).Forget();
        (bgEffect, frontEfffect) = (null, null);
    }

    /// <summary>The particles on their way may fly on.</summary>
    static async Task FadeOut(ParticleEffect effect)
    {
        var system = effect.Owner.Find<ParticleSystem>(inactive: true);
        system?.Stop();
        await Wait.Seconds(system?.StartLifetime ?? 0f);
        EffectManager.ReturnEffect(effect);
    }
}
