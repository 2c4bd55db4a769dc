using System.Collections.Concurrent;

namespace Engine;

/// <summary>The fields that a class had when the package was made, matched to those that it has now.</summary>
sealed class PackageLayout
{
    static readonly ConcurrentDictionary<string, Type> Found = new();

    readonly Lazy<(Type Type, SavedType Saved, SavedType.Field?[] Fields)> now;

    public PackageLayout(string typeName, (string Name, string Kind)[] fields)
    {
        now = new(() =>
        {
            var type = FindType(typeName) ?? throw new InvalidDataException($"there is no class {typeName}");
            var saved = SavedType.For(type);
            return (type, saved, Array.ConvertAll(fields, then => Match(saved, then)));
        });
    }

    public Type Type => now.Value.Type;
    public SavedType Saved => now.Value.Saved;

    /// <summary>In the package's order; null for a field that is gone or of another kind now.</summary>
    public SavedType.Field?[] Fields => now.Value.Fields;

    static SavedType.Field? Match(SavedType saved, (string Name, string Kind) then)
    {
        foreach (var field in saved.Fields)
            if (field.Name == then.Name && field.Kind.ToString() == then.Kind)
                return field;
        return null;
    }

    /// <summary>Looks only among what the program has loaded and marked as savable; a package can't wake any other class.</summary>
    public static Type? FindType(string name)
    {
        if (Found.TryGetValue(name, out var found))
            return found;
        var type = Type.GetType(name, static _ => null, static (_, simple, _) =>
            AppDomain.CurrentDomain.GetAssemblies().Select(a => a.GetType(simple)).FirstOrDefault(t => t is not null));
        return type is not null && ValueKind.HasFields(type) ? Found.GetOrAdd(name, type) : null;
    }
}
