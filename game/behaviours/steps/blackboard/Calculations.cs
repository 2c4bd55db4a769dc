/*
 * Computes, converts and formats values and writes the result to the blackboard key named by
 * Target. Each step is an InstantAction, so its Act runs once and the step ends in the same
 * update. The int and float calculations share Calculation.TryCalculate, which reports when there
 * is no result, and then the target keeps its old value. The two casts differ from the rest in
 * that they read their input from the target key itself.
 */
using System.Globalization;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Blackboard;

public abstract class OperationCalcParamBase<T> : TargetParam
{
    [Slot("Value1"), Desc("左の値")] public T Value1 = default!;
    [Slot("Operator"), Desc("+ - * / %")] public string Operator = "";
    [Slot("Value2"), Desc("右の値")] public T Value2 = default!;

    public override string GetReadableString() => $"{Target} = {Value1} {Operator} {Value2}";
}

/// <summary>
/// Written once over INumber so that int and float follow the same rules for operators and for a
/// zero divisor.
/// </summary>
static class Calculation
{
    /// <summary>False when there is no result. Without a known operator the first value is the result.</summary>
    public static bool TryCalculate<T>(T a, string? operation, T b, out T result) where T : INumber<T>
    {
        result = a;
        // The zero test applies to both operators, and to no others: 5 + 0 goes on to give 5. For
        // floats it also keeps infinity and NaN from arising out of a zero divisor.
        if (operation is "/" or "%" && T.IsZero(b))
            return false;
        // Order matters: the two cases for a divisor of -1 must come before the plain ones, as
        // int.MinValue / -1 throws. Here it is 0 - int.MinValue, which wraps back to int.MinValue.
        // Sums wrap too: int.MaxValue + 1 gives int.MinValue. The remainder case asks for a whole
        // first value, so 2.5 % -1 still reaches the plain case and gives 0.5.
        result = operation switch
        {
            "+" => unchecked(a + b),
            "-" => unchecked(a - b),
            "*" => unchecked(a * b),
            // The smallest number has no counterpart that it could be divided into.
            "/" when b == -T.One => unchecked(T.Zero - a),
            "%" when b == -T.One && T.IsInteger(a) => T.Zero,
            "/" => a / b,
            "%" => a % b,
            _ => a,
        };
        return true;
    }
}

[UniversalAction(PathPrefix.Blackboard + "計算/Int"), Desc("整数を計算します。")]
public sealed class OperationCalcInt : OperationCalcParamBase<int>
{
    [Slot("IsUseMaxValue"), Desc("上限を使う"), Advanced] public bool IsUseMaxValue;
    [Slot("MaxValue"), Desc("上限"), Advanced] public int MaxValue;

    public override IUniversalAction Derive() => new OperationCalcIntImpl();
}

public sealed class OperationCalcIntImpl : InstantAction<OperationCalcInt>
{
    /// <summary>
    /// The string is the name of the slot on the parameter class, so the two have to be renamed
    /// together.
    /// </summary>
    ParameterBinding<int> m_Value1 = "Value1";
    ParameterBinding<string> m_Operator = "Operator";
    ParameterBinding<int> m_Value2 = "Value2";
    ParameterBinding<bool> m_IsUseMaxValue = "IsUseMaxValue";
    ParameterBinding<int> m_MaxValue = "MaxValue";

    protected override void Act()
    {
        if (!Calculation.TryCalculate(m_Value1.Resolve(this), m_Operator.Resolve(this), m_Value2.Resolve(this), out var result))
            return;
        // The limit only caps from above: with MaxValue 99, a result of 120 is written as 99 and
        // -5 stays -5. MaxValue is resolved only when the limit is switched on.
        Blackboard.Set(Param.Target, m_IsUseMaxValue.Resolve(this) ? Math.Min(result, m_MaxValue.Resolve(this)) : result);
    }
}

[UniversalAction(PathPrefix.Blackboard + "計算/Float"), Desc("小数を計算します。")]
public sealed class OperationCalcFloat : OperationCalcParamBase<float>
{
    public override IUniversalAction Derive() => new OperationCalcFloatImpl();
}

public sealed class OperationCalcFloatImpl : InstantAction<OperationCalcFloat>
{
    ParameterBinding<float> m_Value1 = "Value1";
    ParameterBinding<string> m_Operator = "Operator";
    ParameterBinding<float> m_Value2 = "Value2";

    protected override void Act()
    {
        // Nothing is written after a zero divisor, so a later step still reads the value from
        // before.
        if (Calculation.TryCalculate(m_Value1.Resolve(this), m_Operator.Resolve(this), m_Value2.Resolve(this), out var result))
            Blackboard.Set(Param.Target, result);
    }
}

[UniversalAction(PathPrefix.Blackboard + "計算/Boolの反転"), Desc("真偽値を反転して書き込みます。")]
public sealed class OperationReverseBool : TargetParam
{
    [Slot("Value"), Desc("値")] public bool Value;

    public override IUniversalAction Derive() => new OperationReverseBoolImpl();
}

public sealed class OperationReverseBoolImpl : InstantAction<OperationReverseBool>
{
    ParameterBinding<bool> m_Value = "Value";

    protected override void Act() => Blackboard.Set(Param.Target, !m_Value.Resolve(this));
}

[UniversalAction(PathPrefix.Blackboard + "変換/FloatからInt"), Desc("小数を切り捨てて整数にします。")]
public sealed class CastFloatToInt : TargetParam
{
    public override IUniversalAction Derive() => new CastFloatToIntImpl();
}

public sealed class CastFloatToIntImpl : InstantAction<CastFloatToInt>
{
    /// <summary>
    /// The key holds an int afterwards, so later steps must read it as one. The cast cuts towards
    /// zero: 2.9 becomes 2 and -2.9 becomes -2.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, (int)Blackboard.Get<float>(Param.Target));
}

[UniversalAction(PathPrefix.Blackboard + "変換/IntからFloat"), Desc("整数を小数にします。")]
public sealed class CastIntToFloat : TargetParam
{
    public override IUniversalAction Derive() => new CastIntToFloatImpl();
}

public sealed class CastIntToFloatImpl : InstantAction<CastIntToFloat>
{
    /// <summary>
    /// A float holds every whole number exactly only up to 16777216; 16777217 is written as
    /// 16777216.
    /// </summary>
    protected override void Act() => Blackboard.Set(Param.Target, (float)Blackboard.Get<int>(Param.Target));
}

[UniversalAction(PathPrefix.Blackboard + "文字列/整形"), Desc("キーの値を文字列に埋め込みます。")]
public sealed class StringFormat : TargetParam
{
    [Slot("Text"), Desc("{0} {1} … を含む文字列")] public string Text = "";
    [Slot("ArgsKeys"), Desc("埋め込むキー"), DontOverride] public string[] ArgsKeys = [];

    public override IUniversalAction Derive() => new StringFormatImpl();
}

public sealed class StringFormatImpl : InstantAction<StringFormat>
{
    ParameterBinding<string> m_Text = "Text";

    /// <summary>
    /// The invariant culture keeps a decimal point a point in every language setting. {0} takes the
    /// first key of ArgsKeys, {1} the second; a placeholder with a number beyond the keys makes
    /// string.Format throw.
    /// </summary>
    protected override void Act() => Blackboard.Set(
        Param.Target,
        string.Format(CultureInfo.InvariantCulture, m_Text.Resolve(this) ?? "", Array.ConvertAll(Param.ArgsKeys, Blackboard.GetRaw)));
}
