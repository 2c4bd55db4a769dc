using System.Reflection;

namespace Engine;

/// <summary>Marks a static method without arguments that builds something to look at on its own: a screen, a model, an effect.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ShowAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}

/// <summary>All that can be shown on its own, found by its mark.</summary>
public static class Shows
{
    public static SortedDictionary<string, Action> FindAll(params IEnumerable<Assembly> assemblies)
    {
        var shows = new SortedDictionary<string, Action>(StringComparer.Ordinal);
        foreach (var method in assemblies.SelectMany(a => a.GetTypes())
            .SelectMany(t => t.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)))
            if (method.GetCustomAttribute<ShowAttribute>() is { } show && !shows.TryAdd(show.Name, method.CreateDelegate<Action>()))
                throw new InvalidOperationException($"two shows are called '{show.Name}'; one is {method.DeclaringType}.{method.Name}");
        return shows;
    }
}
