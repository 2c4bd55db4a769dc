/*
 * Tasks that take a character somewhere, or hold it until its way is clear. Walk and jump start a
 * movement and stay unfinished until it calls back through TerminateLater, whereas the warp is
 * decided within OnStart. The wait looks ahead with every tick until the way is clear, blocked or
 * its time is up. Where a character or a goal is missing, they fail.
 */
using Vorneth.BT;
using Vorneth.VisualScripting;

namespace Mewkin2.BT.Chara;

[Behaviour(PathPrefix.Chara + "ランダムウォーク"), Desc("指定歩数だけ気ままに歩きます。一歩も歩けなければ失敗を返します。")]
public sealed class RandomWalk : CharaTaskParam
{
    [Slot("Speed"), Desc("移動速度")] public float Speed;
    [Slot("PathMin"), Desc("最小歩数")] public int PathMin;
    [Slot("PathMax"), Desc("最大歩数")] public int PathMax;

    public override BehaviourInstance Derive() => new RandomWalkImpl();
}

public sealed class RandomWalkImpl : CharaTask<RandomWalk>
{
    ParameterBinding<float> m_Speed = "Speed";
    ParameterBinding<int> m_PathMin = "PathMin";
    ParameterBinding<int> m_PathMax = "PathMax";
    MewkinBase? chara;

    protected override void OnStart()
    {
        chara = Self as MewkinBase;
        // The upper end is exclusive, hence the 1: from 2 to 4 steps means Range(2, 5), which
        // gives 2, 3 or 4.
        var count = GlobalRandom.Range(m_PathMin.Resolve(this), m_PathMax.Resolve(this) + 1);
        if (!chara.IsAlive() || count == 0)
        {
            Failure();
            return;
        }
        chara.StartRandomWalk(new RandomWalkBase.Param
        {
            MoveSpeed = m_Speed.Resolve(this),
            PathCount = count,
            OnComplete = TerminateLater(),
        });
        // Without a walk under way the task would go on waiting for its callback, so it fails
        // instead.
        if (!chara.IsRandomWalk)
            Failure();
    }

    protected override void TerminateTask(State reason)
    {
        // Only an abort leaves the character walking with nobody waiting for it. It may be gone by
        // then, hence the second condition.
        if (reason == State.Abort && chara.IsAlive())
            chara.StopRandomWalk();
    }
}

[Behaviour(PathPrefix.Chara + "ランダムジャンプ"), Desc("指定歩数離れた場所へジャンプします。")]
public sealed class RandomJump : CharaTaskParam
{
    [Slot("DistanceMin"), Desc("最小歩数")] public int DistanceMin;
    [Slot("DistanceMax"), Desc("最大歩数")] public int DistanceMax;
    [Slot("HeightMin"), Desc("高さ")] public float HeightMin;
    [Slot("HeightMax"), Desc("最大の高さ"), Advanced] public float HeightMax;

    public override BehaviourInstance Derive() => new RandomJumpImpl();
}

public sealed class RandomJumpImpl : CharaTask<RandomJump>
{
    /// <summary>Nobody gets anywhere without leaving the ground.</summary>
    const float LowestJump = 0.05f;

    const float Gravity = 10f;

    ParameterBinding<int> m_DistanceMin = "DistanceMin";
    ParameterBinding<int> m_DistanceMax = "DistanceMax";
    ParameterBinding<float> m_HeightMin = "HeightMin";

    protected override void OnStart()
    {
        // The search runs only for a character that is still there, and finding no point within
        // the distances is a failure like having no character.
        if (Self is not { IsGone: false } self
            || self.SearchPoint(m_DistanceMin.Resolve(this), m_DistanceMax.Resolve(this)) is not { } goal)
        {
            Failure();
            return;
        }
        // A jump of height h lasts sqrt(8h / Gravity) seconds, and the speed is the level
        // distance, without Y, divided by that. For 2 units at height 0.2 this is sqrt(0.16) = 0.4
        // seconds, thus a speed of 5. LowestJump keeps the divisor above zero.
        var (from, to, height) = (self.MovePoint!.WorldPos, goal.WorldPos, MathF.Max(m_HeightMin.Resolve(this), LowestJump));
        // It lands when it has covered the way.
        self.MoveControl.MoveSpeed = MathF.Sqrt(Vector2.DistanceSquared(new(from.X, from.Z), new(to.X, to.Z)) * Gravity / (height * 8f));
        // The speed has to be set before, as it was worked out for this very height and goal.
        self.MoveControl.MoveByJump(height, goal, TerminateLater());
    }
}

[Behaviour(PathPrefix.Chara + "ランダムワープ"), Desc("空いている場所へワープします。")]
public sealed class RandomWarp : CharaTaskParam
{
    public override BehaviourInstance Derive() => new RandomWarpImpl();
}

public sealed class RandomWarpImpl : CharaTask<RandomWarp>
{
    protected override void OnStart()
    {
        if (Self is { IsGone: false } self && FieldManager.I.Path.GetRandomFreePoint() is { } point)
        {
            self.MoveControl.Warp(point, true, true);
            Terminate();
        }
        else
        {
            Failure();
        }
    }
}

[Behaviour(PathPrefix.Chara + "前のキャラを待つ"), Desc("前を歩くキャラがいなくなるまで待ちます。塞がれていれば失敗を返します。")]
public sealed class WaitCheckForward : CharaTaskParam
{
    [Slot("Distance"), Desc("確認する距離")] public float Distance;
    [Slot("TimeOut"), Desc("最大待機秒数")] public float TimeOut;

    public override BehaviourInstance Derive() => new WaitCheckForwardImpl();
}

public sealed class WaitCheckForwardImpl : CharaTask<WaitCheckForward>
{
    ParameterBinding<float> m_Distance = "Distance";
    ParameterBinding<float> m_TimeOut = "TimeOut";
    CharaBase? self;
    float rayLength;
    /// <summary>
    /// A point in time, not a duration: a TimeOut of 3 begun at 10 gives 13.
    /// </summary>
    double timeOutTime;

    protected override void OnStart()
        => (self, rayLength, timeOutTime) = (Self, m_Distance.Resolve(this), Time.time + m_TimeOut.Resolve(this));

    protected override void OnTick()
    {
        // The time is checked first, so a way that clears just as it runs out still fails. A false
        // CheckForward fails as well; a true one with a hit leaves the state alone, and the next
        // tick looks again.
        if (timeOutTime <= Time.time || !self.IsAlive()
            || !self.MoveControl.CheckForward(self.CachedTransform.Forward, rayLength, out var isHit))
            Failure();
        else if (!isHit)
            Terminate();
    }
}
