/*
 * Steps that control how a character moves. Most act at once on its MoveControl, for any living
 * character, and leave a state that lasts until something else changes it. Two take time: MoveExit
 * runs until the visitor's exit reports back, and WaitCheckForward looks ahead with each update
 * until the way is free or its time is up.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "移動/一時停止"), Desc("移動を一時停止します。")]
public sealed class MovePause : CharaActionParam
{
    public override IUniversalAction Derive() => new MovePauseImpl();
}

public sealed class MovePauseImpl : InstantCharaAction<MovePause>
{
    /// <summary>
    /// Nothing here resumes the movement; that takes a MoveResume step.
    /// </summary>
    protected override void Act(CharaBase self) => self.MoveControl.MovePause();
}

[UniversalAction(PathPrefix.Chara + "移動/再開"), Desc("一時停止した移動を再開します。")]
public sealed class MoveResume : CharaActionParam
{
    public override IUniversalAction Derive() => new MoveResumeImpl();
}

public sealed class MoveResumeImpl : InstantCharaAction<MoveResume>
{
    protected override void Act(CharaBase self) => self.MoveControl.MoveResume();
}

[UniversalAction(PathPrefix.Chara + "移動/停止"), Desc("移動を終わらせます。")]
public sealed class MoveStop : CharaActionParam
{
    [Slot("IsComplete"), Desc("到着したことにする")] public bool IsComplete;

    public override IUniversalAction Derive() => new MoveStopImpl();
}

public sealed class MoveStopImpl : InstantCharaAction<MoveStop>
{
    ParameterBinding<bool> m_IsComplete = "IsComplete";

    protected override void Act(CharaBase self) => self.MoveControl.MoveStop(m_IsComplete.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "移動/速度の変更"), Desc("移動速度を変更します。")]
public sealed class SetMoveSpeed : CharaActionParam
{
    [Slot("Speed"), Desc("移動速度")] public float Speed;

    public override IUniversalAction Derive() => new SetMoveSpeedImpl();
}

public sealed class SetMoveSpeedImpl : InstantCharaAction<SetMoveSpeed>
{
    ParameterBinding<float> m_Speed = "Speed";

    /// <summary>
    /// The former speed isn't kept, so a later step has to set it again if it is needed.
    /// </summary>
    protected override void Act(CharaBase self) => self.MoveControl.MoveSpeed = m_Speed.Resolve(this);
}

[UniversalAction(PathPrefix.Chara + "移動/移動モーションの開始"), Desc("移動に合わせてモーションを切り替えます。")]
public sealed class StartAutoMoveAnimation : CharaActionParam
{
    public override IUniversalAction Derive() => new StartAutoMoveAnimationImpl();
}

public sealed class StartAutoMoveAnimationImpl : InstantCharaAction<StartAutoMoveAnimation>
{
    /// <summary>
    /// Clears the flag that StopAutoMoveAnimation sets; the two steps only make sense as a pair.
    /// </summary>
    protected override void Act(CharaBase self) => self.MoveControl.IgnoreMoveAnimation = false;
}

[UniversalAction(PathPrefix.Chara + "移動/移動モーションの停止"), Desc("移動してもモーションを変えません。")]
public sealed class StopAutoMoveAnimation : CharaActionParam
{
    public override IUniversalAction Derive() => new StopAutoMoveAnimationImpl();
}

public sealed class StopAutoMoveAnimationImpl : InstantCharaAction<StopAutoMoveAnimation>
{
    protected override void Act(CharaBase self) => self.MoveControl.IgnoreMoveAnimation = true;
}

[UniversalAction(PathPrefix.Chara + "移動/退場"), Desc("訪問中のミュウキンが島を去ります。")]
public sealed class MoveExit : CharaActionParam
{
    public override IUniversalAction Derive() => new MoveExitImpl();
}

/// <summary>Only visitors leave; and only when there are enough others.</summary>
public sealed class MoveExitImpl : LastingMewkinAction<MoveExit>
{
    readonly Action terminate;

    /// <summary>
    /// Set in the constructor because a field initializer can't refer to an instance method. The
    /// one delegate then serves every run.
    /// </summary>
    public MoveExitImpl() => terminate = Terminate;

    protected override void OnBegin(MewkinBase mewkin)
    {
        // For a visitor the action stays running until StartExit calls back, or until the Mewkin
        // is gone, which the base class notices. Other Mewkins have no exit to wait for, so it
        // ends at once.
        if (mewkin is NPCMewkin visitor)
            visitor.StartExit(WhileRunning(terminate));
        else
            Terminate();
    }
}

[UniversalAction(PathPrefix.Chara + "移動/前のキャラを待つ"), Desc("前を歩くキャラがいなくなるまで待ちます。")]
public sealed class WaitCheckForward : CharaActionParam
{
    [Slot("Distance"), Desc("確認する距離")] public float Distance;
    [Slot("TimeOut"), Desc("最大待機秒数")] public float TimeOut;

    public override IUniversalAction Derive() => new WaitCheckForwardImpl();
}

public sealed class WaitCheckForwardImpl : CharaAction<WaitCheckForward>
{
    ParameterBinding<float> m_Distance = "Distance";
    ParameterBinding<float> m_TimeOut = "TimeOut";
    float rayLength;
    double timeOutTime;

    /// <summary>
    /// Distance and deadline are fixed here, once for each run; later changes to the bindings don't
    /// count. Started at second 10 with a TimeOut of 2, it gives up at 12.
    /// </summary>
    protected override void OnInitialize()
    {
        base.OnInitialize();
        (rayLength, timeOutTime) = (m_Distance.Resolve(this), Time.time + m_TimeOut.Resolve(this));
    }

    protected override void OnUpdate()
    {
        // It waits only while CheckForward succeeds and reports a hit. The deadline comes first,
        // so a TimeOut of 0 ends the wait with the first update, without looking ahead.
        if (timeOutTime <= Time.time || Self is not { IsGone: false } self
            || !self.MoveControl.CheckForward(self.CachedTransform.Forward, rayLength, out var isHit) || !isHit)
            Terminate();
    }
}
