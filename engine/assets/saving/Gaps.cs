using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Between the fields of a value lie bytes that hold whatever was in memory before. Packages get zeros there, so that the
/// same content is always the same file.
/// </summary>
static class Gaps
{
    static readonly ConcurrentDictionary<Type, int[]> Known = new();

    public static void Clear(Type type, Span<byte> value)
    {
        foreach (var gap in Known.GetOrAdd(type, static t => Find(t)))
            value[gap] = 0;
    }

    static int[] Find(Type type)
    {
        var isUsed = new bool[RuntimeHelpers.SizeOf(type.TypeHandle)];
        Mark(type, isUsed);
        return [.. Enumerable.Range(0, isUsed.Length).Where(i => !isUsed[i])];
    }

    static void Mark(Type type, Span<bool> isUsed)
    {
        List<FieldInfo> fields = [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)];
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            // Whether there is a value comes first, and the value last.
            isUsed[0] = true;
            Mark(inner, isUsed[^RuntimeHelpers.SizeOf(inner.TypeHandle)..]);
            return;
        }
        // Of a row of values, the type shows only the first.
        if (type.IsPrimitive || type.IsEnum || fields.Count == 0 || type.IsDefined(typeof(InlineArrayAttribute))
            || type.StructLayoutAttribute is { Size: > 0 })
        {
            isUsed.Fill(true);
            return;
        }
        var places = SavedType.Measure(type, fields);
        for (var i = 0; i < places.Length; i++)
            Mark(fields[i].FieldType, isUsed.Slice((int)places[i], RuntimeHelpers.SizeOf(fields[i].FieldType.TypeHandle)));
    }
}
