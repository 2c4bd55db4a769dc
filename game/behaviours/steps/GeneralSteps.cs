/*
 * Offers a step that doesn't end by itself and a condition that comes true with a given chance.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction("基本/無限待機"), Desc("親の条件で中断されない限り、無限に待機します。")]
public sealed class InfinityWait : UniversalActionParam
{
    public override IUniversalAction Derive() => new InfinityWaitImpl();
}

public sealed class InfinityWaitImpl : UniversalAction<InfinityWait>
{
    /// <summary>
    /// Empty because a step lasts until Terminate is called, and this one leaves that to whatever
    /// interrupts it.
    /// </summary>
    protected override void OnUpdate() { }
}

[UniversalCondition("基本/ランダム/確率で分岐"), Desc("(0-100)％の確率でtrueに入ります")]
public sealed class RandomConditionInt : UniversalConditionParam
{
    [Slot("Percent")] public int Percent;

    public override string GetReadableString() => $"{Percent}%";
    public override IUniversalCondition Derive() => new RandomConditionIntImpl();
}

/// <summary>Draws anew each time it is asked.</summary>
public sealed class RandomConditionIntImpl : UniversalCondition<RandomConditionInt>
{
    ParameterBinding<int> m_Percent = "Percent";

    /// <summary>
    /// The draw is one of 0 to 99, so a Percent of 30 is met by 0 to 29. Zero or less is never
    /// true, 100 or more always is.
    /// </summary>
    protected override bool GetCondition() => GlobalRandom.Range(0, 100) < m_Percent.Resolve(this);
}
