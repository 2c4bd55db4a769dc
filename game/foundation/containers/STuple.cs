/*
 * Holds one to five values in small immutable structs, with Create methods that let the compiler
 * infer the types.
 */
namespace Vorneth;

/// <summary>
/// A default value skips the constructor and leaves the item at its own default, which is null for
/// a reference type.
/// </summary>
public readonly struct STuple<T1>(T1 item1)
{
    public T1 item1 { get; } = item1;
}

/// <summary>
/// Defines no equality of its own: == doesn't compile, and Equals falls back on ValueType, which
/// compares the fields.
/// </summary>
public readonly struct STuple<T1, T2>(T1 item1, T2 item2)
{
    public T1 item1 { get; } = item1;
    public T2 item2 { get; } = item2;
}

public readonly struct STuple<T1, T2, T3>(T1 item1, T2 item2, T3 item3)
{
    public T1 item1 { get; } = item1;
    public T2 item2 { get; } = item2;
    public T3 item3 { get; } = item3;
}

public readonly struct STuple<T1, T2, T3, T4>(T1 item1, T2 item2, T3 item3, T4 item4)
{
    public T1 item1 { get; } = item1;
    public T2 item2 { get; } = item2;
    public T3 item3 { get; } = item3;
    public T4 item4 { get; } = item4;
}

public readonly struct STuple<T1, T2, T3, T4, T5>(T1 item1, T2 item2, T3 item3, T4 item4, T5 item5)
{
    public T1 item1 { get; } = item1;
    public T2 item2 { get; } = item2;
    public T3 item3 { get; } = item3;
    public T4 item4 { get; } = item4;
    public T5 item5 { get; } = item5;
}

/// <summary>
/// Create(1, "a") gives an STuple&lt;int, string&gt;, whose types new STuple&lt;int, string&gt;(1,
/// "a") has to spell out.
/// </summary>
public static class STuple
{
    public static STuple<T1> Create<T1>(T1 item1) => new(item1);
    public static STuple<T1, T2> Create<T1, T2>(T1 item1, T2 item2) => new(item1, item2);
    public static STuple<T1, T2, T3> Create<T1, T2, T3>(T1 item1, T2 item2, T3 item3) => new(item1, item2, item3);
    public static STuple<T1, T2, T3, T4> Create<T1, T2, T3, T4>(T1 item1, T2 item2, T3 item3, T4 item4)
        => new(item1, item2, item3, item4);
    public static STuple<T1, T2, T3, T4, T5> Create<T1, T2, T3, T4, T5>(
        T1 item1, T2 item2, T3 item3, T4 item4, T5 item5) => new(item1, item2, item3, item4, item5);
}
