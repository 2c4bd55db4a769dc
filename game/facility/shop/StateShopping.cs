using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>
/// Queues up before a house, buys something there, and goes its way again. The house's script says what a purchase is like.
/// </summary>
public sealed class StateShopping : MewkinStateBase<MewkinBase>, IRequireParameter<StateShopping.Param>
{
    public enum Sequence
    {
        ToFirstPoint = 0,
        MoveNext = 1,
        Wait = 2,
        Execution = 3,
        ToEndPoint = 4,
    }

    public sealed class Param(WorkTransaction transaction)
    {
        public ShopControl shop => transaction.Shop;
        public IRootAI? rootAI => shop.Facility.Playable?.AIHolder?.CustomerAI as IRootAI;
        public WorkTransaction transaction { get; } = transaction;

        /// <summary>The line at the counter, once it stands in one.</summary>
        public ILocatorControl? locatorController { get; set; }

        /// <summary>Who serves it.</summary>
        public MewkinWork? work { get; set; }
        public OutLineControl outLineController => shop.OutLineControl;
    }

    const float WalkSpeed = 2f, WalkMoveNextSpeed = 1f;
    const int MewkinWarp = 1;

    // Made once, for all purchases.
    readonly Action joinLine, takePlace, leave;

    Sequence sequence;
    Transform? cachedLocator;

    /// <summary>Kept free for it while it goes its way.</summary>
    MovePoint? endPoint;
    Action? onCompleteLineMoveToNext;
    AIRunner.IEvaluatorHandler? behaviour;

    public StateShopping() => (joinLine, takePlace, leave) = (JoinLine, TakePlace, Leave);

    public Param? Parameter { get; set; }

    /// <summary>Whoever is sent away vanishes with a puff.</summary>
    public bool IsNeedAbortEffect { get; set; } = true;
    public WorkTransaction Transaction => Parameter!.transaction;
    public ShopControl Shop => Parameter!.shop;

    /// <summary>It has reached the queue.</summary>
    public bool IsEnableShopping => sequence > Sequence.ToFirstPoint;
    public bool CanMoveToNextLine => Target != cachedLocator;

    OutLineControl OutLine => Parameter!.outLineController;
    Transform? Target => OutLine.Get(Owner, 0);
    static PathControl Path => FieldManager.I.Path;

    public override void Start()
    {
        (cachedLocator, IsNeedAbortEffect) = (Target, true);
        InitTransaction();
        Shop.Facility.AddChara(Owner);
        ChangeSequence(OutLine.GetState(Owner) == OutLineControl.State.Wait ? Sequence.Wait : Sequence.ToFirstPoint);
    }

    void InitTransaction()
    {
        Transaction.Initialize();
        if (Parameter!.rootAI is not { } ai)
            return;
        behaviour = Transaction.Push(ai);
        PrepareSequence(behaviour.Context, ai);
    }

    void ChangeSequence(Sequence next)
    {
        var before = sequence;
        sequence = next;
        switch (next)
        {
            case Sequence.ToFirstPoint:
                WalkToLine();
                break;
            case Sequence.MoveNext:
                MoveUp();
                break;
            case Sequence.Wait:
                OutLine.Arrived(Owner);
                break;
            case Sequence.Execution when Shop.isAutoLeaveOutLine:
                LeaveOutLine();
                break;
            case Sequence.ToEndPoint when before != Sequence.ToEndPoint:
                WalkAway();
                break;
        }
    }

    void WalkToLine()
    {
        if (cachedLocator is not { } place || FindPoint(place.Position) is not { } point)
            return;
        Owner.MoveControl.MoveSpeed = WalkSpeed;
        Owner.MoveControl.MoveToPoint(point, place.Position, joinLine, isCheckForward: false);
        OutLine.Rejoin(Owner);
    }

    void JoinLine()
    {
        Owner.SetMovePoint(null, true);
        if (!cachedLocator.IsAlive() || Transaction.IsAborted)
        {
            Abort();
            return;
        }
        OutLine.Rejoin(Owner);
        Owner.CachedTransform.LocalRotation = cachedLocator.Rotation;
        Transaction.ChangeState(WorkTransaction.State.Wait);
        ChangeSequence(Sequence.Wait);
    }

    /// <summary>A free one if there is any.</summary>
    static MovePoint? FindPoint(Vector3 place) => Path.GetNearFreePoint(place, false) ?? Path.GetNearWalkablePoint(place, false, 0f);

    void MoveUp()
    {
        if (!cachedLocator.IsAlive())
        {
            Arrive();
            return;
        }
        Owner.MoveControl.MoveSpeed = WalkMoveNextSpeed;
        Owner.MoveControl.MoveToTrans(cachedLocator, takePlace, false);
    }

    void TakePlace()
    {
        OutLine.Rejoin(Owner);
        Owner.CachedTransform.LocalRotation = cachedLocator!.Rotation;
        Arrive();
    }

