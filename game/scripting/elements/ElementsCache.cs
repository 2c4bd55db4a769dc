using System.Collections.Concurrent;

namespace Vorneth.VisualScripting;

/// <summary>The steps that scripts may use. The tables are written when the program is built.</summary>
public static class ElementsCache
{
    /// <param name="Type">The class of the asset.</param>
    /// <param name="Attr">Its place in the catalogue.</param>
    /// <param name="Desc">What it is for.</param>
    public sealed record Entry(Type Type, ElementAttribute Attr, string Desc);

    static readonly ConcurrentDictionary<Type, Entry> All = new();

    public static void Add(Entry entry) => All[entry.Type] = entry;

    internal static IEnumerable<Entry> Of<T>() where T : ElementAttribute => All.Values.Where(static entry => entry.Attr is T);

    internal static Entry? Find<T>(Type type) where T : ElementAttribute
        => All.TryGetValue(type, out var entry) && entry.Attr is T ? entry : null;
    internal static Entry Get<T>(Type type) where T : ElementAttribute
        => Find<T>(type) ?? throw new KeyNotFoundException($"{type} isn't in the catalogue");
}

public static class UniversalActionsCache
{
    public static IEnumerable<ElementsCache.Entry> Entries => ElementsCache.Of<UniversalActionAttribute>();
    public static ElementsCache.Entry Get(Type type) => ElementsCache.Get<UniversalActionAttribute>(type);
}

public static class UniversalConditionsCache
{
    public static IEnumerable<ElementsCache.Entry> Entries => ElementsCache.Of<UniversalConditionAttribute>();
    public static ElementsCache.Entry Get(Type type) => ElementsCache.Get<UniversalConditionAttribute>(type);
}
