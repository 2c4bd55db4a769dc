/*
 * Drops a sprite from above a target onto it, with an effect at the start, and closes itself when
 * the fall is over. OnOpen builds one tween sequence that only changes currentWorldOffset, scale
 * and colour; GetWorldPosition adds that offset to the target's present position, so the icon
 * follows a target that moves. Losing the target closes it early.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>Something falls onto the place where it is used, and is gone.</summary>
public sealed class UIFarmlandPlantingIcon : WorldSpaceUIBase
{
    public enum Type { Farmland = 0, Wasteland = 1 }

    /// <param name="Target">The plot, or what is to be cleared.</param>
    /// <param name="Sprite">What falls.</param>
    /// <param name="Type">Over a plot it shows in the work's own screen, too.</param>
    public sealed record Param(SceneObject Target, Sprite? Sprite, Type Type);

    const float EffectDelay = 0.2f, DropDuration = 0.6f, ScaleDelay = 0.15f, ScaleDuration = 0.3f, AlphaDelay = 0.45f, AlphaDuration = 0.1f;
    const int PlantingEffectID = 29;

    public Image itemIcon = null!;
    public Vector3 startWorldOffset = new(0f, 2.4f, 0f);

    Vector3 currentWorldOffset;
    TweenSequence? dropSequence;

    new Param? Given => base.Given as Param;

    /// <summary>
    /// A finished run leaves the icon transparent, at half size and below the target, so all of
    /// this is put back before the next one.
    /// </summary>
    protected override IEnumerator? OnOpen(object? param)
    {
        (itemIcon.Sprite, itemIcon.Color, itemIcon.Transform.LocalScale, currentWorldOffset) =
            (Given!.Sprite, Color.White, Vector3.One, startWorldOffset);
        var start = Given.Target.Transform.Position + startWorldOffset;
        dropSequence?.Kill();
        // Counted from opening: the effect and the fall start at 0.2 s, shrinking runs from 0.35
        // to 0.65 s, fading from 0.65 to 0.75 s, and the fall ends at 0.8 s. With a start height
        // of 2.4 the share of -0.25 ends it 0.6 below the target, unseen by then.
        dropSequence = new TweenSequence()
            .Interval(EffectDelay)
            .Call(() => ServiceLocator<IFieldEffects>.Instance?.PlayOneShot(PlantingEffectID, start))
            .Append(Tweens.FromTo(1f, -0.25f, DropDuration, share => currentWorldOffset = startWorldOffset * share)
                .Ease(Engine.Ease.InQuad))
            .Insert(EffectDelay + ScaleDelay, Tweens.FromTo(
                1f, 0.5f, ScaleDuration, scale => itemIcon.Transform.LocalScale = new Vector3(scale)).Ease(Engine.Ease.Linear))
            .Insert(EffectDelay + AlphaDelay, Tweens.FromTo(1f, 0f, AlphaDuration, alpha => itemIcon.Color = Color.White.WithAlpha(alpha)))
            .EndWith(this)
            .OnComplete(() => Close());
        return null;
    }

    protected override void OnUpdate()
    {
        if (Given is not null && !Given.Target.IsAlive())
            Close();
    }

    protected override void OnReturned() => dropSequence?.Kill();

    protected override bool CanUpdatePosition() => Given?.Target.IsAlive() == true;
    protected override Vector3 GetWorldPosition() => Given!.Target.Transform.Position + currentWorldOffset;

    /// <summary>
    /// In the facility view a Farmland icon shows whatever Manager.IsVisibleByUI says; a Wasteland
    /// icon needs the game scene and the manager's consent.
    /// </summary>
    protected override bool CanVisible() => Given is not null
        && (IsInGameScene && Manager.IsVisibleByUI || Given.Type == Type.Farmland && GameManager.IsFacilityView);
}
