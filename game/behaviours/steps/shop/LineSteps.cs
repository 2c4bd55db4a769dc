/*
 * Steps and conditions for queueing at a shop: creating a line, joining, moving up, waiting for
 * service and leaving. Most of them go through Shop for the lines and through Shopping for the
 * customer's own movement. The transaction steps report from Act whether they are done, and the
 * waiting ones return false until their condition holds. CanLineImpl is a condition that can also
 * make the customer join.
 */
using Mewkin2.VisualScripting.Playable;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Transaction.Line;

[UniversalAction("取引/列/作る"), Desc("お店に列を作ります。")]
public sealed class Create : PlayableActionParam
{
    [Slot("Capacity"), Desc("並べる数")] public int Capacity = 1;
    public override IUniversalAction Derive() => new CreateImpl();
}

public sealed class CreateImpl : PlayableAction<Create>
{
    ParameterBinding<int> m_Capacity = "Capacity";

    protected override void OnUpdate()
    {
        // A capacity of 0 or less creates no line. The facility is searched for among inactive
        // parents too, and the step ends whether or not a shop was found.
        if (m_Capacity.Resolve(this) is var capacity and > 0)
            Holder?.sceneObject.FindInParents<FacilityControl>(inactive: true)?.Shop?.CreateLine(capacity);
        Terminate();
    }
}

[UniversalCondition("取引/列/並べるか"), Desc("列に並べるかどうか")]
public sealed class CanLine : TransactionConditionParam
{
    [Slot("LineId"), Desc("列の番号")] public int LineId;
    [Slot("IsCheckLineState"), Desc("接客中の列には並ばない")] public bool IsCheckLineState;
    [Slot("IsSoonChangeLine"), Desc("並べればすぐ並ぶ")] public bool IsSoonChangeLine;
    public override IUniversalCondition Derive() => new CanLineImpl();
}

public sealed class CanLineImpl : TransactionCondition<CanLine>
{
    ParameterBinding<int> m_LineId = "LineId";
    ParameterBinding<bool> m_IsCheckLineState = "IsCheckLineState";
    ParameterBinding<bool> m_IsSoonChangeLine = "IsSoonChangeLine";

    protected override bool GetCondition()
    {
        // Says no without a shop, for an unknown line and for a full one. A line that is being
        // served is refused only if IsCheckLineState is set.
        if (Shop?.GetLineById(m_LineId.Resolve(this)) is not { IsMax: false } line || m_IsCheckLineState.Resolve(this) && line.IsServicing)
            return false;
        // Joining within the check leaves no gap in which somebody else could take the place
        // between the answer and a separate step.
        if (m_IsSoonChangeLine.Resolve(this))
            Shopping?.ChangeLine(line);
        return true;
    }
}

[UniversalAction("取引/列/移る"), Desc("空いていれば列を移ります。")]
public sealed class ChangeLine : TransactionActionParam
{
    [Slot("LineId"), Desc("列の番号")] public int LineId;
    public override IUniversalAction Derive() => new ChangeLineImpl();
}

public sealed class ChangeLineImpl : TransactionAction<ChangeLine>
{
    ParameterBinding<int> m_LineId = "LineId";

    protected override bool Act()
    {
        // Only a missing shop counts as not done. A full or unknown line finishes the step without
        // a change, so a script that must know whether it moved has to check that separately.
        if (Shop is not { } shop)
            return false;
        if (shop.GetLineById(m_LineId.Resolve(this)) is { IsMax: false } line)
            Shopping?.ChangeLine(line);
        return true;
    }
}

[UniversalCondition("取引/列/自分の番か"), Desc("自分の番かどうか")]
public sealed class IsInServiceOf : TransactionConditionParam
{
    public override IUniversalCondition Derive() => new IsInServiceOfImpl();
}

public sealed class IsInServiceOfImpl : TransactionCondition<IsInServiceOf>
{
    /// <summary>
    /// Whoever stands in a line is judged by that line alone. Without a line, it is their turn
    /// while the transaction is in its Wait state; without a shop the answer is no.
    /// </summary>
    protected override bool GetCondition()
        => Shop is { } shop
            && (shop.GetJoinLineControl(Self!) is { } line
                ? line.IsInServiceOf(Self!)
                : Transaction?.CurrentState == WorkTransaction.State.Wait);
}

[UniversalAction("取引/列/離れる"), Desc("並んでいる列から離れます。")]
public sealed class LeaveLine : TransactionActionParam
{
    public override IUniversalAction Derive() => new LeaveLineImpl();
}

public sealed class LeaveLineImpl : TransactionAction<LeaveLine>
{
    protected override bool Act()
    {
        // Somebody who stands in no line has nothing to leave, and the step is done all the same.
        if (Self is { } self)
            Shop?.GetJoinLineControl(self)?.Leave(self);
        return true;
    }
}

[UniversalAction("取引/列/進む"), Desc("次の場所まで進みます。")]
public sealed class Next : TransactionActionParam
{
    public override IUniversalAction Derive() => new NextImpl();
}

public sealed class NextImpl : TransactionAction<Next>
{
    bool isAsked, isThere;
    /// <summary>
    /// Number of the current run, raised at each start and never reset, so that an arrival can be
    /// matched with the run that asked for it.
    /// </summary>
    int run;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isAsked = isThere = false;
        run++;
    }

    protected override bool Act()
    {
        // The walk is asked for once per run. Without a Shopping the flag stays unset, so the next
        // call tries again.
        if (!isAsked && Shopping is { } shopping)
        {
            isAsked = true;
            // Whoever was called away may arrive while somebody else is on the way.
            var walk = run;
            // walk is this run's own copy, while run is read on arrival. If run 1 is called away
            // and run 2 starts, the late arrival compares 1 with 2 and changes nothing. The |=
            // also keeps it from clearing an arrival that has already counted.
            shopping.MoveToNextLine(() => isThere |= walk == run);
        }
        return isThere;
    }
}

[UniversalAction("取引/列/前が空くのを待つ"), Desc("進めるまで待ちます。")]
public sealed class WaitLine : TransactionActionParam
{
    public override IUniversalAction Derive() => new WaitLineImpl();
}

public sealed class WaitLineImpl : TransactionAction<WaitLine>
{
    /// <summary>
    /// Waits without a Shopping too, since the pattern doesn't match null.
    /// </summary>
    protected override bool Act() => Shopping is { CanMoveToNextLine: true };
}

[UniversalAction("取引/列/番を待つ"), Desc("店員が来るまで待ちます。")]
public sealed class WaitServiceOf : TransactionActionParam
{
    public override IUniversalAction Derive() => new WaitServiceOfImpl();
}

public sealed class WaitServiceOfImpl : TransactionAction<WaitServiceOf>
{
    /// <summary>
    /// Looks at the transaction and not at the place in a line, unlike IsInServiceOfImpl, so a
    /// script has to bring the customer to the front first.
    /// </summary>
    protected override bool Act() => Shop is not null && Transaction is { CurrentState: WorkTransaction.State.Wait, CanTransaction: true };
}
