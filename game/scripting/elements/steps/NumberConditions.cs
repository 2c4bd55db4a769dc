/*
 * Compares two floats or two ints for the catalogue. The generic pair at the top does the shared
 * work: the asset half holds the two values, and the running half prepares a binding for each at
 * the start and resolves both whenever it is asked. Each concrete pair below adds only its place
 * in the catalogue, the type it derives and one operator. The base class applies Reverse after the
 * comparison.
 */
namespace Vorneth.VisualScripting.UniversalConditions;

/// <summary>Compares two values.</summary>
public abstract class BlackboardBinaryConditionParam<T> : UniversalConditionParam
{
    /// <summary>
    /// For float and int, T? is the plain type, so an unset value is 0 and not null; with both
    /// unset, "==" holds and "&gt;" doesn't.
    /// </summary>
    [Saved] T? m_Value1;
    [Saved] T? m_Value2;

    [Slot("Value1")] public T? Value1 { get => m_Value1; set => m_Value1 = value; }
    [Slot("Value2")] public T? Value2 { get => m_Value2; set => m_Value2 = value; }
}

/// <summary>
/// TParam ties the running half to an asset with the same T, so Param.Value1 and the binding agree
/// in type.
/// </summary>
public abstract class BlackboardBinaryCondition<TParam, T> : UniversalCondition<TParam> where TParam : BlackboardBinaryConditionParam<T>
{
    /// <summary>
    /// These texts must match the slot names on the asset.
    /// </summary>
    ParameterBinding<T> value1 = "Value1", value2 = "Value2";

    /// <summary>
    /// A subclass that overrides this has to call it, or neither binding is prepared.
    /// </summary>
    protected override void OnInitialize()
    {
        value1.Prepare(this, Param.Value1);
        value2.Prepare(this, Param.Value2);
    }

    /// <summary>
    /// Sealed, so subclasses differ only in Compare. With 3 and 5, "&gt;" gives false here, and
    /// Reverse makes the final answer true.
    /// </summary>
    protected sealed override bool GetCondition() => Compare(value1.Resolve(this)!, value2.Resolve(this)!);

    /// <summary>
    /// Must give the plain answer; Reverse is applied by the caller and would otherwise count
    /// twice.
    /// </summary>
    protected abstract bool Compare(T first, T second);
}

/// <summary>
/// BaseName is only "==" here, the same as for int; the full path tells the two apart.
/// </summary>
[UniversalCondition("Blackboard/数値比較/float/=="), Desc("(float) == (float)")]
public sealed class FloatEqualConditionParam : BlackboardBinaryConditionParam<float>
{
    public override IUniversalCondition Derive() => new FloatEqualCondition();
}

public sealed class FloatEqualCondition : BlackboardBinaryCondition<FloatEqualConditionParam, float>
{
    /// <summary>
    /// Exact, with no tolerance: 0.1f added up ten times gives about 1.0000001, which isn't equal
    /// to 1. NaN equals nothing, itself included.
    /// </summary>
    protected override bool Compare(float first, float second) => first == second;
}

[UniversalCondition("Blackboard/数値比較/float/!="), Desc("(float) != (float)")]
public sealed class FloatNotEqualConditionParam : BlackboardBinaryConditionParam<float>
{
    public override IUniversalCondition Derive() => new FloatNotEqualCondition();
}

public sealed class FloatNotEqualCondition : BlackboardBinaryCondition<FloatNotEqualConditionParam, float>
{
    /// <summary>
    /// True if either side is NaN.
    /// </summary>
    protected override bool Compare(float first, float second) => first != second;
}

[UniversalCondition("Blackboard/数値比較/float/>"), Desc("(float) > (float)")]
public sealed class FloatGreaterThanConditionParam : BlackboardBinaryConditionParam<float>
{
    public override IUniversalCondition Derive() => new FloatGreaterThanCondition();
}

public sealed class FloatGreaterThanCondition : BlackboardBinaryCondition<FloatGreaterThanConditionParam, float>
{
    /// <summary>
    /// False if either side is NaN, so with Reverse it answers true there, while "&lt;=" answers
    /// false.
    /// </summary>
    protected override bool Compare(float first, float second) => first > second;
}

[UniversalCondition("Blackboard/数値比較/float/>="), Desc("(float) >= (float)")]
public sealed class FloatGreaterThanOrEqualConditionParam : BlackboardBinaryConditionParam<float>
{
    public override IUniversalCondition Derive() => new FloatGreaterThanOrEqualCondition();
}

