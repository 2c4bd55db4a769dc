using Engine.Animation;

namespace Mewkin2;

/// <summary>Holds a Mewkin still while somebody borrows it, and lets it go on afterwards as if nothing had been.</summary>
public sealed class MewkinSnapshot
{
    readonly Transform? parent;
    readonly Vector3 position, scale;
    readonly Quaternion rotation;
    readonly int layer;
    readonly StateInfo animation;
    readonly AnimationController? controller;
    readonly TransformFollow? follow;
    readonly bool isMovePause, isAIAutoRun;
    MewkinBase? mewkin;

    public MewkinSnapshot(MewkinBase mewkin)
    {
        var place = mewkin.CachedTransform;
        (this.mewkin, parent, position, rotation, scale, layer) = (mewkin, place.Parent, place.Position, place.Rotation, place.LocalScale, mewkin.Owner.Layer);
        (animation, controller) = (mewkin.Animator?.State(mewkin.BaseLayerIndex) ?? default, mewkin.Animator?.Controller);
        if (!mewkin.MoveControl.IsMovePause)
        {
            mewkin.MoveControl.MovePause();
            isMovePause = true;
        }
        mewkin.IsUpdate = false;
        follow = mewkin.Get<TransformFollow>();
        if (follow is not null)
            follow.Enabled = false;
        if (mewkin.AIRunner.OrNull() is { IsAutoRun: true } ai)
            (isAIAutoRun, ai.IsAutoRun) = (true, false);
    }

    /// <summary>Once; a second call does nothing.</summary>
    public void Resume(bool needResumePosition)
    {
        var lent = mewkin.OrNull();
        mewkin = null;
        if (lent is null || ServiceLocator<ICharaManager>.Instance is null)
            return;
        if (follow.IsAlive())
            follow.Enabled = true;
        if (needResumePosition)
            PutBack(lent.CachedTransform);
        lent.Owner.SetLayerRecursively(layer);
        if (lent.Animator is { } animator && controller is not null)
            animator.Controller = controller;
        lent.PlayAnimation(animation.Hash, animation.NormalizedTime, applyMoveValue: false);
        if (isMovePause)
            lent.MoveControl.MoveResume();
        lent.IsUpdate = true;
        if (isAIAutoRun && lent.AIRunner.OrNull() is { } ai)
            ai.IsAutoRun = true;
    }

    void PutBack(Transform place)
    {
        place.SetParent(parent.OrNull(), keepWorld: false);
        (place.LocalScale, place.Position, place.Rotation) = (scale, position, rotation);
    }
}
