/*
 * Catalogues the classes that carry an action or condition attribute, found by reflection. Each of
 * the two static caches runs Collect once, when it is initialised, and then answers from its
 * dictionary.
 */
using System.Reflection;

namespace Vorneth.VisualScripting;

/// <summary>The steps that content may use.</summary>
public abstract class ElementsCache
{
    /// <param name="Type">The class of the asset.</param>
    /// <param name="Attr">Its place in the catalogue.</param>
    /// <param name="Desc">What it is for.</param>
    public sealed record Entry(Type Type, UniversalElementAttribute Attr, string Desc);

    /// <summary>
    /// Looks at this assembly and at loaded ones that reference it directly, compared by simple
    /// name. Inherited attributes don't count, so a subclass of a marked class needs its own mark
    /// to be listed. A missing DescAttribute gives an empty text.
    /// </summary>
    internal static Dictionary<Type, Entry> Collect<TAttribute>() where TAttribute : UniversalElementAttribute
        => AppDomain.CurrentDomain.GetAssemblies().Where(a => a == typeof(ElementsCache).Assembly || a.GetReferencedAssemblies().Any(r => r.Name == typeof(ElementsCache).Assembly.GetName().Name))
            .SelectMany(a => a.GetTypes())
            .Where(t => t.IsDefined(typeof(TAttribute), false))
            .ToDictionary(t => t, t => new Entry(t, t.GetCustomAttribute<TAttribute>(false)!, t.GetCustomAttribute<DescAttribute>(false)?.Desc ?? ""));
}

public static class UniversalActionsCache
{
    static readonly Dictionary<Type, ElementsCache.Entry> Dic = ElementsCache.Collect<UniversalActionAttribute>();

    public static IReadOnlyCollection<ElementsCache.Entry> Entries => Dic.Values;
    /// <summary>
    /// Throws KeyNotFoundException for a type without the action attribute.
    /// </summary>
    public static ElementsCache.Entry Get(Type type) => Dic[type];
}

public static class UniversalConditionsCache
{
    static readonly Dictionary<Type, ElementsCache.Entry> Dic = ElementsCache.Collect<UniversalConditionAttribute>();

    public static IReadOnlyCollection<ElementsCache.Entry> Entries => Dic.Values;
    public static ElementsCache.Entry Get(Type type) => Dic[type];
}
