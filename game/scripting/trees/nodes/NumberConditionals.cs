/*
 * Conditions that compare two ints or two floats. Each comparison is a pair: a param that saves
 * both values and derives the node, and a node that only states the relation in Compare. The
 * shared base resolves Value1 and Value2 whenever the condition is asked and hands them over in
 * that order. A new comparison needs both classes, tied together by the type arguments and by
 * Derive.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.BlackboardBehaviours;

/// <summary>Compares two values.</summary>
public abstract class BlackboardBinaryConditionalParam<T> : ConditionalParam
{
    /// <summary>
    /// For int and float the question mark adds no null, so a value that was never set is 0.
    /// </summary>
    [Saved] T? m_Value1;
    [Saved] T? m_Value2;

    [Slot("Value1"), Desc("値1")] public T? Value1 { get => m_Value1; set => m_Value1 = value; }
    [Slot("Value2"), Desc("値2")] public T? Value2 { get => m_Value2; set => m_Value2 = value; }
}

public abstract class BlackboardBinaryConditional<T, TT> : Conditional<T> where T : BlackboardBinaryConditionalParam<TT>
{
    /// <summary>
    /// The texts match the slot names on the param and must change together with them.
    /// </summary>
    ParameterBinding<TT> Value1 = "Value1", Value2 = "Value2";

    /// <summary>
    /// Both values are resolved at each question, so nothing is remembered from the one before.
    /// Sealed, so that derived nodes can change the relation but not the order of the values.
    /// </summary>
    protected sealed override bool Condition() => Compare(Value1.Resolve(this)!, Value2.Resolve(this)!);

    /// <summary>
    /// The first is Value1 and the second Value2, which matters for all relations with a direction:
    /// 5 and 3 satisfy greater than, 3 and 5 don't.
    /// </summary>
    protected abstract bool Compare(TT first, TT second);
}

[Behaviour("Blackboard/数値比較/int/=="), Desc("(int) == (int)")]
public sealed class IntEqualConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntEqualConditional();
}

public sealed class IntEqualConditional : BlackboardBinaryConditional<IntEqualConditionalParam, int>
{
    /// <summary>
    /// Two values left unset are both 0 and so count as equal.
    /// </summary>
    protected override bool Compare(int first, int second) => first == second;
}

[Behaviour("Blackboard/数値比較/int/!="), Desc("(int) != (int)")]
public sealed class IntNotEqualConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntNotEqualConditional();
}

public sealed class IntNotEqualConditional : BlackboardBinaryConditional<IntNotEqualConditionalParam, int>
{
    /// <summary>
    /// The exact opposite of the equal node: 4 and 4 give false, 4 and 5 true.
    /// </summary>
    protected override bool Compare(int first, int second) => first != second;
}

[Behaviour("Blackboard/数値比較/int/>"), Desc("(int) > (int)")]
public sealed class IntGreaterThanConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntGreaterThanConditional();
}

public sealed class IntGreaterThanConditional : BlackboardBinaryConditional<IntGreaterThanConditionalParam, int>
{
    /// <summary>
    /// Strict, so 3 and 3 give false.
    /// </summary>
    protected override bool Compare(int first, int second) => first > second;
}

[Behaviour("Blackboard/数値比較/int/>="), Desc("(int) >= (int)")]
public sealed class IntGreaterThanOrEqualConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntGreaterThanOrEqualConditional();
}

public sealed class IntGreaterThanOrEqualConditional : BlackboardBinaryConditional<IntGreaterThanOrEqualConditionalParam, int>
{
    /// <summary>
    /// The limit itself counts: 3 and 3 give true, 2 and 3 false.
    /// </summary>
    protected override bool Compare(int first, int second) => first >= second;
}

[Behaviour("Blackboard/数値比較/int/<"), Desc("(int) < (int)")]
public sealed class IntLessThanConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntLessThanConditional();
}

public sealed class IntLessThanConditional : BlackboardBinaryConditional<IntLessThanConditionalParam, int>
{
    /// <summary>
    /// Strict as well: 2 and 3 give true, 3 and 3 false.
    /// </summary>
    protected override bool Compare(int first, int second) => first < second;
}

[Behaviour("Blackboard/数値比較/int/<="), Desc("(int) <= (int)")]
public sealed class IntLessThanOrEqualConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntLessThanOrEqualConditional();
}

public sealed class IntLessThanOrEqualConditional : BlackboardBinaryConditional<IntLessThanOrEqualConditionalParam, int>
{
    /// <summary>
    /// The limit counts here too, so for ints this is the opposite of greater than.
    /// </summary>
    protected override bool Compare(int first, int second) => first <= second;
}

[Behaviour("Blackboard/数値比較/int/ビット計算(HasFlag)"), Desc("((int1) & (int2)) == (int2)")]
public sealed class IntHasBitFlagConditionalParam : BlackboardBinaryConditionalParam<int>
{
    public override BehaviourInstance Derive() => new IntHasBitFlagConditional();
}

public sealed class IntHasBitFlagConditional : BlackboardBinaryConditional<IntHasBitFlagConditionalParam, int>
{
    /// <summary>
    /// All bits of the second value must be set in the first. 6 and 2 give 2, which is a yes; 6 and
    /// 3 also give 2, which isn't 3, so it is a no. A second value of 0 asks for no bits and is met
    /// by any first value.
    /// </summary>
    protected override bool Compare(int first, int second) => (first & second) == second;
}

[Behaviour("Blackboard/数値比較/float/=="), Desc("(float) == (float)")]
public sealed class FloatEqualConditionalParam : BlackboardBinaryConditionalParam<float>
{
    public override BehaviourInstance Derive() => new FloatEqualConditional();
}

public sealed class FloatEqualConditional : BlackboardBinaryConditional<FloatEqualConditionalParam, float>
{
    /// <summary>
    /// Exact, without any tolerance: 0.1f added up ten times isn't 1f. Values that come from
    /// calculations are better compared with a greater or less node. NaN equals nothing, not even
    /// itself.
    /// </summary>
    protected override bool Compare(float first, float second) => first == second;
}

[Behaviour("Blackboard/数値比較/float/!="), Desc("(float) != (float)")]
public sealed class FloatNotEqualConditionalParam : BlackboardBinaryConditionalParam<float>
{
    public override BehaviourInstance Derive() => new FloatNotEqualConditional();
}

public sealed class FloatNotEqualConditional : BlackboardBinaryConditional<FloatNotEqualConditionalParam, float>
{
    /// <summary>
    /// True for the smallest difference, and also whenever one of the values is NaN.
    /// </summary>
    protected override bool Compare(float first, float second) => first != second;
}

[Behaviour("Blackboard/数値比較/float/>"), Desc("(float) > (float)")]
public sealed class FloatGreaterThanConditionalParam : BlackboardBinaryConditionalParam<float>
{
    public override BehaviourInstance Derive() => new FloatGreaterThanConditional();
}

public sealed class FloatGreaterThanConditional : BlackboardBinaryConditional<FloatGreaterThanConditionalParam, float>
{
    /// <summary>
    /// False when either value is NaN, as with the other three float nodes that have a direction.
    /// </summary>
    protected override bool Compare(float first, float second) => first > second;
}

[Behaviour("Blackboard/数値比較/float/>="), Desc("(float) >= (float)")]
public sealed class FloatGreaterThanOrEqualConditionalParam : BlackboardBinaryConditionalParam<float>
{
    public override BehaviourInstance Derive() => new FloatGreaterThanOrEqualConditional();
}

public sealed class FloatGreaterThanOrEqualConditional : BlackboardBinaryConditional<FloatGreaterThanOrEqualConditionalParam, float>
{
    /// <summary>
    /// Equal values count, but a rounding error just below the limit is enough for a no.
    /// </summary>
    protected override bool Compare(float first, float second) => first >= second;
}

[Behaviour("Blackboard/数値比較/float/<"), Desc("(float) < (float)")]
public sealed class FloatLessThanConditionalParam : BlackboardBinaryConditionalParam<float>
{
    public override BehaviourInstance Derive() => new FloatLessThanConditional();
}

public sealed class FloatLessThanConditional : BlackboardBinaryConditional<FloatLessThanConditionalParam, float>
{
    /// <summary>
    /// Not quite the opposite of greater than or equal: with NaN both are false, so reversing one
    /// doesn't replace the other.
    /// </summary>
    protected override bool Compare(float first, float second) => first < second;
}

[Behaviour("Blackboard/数値比較/float/<="), Desc("(float) <= (float)")]
public sealed class FloatLessThanOrEqualConditionalParam : BlackboardBinaryConditionalParam<float>
{
    public override BehaviourInstance Derive() => new FloatLessThanOrEqualConditional();
}

public sealed class FloatLessThanOrEqualConditional : BlackboardBinaryConditional<FloatLessThanOrEqualConditionalParam, float>
{
    /// <summary>
    /// Equal values count, so 1.5 and 1.5 give true; infinity is within the limit only if the
    /// second value is infinity too.
    /// </summary>
    protected override bool Compare(float first, float second) => first <= second;
}
