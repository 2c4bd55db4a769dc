/*
 * Finds by reflection the fields and properties that carry a SlotAttribute, and keeps the result
 * for each asset type. Get builds a type's cache at the first request; callers then look slots up
 * by name and read their values through Entry.GetValue.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Vorneth.VisualScripting;

/// <summary>The slots of one class of assets.</summary>
public sealed class SlotAttributeCache
{
    public sealed class Entry(MemberInfo member, SlotAttribute slot)
    {
        public string Name { get; } = slot.Name;
        public string MemberName { get; } = member.Name;
        /// <summary>
        /// The constructor below passes only fields and properties, so what is no field can be cast
        /// to a property.
        /// </summary>
        public Type Type { get; } = (member as FieldInfo)?.FieldType ?? ((PropertyInfo)member).PropertyType;
        public string Desc { get; } = member.GetCustomAttribute<DescAttribute>()?.Desc ?? "";
        public bool HideInAutoEditor { get; } = member.IsDefined(typeof(HideInAutoEditorAttribute));
        public bool DontOverride { get; } = member.IsDefined(typeof(DontOverrideAttribute));
        public bool BlackboardKey { get; } = member.IsDefined(typeof(BlackboardKeyAttribute));
        public bool Advanced { get; } = member.IsDefined(typeof(AdvancedAttribute));
        public string DisplayName => Desc.Length > 0 ? Desc : Name;

        public object? GetValue(object asset) => member is FieldInfo field ? field.GetValue(asset) : ((PropertyInfo)member).GetValue(asset);
    }

    static readonly ConcurrentDictionary<Type, SlotAttributeCache> Types = new();

    SlotAttributeCache(Type type)
    {
        // DeclaredOnly lists one level at a time, so the loop climbs to the bases itself. Asked of
        // the derived type alone, reflection would leave out the private fields of its bases.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var level = type; level is not null; level = level.BaseType)
            foreach (var member in level.GetFields(own).Concat<MemberInfo>(level.GetProperties(own)))
                if (member.GetCustomAttribute<SlotAttribute>() is { } slot)
                    OrderedEntries.Add(new Entry(member, slot));
        foreach (var entry in OrderedEntries)
            NameToField[entry.Name] = entry;
    }

    public Dictionary<string, Entry> NameToField { get; } = [];

    /// <summary>Those of the class itself before those of its bases.</summary>
    public List<Entry> OrderedEntries { get; } = [];

    /// <summary>
    /// Threads that race for a new type may each build a cache, but they all get the one that was
    /// stored.
    /// </summary>
    public static SlotAttributeCache Get(Type type) => Types.GetOrAdd(type, static t => new SlotAttributeCache(t));

    /// <summary>
    /// Member names win over slot names. For PlaySystemRandomSE, "RandomSet" matches in the first
    /// pass and "SESet" only in the second; null if neither pass finds anything.
    /// </summary>
    public Entry? GetEntryFromFieldName(string name)
        => OrderedEntries.Find(entry => entry.MemberName == name) ?? OrderedEntries.Find(entry => entry.Name == name);
}
