/*
 * Answers a script's questions about two values: the order of integers, bits that are set, and
 * equality of bools, integers and strings. Each param class holds the slots, and its Derive makes
 * the Impl that compares. The bindings repeat the slot names as strings, so a rename must touch
 * both. GetCondition resolves both sides anew at each call and keeps nothing in between.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Common.Conditinal;

[UniversalCondition("比較/Intの大小"), Desc("二つの整数を比べます。")]
public sealed class CompareInt : UniversalConditionParam
{
    [Slot("Value1"), Desc("左の値")] public int Value1;
    [Slot("Value2"), Desc("右の値")] public int Value2;
    [Slot("CompareType"), Desc("> >= < <= ==")] public string CompareType = "";

    /// <summary>
    /// Built from the slots' own values, not from what the bindings resolve to, for example "3
    /// &gt;= 2".
    /// </summary>
    public override string GetReadableString() => $"{Value1} {CompareType} {Value2}";
    public override IUniversalCondition Derive() => new CompareIntImpl();
}

public sealed class CompareIntImpl : UniversalCondition<CompareInt>
{
    ParameterBinding<int> m_Value1 = "Value1";
    ParameterBinding<int> m_Value2 = "Value2";
    ParameterBinding<string> m_CompareType = "CompareType";

    protected override bool GetCondition()
    {
        var (a, b) = (m_Value1.Resolve(this), m_Value2.Resolve(this));
        // The sign must match an arm exactly. 3 and 3 give true for ">=" and "==", but "=>", "!="
        // or a sign with a space falls to the last arm and gives false, whatever the numbers are.
        return m_CompareType.Resolve(this) switch
        {
            ">" => a > b,
            ">=" => a >= b,
            "<" => a < b,
            "<=" => a <= b,
            "==" => a == b,
            _ => false,
        };
    }
}

[UniversalCondition("比較/ビットの一致"), Desc("右の値のビットが全て左の値に立っているかどうか")]
public sealed class EqualBit : UniversalConditionParam
{
    [Slot("Value1"), Desc("左の値")] public int Value1;
    [Slot("Value2"), Desc("右の値")] public int Value2;

    public override IUniversalCondition Derive() => new EqualBitImpl();
}

public sealed class EqualBitImpl : UniversalCondition<EqualBit>
{
    ParameterBinding<int> m_Value1 = "Value1";
    ParameterBinding<int> m_Value2 = "Value2";

    /// <summary>
    /// Bits that just the left has don't matter: 13 &amp; 5 is 5, so 13 and 5 give true, while 8
    /// &amp; 9 is 8 and not 9, so 8 and 9 give false. A right value of 0 asks for nothing and is
    /// true for any left value.
    /// </summary>
    protected override bool GetCondition() => m_Value2.Resolve(this) is var bits && (m_Value1.Resolve(this) & bits) == bits;
}

[UniversalCondition("比較/Boolの一致"), Desc("二つの真偽値が同じかどうか")]
public sealed class EqualBool : UniversalConditionParam
{
    [Slot("Value1"), Desc("左の値")] public bool Value1;
    [Slot("Value2"), Desc("右の値")] public bool Value2;

    public override IUniversalCondition Derive() => new EqualBoolImpl();
}

public sealed class EqualBoolImpl : UniversalCondition<EqualBool>
{
    ParameterBinding<bool> m_Value1 = "Value1";
    ParameterBinding<bool> m_Value2 = "Value2";

    /// <summary>
    /// Two falses are equal too, so this isn't the same as asking whether both are true.
    /// </summary>
    protected override bool GetCondition() => m_Value1.Resolve(this) == m_Value2.Resolve(this);
}

[UniversalCondition("比較/Intの一致"), Desc("二つの整数が同じかどうか")]
public sealed class EqualInt : UniversalConditionParam
{
    [Slot("Value1"), Desc("左の値")] public int Value1;
    [Slot("Value2"), Desc("右の値")] public int Value2;

    public override IUniversalCondition Derive() => new EqualIntImpl();
}

public sealed class EqualIntImpl : UniversalCondition<EqualInt>
{
    ParameterBinding<int> m_Value1 = "Value1";
    ParameterBinding<int> m_Value2 = "Value2";

    protected override bool GetCondition() => m_Value1.Resolve(this) == m_Value2.Resolve(this);
}

[UniversalCondition("比較/文字列の一致"), Desc("二つの文字列が同じかどうか")]
public sealed class EqualString : UniversalConditionParam
{
    [Slot("Value1"), Desc("左の値")] public string? Value1;
    [Slot("Value2"), Desc("右の値")] public string? Value2;

    public override IUniversalCondition Derive() => new EqualStringImpl();
}

public sealed class EqualStringImpl : UniversalCondition<EqualString>
{
    ParameterBinding<string> m_Value1 = "Value1";
    ParameterBinding<string> m_Value2 = "Value2";

    /// <summary>
    /// Compares the characters exactly, so "A" and "a" differ. Two nulls are equal, but null and an
    /// empty string are not.
    /// </summary>
    protected override bool GetCondition() => m_Value1.Resolve(this) == m_Value2.Resolve(this);
}
