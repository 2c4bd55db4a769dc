/*
 * Reveals an object or a button that has just become available. OnInitialize finds the marker and
 * picks the way: switched on at once, popped in, or, for a button, grown and then given a badge
 * and a sparkle. OnUpdate is empty, because the callbacks of the tween and the effect end the
 * step. OnTerminate then undoes what was temporary, however far the show has come.
 */
using Engine.UI;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "演出/新しい機能"), Desc("新しく使えるようになったものを見せます。")]
public sealed class FeatureUnlock : TutorialBase
{
    [Slot("Key")] public MarkerName key;
    [Slot("NoEffect"), Desc("演出なしで出す")] public bool NoEffect;

    public override IUniversalAction Derive() => new FeatureUnlockImpl();
}

public sealed class FeatureUnlockImpl : TutorialBaseImpl<FeatureUnlock>
{
    public const string NewBadgeAssetPath = "UI/Common/NewBadge";
    const int PopSound = 18;
    const float PopTime = 0.5f, SparkleTime = 1f;

    static readonly Vector2 NewBadgeAnchorPosition = new(0.9f);

    /// <summary>Read backwards: out of nothing, a bit too large, and to its own size.</summary>
    static readonly BezierCurve ObjectBaseAnimationCurve = new([Vector3.One, new(1.5f), new(0.7f), Vector3.Zero]);

    ParameterBinding<MarkerName> m_Key = "Key";
    ParameterBinding<bool> m_NoEffect = "NoEffect";
    ButtonMarker? buttonMarker;
    LayoutGroup? layout;
    int markerSiblingIndex;
    SceneObject? newBatch;
    ParticleEffect? effect;
    SceneObject? shown;
    Tween? growth;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Emptied before any path can call Terminate, since OnTerminate acts on whatever these
        // fields hold.
        buttonMarker = null;
        layout = null;
        newBatch = null;
        effect = null;
        shown = null;
        growth = null;
        // A missing marker fails this test as well, so the lines below can rely on marker.
        var marker = Manager?.GetMarker(m_Key.Resolve(this));
        if (marker is not (ObjectBaseMarker or ButtonMarker))
            Terminate();
        else if (m_NoEffect.Resolve(this))
        {
            marker.Owner.SetActive(true);
            Terminate();
        }
        else if (marker is ButtonMarker button)
            Grow(button);
        else
            PopIn(marker.Owner);
    }

    protected override void OnUpdate() { }

    void PopIn(SceneObject target)
    {
        SoundEffects.Play(PopSound);
        shown = target;
        target.SetActive(true);
        // Runs from 1 to 0 because the curve is read backwards: part 1 gives Zero and part 0 gives
        // One.
        growth = Tweens.FromTo(1f, 0f, PopTime, part => target.Transform.LocalScale = ObjectBaseAnimationCurve.Evaluate(part))
            .EndWith(target.Transform).OnComplete(Terminate);
    }

    void Grow(ButtonMarker marker)
    {
        buttonMarker = marker;
        var (target, curve) = (marker.Owner, Manager?.FeatureUnlockAnimationCurve);
        shown = target;
        // The layout is switched off before the button becomes the last child; otherwise the new
        // order would shift the whole row.
        layout = target.Transform.Parent?.Owner.FindInParents<LayoutGroup>();
        if (layout is not null)
            layout.Enabled = false;
        markerSiblingIndex = target.Transform.SiblingIndex;
        target.Transform.SetAsLastSibling();
        if (ui.IsAlive())
            ui.FitOnLateUpdate = false;
        target.SetActive(true);
        if (marker.Button is { } button)
            button.Interactable = true;
        // at runs in the curve's own time. Without a curve the growth is even: at 0.25 of 0.5
        // gives half size.
        var time = curve is { Duration: > 0 } ? curve.Duration : PopTime;
        growth = Tweens.FromTo(0f, time, time, at => target.Transform.LocalScale = new Vector3(curve?.Evaluate(at) ?? at / time))
            .Ease(Ease.Linear).EndWith(target.Transform).OnComplete(() =>
            {
                if (ui.IsAlive())
                    ui.FitOnLateUpdate = true;
                ShowBadge(target);
            });
    }

    void ShowBadge(SceneObject target)
    {
        SoundEffects.Play(PopSound);
        newBatch = Assets.Load<Template>(NewBadgeAssetPath).Instantiate(target.Transform);
        var place = newBatch.RectTransform;
        (place.AnchorMin, place.AnchorMax, place.AnchoredPosition) = (NewBadgeAnchorPosition, NewBadgeAnchorPosition, Vector2.Zero);
        // Without an effect the step ends at once, and the badge goes with it.
        effect = EffectManager.IsValid ? EffectManager.I.Rent(EffectId.UnlockEffect) : null;
        if (effect is null)
        {
            Terminate();
            return;
        }
        effect.Transform.SetParent(target.Transform.Parent, keepWorld: false);
        effect.Transform.LocalPosition = target.Transform.LocalPosition;
        // Taking the target's index puts the sparkle just before the target among the children.
        effect.Transform.SiblingIndex = target.Transform.SiblingIndex;
        effect.Play(SparkleTime, Terminate);
    }

    protected override void OnTerminate()
    {
        // Stopped first, so that it can't write a scale after the full size is set.
        growth?.Kill();
        if (shown.IsAlive())
            shown.Transform.LocalScale = Vector3.One;
        if (ui.IsAlive())
            ui.FitOnLateUpdate = false;
        // The badge was made here and is destroyed; the effect was rented and goes back to its
        // manager.
        newBatch.OrNull()?.Destroy();
        if (effect.IsAlive())
            EffectManager.ReturnEffect(effect);
        if (buttonMarker.IsAlive())
        {
            // The old place is restored before the layout wakes, so that it arranges the row in
            // its first order.
            buttonMarker.Transform.SiblingIndex = markerSiblingIndex;
            if (layout.IsAlive())
                layout.Enabled = true;
        }
        (newBatch, effect, buttonMarker) = (null, null, null);
    }
}
