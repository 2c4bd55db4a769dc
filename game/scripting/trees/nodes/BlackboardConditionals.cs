/*
 * Two conditions ask the blackboard, one for a bool and the other for whether a key is there; each
 * param saves the setting and derives the node that reads it whenever its condition is asked.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.BlackboardBehaviours;

[Behaviour("Blackboard/Bool条件"), Desc("Blackboardから取得したBool値がtrueかどうか")]
public sealed class BoolConditionalParam : ConditionalParam
{
    [Saved] bool m_Condition;

    [Slot("Condition"), Desc("Bool値")] public bool Condition { get => m_Condition; set => m_Condition = value; }

    public override BehaviourInstance Derive() => new BoolConditional();
}

public sealed class BoolConditional : Conditional<BoolConditionalParam>
{
    /// <summary>
    /// The text matches the slot name on the param, so the two have to change together.
    /// </summary>
    ParameterBinding<bool> m_Condition = "Condition";

    protected override bool Condition() => m_Condition.Resolve(this);
}

[Behaviour("Blackboard/Exists条件"), Desc("Blackboardにキーが存在しているかどうか")]
public sealed class ExistsKeyConditionalParam : ConditionalParam
{
    [Saved] string m_Key = "";

    [Slot("Key"), Desc("キー"), BlackboardKey] public string Key { get => m_Key; set => m_Key = value; }

    public override BehaviourInstance Derive() => new ExistsKeyConditional();
}

public sealed class ExistsKeyConditional : Conditional<ExistsKeyConditionalParam>
{
    BlackboardAccessor<bool> m_Key;

    protected override bool Condition()
    {
        // Attached anew at each question, before Contains needs it, so a key changed on the param
        // counts from the next one.
        m_Key.Attach(GetParam().Key);
        return m_Key.Contains(this);
    }
}
