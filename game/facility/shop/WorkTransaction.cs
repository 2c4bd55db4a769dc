using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>One purchase, from the walk to the counter to the farewell. The scripts of the customer and of the clerk meet on it.</summary>
public sealed class WorkTransaction
{
    /// <summary>Scripts know these by their numbers.</summary>
    public enum State { MoveToFirstPoint = 0, Line = 1, Wait = 2, Saled = 3, Payed = 4, Done = 5, CanBuy = 6 }

    public delegate void ChangeStateCallback(WorkTransaction transaction, State prevState, State nextState);

    const string TransactionKey = "Transaction", SaledObjectKey = "SaledObject";

    readonly Template? saleObjectTemplate;
    readonly ShopControl shop;
    ITransactionWork? m_Work;

    public event ChangeStateCallback? OnChangeState;

    public State CurrentState { get; private set; } = State.MoveToFirstPoint;
    public Blackboard Blackboard { get; } = new();
    public MewkinBase Customer { get; }
    public bool IsAborted { get; private set; }

    /// <summary>What the customer carries home.</summary>
    public HoldObject? SaledObjectInstance { get; private set; }
    public FacilityPlayable FacilityHolder { get; }
    public bool IsDone => CurrentState == State.Done;

    /// <summary>Somebody serves the customer.</summary>
    public bool CanTransaction => m_Work is not null;

    public WorkTransaction(MewkinBase customer, Template? saleObjectTemplate, ShopControl shop)
    {
        (Customer, this.saleObjectTemplate, FacilityHolder, this.shop) = (customer, saleObjectTemplate, shop.Facility.Playable!, shop);
        Blackboard.Set<CharaBase>(BlackboardKey.Self, customer);
        Blackboard.Set<IPlayableHolder?>(BlackboardKey.PlayableHolder, FacilityHolder);
        Blackboard.Set(BlackboardKey.Facility, shop.Facility);
        Blackboard.SetProvider(TransactionKey, () => this);
        Blackboard.SetProvider(SaledObjectKey, () => SaledObjectInstance);
    }

    public void ChangeState(State next)
    {
        var before = CurrentState;
        CurrentState = next;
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
        if (saleObjectTemplate is not null && FacilityManager.IsValid)
        {
            SaledObjectInstance = shop.TakeGoods(saleObjectTemplate);
            SaledObjectInstance.Lender = TakeBack;
        }
        ChangeState(State.Saled);
    }

    /// <summary>From now on it may be another customer's.</summary>
    void TakeBack(HoldObject thing)
    {
        SaledObjectInstance = null;
        shop.TakeBack(thing);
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
public sealed class WorkSale(FacilityControl facility, ShopControl shop, PlayerMewkin worker) : MewkinWork(facility, worker), ITransactionWork
{
    const string TransactionKey = "Transaction", SaledObjectKey = "SaledObject";

    WorkTransaction? transaction;

    public override WorkAIType Type => WorkAIType.Sale;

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
