using Vorneth.Sequences;
using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>
/// It puts up something to meet at, and waits there for somebody; or it joins who waits already. They have a good time,
/// say goodbye and wander off, and the thing is gone again.
/// </summary>
public sealed partial class StateCommunication : BehaviourState<MewkinBase>, IRequireParameter<StateCommunication.Param>
{
    public enum State
    {
        Init = 0,
        MoveToEntryPoint = 1,
        Execute = 2,
        EndMotion = 3,
        RandomWalk = 4,
        End = 5,
    }

    public sealed class Param
    {
        /// <summary>It was here first.</summary>
        public bool IsMaster;

        public CommunicationControl? Deco;
        public int Slot;
        public DecoPlayable.SlotInfo? SlotInfo;

        // How likely it is to be something special, or the usual.
        public float SpecialActionPercent, CommonActionPercent;
    }

    const string Key_IsMaster = "IsMater";
    const string Key_Percent_Common = "Percent_Common";
    const string Path_EndMotionSequence = "chara/seq_mk_talk_call";
    const float Distance_SearchMewkin = 10f, TimeOut = 10f, WalkSpeed = 4f, StrollSpeed = 3f, AdjustTime = 0.05f;

    static Sequence? endMotionSequence;

    // Made once, for all meetings.
    readonly Func<CancellationToken, FrameTask> prepare, playEndMotion, playCommonAction, letPartnerAct;
    readonly Action onCompleteMoveToEntryPoint, partWays, end;
    readonly RandomActionData?[] commonAction = new RandomActionData?[1];

    Action? onCommonActionEnd;
    MewkinBase? partnerMewkin;
    float timeout;
    bool isSafeEnd;

    static readonly Predicate<DecoPlayable.SlotInfo> isFree = static slot => slot.IsFree;

    static StateCommunication()
    {
        World.Ended += static () => endMotionSequence = null;
        FrameTask.Expect(typeof(StateCommunication));
    }

    public StateCommunication()
    {
        prepare = Prepare;
        playEndMotion = PlayEndMotion;
        playCommonAction = PlayCommonAction;
        letPartnerAct = LetPartnerAct;
        onCompleteMoveToEntryPoint = OnCompleteMoveToEntryPoint;
        partWays = PartWays;
        end = End;
    }

    public Param? Parameter { get; set; }
    public State CurrentState { get; private set; }
    public CommunicationControl? Deco => Parameter?.Deco.OrNull();

    /// <summary>Its place is needed for something else.</summary>
    public bool NeedWarp { get; set; }

    [Vorneth.BT.ScriptCallable] public bool IsTogether() => Deco is { IsAbort: false, IsMax: true };

    MewkinBase? Partner => partnerMewkin = partnerMewkin.OrNull() ?? Deco?.Playable?.GetCharaBySlot(1) as MewkinBase;

    protected override void OnBegin()
    {
        CurrentState = State.Init;
        isSafeEnd = false;
        NeedWarp = false;
        partnerMewkin = null;
        Parameter!.SlotInfo = null;
        if (FindMeeting() is { } meeting)
            (Parameter.IsMaster, Parameter.Deco, Parameter.Slot) = (false, meeting, FreeSlotOf(meeting.Playable!));
        else
            (Parameter.IsMaster, Parameter.Deco, Parameter.Slot) = (true, null, 0);
        While(prepare).Forget();
    }

    CommunicationControl? FindMeeting()
    {
        foreach (var other in ServiceLocator<ICharaManager>.Instance.Mewkins)
            if (other != Owner && other.StateCommunication?.Deco is { IsAbort: false, CanJoin: true } meeting
                && Utility.InDistance(other.CachedTransform.Position, Owner.CachedTransform.Position, Distance_SearchMewkin))
                return meeting;
        return null;
    }

    /// <summary>The first one is the host's.</summary>
    static int FreeSlotOf(DecoPlayable playable) => Array.FindIndex(playable.slotInfos, 1, isFree);

    /// <summary>Whatever is missing for it, it is over before it began.</summary>
    async FrameTask Prepare(CancellationToken token)
    {
        try
        {
            if (Parameter!.IsMaster && ChooseKind() is { } decoId && await DecoManager.I.CreateDecoTemplate(decoId))
            {
                token.ThrowIfCancellationRequested();
                Parameter.Deco = PutUpGathering(decoId);
            }
            if (Deco?.Playable?.GetSlotInfo(Parameter.Slot) is { IsFree: true } slot)
            {
                slot.PlayingMewkin = Owner;
                Parameter.SlotInfo = slot;
                BeginScript(slot.RootAI!);
                endMotionSequence ??= await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sequence>(Path_EndMotionSequence);
                token.ThrowIfCancellationRequested();
                Owner.Director?.Prepare(endMotionSequence);
                MoveToEntryPoint(slot.EntryPoint);
                return;
            }
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            Faults.Report(error, Owner, "meeting somebody");
        }
        End();
    }

    void BeginScript(IRootAI ai)
    {
        Blackboard.Set(BlackboardKey.StateCommunication, this);
        Blackboard.Set<PlayableHolder>(BlackboardKey.PlayableHolder, Deco!.Playable!);
        Blackboard.Set(BlackboardKey.Slot, Parameter!.Slot);
        Blackboard.Set(Key_IsMaster, Parameter.IsMaster);
        Blackboard.Set(Key_Percent_Common, Parameter.CommonActionPercent);
        Live(ai);
        PrepareSequence(Behaviour!.Context, ai);
    }

