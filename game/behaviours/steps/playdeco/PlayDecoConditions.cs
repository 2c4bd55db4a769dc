/*
 * Yes-or-no questions that a script asks about a Mewkin's play with a decoration.
 * PlayDecoCondition attaches two blackboard accessors when it is initialized, and the subclasses
 * answer from them in GetCondition. Without a play state the answer is no, except in
 * IsMatchMewkinCountImpl, which then counts zero players.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco;

/// <summary>A question about a Mewkin's play with a decoration.</summary>
public abstract class PlayDecoConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<MewkinBase> Self = Overridable.Const(BlackboardKey.Self);
    [ConstSlot] public Overridable<StatePlayDeco> StatePlayDecoParts = Overridable.Const(BlackboardKey.StatePlayDecoParts);
}

/// <inheritdoc/>
public abstract class PlayDecoCondition<T> : UniversalCondition<T> where T : PlayDecoConditionParam
{
    BlackboardAccessor<MewkinBase> m_Self;
    BlackboardAccessor<StatePlayDeco> m_StatePlayDecoParts;

    /// <summary>
    /// Read from the blackboard at each access, here and below, so the value may differ between two
    /// reads. Take it into a local before using it more than once.
    /// </summary>
    protected MewkinBase? Self => m_Self.Get(this);
    protected StatePlayDeco? StatePlayDecoParts => m_StatePlayDecoParts.Get(this);

    protected override void OnInitialize()
    {
        // The properties above rely on these attachments, so a subclass that overrides
        // OnInitialize must call the base before it reads them.
        m_Self.Attach(Param.Self);
        m_StatePlayDecoParts.Attach(Param.StatePlayDecoParts);
    }
}

[UniversalCondition(PathPrefix.PlayDeco + "終了の準備中"), Desc("遊びを終えるように言われたかどうか")]
public sealed class IsPrepareEnd : PlayDecoConditionParam
{
    public override IUniversalCondition Derive() => new IsPrepareEndImpl();
}

public sealed class IsPrepareEndImpl : PlayDecoCondition<IsPrepareEnd>
{
    protected override bool GetCondition() => StatePlayDecoParts is { IsPrepareEndDecoPlay: true };
}

[UniversalCondition(PathPrefix.PlayDeco + "前にデコがある"), Desc("デコの正面の、指定マス以内に別のデコがあるかどうか")]
public sealed class IsExistDecoInFront : PlayDecoConditionParam
{
    [Slot("Distance"), Desc("マス数")] public int Distance;

    public override IUniversalCondition Derive() => new IsExistDecoInFrontImpl();
}

public sealed class IsExistDecoInFrontImpl : PlayDecoCondition<IsExistDecoInFront>
{
    ParameterBinding<int> m_Distance = "Distance";

    /// <summary>
    /// The chain gives null when the play, the decoration or its EditParam is missing; comparing
    /// with true turns that null into a no.
    /// </summary>
    protected override bool GetCondition() => StatePlayDecoParts?.Deco?.EditParam?.IsExistDecoInFront(m_Distance.Resolve(this)) == true;
}

[UniversalCondition(PathPrefix.PlayDeco + "スロットにミュウキンがいる"), Desc("指定スロットで誰かが遊んでいるかどうか")]
public sealed class IsExistSlotMewkin : PlayDecoConditionParam
{
    [Slot("Slot"), Desc("スロット番号")] public int Slot;

    public override IUniversalCondition Derive() => new IsExistSlotMewkinImpl();
}

public sealed class IsExistSlotMewkinImpl : PlayDecoCondition<IsExistSlotMewkin>
{
    ParameterBinding<int> m_Slot = "Slot";

    /// <summary>
    /// A null means an empty slot or no play at all; the script can't tell the two apart.
    /// </summary>
    protected override bool GetCondition() => StatePlayDecoParts?.Playable.GetCharaBySlot(m_Slot.Resolve(this)) is not null;
}

[UniversalCondition(PathPrefix.PlayDeco + "遊んでいる数"), Desc("遊んでいるミュウキンの数が一致するかどうか")]
public sealed class IsMatchMewkinCount : PlayDecoConditionParam
{
    [Slot("Count"), Desc("数")] public int Count;

    public override IUniversalCondition Derive() => new IsMatchMewkinCountImpl();
}

public sealed class IsMatchMewkinCountImpl : PlayDecoCondition<IsMatchMewkinCount>
{
    ParameterBinding<int> m_Count = "Count";

    /// <summary>
    /// No play counts as 0, so a Count of 0 is answered with yes then, while a Count of 2 needs
    /// exactly two players and is not met by three.
    /// </summary>
    protected override bool GetCondition() => (StatePlayDecoParts?.Playable.MewkinCount ?? 0) == m_Count.Resolve(this);
}

[UniversalCondition(PathPrefix.PlayDeco + "ごほうびがある"), Desc("デコの上にごほうびが出ているかどうか")]
public sealed class IsDecoBonus : PlayDecoConditionParam
{
    public override IUniversalCondition Derive() => new IsDecoBonusImpl();
}

public sealed class IsDecoBonusImpl : PlayDecoCondition<IsDecoBonus>
{
    protected override bool GetCondition() => StatePlayDecoParts?.Deco is { IsExistDecoReward: true };
}
