/*
 * Two yes-or-no questions about the blackboard, one on a value and one on whether a key is there;
 * each asset derives its running half, whose answer the base class then turns round if Reverse is
 * set.
 */
namespace Vorneth.VisualScripting.UniversalConditions;

[UniversalCondition("Blackboard/Bool条件"), Desc("Blackboardから取得したBool値がtrueかどうか")]
public sealed class BoolConditionParam : UniversalConditionParam
{
    [Saved] bool m_Condition;

    [Slot("Condition")] public bool Condition { get => m_Condition; set => m_Condition = value; }

    public override IUniversalCondition Derive() => new BoolCondition();
}

public sealed class BoolCondition : UniversalCondition<BoolConditionParam>
{
    ParameterBinding<bool> m_Condition = "Condition";

    /// <summary>
    /// A resolved true with Reverse set comes out as false, since the base applies XOR to this
    /// result.
    /// </summary>
    protected override bool GetCondition() => m_Condition.Resolve(this);
}

[UniversalCondition("Blackboard/Exists条件"), Desc("Blackboardにキーが存在しているかどうか")]
public sealed class ExistsKeyConditionParam : UniversalConditionParam
{
    [Saved] string m_Key = "";

    [Slot("Key"), BlackboardKey] public string Key { get => m_Key; set => m_Key = value; }

    public override string GetReadableString() => m_Key;
    public override IUniversalCondition Derive() => new ExistsKeyCondition();
}

public sealed class ExistsKeyCondition : UniversalCondition<ExistsKeyConditionParam>
{
    BlackboardAccessor<bool> m_Key;

    protected override bool GetCondition()
    {
        // The key is read from the asset itself, not through a binding, and attached before each
        // look because Contains needs to know it.
        m_Key.Attach(Param.Key);
        return m_Key.Contains(this);
    }
}
