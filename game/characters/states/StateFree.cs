using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>Its free time: it does what it likes, and answers whoever taps it.</summary>
public sealed class StateFree : BehaviourState<MewkinBase>, IStateTapHandler
{
    /// <summary>What it has chosen to do.</summary>
    public enum FreeMoveType
    {
        RandomAction = 0,
        ToDeco = 1,
        ToFacility = 2,
        RandomWalk = 3,
        Communication = 4,
    }

    const float TickInterval = 0.1f;
    const float PauseAfterFailure = 5f;
    const float Beside = 0.12f, OneStep = 1.6f;
    const int NothingChosen = -1;
    const string BlackboardKey_MoveType = "MoveType";
    const string BlackboardKey_WaitPointInfo = "WaitPointInfo";

    static readonly string[] DebugMoveTypeName = ["ランダムアクション", "デコへ向かう", "施設へ向かう", "ランダムウォーク", "コミュニケーション"];

    double startOverTime;

    public StateFree() => MoveType = NothingChosen;

    /// <summary>Somebody else moves it, whatever state it is in.</summary>
    public bool StopFreeAction => Owner.StopFreeAction;

    /// <summary>A <see cref="FreeMoveType"/>, or -1.</summary>
    public int MoveType
    {
        get => Blackboard.Get<int>(BlackboardKey_MoveType);
        set => Blackboard.Set(BlackboardKey_MoveType, value);
    }

    /// <summary>What it waits at, and where.</summary>
    public (ObjectBase? Object, MovePoint? Point) WaitPointInfo
    {
        get => Blackboard.Get<(ObjectBase?, MovePoint?)>(BlackboardKey_WaitPointInfo);
        set => Blackboard.Set(BlackboardKey_WaitPointInfo, value);
    }

    public string GetDebugMoveTypeName() => MoveType is >= 0 and var type && type < DebugMoveTypeName.Length ? DebugMoveTypeName[type] : "";

    protected override void OnBegin()
    {
        if (!Owner.Claims.Any)
            Owner.PlayAnimation(CharaBase.ASH_Idle, 0f, false);
        MoveType = NothingChosen;
        WaitPointInfo = default;
        startOverTime = 0;
        if (!BeginToLive())
            return;
        if (!StopFreeAction)
            Runner.Tick();
        if (Owner.Director is { } director)
            director.UserData = Behaviour!.Context;
    }

    /// <summary>From the start, also in the midst of something.</summary>
    bool BeginToLive()
    {
        if (ServiceLocator<ICharaManager>.Instance?.Resource is not { } resource)
            return false;
        var staysPut = Owner is UniqueNPC { isFreeAction: false };
        if ((staysPut ? resource.MewkinUniqueNPCFreeAI : resource.MewkinFreeAI) is not { } ai)
            return false;
        Live(ai, TickInterval, randomizeInterval: !staysPut);
        if (Owner is UniqueNPC npc)
            npc.UniqueAI?.ComeOnTop(npc);
        return true;
    }

    /// <summary>Waits while it follows a fancy, which lives by itself.</summary>
    public override void Update()
    {
        if (StopFreeAction || Owner.MovePoint is null || Owner.IsRandomAction)
            return;
        if (startOverTime > 0 && startOverTime <= Time.time)
        {
            startOverTime = 0;
            Owner.CalmDown();
            BeginToLive();
        }
        Runner.Tick();
        if (Owner.CurrentState == this)
            StepOntoPoint();
    }

    /// <summary>
    /// Whoever was stopped between two points takes the last step: only there nobody else will stand. Where its point is far
    /// away, somebody else's by now, or below something that was put there, it takes the one at hand.
    /// </summary>
    void StepOntoPoint()
    {
        if (Owner is UniqueNPC { isFreeAction: false } || Owner.MoveControl.IsMove || Owner.IsRandomAction
            || Owner.Director is { IsPlaying: true } || Owner.MovePoint is not { } point)
            return;
        var here = Owner.CachedTransform.LocalPosition;
        if (!IsWithin(OneStep) || !point.IsOn(Owner) || !point.IsWalk(Owner.IsPassThrough))
        {
            if (FieldManager.I.Path.GetNearPointFor(Owner, here) is not { } near)
                return;
            Owner.SetMovePoint(point = near, true);
        }
        if (IsWithin(Beside) || !IsWithin(OneStep))
            return;
        Owner.MoveControl.MoveSpeed = 1f;
        Owner.MoveControl.MoveToPosition(point.WorldPos, default(ICompleteAction), isCheckForward: false);

        bool IsWithin(float distance) => Vector3.DistanceSquared(here, point.WorldPos) < distance * distance;
    }

    /// <summary>Nobody moves it any more. It begins anew: it won't arrive any more where it was going.</summary>
    internal void OnLetGo() => startOverTime = Time.time;

    /// <summary>Whatever it was up to is forgotten: after a failure, or because somebody has carried it away.</summary>
    /// <param name="pause">It rests for so long.</param>
    internal void StartOver(float pause = PauseAfterFailure)
    {
        startOverTime = Time.time + pause;
        // Its steps would go on to play what they have in mind, also in the midst of a story.
        Live(null);
        LeaveWaitPoint();
        Owner.Reset(isNeedWarp: false);
    }

    void LeaveWaitPoint()
    {
        WaitPointInfo.Point?.ReserveEndGoal(Owner);
        WaitPointInfo = default;
    }

    protected override void OnEnd()
    {
        Owner.ForceEndRandomAction();
        LeaveWaitPoint();
        Live(null);
        Owner.Reset(isNeedWarp: false);
    }

    public void TapAction()
    {
        if (Owner.IsRandomAction)
            Owner.TappedWhileRandomAction();
        else if (Owner.GetShowingBalloon()?.TakeTap(Owner) != true)
            Owner.Dispatch(MewkinBase.Event.ToTap, new StateTap.Param(Owner.MoveControl.IsMove));
    }
}
