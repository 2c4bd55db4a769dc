/*
 * Carries two to five values in structs that convert to and from the language's own tuples. Each
 * size repeats one pattern: the primary constructor fills public fields, and two implicit
 * operators copy item by item in either direction. The record part compares, prints and
 * deconstructs by those same fields.
 */
namespace Vorneth;

/// <summary>Tuples whose items are fields, so that content can hold them.</summary>
[Serializable]
public record struct SerializableTuple<T1, T2>(T1 Item1, T2 Item2)
{
    /// <summary>
    /// Declaring the field under the parameter's name keeps the record from generating a property;
    /// the right-hand Item1 is the constructor parameter, without which the field would stay at its
    /// default.
    /// </summary>
    public T1 Item1 = Item1;
    public T2 Item2 = Item2;

    /// <summary>
    /// Lets a literal such as (3, "a") be assigned directly.
    /// </summary>
    public static implicit operator SerializableTuple<T1, T2>((T1, T2) t) => new(t.Item1, t.Item2);
    public static implicit operator (T1, T2)(SerializableTuple<T1, T2> t) => (t.Item1, t.Item2);
}

[Serializable]
public record struct SerializableTuple<T1, T2, T3>(T1 Item1, T2 Item2, T3 Item3)
{
    public T1 Item1 = Item1;
    public T2 Item2 = Item2;
    public T3 Item3 = Item3;

    public static implicit operator SerializableTuple<T1, T2, T3>((T1, T2, T3) t) => new(t.Item1, t.Item2, t.Item3);
    public static implicit operator (T1, T2, T3)(SerializableTuple<T1, T2, T3> t) => (t.Item1, t.Item2, t.Item3);
}

[Serializable]
public record struct SerializableTuple<T1, T2, T3, T4>(T1 Item1, T2 Item2, T3 Item3, T4 Item4)
{
    public T1 Item1 = Item1;
    public T2 Item2 = Item2;
    public T3 Item3 = Item3;
    public T4 Item4 = Item4;

    public static implicit operator SerializableTuple<T1, T2, T3, T4>((T1, T2, T3, T4) t)
        => new(t.Item1, t.Item2, t.Item3, t.Item4);

    /// <summary>
    /// Position alone links the items, so two swapped ones of equal type would still compile.
    /// </summary>
    public static implicit operator (T1, T2, T3, T4)(SerializableTuple<T1, T2, T3, T4> t)
        => (t.Item1, t.Item2, t.Item3, t.Item4);
}

[Serializable]
public record struct SerializableTuple<T1, T2, T3, T4, T5>(T1 Item1, T2 Item2, T3 Item3, T4 Item4, T5 Item5)
{
    public T1 Item1 = Item1;
    public T2 Item2 = Item2;
    public T3 Item3 = Item3;
    public T4 Item4 = Item4;
    public T5 Item5 = Item5;

    public static implicit operator SerializableTuple<T1, T2, T3, T4, T5>((T1, T2, T3, T4, T5) t)
        => new(t.Item1, t.Item2, t.Item3, t.Item4, t.Item5);

    public static implicit operator (T1, T2, T3, T4, T5)(SerializableTuple<T1, T2, T3, T4, T5> t)
        => (t.Item1, t.Item2, t.Item3, t.Item4, t.Item5);
}
