using System.Collections.Concurrent;

namespace Vorneth.VisualScripting;

[Flags]
public enum SlotMarks
{
    None = 0,
    HideInAutoEditor = 1,
    DontOverride = 2,
    BlackboardKey = 4,
    Advanced = 8,
}

/// <summary>The slots of one class of assets. The tables are written when the program is built.</summary>
public sealed class SlotAttributeCache
{
    public sealed class Entry(string name, string memberName, Type type, string desc, SlotMarks marks, Func<object, object?> read)
    {
        public string Name => name;
        public string MemberName => memberName;
        public Type Type => type;
        public string Desc => desc;
        public string DisplayName => desc.Length > 0 ? desc : name;
        public bool HideInAutoEditor => marks.HasFlag(SlotMarks.HideInAutoEditor);
        public bool DontOverride => marks.HasFlag(SlotMarks.DontOverride);
        public bool BlackboardKey => marks.HasFlag(SlotMarks.BlackboardKey);
        public bool Advanced => marks.HasFlag(SlotMarks.Advanced);

        public object? GetValue(object asset) => read(asset) is var value && value is IValueProvider held ? held.GetValue() : value;

        internal T? GetValue<T>(object asset) => read(asset) is ValueTypeBox<T> lent ? lent.Value : (T?)GetValue(asset);
    }

    static class Lent<T>
    {
        [ThreadStatic] public static ValueTypeBox<T>? Box;

        /// <summary>For the thread that plays. Those that load make their own.</summary>
        public static readonly ValueTypeBox<T> ForPlay = new();
    }

    /// <summary>How a table hands over a number or the like without leaving garbage; it is gone with the next one.</summary>
    public static object Lend<T>(T value)
    {
        var box = Thread.CurrentThread.IsThreadPoolThread ? Lent<T>.Box ??= new ValueTypeBox<T>() : Lent<T>.ForPlay;
        box.Value = value;
        return box;
    }

    static readonly ConcurrentDictionary<Type, Lazy<SlotAttributeCache>> Types = new();

    SlotAttributeCache(Entry[] entries)
    {
        OrderedEntries = [.. entries];
        foreach (var entry in entries)
            NameToField[entry.Name] = entry;
    }

    public Dictionary<string, Entry> NameToField { get; } = [];

    /// <summary>Those of the class itself before those of its bases.</summary>
    public List<Entry> OrderedEntries { get; }

    public static void Add(Type type, Func<Entry[]> entries)
        => Types[type] = new Lazy<SlotAttributeCache>(() => new SlotAttributeCache(entries()));

    /// <summary>The first asset of a class takes the work of the first look at its slots ahead.</summary>
    internal static void Prepare(object asset)
    {
        if (Types.GetValueOrDefault(asset.GetType()) is { IsValueCreated: false } slots)
            foreach (var slot in slots.Value.OrderedEntries)
                slot.GetValue(asset);
    }

    public static SlotAttributeCache Get(Type type)
        => Types.TryGetValue(type, out var slots) ? slots.Value : throw new KeyNotFoundException($"{type} is no step that scripts may use");

    public Entry? GetEntryFromFieldName(string name)
        => OrderedEntries.Find(entry => entry.MemberName == name) ?? OrderedEntries.Find(entry => entry.Name == name);
}
