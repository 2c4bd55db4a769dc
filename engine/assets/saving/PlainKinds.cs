/*
 * Copies, writes and reads the values of single fields: plain bytes, text, arrays and lists.
 * BytesKind works straight on a field's place in memory, while the others handle typed values, and
 * arrays and lists pass each item to the kind of their element. Read must take things in the order
 * in which Write put them, a count before its items.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Any field without references, by its size alone: compiling a kind for each of the game's many enums would take longer
/// than all their copies.
/// </summary>
sealed class BytesKind(Type type) : ValueKind
{
    /// <summary>
    /// The size in memory, including any gaps between fields.
    /// </summary>
    readonly int size = RuntimeHelpers.SizeOf(type.TypeHandle);

    public override void Copy(ref byte from, ref byte to)
    {
        // Four bytes, as in a float or an ordinary enum, move as one int; a size such as 12 goes
        // through the block copy, which assumes no alignment.
        if (size == sizeof(int))
            Unsafe.As<byte, int>(ref to) = Unsafe.As<byte, int>(ref from);
        else
            Unsafe.CopyBlockUnaligned(ref to, ref from, (uint)size);
    }

    /// <summary>
    /// Gaps are zeroed in the span that WriteBytes hands back. In a struct of a byte and an int,
    /// those are bytes 1 to 3 of 8.
    /// </summary>
    public override void Write(ref byte place, AssetWriter writer)
        => Gaps.Clear(type, writer.WriteBytes(MemoryMarshal.CreateReadOnlySpan(ref place, size)));
    public override void Read(ref byte place, AssetReader reader) => reader.ReadBytes(MemoryMarshal.CreateSpan(ref place, size));
    public override string ToString() => type.ToString();
}

/// <summary>Numbers, enums, vectors, colours and other values without references, kept byte for byte.</summary>
sealed class PlainKind<T> : ValueKind<T> where T : unmanaged
{
    public override T Copy(T value) => value;
    public override void Write(T value, AssetWriter writer)
        => Gaps.Clear(typeof(T), writer.WriteBytes(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value))));
    public override T Read(AssetReader reader) => reader.Read<T>();
}

sealed class TextKind : ValueKind<string?>
{
    /// <summary>
    /// Strings can't change, so both owners may hold the same one.
    /// </summary>
    public override string? Copy(string? value) => value;
    public override void Write(string? value, AssetWriter writer) => writer.WriteText(value);
    public override string? Read(AssetReader reader) => reader.ReadText();
}

sealed class ArrayKind<T>(ValueKind element) : ValueKind<T[]?>
{
    /// <summary>
    /// The cast demands a typed kind: a BytesKind is no ValueKind&lt;T&gt; and would throw here.
    /// </summary>
    readonly ValueKind<T> element = (ValueKind<T>)element;

    public override T[]? Copy(T[]? value)
    {
        // An empty array has nothing that could change, so it can be shared.
        if (value is null || value.Length == 0)
            return value;
        // Without references a shallow clone is already complete; otherwise each item goes through
        // its kind, which decides whether it is copied or shared.
        if (!RuntimeHelpers.IsReferenceOrContainsReferences<T>())
            return (T[])value.Clone();
        var copy = new T[value.Length];
        for (var i = 0; i < copy.Length; i++)
            copy[i] = element.Copy(value[i]);
        return copy;
    }

    public override void Write(T[]? value, AssetWriter writer)
    {
        // Null is written as -1 and an empty array as 0, so Read can tell them apart.
        writer.Write(value?.Length ?? -1);
        foreach (var item in value ?? [])
            element.Write(item, writer);
    }

    public override T[]? Read(AssetReader reader)
    {
        var count = reader.ReadCount();
        if (count < 0)
            return null;
        var items = new T[count];
        for (var i = 0; i < count; i++)
            items[i] = element.Read(reader);
        return items;
    }
}

sealed class ListKind<T>(ValueKind element) : ValueKind<List<T>?>
{
    readonly ValueKind<T> element = (ValueKind<T>)element;

    /// <summary>
    /// Unlike an empty array, an empty list is copied, because items added to it later would show
    /// up in both owners.
    /// </summary>
    public override List<T>? Copy(List<T>? value)
    {
        if (value is null)
            return null;
        var copy = new List<T>(value.Count);
        foreach (var item in value)
            copy.Add(element.Copy(item));
        return copy;
    }

    public override void Write(List<T>? value, AssetWriter writer)
    {
        writer.Write(value?.Count ?? -1);
        foreach (var item in value ?? [])
            element.Write(item, writer);
    }

    public override List<T>? Read(AssetReader reader)
    {
        // Mirrors Write: a negative count stands for null, 0 gives a new empty list.
        var count = reader.ReadCount();
        if (count < 0)
            return null;
        var items = new List<T>(count);
        for (var i = 0; i < count; i++)
            items.Add(element.Read(reader));
        return items;
    }
}