    void Arrive()
    {
        var tell = onCompleteLineMoveToNext;
        onCompleteLineMoveToNext = null;
        ChangeSequence(Sequence.Wait);
        tell?.Invoke();
    }

    void WalkAway()
    {
        Parameter!.locatorController?.Leave(Owner);
        if (Owner.FindPointNear() is not { } point)
        {
            Owner.EndShopping();
            return;
        }
        (endPoint = point).ReserveGoal(Owner);
        Owner.MoveControl.MoveSpeed = WalkMoveNextSpeed;
        Owner.MoveControl.MoveToPosition(point.WorldPos, leave, isCheckForward: false);
    }

    void Leave()
    {
        var point = endPoint;
        EndReservation();
        Owner.SetMovePoint(point, true);
        Owner.EndShopping();
    }

    void EndReservation()
    {
        endPoint?.ReserveEndGoal(Owner);
        endPoint = null;
    }

    public override void Update()
    {
        if (Transaction.IsAborted)
        {
            Abort();
            return;
        }
        switch (sequence)
        {
            case Sequence.ToFirstPoint:
                if (CanMoveToNextLine)
                {
                    cachedLocator = Target;
                    ChangeSequence(Sequence.ToFirstPoint);
                }
                if (Shop.CustomerAIStartType == ShopControl.AIStartType.StartLine)
                    Runner.Tick();
                break;
            case Sequence.Wait when CanMoveToNextLine:
                cachedLocator = Target;
                ChangeSequence(Sequence.MoveNext);
                break;
            case Sequence.Wait when OutLine.IsInServiceOf(Owner):
                ChangeSequence(Sequence.Execution);
                break;
            case Sequence.Execution:
                Runner.Tick();
                break;
        }
    }

    public override void LateUpdate() => Owner.AudioObjectControl?.LateUpdateAudioInFacility(Owner.Model.IsIndoor, Shop.Facility.OpenRate);

    public void ChangeLine(ILocatorControl? next)
    {
        if (next is null)
            return;
        Parameter!.locatorController?.Leave(Owner);
        Parameter.locatorController = next;
        if (!next.Join(Owner))
            Abort();
    }

    public void MoveToNextLine(Action? onComplete)
    {
        if (sequence != Sequence.Wait)
        {
            onComplete?.Invoke();
            return;
        }
        (onCompleteLineMoveToNext, cachedLocator) = (onComplete, Target);
        ChangeSequence(Sequence.MoveNext);
    }

    public void LeaveOutLine() => OutLine.Leave(Owner);

    public void StartWorkTransaction()
    {
        if (Parameter!.locatorController is { } line)
        {
            line.BeginService(Owner);
            line.Leave(Owner);
        }
        Transaction.PrepareWork(Parameter.work as WorkSale);
    }

    /// <summary>It has what it came for.</summary>
    public void Exit()
    {
        Shop.Leave(Owner);
        Parameter!.locatorController?.EndService(Owner);
        LeaveOutLine();
        Shop.Facility.RemoveChara(Owner);
        if (FacilityManager.IsValid)
        {
            ChangeSequence(Sequence.ToEndPoint);
            return;
        }
        Parameter.locatorController?.Leave(Owner);
        Transaction.End();
        ServiceLocator<ICharaManager>.Instance?.RemoveMewkin(Owner, isDestroy: true);
    }

    public void Abort()
    {
        LeaveOutLine();
        Parameter!.locatorController?.Leave(Owner);
        Owner.StopSequence();
        Owner.MoveControl.MoveStop(false);
        if (FieldManager.GetInstance()?.Path.GetNearFreePoint(Owner.CachedTransform.LocalPosition, false) is { } point)
        {
            Owner.SetMovePoint(point, true);
            Owner.CachedTransform.LocalPosition = point.WorldPos;
        }
        if (IsNeedAbortEffect && EffectManager.IsValid && EffectManager.I.IsLoaded(MewkinWarp))
            EffectManager.I.PlayOneShot(MewkinWarp, Owner.CachedTransform.Position);
        Owner.EndShopping();
    }

    public override void Finish()
    {
        EndReservation();
        Runner.Pop(behaviour);
        behaviour = null;
        Parameter!.locatorController?.Leave(Owner);
        Owner.Reset(isNeedWarp: false);
        if (Shop.IsAlive())
        {
            Shop.Leave(Owner);
            Shop.Facility.OrNull()?.LetGo(Owner);
        }
        // In the queue it stood beside the paths.
        if (Owner.MovePoint is null && FieldManager.GetInstance()?.Path.GetNearPointFor(Owner, Owner.CachedTransform.Position) is { } point)
            Owner.SetMovePoint(point, true);
        if (!Transaction.IsDone)
            Transaction.Abort();
        // Nobody walks about while the player looks into a house.
        if (GameManager.IsFacilityView)
            Owner.Hide();
    }
}
