using Vorneth.StateMachine;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>It walks to its place at a decoration, plays there for as long as its script likes, and strolls off.</summary>
public sealed class StatePlayDeco : BehaviourState<MewkinBase>, IRequireParameter<StatePlayDeco.Param>, IStateTapHandler
{
    public enum Sequence
    {
        None = 0,
        ToEntryPoint = 1,
        Execution = 2,
        ToEndPoint = 3,
    }

    /// <param name="Deco">None for what stands in no park.</param>
    /// <param name="RootAI">What it does there.</param>
    /// <param name="IsWaitAllMember">It begins when everybody who was invited is there.</param>
    /// <param name="IsAutoStart">It sets out at once; otherwise somebody calls <see cref="StartPlayDeco"/>.</param>
    /// <param name="IsSkipToEntryPoint">It is there already.</param>
    public sealed record Param(
        DecoPlayable Playable, DecoControl? Deco, IRootAI? RootAI, int Slot, bool IsWaitAllMember = false,
        bool IsAutoStart = true, bool IsSkipToEntryPoint = false);

    const float WalkSpeed = 4f, EndSpeed = 1f, Near = 0.1f, LastStep = 1.9f;

    /// <summary>Whoever stands still for so long on the way doesn't get there any more.</summary>
    const float Timeout_EntryPoint = 5f;

    // Made once: it happens all day long.
    readonly Action onCompleteMoveToEntryPoint, strollOn, toFree;

    MovePoint? endPoint;
    Vector3 checkStopEntryPoint;
    float checkStopTime;
    Transform? entryPoint;
    Vector3 entryPosition;
    Quaternion entryRotation;
    bool isSafeEnd, isWaitAllMember;

    public StatePlayDeco() => (onCompleteMoveToEntryPoint, strollOn, toFree) = (OnCompleteMoveToEntryPoint, StrollOn, ToFree);

    public Param? Parameter { get; set; }
    public DecoPlayable Playable => Parameter!.Playable;
    public DecoControl? Deco => Parameter!.Deco.OrNull();
    public bool IsParkDeco => Deco is not null;
    public bool IsExistDecoReward => Deco is { IsExistDecoReward: true };

    /// <summary>The same one from the first step to the last.</summary>
    public Transform? EntryPoint => entryPoint.OrNull() ?? Playable.GetEntryPoint(Parameter!.Slot);

    public Sequence CurrentSequence { get; private set; }

    /// <summary>It can still be stopped. With the last step it climbs up.</summary>
    public bool IsOnItsWay => CurrentSequence == Sequence.ToEntryPoint
        && !Utility.InDistance(Owner.CachedTransform.Position, Owner.MoveControl.Destination, LastStep);

    /// <summary>The player would like to see it do something else: it comes to an end when that looks good.</summary>
    public bool IsPrepareEndDecoPlay { get; private set; }

    static PathControl Path => FieldManager.I.Path;

    protected override void OnBegin()
    {
        CurrentSequence = Sequence.None;
        IsPrepareEndDecoPlay = false;
        isSafeEnd = false;
        isWaitAllMember = Parameter!.IsWaitAllMember;
        endPoint = null;
        entryPoint = null;
        if (Parameter.RootAI is not { } ai)
        {
            Playable.ReleaseAllPlayingMewkin();
            return;
        }
        ServiceLocator<ICharaManager>.Instance?.ChatControl?.CloseChatIcon(Owner as PlayerMewkin, isSavePreb: true);
        Blackboard.Set(BlackboardKey.StatePlayDecoParts, this);
        Blackboard.Set<PlayableHolder>(BlackboardKey.PlayableHolder, Playable);
        Blackboard.Set(BlackboardKey.Slot, Parameter.Slot);
        Live(ai);
        PrepareSequence(Behaviour!.Context, ai);
        if (Parameter.IsAutoStart)
            StartPlayDeco();
    }

    /// <summary>Everybody who comes along has a place: off they go.</summary>
    public void StartPlayDeco()
    {
        if (CurrentSequence != Sequence.None)
            return;
        entryPoint = EntryPoint;
        if (entryPoint is not { } entry || Path.GetNearWalkablePoint(entry.Position, isPassThrough: true, 0f) is not { } point)
        {
            Abort();
            return;
        }
        (CurrentSequence, checkStopTime) = (Sequence.ToEntryPoint, Timeout_EntryPoint);
        Owner.MoveControl.MoveSpeed = WalkSpeed;
        Owner.MoveControl.CanWarp = !Parameter!.IsSkipToEntryPoint
            && !Utility.InDistance(Owner.CachedTransform.Position, entry.Position, Near);
        if (!Owner.MoveControl.CanWarp)
        {
            OnCompleteMoveToEntryPoint();
            return;
        }
        Owner.SendAway(point);
        Owner.MoveControl.MoveToPoint(point, entry.Position, onCompleteMoveToEntryPoint, isCheckForward: false);
    }