    void MoveToEntryPoint(Transform entry)
    {
        CurrentState = State.MoveToEntryPoint;
        var point = FieldManager.I.Path.GetNearWalkablePoint(entry.Position, Owner.IsPassThrough, 0f);
        Owner.SendAway(point);
        Owner.MoveControl.MoveSpeed = WalkSpeed;
        Owner.MoveControl.MoveToPoint(point, entry.Position, onCompleteMoveToEntryPoint, isCheckForward: false);
    }

    void OnCompleteMoveToEntryPoint()
    {
        if (CurrentState != State.MoveToEntryPoint)
            return;
        if (Parameter?.SlotInfo?.EntryPoint is not { IsGone: false } entry)
        {
            End();
            return;
        }
        Owner.SetMovePoint(null, false);
        (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) = (entry.Position, entry.Rotation);
        Deco?.Playable?.Arrive(Owner);
        (CurrentState, timeout) = (State.Execute, TimeOut);
    }

    public override void Update()
    {
        if (CurrentState == State.Init)
            return;
        if (Deco is not { IsAbort: false } deco)
            End();
        else if (CurrentState == State.MoveToEntryPoint && !Owner.MoveControl.IsMove)
            OnCompleteMoveToEntryPoint();
        else if (CurrentState == State.Execute)
            Meet(deco);
    }

    void Meet(CommunicationControl deco)
    {
        // What both do together goes on by itself; the script waits for it.
        if (Owner.IsRandomAction)
            return;
        if (Runner.Tick())
        {
            isSafeEnd = true;
            SayGoodbye();
        }
        else if (!deco.IsMax && (timeout -= Time.deltaTime) < 0f)
            End(); // Nobody came.
    }

    void SayGoodbye()
    {
        CurrentState = State.EndMotion;
        if (endMotionSequence is not { } sequence || Partner is not { } partner || partner == Owner)
        {
            End();
            return;
        }
        partner.StateCommunication?.CurrentState = State.EndMotion;
        partner.MoveControl.RotationToPosition(Owner.CachedTransform.Position);
        Owner.MoveControl.RotationToPosition(partner.CachedTransform.Position);
        partner.Director?.Prepare(sequence, false);
        Owner.Director?.Prepare(sequence, false);
        partner.Director?.Play(sequence);
        While(playEndMotion).Forget();
    }

    FrameTask PlayEndMotion(CancellationToken token) => Owner.PlaySequence(endMotionSequence!, AdjustTime, partWays, token);

    void PartWays()
    {
        Partner?.StateCommunication?.WanderOff();
        WanderOff();
    }

    void WanderOff()
    {
        CurrentState = State.RandomWalk;
        if (FieldManager.I.Path.GetNearPointFor(Owner, Owner.CachedTransform.Position) is { } point)
            Owner.SetMovePoint(point, true);
        Owner.StartRandomWalk(new RandomWalkBase.Param { MoveSpeed = StrollSpeed, PathCount = GlobalRandom.Range(1, 4), OnComplete = end });
    }

    void End()
    {
        CurrentState = State.End;
        Owner.EndCommunication();
    }

    public void Abort() => End();

    /// <summary>Both do the same thing, whatever it is.</summary>
    public void StartCommonAction(Action onComplete)
    {
        if (Partner is null || DrawCommonAction() is not { } action)
        {
            onComplete();
            return;
        }
        (commonAction[0], onCommonActionEnd) = (action, onComplete);
        While(letPartnerAct).Forget();
        While(playCommonAction).Forget();
    }

    static RandomActionData? DrawCommonAction()
    {
        var (drawn, count) = ((RandomActionData?)null, 0);
        foreach (var action in ServiceLocator<ICharaManager>.Instance?.Resource?.randomActions ?? [])
            if (!action.IsOuting && GlobalRandom.Range(0, ++count) == 0)
                drawn = action;
        return drawn;
    }

    FrameTask LetPartnerAct(CancellationToken token) => partnerMewkin!.PlayRandomActionData(commonAction, null, token);

    async FrameTask PlayCommonAction(CancellationToken token)
    {
        await Owner.PlayRandomActionData(commonAction, null, token);
        if (!token.IsCancellationRequested)
            onCommonActionEnd?.Invoke();
    }

    protected override void OnEnd()
    {
        Parameter!.SlotInfo?.PlayingMewkin = null;
        // What they sat at may have faded, and they with it.
        Owner.ShowOnField();
        // What was said over a meal means nothing on the lawn.
        if (!isSafeEnd)
            ServiceLocator<ICharaManager>.Instance?.TextBalloonControl.Close(Owner);
        Owner.ForceEndRandomAction();
        Live(null);
        if (NeedWarp)
            HopAside();
        else
        {
            Owner.ResetStateSituation();
            Owner.ResetAnimatorController();
        }
        if (Owner.MovePoint is null && FieldManager.I.Path.GetNearPointFor(Owner, Owner.CachedTransform.Position) is { } point)
            Owner.SetMovePoint(point, true);
        if (Deco is { } deco)
            TakeDown(deco);
    }

    void HopAside()
    {
        var aside = FieldManager.I.Path.GetNearFreePoint(Owner.CachedTransform.LocalPosition, false);
        Owner.Reset(isNeedWarp: aside is null);
        if (aside is not null)
            Owner.MoveControl.MoveByJump(aside, Owner.DestroyToken).Forget();
    }
}
