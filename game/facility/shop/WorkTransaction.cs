using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>One purchase, from the walk to the counter to the farewell. The scripts of the customer and of the clerk meet on it.</summary>
public sealed class WorkTransaction
{
    /// <summary>Scripts know these by their numbers.</summary>
    public enum State { MoveToFirstPoint = 0, Line = 1, Wait = 2, Saled = 3, Payed = 4, Done = 5, CanBuy = 6 }

    public delegate void ChangeStateCallback(WorkTransaction transaction, State prevState, State nextState);

    const string TransactionKey = "Transaction", SaledObjectKey = "SaledObject";

    /// <summary>Seconds after which the clerk's script has gone on to something else.</summary>
    const float TimeToForget = 10f;

    readonly AIPlace place = new();
    readonly Action<HoldObject> takeBack;
    Template? saleObjectTemplate;
    ITransactionWork? m_Work;
    double lastChange = double.NegativeInfinity;

    public event ChangeStateCallback? OnChangeState;

    public State CurrentState { get; private set; } = State.Done;
    public Blackboard Blackboard => place.Blackboard;
    public ShopControl Shop { get; }
    public MewkinBase Customer { get; private set; } = null!;
    public bool IsAborted { get; private set; }

    /// <summary>What the customer carries home.</summary>
    public HoldObject? SaledObjectInstance
    {
        get;
        private set
        {
            field = value;
            Blackboard.Set(SaledObjectKey, value);
        }
    }

    public FacilityPlayable FacilityHolder => Shop.Facility.Playable!;
    public bool IsDone => CurrentState == State.Done;

    /// <summary>Somebody serves the customer.</summary>
    public bool CanTransaction => m_Work is not null;

    /// <summary>Another purchase can take its place: the customer has left, too.</summary>
    public bool IsForgotten => IsDone && Customer.OrNull()?.GetWorkTransaction() != this && Time.time - lastChange > TimeToForget;

    /// <summary>Nobody's, until <see cref="Start"/>.</summary>
    public WorkTransaction(ShopControl shop) => (Shop, takeBack) = (shop, TakeBack);

    public void Start(MewkinBase customer, Template? saleObjectTemplate)
    {
        (Customer, this.saleObjectTemplate) = (customer, saleObjectTemplate);
        CurrentState = State.MoveToFirstPoint;
        IsAborted = false;
        OnChangeState = null;
        m_Work = null;
        place.Clear();
        Blackboard.Set<CharaBase>(BlackboardKey.Self, customer);
        Blackboard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, FacilityHolder);
        Blackboard.Set(BlackboardKey.Facility, Shop.Facility);
        Blackboard.Set(TransactionKey, this);
    }

    /// <summary>What the customer does.</summary>
    internal AIRunner.IEvaluatorHandler Push(IRootAI ai) => place.Push(Customer.AIRunner, ai);

    public void ChangeState(State next)
    {
        var before = CurrentState;
        (CurrentState, lastChange) = (next, Time.time);
        OnChangeState?.Invoke(this, before, next);
    }

    public void Initialize() => Tell(static (work, transaction) => work.InitializeTransaction(transaction));
    public void Begin() => Tell(static (work, transaction) => work.BeginTransaction(transaction));

    /// <summary>Whoever has come this far can't go on without a clerk.</summary>
    void Tell(Action<ITransactionWork, WorkTransaction> what)
    {
        if (m_Work is not null)
            what(m_Work, this);
        else if (CurrentState >= State.Wait)
            Abort();
    }

    public void PrepareWork(ITransactionWork? work)
    {
        if (work is null)
        {
            Abort();
            return;
        }
        m_Work = work;
        ChangeState(State.Wait);
        Begin();
    }

    /// <summary>The goods are ready; the customer's script takes them up.</summary>
    public void Sale()
    {
        // Whoever was called away meanwhile never pays, and the clerk would wait for it.
        if (IsAborted)
            return;
        if (saleObjectTemplate is not null && FacilityManager.IsValid)
        {
            SaledObjectInstance = Shop.TakeGoods(saleObjectTemplate);
            SaledObjectInstance.Lender = takeBack;
        }
        ChangeState(State.Saled);
    }

    /// <summary>From now on it may be another customer's.</summary>
    void TakeBack(HoldObject thing)
    {
        SaledObjectInstance = null;
        Shop.TakeBack(thing);
    }

    public void End()
    {
        ChangeState(State.Done);
        m_Work?.EndTransaction();
        RestoreSaleObject();
        m_Work = null;
    }

    public void Abort()
    {
        m_Work?.EndTransaction();
        Customer.OrNull()?.RestoreAllHoldingObject(byPause: false);
        RestoreSaleObject();
        IsAborted = true;
        ChangeState(State.Done);
        FacilityHolder.OrNull()?.Owner.FindInParents<FacilityControl>(inactive: true)?.Shop?.Leave(Customer);
    }

    public void RestoreSaleObject()
    {
        if (SaledObjectInstance.IsAlive())
            SaledObjectInstance.Restore();
        SaledObjectInstance = null;
    }
}

/// <summary>The clerk's side of a purchase.</summary>
public interface ITransactionWork
{
    void InitializeTransaction(WorkTransaction transaction);
    void BeginTransaction(WorkTransaction transaction);
    void EndTransaction();
}

/// <summary>Serves customers at the counter of a house.</summary>
public sealed class WorkSale(
    FacilityControl facility, ShopControl shop, PlayerMewkin worker) : MewkinWork(facility, worker), ITransactionWork
{
    const string TransactionKey = "Transaction", SaledObjectKey = "SaledObject";

    WorkTransaction? transaction;

    public override WorkAIType Type => WorkAIType.Sale;

    /// <summary>Customers wait for their goods.</summary>
    public override bool CanRest => base.CanRest && transaction is null;

    public override void OnCreateWorkEval(Blackboard blackboard, MewkinBase mewkin)
    {
        base.OnCreateWorkEval(blackboard, mewkin);
        blackboard.SetProvider(TransactionKey, () => transaction);
        blackboard.SetProvider(SaledObjectKey, () => transaction?.SaledObjectInstance);
    }

    public void InitializeTransaction(WorkTransaction transaction) => OnCreateWorkEval(transaction.Blackboard, transaction.Customer);

    public void BeginTransaction(WorkTransaction transaction)
    {
        if (this.transaction is null)
            transaction.Blackboard.Set(TransactionKey, transaction);
        this.transaction = transaction;
    }

    public void EndTransaction() => transaction = null;
    protected override void OnUpdate() => shop.OrNull()?.AddShoppingInviteTime(Time.deltaTime);

    public void AbortTransaction()
    {
        var current = transaction;
        transaction = null;
        current?.Abort();
    }

    protected override void OnEnd()
    {
        shop.OrNull()?.ForceEndAll();
        AbortTransaction();
    }
}
