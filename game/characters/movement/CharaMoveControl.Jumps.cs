using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2;

public sealed partial class CharaMoveControl
{
    const float GravityParam = 10f;
    const int HappyJumpLandingFrames = 10; // before the end of its sequence

    static readonly int JumpStart = Animator.Hash("JumpDown");

    float yVelocity;

    public void MoveByJump(float height, MovePoint goalPoint, Action? onComplete) => MoveByJump(height, goalPoint, Tell(onComplete));

    /// <summary>Leaps to a point, which is taken at once.</summary>
    public void MoveByJump(float height, MovePoint goalPoint, ICompleteAction? onComplete)
    {
        MoveStop(false);
        mover.SetMovePoint(goalPoint, true);
        if (!Begin(MoveType.Jump, goalPoint.WorldPos, onComplete, false))
            return;
        IgnoreMoveAnimation = true;
        yVelocity = MathF.Sqrt(2f * GravityParam * height);
        RotationToPosition(nextPosition);
        if (owner is not null)
            owner.PlayAnimation(JumpStart, 0f, false);
    }

    void RiseAndFall()
    {
        Place.Position += Vector3.UnitY * (yVelocity * Time.deltaTime);
        var wasRising = yVelocity >= 0f;
        yVelocity -= GravityParam * Time.deltaTime;
        if (wasRising && yVelocity < 0f)
            mover.Animator?.SetBool(APH_JumpDown, true);
        if ((yVelocity >= 0f || Position.Y >= nextPosition.Y) && !CheckGoal())
            return;
        mover.Animator?.SetBool(APH_JumpDown, false);
        mover.Animator?.SetBool(APH_JumpEnd, true);
        Position = Position with { Y = nextPosition.Y };
    }

    /// <summary>Also of a jump that was over before its feet were down.</summary>
    void EndJumpAnimation()
    {
        mover.Animator?.SetBool(APH_JumpDown, false);
        mover.Animator?.SetBool(APH_JumpEnd, false);
        IgnoreMoveAnimation = false;
    }

    /// <summary>Hops over with joy; a walk that led there is complete afterwards.</summary>
    public async Task MoveByJump(MovePoint targetPos, CancellationToken token = default)
    {
        mover.SetMovePoint(targetPos, true);
        RotationToPosition(targetPos.WorldPos);
        var ticket = Park();
        try
        {
            if (owner?.Director is { } director && ServiceLocator<ICharaManager>.Instance?.Resource?.SequenceHappyJump is { } jump)
            {
                PlayOnce(director, jump);
                await Travel(targetPos.WorldPos, jump.Duration - HappyJumpLandingFrames * Time.deltaTime, token);
                await Wait.Until(() => !director.IsAlive() || !director.IsPlaying, token);
            }
            else if (owner is not null)
                Place.Position = targetPos.WorldPos;
        }
        finally
        {
            Unpark(ticket);
        }
        token.ThrowIfCancellationRequested();
    }

    async Task Travel(Vector3 to, float duration, CancellationToken token)
    {
        var from = Place.Position;
        for (var elapsed = 0f; elapsed < duration; elapsed += Time.deltaTime)
        {
            Place.Position = Vector3.Lerp(from, to, elapsed / duration);
            await Wait.NextFrame(token);
        }
        Place.Position = to;
    }

    static void PlayOnce(Director director, Sequence sequence)
    {
        director.Stop();
        director.Prepare(sequence, false);
        director.Play(sequence);
    }
}
