using System.Buffers;
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vorneth;

/// <summary>
/// Records as JSON text: their public fields and those marked <see cref="SavedAttribute"/>, never properties. What is
/// no data, such as a loaded icon, is left out; a field that the text lacks keeps its default.
/// </summary>
/// <remarks>
/// Records, rows and enums are gone through here, and only the values in them are left to the runtime's serializer. That
/// makes classes and code for each type it meets, which stay for good: over ten megabytes for the game's tables.
/// </remarks>
public static class Json
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepSavedFields } },
    };

    /// <summary>The fields of each record by name; null for a type that is no record.</summary>
    static readonly ConcurrentDictionary<Type, Dictionary<string, FieldInfo>?> Records = new();

    public static string Write<T>(T value)
    {
        var text = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(text, new JsonWriterOptions { Encoder = Options.Encoder, MaxDepth = 64 }))
            Write(writer, value, typeof(T));
        return Encoding.UTF8.GetString(text.WrittenSpan);
    }

    /// <summary>Null for an empty text; a text that is no such record raises a <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string text)
        => text.Length == 0 ? default : (T?)Read(Encoding.UTF8.GetBytes(text), typeof(T), isStrict: false);

    /// <param name="text">In UTF-8.</param>
    /// <param name="type">What it stands for.</param>
    /// <param name="isStrict">A name that no field has is a fault, as in a text that somebody wrote by hand.</param>
    public static object? Read(ReadOnlySpan<byte> text, Type type, bool isStrict)
    {
        var reader = new Utf8JsonReader(text);
        reader.Read();
        var value = Read(ref reader, type, isStrict);
        // The reader refuses whatever follows.
        reader.Read();
        return value;
    }

    static void Write(Utf8JsonWriter writer, object? value, Type declared)
    {
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        if (value is null)
            writer.WriteNullValue();
        else if (IsRow(type))
        {
            writer.WriteStartArray();
            foreach (var item in (IEnumerable)value)
                Write(writer, item, type.GetElementType()!);
            writer.WriteEndArray();
        }
        else if (FieldsOf(type) is { } fields)
        {
            writer.WriteStartObject();
            foreach (var (name, field) in fields)
            {
                writer.WritePropertyName(name);
                Write(writer, field.GetValue(value), field.FieldType);
            }
            writer.WriteEndObject();
        }
        else if (type.IsEnum)
            Write(writer, Convert.ChangeType(value, type.GetEnumUnderlyingType()), type.GetEnumUnderlyingType());
        else
            JsonSerializer.Serialize(writer, value, type, Options);
    }

    static object? Read(ref Utf8JsonReader reader, Type declared, bool isStrict)
    {
        var type = Nullable.GetUnderlyingType(declared) ?? declared;
        return reader.TokenType switch
        {
            JsonTokenType.Null when type != declared || !type.IsValueType => null,
            JsonTokenType.Number when type == typeof(int) && reader.TryGetInt32(out var number) => number,
            JsonTokenType.Number when type.IsEnum && reader.TryGetInt64(out var number) => Enum.ToObject(type, number),
            JsonTokenType.String when type.IsEnum && Enum.TryParse(type, reader.GetString(), ignoreCase: true, out var named) => named,
            JsonTokenType.StartArray when IsRow(type) => ReadRow(ref reader, type.GetElementType()!, isStrict),
            JsonTokenType.StartObject when FieldsOf(type) is { } fields => ReadRecord(ref reader, type, fields, isStrict),
            _ => JsonSerializer.Deserialize(ref reader, type, Options),
        };
    }

    static Array ReadRow(ref Utf8JsonReader reader, Type type, bool isStrict)
    {
        List<object?> items = [];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            items.Add(Read(ref reader, type, isStrict));
        var row = Array.CreateInstance(type, items.Count);
        ((ICollection)items).CopyTo(row, 0);
        return row;
    }

    static object ReadRecord(ref Utf8JsonReader reader, Type type, Dictionary<string, FieldInfo> fields, bool isStrict)
    {
        var record = Activator.CreateInstance(type)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString()!;
            reader.Read();
            if (fields.TryGetValue(name, out var field) && !(field.IsPublic && field.IsInitOnly))
                field.SetValue(record, Read(ref reader, field.FieldType, isStrict));
            else if (isStrict)
                throw new JsonException($"a {type.Name} has no {name}");
            else
                reader.Skip();
        }
        return record;
    }

    static bool IsRow(Type type) => type.IsSZArray && type != typeof(byte[]);

    static Dictionary<string, FieldInfo>? FieldsOf(Type type) => Records.GetOrAdd(type, static type => !IsRecord(type) ? null
        : type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(IsData)
            .Concat(MarkedFieldsOf(type))
            .DistinctBy(static field => field.Name)
            .ToDictionary(static field => field.Name));

    static bool IsRecord(Type type) => type.Namespace?.StartsWith(nameof(System), StringComparison.Ordinal) != true
        && !type.IsEnum && !type.IsAbstract && !type.IsAssignableTo(typeof(IEnumerable))
        && (type.IsValueType || type.GetConstructor([]) is not null);

    static bool IsData(FieldInfo field)
        => !field.IsDefined(typeof(NotSavedAttribute)) && !field.FieldType.IsDefined(typeof(NotSavedAttribute))
            && !typeof(IMortal).IsAssignableFrom(field.FieldType) && !typeof(Delegate).IsAssignableFrom(field.FieldType);

    static IEnumerable<FieldInfo> MarkedFieldsOf(Type? type) => type is null ? []
        : type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(static field => field.IsDefined(typeof(SavedAttribute))).Concat(MarkedFieldsOf(type.BaseType));

    /// <summary>For the records that lie in lists and dictionaries.</summary>
    static void KeepSavedFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not FieldInfo field || !IsData(field))
                type.Properties.RemoveAt(i);
        foreach (var field in MarkedFieldsOf(type.Type))
        {
            var entry = type.CreateJsonPropertyInfo(field.FieldType, field.Name);
            entry.Get = field.GetValue;
            entry.Set = field.SetValue;
            type.Properties.Add(entry);
        }
    }
}
