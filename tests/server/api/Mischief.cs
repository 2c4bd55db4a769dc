using System.Reflection;
using System.Text.RegularExpressions;
using Vorneth.Net;

namespace Server.Tests;

/// <summary>
/// Requests that are well formed and mean no good: mostly true values, as the answers in <paramref name="heard"/> have them,
/// then something from elsewhere or a number at its limit.
/// </summary>
sealed partial class Mischief(Random random, string heard)
{
    static readonly int[] limits = [0, 1, -1, int.MaxValue, int.MinValue];

    readonly ILookup<string, string> known = Pair().Matches(heard)
        .ToLookup(pair => pair.Groups[1].Value, pair => pair.Groups[2].Value, StringComparer.OrdinalIgnoreCase);
    readonly string[] ids = [.. Id().Matches(heard).Select(id => id.Value).Append("'; DROP TABLE players; --")];

    [GeneratedRegex("\"(\\w+)\": \"?(\\w+)")]
    private static partial Regex Pair();

    [GeneratedRegex("[0-9a-f]{32}")]
    private static partial Regex Id();

    public static readonly Api[] Calls = [.. typeof(GameProvisionApi).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Api)) && !type.IsAbstract && !type.ContainsGenericParameters
            && type.GetConstructor([]) is not null)
        .Select(type => (Api)Activator.CreateInstance(type)!)
        .Where(call => call.Method == HTTPMethods.Post && call is not UserDeleteUserApi)];

    public byte[] RequestFor(Api call) => RunningServer.Pack(Make(call.GetType().GetField("Param")!.FieldType, "", 0)!);

    string? TrueValue(string name)
        => random.Next(5) > 0 && known[name.EndsWith("Ids") ? name[..^1] : name].ToArray() is { Length: > 0 } values
            ? values[random.Next(values.Length)]
            : null;

    object? Make(Type type, string name, int depth)
    {
        if (Nullable.GetUnderlyingType(type) is { } value)
            return random.Next(3) == 0 ? null : Make(value, name, depth);
        if (type == typeof(int))
            return int.TryParse(TrueValue(name), out int number) ? number : limits[random.Next(limits.Length)];
        if (type == typeof(bool))
            return random.Next(2) == 0;
        if (type == typeof(DateTime))
            return DateTime.UnixEpoch.AddDays(random.Next(40000));
        if (type.IsEnum)
            return Enum.ToObject(type, random.Next(-1, 6));
        if (type == typeof(long))
            return random.NextInt64();
        if (random.Next(6) == 0 && depth > 0)
            return null;
        if (type == typeof(string))
            return TrueValue(name) ?? ids[random.Next(ids.Length)];
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, random.Next(4));
            for (int i = 0; i < array.Length; i++)
                array.SetValue(Make(type.GetElementType()!, name, depth + 1), i);
            return array;
        }
        return MakeRecord(type, depth);
    }

    object MakeRecord(Type type, int depth)
    {
        object record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
            if (!field.IsInitOnly)
                field.SetValue(record, Make(field.FieldType, field.Name, depth + 1));
        return record;
    }
}
