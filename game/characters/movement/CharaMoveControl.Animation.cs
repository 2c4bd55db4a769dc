using Engine.Animation;

namespace Mewkin2;

// What the legs do.
public sealed partial class CharaMoveControl
{
    const float AnimationSpeedMaxMoveSpeed = 4f;
    const int MoveAnimationStopFrame = 4;

    public static readonly int APH_IsMove = Animator.Hash("IsMove");
    public static readonly int APH_MoveSpeed = Animator.Hash("MoveSpeed");
    public static readonly int APH_JumpDown = Animator.Hash("JumpDown");
    public static readonly int APH_JumpEnd = Animator.Hash("JumpEnd");

    int moveAnimationStopFrameCount;
    bool areLegsMoving;

    public bool IgnoreMoveAnimation { get; set; }

    /// <summary>Turning on the spot.</summary>
    public bool IsStandRotation { get; set; }

    Animator? Legs => owner?.Animator;

    /// <summary>The legs go on for a moment after the walk, so that the next one can follow without a halt.</summary>
    public void ApplyAnimation()
    {
        if (Legs is not { } legs)
            return;
        if ((IsMove || IsStandRotation) && !IsMovePause && !IgnoreMoveAnimation)
        {
            (moveAnimationStopFrameCount, areLegsMoving) = (MoveAnimationStopFrame, true);
            legs.SetBool(APH_IsMove, true);
        }
        else if (moveAnimationStopFrameCount > 0)
            moveAnimationStopFrameCount--;
        else if (areLegsMoving)
        {
            areLegsMoving = false;
            legs.SetBool(APH_IsMove, false);
        }
    }

    public void ApplyMoveSpeedToAnimation() => Legs?.SetFloat(APH_MoveSpeed, Math.Clamp(MoveSpeed / AnimationSpeedMaxMoveSpeed, 0f, 1f));
}
