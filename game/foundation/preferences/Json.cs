using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vorneth;

/// <summary>
/// Records as JSON text: their public fields and those marked <see cref="SavedAttribute"/>, never properties. What is
/// no data, such as a loaded icon, is left out; a field that the text lacks keeps its default.
/// </summary>
public static class Json
{
    /// <summary>For options of one's own.</summary>
    public static IJsonTypeInfoResolver SavedFields { get; } = new DefaultJsonTypeInfoResolver { Modifiers = { KeepSavedFields } };

    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = SavedFields,
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    /// <summary>Null for an empty text; a text that is no such record raises a <see cref="JsonException"/>.</summary>
    public static T? Read<T>(string text) => text.Length == 0 ? default : JsonSerializer.Deserialize<T>(text, Options);

    static void KeepSavedFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is not FieldInfo field || !IsData(field))
                type.Properties.RemoveAt(i);
        for (var owner = type.Type; owner is not null; owner = owner.BaseType)
            foreach (var field in owner.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.IsDefined(typeof(SavedAttribute)))
                    AddPrivate(type, field);
    }

    static bool IsData(FieldInfo field)
        => !field.IsDefined(typeof(NotSavedAttribute)) && !field.FieldType.IsDefined(typeof(NotSavedAttribute))
            && !typeof(IMortal).IsAssignableFrom(field.FieldType) && !typeof(Delegate).IsAssignableFrom(field.FieldType);

    static void AddPrivate(JsonTypeInfo type, FieldInfo field)
    {
        var entry = type.CreateJsonPropertyInfo(field.FieldType, field.Name);
        entry.Get = field.GetValue;
        entry.Set = field.SetValue;
        type.Properties.Add(entry);
    }
}
