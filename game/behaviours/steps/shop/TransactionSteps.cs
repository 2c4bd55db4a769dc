/*
 * Building blocks for visual scripts that play out a sale between a clerk and a customer. Each
 * step is a pair: a Param class holds the slots that the script sets, and its Derive makes the
 * Impl that runs. The Impl reads the character and the transaction through blackboard accessors,
 * which OnInitialize attaches. On the clerk's side WaitCustomer has to succeed first, for it
 * stores the transaction under the key "Transaction", where the other steps look by default.
 * Actions repeat Act until it returns true; conditions answer through GetCondition.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Transaction;

/// <summary>A step of a purchase, of whichever side.</summary>
public abstract class TransactionActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<WorkTransaction> Transaction = Overridable.Const("Transaction");
}

public abstract class TransactionConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<WorkTransaction> Transaction = Overridable.Const("Transaction");
}

/// <summary>
/// A step that may take several updates. A subclass that overrides OnInitialize has to call the
/// base, or Self and Transaction have no slot to read from.
/// </summary>
public abstract class TransactionAction<T> : UniversalAction<T>, ISequenceAction where T : TransactionActionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<WorkTransaction> m_Transaction;

    /// <summary>
    /// Looked up at each use instead of being kept. Each link may be null: without Self there is no
    /// Shopping, and without Shopping no Shop.
    /// </summary>
    protected MewkinBase? Self => m_Self.Get(this).OrNull();
    protected WorkTransaction? Transaction => m_Transaction.Get(this);
    protected StateShopping? Shopping => Self?.StateShopping;
    protected ShopControl? Shop => Shopping?.Shop;

    protected override void OnInitialize()
    {
        m_Self.Attach(Param.Self);
        m_Transaction.Attach(Param.Transaction);
    }

    /// <summary>
    /// A sequence fires the step by running one update, so an Act that returns false is not tried
    /// again from here.
    /// </summary>
    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        if (Act())
            Terminate();
    }

    /// <returns>Whether it is done.</returns>
    protected abstract bool Act();
}

public abstract class TransactionCondition<T> : UniversalCondition<T> where T : TransactionConditionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<WorkTransaction> m_Transaction;

    protected MewkinBase? Self => m_Self.Get(this).OrNull();
    protected WorkTransaction? Transaction => m_Transaction.Get(this);
    protected StateShopping? Shopping => Self?.StateShopping;
    protected ShopControl? Shop => Shopping?.Shop;

    protected override void OnInitialize()
    {
        m_Self.Attach(Param.Self);
        m_Transaction.Attach(Param.Transaction);
    }
}

/// <summary>
/// More than a question: by the time it is true, the clerk has the transaction and the customer has
/// begun to shop.
/// </summary>
[UniversalCondition("取引/お客を待つ"), Desc("列の先頭のお客を受け付けます。")]
public sealed class WaitCustomer : TransactionConditionParam
{
    [Slot("LineId"), Desc("列の番号")] public int LineId;
    public override IUniversalCondition Derive() => new WaitCustomerImpl();
}

public sealed class WaitCustomerImpl : TransactionCondition<WaitCustomer>
{
    ParameterBinding<int> m_LineId = "LineId";

    protected override bool GetCondition()
    {
        // The clerk has to be a PlayerMewkin whose facility has a shop and whose work is a
        // WorkSale; otherwise nothing is touched.
        if (Self is not PlayerMewkin { WorkingFacility.Shop: { } shop, Work: WorkSale work } clerk)
            return false;
        var line = m_LineId.Resolve(this);
        // Called on each check, before the look for a transaction, since the line may have none
        // yet. With LineId 0 and no transaction there, this check is false and the next one calls
        // the shop again.
        shop.WaitCustomer(line);
        if (shop.GetLineTransaction(line) is not { } transaction)
            return false;
        // Stored before the customer starts, so that the clerk's later steps find it under their
        // default key.
        clerk.Blackboard?.Set("Transaction", transaction);
        transaction.Customer.StartShopping(work);
        return true;
    }
}

[UniversalCondition("取引/状態か"), Desc("取引が指定の状態かどうか")]
public sealed class IsState : TransactionConditionParam
{
    [Slot("TargetState"), Desc("状態")] public WorkTransaction.State TargetState;
    public override IUniversalCondition Derive() => new IsStateImpl();
}

public sealed class IsStateImpl : TransactionCondition<IsState>
{
    ParameterBinding<WorkTransaction.State> m_TargetState = "TargetState";

    /// <summary>
    /// Without a transaction the left side is null, which equals no state, so the answer is false.
    /// </summary>
    protected override bool GetCondition() => Transaction?.CurrentState == m_TargetState.Resolve(this);
}

[UniversalAction("取引/状態を待つ"), Desc("取引が指定の状態になるか、終わるまで待ちます。")]
public sealed class WaitState : TransactionActionParam
{
    [Slot("TargetState"), Desc("状態")] public WorkTransaction.State TargetState;
    public override IUniversalAction Derive() => new WaitStateImpl();
}

public sealed class WaitStateImpl : TransactionAction<WaitState>
{
    ParameterBinding<WorkTransaction.State> m_TargetState = "TargetState";
    WorkTransaction.State target;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        target = m_TargetState.Resolve(this);
    }

    /// <summary>
    /// Done in three cases: no transaction, one that IsDone, or one in the target state. The first
    /// two keep the script from waiting for a state that may never come.
    /// </summary>
    protected override bool Act() => Transaction is not { IsDone: false } transaction || transaction.CurrentState == target;
}

[UniversalAction("取引/売る"), Desc("商品を渡します。")]
public sealed class Sale : TransactionActionParam
{
    public override IUniversalAction Derive() => new SaleImpl();
}

public sealed class SaleImpl : TransactionAction<Sale>
{
    protected override bool Act()
    {
        Transaction?.Sale();
        return true;
    }
}

[UniversalAction("取引/払う"), Desc("お金を払います。")]
public sealed class Pay : TransactionActionParam
{
    public override IUniversalAction Derive() => new PayImpl();
}

public sealed class PayImpl : TransactionAction<Pay>
{
    protected override bool Act()
    {
        Transaction?.ChangeState(WorkTransaction.State.Payed);
        // Unlike the other actions here, this one isn't done without a transaction: Act returns
        // false and runs again on the next update, until there is one whose state it can change.
        return Transaction is not null;
    }
}

[UniversalAction("取引/終える"), Desc("取引を終えます。")]
public sealed class End : TransactionActionParam
{
    public override IUniversalAction Derive() => new EndImpl();
}

public sealed class EndImpl : TransactionAction<End>
{
    protected override bool Act()
    {
        Transaction?.End();
        return true;
    }
}

[UniversalAction("取引/やめる"), Desc("取引を中止します。")]
public sealed class Abort : TransactionActionParam
{
    public override IUniversalAction Derive() => new AbortImpl();
}

public sealed class AbortImpl : TransactionAction<Abort>
{
    protected override bool Act()
    {
        Transaction?.Abort();
        return true;
    }
}

[UniversalAction("取引/お店を出る"), Desc("買い物を終えて帰ります。")]
public sealed class Exit : TransactionActionParam
{
    public override IUniversalAction Derive() => new ExitImpl();
}

public sealed class ExitImpl : TransactionAction<Exit>
{
    protected override bool Act()
    {
        Shopping?.Exit();
        return true;
    }
}

[UniversalAction("取引/列に並ぶ"), Desc("お店の列に移ります。")]
public sealed class JoinLine : TransactionActionParam
{
    [Slot("LineIndex"), Desc("列の番号")] public int LineIndex;
    public override IUniversalAction Derive() => new JoinLineImpl();
}

public sealed class JoinLineImpl : TransactionAction<JoinLine>
{
    ParameterBinding<int> m_LineIndex = "LineIndex";

    protected override bool Act()
    {
        // The number is taken as a line's id: LineIndex 2 asks the shop for the line with id 2.
        // Without Shopping, the argument isn't evaluated at all.
        Shopping?.ChangeLine(Shop?.GetLineById(m_LineIndex.Resolve(this)));
        return true;
    }
}

[UniversalAction("取引/外の列を離れる"), Desc("外の列から離れます。")]
public sealed class LeaveOutLine : TransactionActionParam
{
    public override IUniversalAction Derive() => new LeaveOutLineImpl();
}

public sealed class LeaveOutLineImpl : TransactionAction<LeaveOutLine>
{
    protected override bool Act()
    {
        Shopping?.LeaveOutLine();
        return true;
    }
}

[UniversalCondition("取引/生産がすべて終わったか"), Desc("働いている施設の生産がすべて終わったかどうか")]
public sealed class IsAllCreationEnd : TransactionConditionParam
{
    public override IUniversalCondition Derive() => new IsAllCreationEndImpl();
}

public sealed class IsAllCreationEndImpl : TransactionCondition<IsAllCreationEnd>
{
    /// <summary>
    /// Without a PlayerMewkin or a facility the chain gives null, which counts as finished.
    /// </summary>
    protected override bool GetCondition() => (Self as PlayerMewkin)?.WorkingFacility?.IsAllCreationEnd ?? true;
}

[UniversalCondition("取引/取引中か"), Desc("いつも取引中ではありません。")]
public sealed class IsTransaction : TransactionConditionParam
{
    public override IUniversalCondition Derive() => new IsTransactionImpl();
}

public sealed class IsTransactionImpl : TransactionCondition<IsTransaction>
{
    protected override bool GetCondition() => false;
}