    void OnCompleteMoveToEntryPoint()
    {
        if (EntryPoint is not { } entry)
            return;
        Owner.SetMovePoint(null, false);
        PlaceAt(entry);
        Playable.Arrive(Owner);
        CurrentSequence = Sequence.Execution;
        // One draw for all who came together.
        if (Parameter!.Slot == 0)
            Deco?.LotDecoReward();
    }

    public override void Update()
    {
        if (!Playable.IsAlive())
            Abort();
        else if (CurrentSequence == Sequence.Execution)
            Play();
        else if (CurrentSequence == Sequence.ToEntryPoint)
            WatchTheWay();
    }

    /// <summary>What it sits on may move.</summary>
    void MoveAlong(Transform entry)
    {
        if (entry.Position != entryPosition || entry.Rotation != entryRotation)
            PlaceAt(entry);
    }

    void PlaceAt(Transform entry)
        => (Owner.CachedTransform.Position, Owner.CachedTransform.Rotation) = (entryPosition, entryRotation) =
            (entry.Position, entry.Rotation);

    void Play()
    {
        if (EntryPoint is { } entry)
            MoveAlong(entry);
        if (isWaitAllMember && Playable.MewkinCount != Playable.ArriveMewkinCount)
            return;
        isWaitAllMember = false;
        if (Runner.Tick() || isSafeEnd)
            StrollOff();
    }

    void WatchTheWay()
    {
        var here = Owner.CachedTransform.Position;
        checkStopTime = here == checkStopEntryPoint ? checkStopTime - Clock.Delta : Timeout_EntryPoint;
        checkStopEntryPoint = here;
        if (checkStopTime < 0f)
            Abort();
    }

    void StrollOff()
    {
        CurrentSequence = Sequence.ToEndPoint;
        if (Owner.FindPointNear() is not { } point)
        {
            Abort();
            return;
        }
        Owner.AudioObjectControl?.AudioStopAll();
        Owner.StopSequence();
        endPoint = point;
        point.ReserveGoal(Owner);
        Owner.MoveControl.MoveSpeed = EndSpeed;
        Owner.MoveControl.MoveToPosition(point.WorldPos, strollOn, isCheckForward: false);
    }

    void StrollOn()
    {
        var point = endPoint;
        EndReservation();
        Owner.SetMovePoint(point, true);
        Owner.StartRandomWalk(new RandomWalkBase.Param
        {
            MoveSpeed = GlobalRandom.Range(1f, 3f),
            PathCount = GlobalRandom.Range(1, 4),
            OnComplete = toFree,
        });
    }

    void EndReservation()
    {
        endPoint?.ReserveEndGoal(Owner);
        endPoint = null;
    }

    /// <summary>The script says that it may end now.</summary>
    public void SafeEnd() => isSafeEnd = true;

    public void PrepareEndPlayDecoParts()
    {
        IsPrepareEndDecoPlay = true;
        Behaviour?.Blackboard.Set(BlackboardKey.IsTapped, true);
    }

    /// <summary>The player needs the place.</summary>
    public void ForceEnd() => Abort(near: true);

    /// <summary>At once, and out of the way.</summary>
    public void Abort(bool near = false)
    {
        Deco?.OnAbort();
        Owner.Reset(isNeedWarp: false);
        if ((near ? Owner.FindPointNear() : Path.GetRandomFreePoint() ?? Owner.FindPointNear()) is { } point)
            Owner.MoveControl.Warp(point, true, true);
        ToFree();
    }

    void ToFree()
    {
        if (Owner.CurrentState == this)
            Owner.Dispatch(MewkinBase.Event.ToFree);
    }

    /// <summary>On its way it has time for the player; at play it comes to an end first.</summary>
    public void TapAction()
    {
        Deco?.RequestReceiveDecoReward();
        if (CurrentSequence == Sequence.ToEntryPoint)
            Owner.Dispatch(MewkinBase.Event.ToTap, new StateTap.Param(isMoving: true));
        else if (CurrentSequence == Sequence.Execution)
            PrepareEndPlayDecoParts();
    }

    protected override void OnEnd()
    {
        Live(null);
        EndReservation();
        Owner.Reset(isNeedWarp: false);
        if (Playable.IsAlive())
        {
            Playable.EndPlay(Owner, isCalledAway: CurrentSequence == Sequence.Execution);
            Playable.ReleasePathUsed(Owner);
        }
        Owner.ShowOnField();
    }
}
