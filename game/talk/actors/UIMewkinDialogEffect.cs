/*
 * Rents a particle effect, hangs it over a Mewkin's head and gives it back when it is over.
 * PlayEmotionEffect starts it, and OnLateUpdate moves effectHolder along with the head. A
 * finished, stopped or replaced effect goes through OnEndEmotionEffect, which also tells the
 * listener.
 */
using Engine.UI;

namespace Mewkin2;

/// <summary>A feeling over the head of whoever stands in a talk's place.</summary>
public sealed class UIMewkinDialogEffect : Component
{
    static readonly Vector3 AboveHead = new(0, 0.28f, 0);

    /// <summary>Effects are as large as on the island; the holder makes them as large as the Mewkin before the camera.</summary>
    public RectTransform effectHolder = null!;

    MewkinBase? target;
    ParticleEffect? effect;
    Action? onEndEffect;
    bool isField;

    public bool IsPlaying => effect is { IsGone: false, IsPlaying: true };

    /// <summary>Takes the place of the one before.</summary>
    public void PlayEmotionEffect(MewkinBase? mewkin, int id, bool isField, Action? onEndEffect)
    {
        OnEndEmotionEffect();
        (target, this.isField, this.onEndEffect) = (mewkin, isField, onEndEffect);
        // With nobody to show it on or no effect to rent, the listener is told at once rather than
        // left waiting.
        if (mewkin is null || !EffectManager.IsValid || EffectManager.I.Rent(id) is not { } rented)
        {
            OnEndEmotionEffect();
            return;
        }
        UpdateHolderPosition();
        effect = rented;
        rented.Transform.SetParent(effectHolder, keepWorld: false);
        rented.Transform.LocalPosition = Vector3.Zero;
        rented.Owner.SetLayerRecursively(LayerDefine.UI);
        rented.Play(() =>
        {
            // An effect that was replaced may still report its end; it must not end the one that
            // plays now.
            if (effect == rented)
                OnEndEmotionEffect();
        });
    }

    public void StopEmotionEffect()
    {
        if (IsPlaying)
            OnEndEmotionEffect();
    }

    public void OnEndEmotionEffect()
    {
        // The fields are emptied before the listener is told, so that it can start a new effect
        // from there without having it wiped out.
        var (ended, told) = (effect, onEndEffect);
        (effect, onEndEffect) = (null, null);
        if (ended.IsAlive() && EffectManager.IsValid)
        {
            ended.Owner.SetLayerRecursively(LayerDefine.Default);
            EffectManager.ReturnEffect(ended);
        }
        told?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        if (effect is not null && target.IsAlive())
            UpdateHolderPosition();
    }

    void UpdateHolderPosition()
    {
        var head = target!.Model.HeadJoint.Position + AboveHead;
        if (!isField)
        {
            effectHolder.Position = head with { Z = Transform.Position.Z };
            return;
        }
        effectHolder.Position = new Vector3(CameraManager.I.Main.OnScreen(head), 0);
    }

    protected override void OnDestroy() => OnEndEmotionEffect();
}
