using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Mewkin2;

/// <summary>Objects as JSON text: their public fields, by name. Properties are not stored.</summary>
public static class FieldJson
{
    /// <summary>Sees public fields only.</summary>
    public static DefaultJsonTypeInfoResolver FieldsOnly { get; } = new() { Modifiers = { DropProperties } };

    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = FieldsOnly,
    };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);

    /// <summary>Raises <see cref="JsonException"/> when the text holds no T.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);

    static void DropProperties(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is PropertyInfo)
                type.Properties.RemoveAt(i);
    }
}