public sealed class FloatGreaterThanOrEqualCondition : BlackboardBinaryCondition<FloatGreaterThanOrEqualConditionParam, float>
{
    protected override bool Compare(float first, float second) => first >= second;
}

[UniversalCondition("Blackboard/数値比較/float/<"), Desc("(float) < (float)")]
public sealed class FloatLessThanConditionParam : BlackboardBinaryConditionParam<float>
{
    public override IUniversalCondition Derive() => new FloatLessThanCondition();
}

public sealed class FloatLessThanCondition : BlackboardBinaryCondition<FloatLessThanConditionParam, float>
{
    protected override bool Compare(float first, float second) => first < second;
}

[UniversalCondition("Blackboard/数値比較/float/<="), Desc("(float) <= (float)")]
public sealed class FloatLessThanOrEqualConditionParam : BlackboardBinaryConditionParam<float>
{
    public override IUniversalCondition Derive() => new FloatLessThanOrEqualCondition();
}

public sealed class FloatLessThanOrEqualCondition : BlackboardBinaryCondition<FloatLessThanOrEqualConditionParam, float>
{
    protected override bool Compare(float first, float second) => first <= second;
}

[UniversalCondition("Blackboard/数値比較/int/=="), Desc("(int) == (int)")]
public sealed class IntEqualConditionParam : BlackboardBinaryConditionParam<int>
{
    public override IUniversalCondition Derive() => new IntEqualCondition();
}

public sealed class IntEqualCondition : BlackboardBinaryCondition<IntEqualConditionParam, int>
{
    /// <summary>
    /// Both sides are whole numbers, so equality has no rounding to reckon with.
    /// </summary>
    protected override bool Compare(int first, int second) => first == second;
}

[UniversalCondition("Blackboard/数値比較/int/!="), Desc("(int) != (int)")]
public sealed class IntNotEqualConditionParam : BlackboardBinaryConditionParam<int>
{
    public override IUniversalCondition Derive() => new IntNotEqualCondition();
}

public sealed class IntNotEqualCondition : BlackboardBinaryCondition<IntNotEqualConditionParam, int>
{
    protected override bool Compare(int first, int second) => first != second;
}

[UniversalCondition("Blackboard/数値比較/int/>"), Desc("(int) > (int)")]
public sealed class IntGreaterThanConditionParam : BlackboardBinaryConditionParam<int>
{
    public override IUniversalCondition Derive() => new IntGreaterThanCondition();
}

public sealed class IntGreaterThanCondition : BlackboardBinaryCondition<IntGreaterThanConditionParam, int>
{
    /// <summary>
    /// Equal values give false: 5 &gt; 5 fails, 6 &gt; 5 holds.
    /// </summary>
    protected override bool Compare(int first, int second) => first > second;
}

[UniversalCondition("Blackboard/数値比較/int/>="), Desc("(int) >= (int)")]
public sealed class IntGreaterThanOrEqualConditionParam : BlackboardBinaryConditionParam<int>
{
    public override IUniversalCondition Derive() => new IntGreaterThanOrEqualCondition();
}

public sealed class IntGreaterThanOrEqualCondition : BlackboardBinaryCondition<IntGreaterThanOrEqualConditionParam, int>
{
    protected override bool Compare(int first, int second) => first >= second;
}

[UniversalCondition("Blackboard/数値比較/int/<"), Desc("(int) < (int)")]
public sealed class IntLessThanConditionParam : BlackboardBinaryConditionParam<int>
{
    public override IUniversalCondition Derive() => new IntLessThanCondition();
}

public sealed class IntLessThanCondition : BlackboardBinaryCondition<IntLessThanConditionParam, int>
{
    /// <summary>
    /// Compared directly, not by the sign of a difference, which could overflow for int.MinValue
    /// and 1.
    /// </summary>
    protected override bool Compare(int first, int second) => first < second;
}

[UniversalCondition("Blackboard/数値比較/int/<="), Desc("(int) <= (int)")]
public sealed class IntLessThanOrEqualConditionParam : BlackboardBinaryConditionParam<int>
{
    public override IUniversalCondition Derive() => new IntLessThanOrEqualCondition();
}

public sealed class IntLessThanOrEqualCondition : BlackboardBinaryCondition<IntLessThanOrEqualConditionParam, int>
{
    /// <summary>
    /// The same as the int "&gt;" with Reverse: 5 and 5 give true both ways.
    /// </summary>
    protected override bool Compare(int first, int second) => first <= second;
}
