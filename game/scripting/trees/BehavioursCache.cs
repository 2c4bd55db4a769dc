using Vorneth.VisualScripting;

namespace Vorneth.BT;

/// <param name="name">Its place in the catalogue, with "/" between the levels.</param>
/// <param name="hidden">It isn't offered to authors.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class BehaviourAttribute(string name, bool hidden = false) : ElementAttribute(name)
{
    public bool Hidden { get; } = hidden;
}

/// <summary>The nodes that trees may have. Every universal step is one of them, too.</summary>
public static class BehavioursCache
{
    /// <param name="Type">The class of the asset.</param>
    /// <param name="Name">Its place in the catalogue.</param>
    /// <param name="Desc">What it is for.</param>
    /// <param name="UniversalType">The class of the universal step within it, if it is one.</param>
    public sealed record Entry(Type Type, string Name, string Desc, Type? UniversalType = null);

    public static IEnumerable<Entry> GetAll() => [.. Nodes(static _ => true), .. UniversalActions, .. UniversalConditions];
    public static IEnumerable<Entry> GetConditionals()
        => [.. Nodes(static type => type.IsSubclassOf(typeof(ConditionalParam))), .. UniversalConditions];
    public static IEnumerable<Entry> GetDecorators()
        => [.. Nodes(static type => type.IsSubclassOf(typeof(DecoratorParam))), .. UniversalConditions];

    public static string GetDefaultName(BehaviourParam? param)
        => param is null ? "null" : GetEntry(param)?.Attr.BaseName ?? param.GetType().Name;

    public static ElementsCache.Entry? GetEntry(BehaviourParam param) => ElementsCache.Find<BehaviourAttribute>(param.GetType());

    static IEnumerable<Entry> Nodes(Predicate<Type> isOne)
        => from entry in ElementsCache.Of<BehaviourAttribute>()
           where !((BehaviourAttribute)entry.Attr).Hidden && isOne(entry.Type)
           select new Entry(entry.Type, entry.Attr.Name, entry.Desc);

    static IEnumerable<Entry> UniversalActions
        => UniversalActionsCache.Entries.Select(static entry => new Entry(
            typeof(UniversalOperations.UniversalActionParam), "Universal Action/" + entry.Attr.Name, entry.Desc, entry.Type));

    static IEnumerable<Entry> UniversalConditions
        => UniversalConditionsCache.Entries.Select(static entry => new Entry(
            typeof(UniversalOperations.UniversalConditionParam), "Universal Condition/" + entry.Attr.Name, entry.Desc,
            entry.Type));
}
