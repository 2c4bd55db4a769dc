/*
 * Reads and writes nullables, arrays, lists and dictionaries by handing their parts to the
 * handlers of the part types. Those are fetched when the collection's handler is constructed,
 * which creates them if needed. Arrays and lists share the loops in Elements, while dictionaries
 * run their own over pairs. Around its parts a collection calls Enter and Leave on the reader or
 * writer, and the two must stay paired.
 */
using System.Collections;
using System.Runtime.InteropServices;

namespace Vorneth.MessagePack;

sealed class DynamicNullableHandler<T>(SerializationContext context) : TypeHandler<T?> where T : struct
{
    readonly TypeHandler<T> values = context.TypeHandlers.Get<T>();

    /// <summary>
    /// Nil has to be caught here, because the inner handler may give it another meaning: for int?
    /// it must become null, where the handler of int would return 0.
    /// </summary>
    public override T? Read(Format format, FormatReader reader) => format.IsNil ? null : values.Read(format, reader);

    public override void Write(T? value, FormatWriter writer)
    {
        if (value is T present)
            values.Write(present, writer);
        else
            writer.WriteNil();
    }
}

/// <summary>What arrays and lists have in common.</summary>
static class Elements
{
    /// <summary>An announced length is only believed as far as its elements arrive.</summary>
    const int TrustedLength = 4096;

    public static List<T?> Read<T>(TypeHandler<T> elements, int length, FormatReader reader)
    {
        reader.Enter(64);
        // A length of 10 reserves 10 places, but one of 1,000,000 reserves 4096 and the list grows
        // as elements are read.
        var list = new List<T?>(Math.Min(length, TrustedLength));
        for (int i = 0; i < length; i++)
            list.Add(elements.Read(reader.ReadFormat(), reader));
        reader.Leave();
        return list;
    }

    public static void Write<T>(TypeHandler<T> elements, ReadOnlySpan<T> values, FormatWriter writer)
    {
        writer.Enter();
        writer.WriteArrayHeader(values.Length);
        foreach (var value in values)
            elements.Write(value, writer);
        writer.Leave();
    }
}

sealed class DynamicArrayHandler<T>(SerializationContext context) : TypeHandler<T[]>
{
    readonly TypeHandler<T> elements = context.TypeHandlers.Get<T>();

    public override T[]? Read(Format format, FormatReader reader)
    {
        // Whether nil becomes an empty array or null is up to the context, and is asked again on
        // each read.
        if (format.IsNil)
            return context.ArrayOptions.NullAsEmptyOnUnpack ? [] : null;
        if (!format.IsArrayFamily)
            throw new FormatException(this, format, reader);
        return Elements.Read(elements, reader.ReadArrayLength(format), reader).ToArray()!;
    }

    public override void Write(T[]? value, FormatWriter writer)
    {
        if (value is null)
            writer.WriteNil();
        else
            Elements.Write(elements, value, writer);
    }
}

/// <summary>Reads plain lists; writes whatever list the field holds.</summary>
sealed class DynamicListHandler<TList, T>(SerializationContext context) : TypeHandler<TList> where TList : class, IList
{
    readonly TypeHandler<T> elements = context.TypeHandlers.Get<T>();

    public override TList? Read(Format format, FormatReader reader)
    {
        if (format.IsNil)
            return context.ArrayOptions.NullAsEmptyOnUnpack ? (TList)(object)new List<T>() : null;
        if (!format.IsArrayFamily)
            throw new FormatException(this, format, reader);
        return (TList)(object)Elements.Read(elements, reader.ReadArrayLength(format), reader);
    }

    public override void Write(TList? value, FormatWriter writer)
    {
        if (value is null)
            writer.WriteNil();
        else if (value is List<T> list)
            Elements.Write(elements, CollectionsMarshal.AsSpan(list), writer);
        else
            Elements.Write(elements, value.Cast<T>().ToArray(), writer);
    }
}

sealed class DynamicDictionaryHandler<TMap, TKey, TValue>(SerializationContext context) : TypeHandler<TMap>
    where TMap : class, IDictionary<TKey, TValue?>, new()
{
    readonly TypeHandler<TKey> keys = context.TypeHandlers.Get<TKey>();
    readonly TypeHandler<TValue> values = context.TypeHandlers.Get<TValue>();

    public override TMap Read(Format format, FormatReader reader)
    {
        if (!format.IsMapFamily && !format.IsNil)
            throw new FormatException(this, format, reader);
        // Nil counts as a map of no entries, so the result is an empty dictionary and not null,
        // whatever ArrayOptions says.
        int count = format.IsNil ? 0 : reader.ReadMapLength(format);
        reader.Enter(96);
        var map = new TMap();
        for (; count > 0; count--)
        {
            var key = keys.Read(reader.ReadFormat(), reader)!;
            // The key must be read before the value, as they alternate in the input. With a
            // Dictionary, a repeated or null key makes Add throw.
            map.Add(key, values.Read(reader.ReadFormat(), reader));
        }
        reader.Leave();
        return map;
    }

    public override void Write(TMap? value, FormatWriter writer)
    {
        if (value is null)
        {
            writer.WriteNil();
            return;
        }
        writer.Enter();
        // The header announces the number of pairs, so 3 entries are followed by 6 values.
        writer.WriteMapHeader(value.Count);
        foreach (var (key, item) in value)
        {
            keys.Write(key, writer);
            values.Write(item, writer);
        }
        writer.Leave();
    }
}
