/*
 * Sends a Mewkin to a point kept for it at a facility or a decoration, and keeps it there while
 * there is a reason. WaitPointAction holds the common path: OnInitialize reads the place from the
 * blackboard, Go starts the walk, Arrive settles the Mewkin and OnUpdate checks whether it may
 * stay. The two Impls say what makes the stay worth it, what happens on arrival and when it is
 * over. GiveUp sets EndKey to true, while Terminate alone leaves it false. OnTerminate clears the
 * shared fields, so a subclass must read them before it calls the base.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

/// <summary>Goes to the place that was kept at an object, and stays there for a while.</summary>
public abstract class WaitPointParam : CharaActionParam
{
    [Slot("MoveSpeed"), Desc("歩く速さのキー"), BlackboardKey] public string MoveSpeed = "";

    /// <summary>Where it tells that this is over.</summary>
    internal abstract string EndKey { get; }
}

/// <inheritdoc/>
public abstract class WaitPointAction<TParam, TObject> : CharaAction<TParam> where TParam : WaitPointParam where TObject : ObjectBase
{
    protected enum State
    {
        None = 0,
        ToWaitPoint = 1,
        Staying = 2,
    }

    /// <summary>
    /// Key of the pair of object and point. It must be on the blackboard before this action starts.
    /// </summary>
    protected const string WaitPointInfo = "WaitPointInfo";
    const float UsualSpeed = 4f;

    readonly Action arrive;
    /// <summary>
    /// The free state at the start. An arrival under a different one is ignored.
    /// </summary>
    StateFree? freeTime;

    /// <summary>What its Mewkin knows, which may arrive while somebody else's script runs.</summary>
    Vorneth.VisualScripting.Blackboard? known;

    protected WaitPointAction() => arrive = Arrive;

    protected State CurrentState { get; private set; }
    protected MewkinBase? Mewkin { get; private set; }
    protected TObject? Target { get; private set; }
    protected MovePoint? targetMovePoint { get; private set; }

    protected abstract StateFree.FreeMoveType MoveType { get; }

    /// <summary>Still something to stay for.</summary>
    protected abstract bool IsWorthIt(TObject target);

    /// <summary>It is there, and looks at the object.</summary>
    protected abstract bool OnArrive(MewkinBase mewkin);

    protected abstract bool IsStayingOn(MewkinBase mewkin);
    protected virtual void OnStay(MewkinBase mewkin, TObject target) { }

    protected sealed override void OnInitialize()
    {
        base.OnInitialize();
        Mewkin = (Self as MewkinBase).OrNull();
        // Without a key to report to, it ends before it touches the blackboard.
        if (Mewkin is null || Param.EndKey.Length == 0)
        {
            Terminate();
            return;
        }
        known = Blackboard;
        // Clears a true that an earlier run may have left, before anything can end this one.
        known.Set(Param.EndKey, false);
        (var placed, targetMovePoint) = Blackboard.Get<(ObjectBase?, MovePoint?)>(WaitPointInfo);
        (Target, CurrentState, freeTime) = ((placed as TObject).OrNull(), State.None, Mewkin.StateFree);
        // An object that isn't a TObject has become null in the cast above and ends the action
        // too.
        if (Target is null || targetMovePoint is null)
            Terminate();
        else
            Go(Mewkin, targetMovePoint);
    }

    void Go(MewkinBase mewkin, MovePoint point)
    {
        // Set before the checks, as Arrive refuses any other state and may be called directly
        // below.
        CurrentState = State.ToWaitPoint;
        if (point.ReserveChara != mewkin && point.IsFree(isPassThrough: true))
        {
            GiveUp();
        }
        else if (point.IsOn(mewkin))
        {
            Arrive();
        }
        else
        {
            // The param's MoveSpeed is the name of a blackboard key, not a speed. If the key isn't
            // there, it walks with 4.
            mewkin.MoveControl.MoveSpeed = Blackboard.ContainsKey(Param.MoveSpeed) ? Blackboard.Get<float>(Param.MoveSpeed) : UsualSpeed;
            mewkin.MoveControl.MoveToPoint(point, null, WhileRunning(arrive), isCheckForward: false);
        }
    }

    /// <summary>The walk may end when it does something else already.</summary>
    void Arrive()
    {
        // Each of these means that the arrival no longer belongs to this walk. It is dropped
        // without GiveUp, and OnUpdate goes on deciding whether to stay.
        if (Terminated || CurrentState != State.ToWaitPoint || Mewkin?.StateFree is not { } free || free != freeTime
            || free.MoveType != (int)MoveType)
            return;
        if (!Target.IsAlive() || targetMovePoint is null)
        {
            GiveUp();
            return;
        }
        // Point and position come first, so that the turn is reckoned from where it really stands
        // and OnArrive finds it in place.
        targetMovePoint.ReserveEndGoal(Mewkin);
        Mewkin.SetMovePoint(targetMovePoint, true);
        Mewkin.ApplyPositionByMovePoint();
        Mewkin.MoveControl.RotationToPosition(Target.CachedTransform.Position);
        // The state changes only after OnArrive has agreed. A refusal so ends in ToWaitPoint, and
        // a subclass doesn't undo a stay that never began.
        if (OnArrive(Mewkin))
            CurrentState = State.Staying;
        else
            GiveUp();
    }

    /// <summary>
    /// Also the usual end of a stay that has lasted long enough, not just a failure. Once
    /// terminated, a further call does nothing.
    /// </summary>
    protected void GiveUp()
    {
        if (Terminated)
            return;
        if (Mewkin is { } mewkin && Target.IsAlive())
            Target.RemoveWaitMewkin(mewkin);
        // Told before Terminate, because OnTerminate sets known to null.
        known!.Set(Param.EndKey, true);
        Terminate();
    }

    /// <summary>
    /// On the way the point must still be reserved for this Mewkin. Once there it must stand on it
    /// instead, as Arrive has called ReserveEndGoal by then. In both cases the object must still
    /// know it as waiting, and the point as one of its waiting places.
    /// </summary>
    bool CheckWait(MewkinBase mewkin)
        => Target.IsAlive() && IsWorthIt(Target) && Target.IsWaitMewkin(mewkin) && Target.IsMewkinWaitPoint(targetMovePoint)
            && CurrentState switch
            {
                State.ToWaitPoint => targetMovePoint!.ReserveChara == mewkin,
                State.Staying => targetMovePoint!.IsOn(mewkin) && IsStayingOn(mewkin),
                _ => true,
            };

    protected sealed override void OnUpdate()
    {
        if (Terminated)
            return;
        if (Mewkin is not { IsGone: false } mewkin || !CheckWait(mewkin))
            GiveUp();
        else if (CurrentState == State.Staying)
            OnStay(mewkin, Target!);
    }

    /// <summary>Whatever called it away, its place is free for others.</summary>
    protected override void OnTerminate()
    {
        // Mewkin is null if there was none to begin with or if this has run before, so the
        // cleaning isn't done twice.
        if (Mewkin is not { } mewkin)
            return;
        if (Target.IsAlive())
            Target.RemoveWaitMewkin(mewkin);
        targetMovePoint?.ReserveEndGoal(mewkin);
        Mewkin = null;
        Target = null;
        targetMovePoint = null;
        freeTime = null;
        known = null;
    }
}

[UniversalAction(PathPrefix.Chara + "自由行動/施設を応援"), Desc("予約した待機場所へ行き、施設を応援します。")]
public sealed class RootingFacility : WaitPointParam
{
    [Slot("IsEndRooting"), Desc("終わるとtrueになるキー"), BlackboardKey] public string IsEndRooting = "";

    internal override string EndKey => IsEndRooting;
    public override IUniversalAction Derive() => new RootingFacilityImpl();
}

/// <summary>
/// Cheers for the length of one sequence. When that stops playing, IsStayingOn turns false,
/// CheckWait fails and GiveUp sets IsEndRooting to true. A facility without data still counts as
/// worth it; one with 0 assigned slots doesn't.
/// </summary>
public sealed class RootingFacilityImpl : WaitPointAction<RootingFacility, FacilityControl>
{
    protected override StateFree.FreeMoveType MoveType => StateFree.FreeMoveType.ToFacility;

    /// <summary>As long as somebody works there.</summary>
    protected override bool IsWorthIt(FacilityControl target) => target.Data?.GetAssignedSlotCount() is null or > 0;

    protected override bool OnArrive(MewkinBase mewkin) => PlayRootingSequence(mewkin);

    static bool PlayRootingSequence(MewkinBase mewkin)
    {
        // Without a sequence or a director, false goes back to Arrive, which gives up.
        if (ServiceLocator<ICharaManager>.Instance?.Resource?.GetRandomRootingActionSequence() is not { } cheer
            || mewkin.Director is not { } director)
            return false;
        director.Prepare(cheer, false);
        director.Play(cheer);
        return true;
    }

    protected override bool IsStayingOn(MewkinBase mewkin) => mewkin.Director is { IsPlaying: true };

    protected override void OnTerminate()
    {
        // Must come before the base, which sets Mewkin to null. Before Staying there is no
        // cheering to stop.
        if (CurrentState == State.Staying && Mewkin is { IsGone: false } mewkin)
        {
            mewkin.StopSequence();
            mewkin.CalmDown();
        }
        base.OnTerminate();
    }
}

[UniversalAction(PathPrefix.Chara + "自由行動/デコの順番待ち"), Desc("予約した待機場所でデコの順番を待ちます。")]
public sealed class WaitPlayDeco : WaitPointParam
{
    [Slot("IsEndWait"), Desc("あきらめるとtrueになるキー"), BlackboardKey] public string IsEndWait = "";
    [Slot("WaitMinSec"), Desc("最短の待ち時間")] public float WaitMinSec = 10f;
    [Slot("WaitMaxSec"), Desc("最長の待ち時間")] public float WaitMaxSec = 30f;

    internal override string EndKey => IsEndWait;
    public override IUniversalAction Derive() => new WaitPlayDecoImpl();
}

/// <summary>First come, first served. Whoever is behind has only so much patience.</summary>
public sealed class WaitPlayDecoImpl : WaitPointAction<WaitPlayDeco, DecoControl>
{
    ParameterBinding<float> m_WaitMinSec = "WaitMinSec";
    ParameterBinding<float> m_WaitMaxSec = "WaitMaxSec";
    /// <summary>
    /// Seconds of patience left. They run down in OnStay while somebody else is first and the
    /// decoration can invite.
    /// </summary>
    float waitTime;

    protected override StateFree.FreeMoveType MoveType => StateFree.FreeMoveType.ToDeco;
    protected override bool IsWorthIt(DecoControl target) => !target.IsApplyVanish;

    protected override bool OnArrive(MewkinBase mewkin)
    {
        waitTime = GlobalRandom.Range(m_WaitMinSec.Resolve(this), m_WaitMaxSec.Resolve(this));
        return true;
    }

    /// <summary>
    /// Asked before OnStay, so once the time has reached 0 the next update gives up and IsEndWait
    /// becomes true, even if its turn has just come.
    /// </summary>
    protected override bool IsStayingOn(MewkinBase mewkin) => waitTime > 0f;

    protected override void OnStay(MewkinBase mewkin, DecoControl target)
    {
        // While the decoration can't invite, nobody's patience is used up.
        if (target.Playable is not { CanInvite: true } playable)
            return;
        if (!target.IsFirstWaitMewkin(mewkin))
        {
            waitTime -= Time.deltaTime;
            return;
        }
        target.GetFirstWaitMewkin();
        // With the pair emptied, a later run ends at once instead of walking to this point again.
        Blackboard.Set<(ObjectBase?, MovePoint?)>(WaitPointInfo, default);
        if (targetMovePoint!.IsOn(mewkin))
            mewkin.SetMovePoint(targetMovePoint, false);
        // Terminate and not GiveUp, so IsEndWait stays false. It comes before JoinDeco to have the
        // waiting cleaned up when the play begins; mewkin and playable are locals and outlast the
        // cleared fields.
        Terminate();
        playable.JoinDeco(mewkin);
    }
}
