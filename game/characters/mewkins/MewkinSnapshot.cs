using Engine.Animation;

namespace Mewkin2;

/// <summary>
/// How a Mewkin stood on the field before a screen, a photo or a talk borrowed it. It stands still until it is given back.
/// </summary>
public sealed class MewkinSnapshot
{
    readonly Transform? parent;
    readonly Vector3 worldPos, localScale;
    readonly Quaternion rotation;
    readonly TransformFollow? transformFollow;
    readonly int layer, animationStateHash;
    readonly AnimationController? animatorController;
    readonly float animationTime;
    readonly bool isMovePause, isAIAutoRun;
    MewkinBase? mewkin;

    public MewkinSnapshot(MewkinBase mewkin)
    {
        this.mewkin = mewkin;
        // At its end an answer to a tap would let the Mewkin go on its way.
        if (mewkin.IsTapState)
        {
            mewkin.ForceFree();
            mewkin.ForceEndRandomAction();
        }
        var place = mewkin.CachedTransform;
        parent = place.Parent;
        worldPos = place.Position;
        rotation = place.Rotation;
        localScale = place.LocalScale;
        layer = mewkin.Owner.Layer;
        if (mewkin.Animator is { } animator)
        {
            animationStateHash = animator.State(mewkin.BaseLayerIndex).Hash;
            animationTime = animator.State(mewkin.BaseLayerIndex).NormalizedTime;
            animatorController = animator.Controller;
        }
        if (!mewkin.MoveControl.IsMovePause)
        {
            mewkin.MoveControl.MovePause();
            isMovePause = true;
        }
        mewkin.IsUpdate = false;
        transformFollow = mewkin.Get<TransformFollow>();
        if (transformFollow is not null)
            transformFollow.Enabled = false;
        isAIAutoRun = mewkin.AIRunner.OrNull()?.IsAutoRun ?? false;
        // A mannequin that a screen has made goes on with its little ways there.
        if (isAIAutoRun && mewkin is not ManekinMewkin)
            mewkin.AIRunner.IsAutoRun = false;
    }

    /// <summary>Once; whoever has left the island meanwhile stays away.</summary>
    public void Resume(bool needResumePosition)
    {
        var borrowed = mewkin;
        mewkin = null;
        if (!borrowed.IsAlive() || ServiceLocator<ICharaManager>.Instance is null)
            return;
        if (transformFollow.IsAlive())
            transformFollow.Enabled = true;
        if (needResumePosition)
        {
            PutBack(borrowed.CachedTransform);
            MakeRoom(borrowed);
        }
        borrowed.Owner.SetLayerRecursively(layer);
        if (borrowed.Animator is { } animator)
            animator.Controller = animatorController;
        borrowed.PlayAnimation(animationStateHash, animationTime, applyMoveValue: false);
        borrowed.MoveControl.ApplyMoveSpeedToAnimation();
        if (isMovePause)
            borrowed.MoveControl.MoveResume();
        borrowed.IsUpdate = true;
        (borrowed as PlayerMewkin)?.ResumeMewkinList();
        if (borrowed.AIRunner.IsAlive())
            borrowed.AIRunner.IsAutoRun = isAIAutoRun;
    }

    /// <summary>Somebody else may have needed the place meanwhile, and have it still.</summary>
    static void MakeRoom(MewkinBase mewkin)
    {
        if (mewkin is not PlayerMewkin { IsFree: true, MovePoint: { } point, MoveControl.IsMove: false } || point.IsOn(mewkin)
            || FieldManager.GetInstance()?.Path.GetNearPointFor(mewkin, mewkin.CachedTransform.LocalPosition) is not { } aside)
            return;
        mewkin.SetMovePoint(aside, true);
        mewkin.ApplyPositionByMovePoint();
    }

    void PutBack(Transform place)
    {
        place.SetParent(parent.OrNull(), keepWorld: false);
        (place.LocalScale, place.Position, place.Rotation) = (localScale, worldPos, rotation);
    }
}
