using System.Collections;
using System.Globalization;
using Vorneth.MessagePack;

namespace Vorneth.Net;

/// <summary>Turns the record of a call without a body into the query of its address.</summary>
public sealed class QueryBuilder(SerializationContext context)
{
    const string SEPARATOR = "&";
    const string DELIMITER = "=";

    public string Build(object record)
    {
        var pairs = new OrderedDictionary<string, string>();
        EvaluateFields(record, DefinitionOf(record), name => name, pairs);
        return string.Join(SEPARATOR, pairs.Select(pair => EscapeKey(pair.Key) + DELIMITER + Uri.EscapeDataString(pair.Value)));
    }

    MapDefinition DefinitionOf(object record) => context.TypeHandlers.GetLazyMapDefinition(record.GetType()).Value;

    void EvaluateFields(object record, MapDefinition definition, Func<string, string> nameOf, OrderedDictionary<string, string> pairs)
    {
        foreach (var (name, field) in definition.FieldInfos)
            Evaluate(nameOf(name), field.GetValue(record), definition, pairs);
    }

    void Evaluate(string name, object? value, MapDefinition definition, OrderedDictionary<string, string> pairs)
    {
        if (value is null)
            return;
        string key = ApplyNamingStrategy(name, definition);
        if (value is string || value.GetType().IsPrimitive)
        {
            pairs.Add(key, Convert.ToString(value, CultureInfo.InvariantCulture)!);
            return;
        }
        switch (value)
        {
            case Enum member:
                pairs.Add(key, member.ToString("D"));
                break;
            case DateTime date:
                pairs.Add(key, TextOf(date));
                break;
            case IList elements:
                for (int i = 0; i < elements.Count; i++)
                    Evaluate($"{key}[{i}]", elements[i], definition, pairs);
                break;
            default:
                EvaluateFields(value, DefinitionOf(value), field => $"{key}[{field}]", pairs);
                break;
        }
    }

    string ApplyNamingStrategy(string name, MapDefinition definition) => context.MapOptions.NamingStrategy.OnPack(name, definition);

    string TextOf(DateTime date) => context.DateTimeOptions.PackingFormat switch
    {
        DateTimePackingFormat.Epoch => (date.ToUniversalTime() - DateTime.UnixEpoch).TotalSeconds.ToString(CultureInfo.InvariantCulture),
        DateTimePackingFormat.String => date.ToString("o", CultureInfo.InvariantCulture),
        var format => throw new MessagePack.FormatException($"A query has no form for dates as {format}"),
    };

    /// <summary>The brackets of nested names stay readable.</summary>
    static string EscapeKey(string key) => Uri.EscapeDataString(key).Replace("%5B", "[").Replace("%5D", "]");
}
