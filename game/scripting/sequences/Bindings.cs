namespace Vorneth.Sequences;

/// <summary>Names an object that a sequence acts on, since the asset can't refer to it.</summary>
[Serializable]
public struct Binding(string? prefix, string? key, int index = 0)
{
    [Saved] string? prefix = prefix;
    [Saved] string? key = key;
    [Saved] int index = index;

    public readonly string? Prefix => prefix;
    public readonly string? Key => key;
    public readonly int Index => index;
}

/// <summary>Named objects that sequences may act on.</summary>
public sealed class BindingHolder : Component
{
    [Serializable]
    public sealed class Entry
    {
        public string key = "";
        public SceneObject?[] objects = [];
        public Component?[] components = [];
        public Asset?[] assets = [];

        internal IEnumerable<IMortal?> objs => [.. objects, .. components, .. assets];
    }

    public List<Entry> entries = [];

    /// <param name="index">Counts the objects of that type below all entries with the key.</param>
    public IMortal? Find(Type bindingType, string? key, int index)
    {
        foreach (var entry in entries)
        {
            if (entry.key != key)
                continue;
            foreach (var candidate in entry.objs)
                if (candidate.IsAlive() && bindingType.IsInstanceOfType(candidate) && index-- < 1)
                    return candidate;
        }
        return null;
    }
}

/// <summary>Finds the objects that a director's sequences name. What code sets comes before what was authored.</summary>
[Serializable]
public sealed class BindingResolver
{
    [Serializable]
    public sealed class Entry
    {
        public string? prefix;
        public BindingHolder? holder;
    }

    [Saved] List<Entry> entries = [];
    [NotSaved] readonly List<Entry> runtimeEntries = [];

    public List<Entry> Entries => entries;

    /// <summary>No holder takes the prefix's holder away.</summary>
    public void Set(string? prefix, BindingHolder? holder)
    {
        var entry = runtimeEntries.Find(e => e.prefix == prefix);
        if (!holder.IsAlive())
            runtimeEntries.Remove(entry!);
        else if (entry is not null)
            entry.holder = holder;
        else
            runtimeEntries.Add(new Entry { prefix = prefix, holder = holder });
    }

    public void Clear() => runtimeEntries.Clear();

    public T? Resolve<T>(Binding binding) where T : class
        => (Resolve(runtimeEntries, typeof(T), binding.Prefix, binding.Key, binding.Index)
            ?? Resolve(entries, typeof(T), binding.Prefix, binding.Key, binding.Index)) as T;

    public static IMortal? Resolve(List<Entry> entries, Type bindingType, string? prefix, string? key, int index)
    {
        foreach (var entry in entries)
            if (entry.holder.IsAlive() && entry.prefix == prefix && entry.holder.Find(bindingType, key, index) is { } found)
                return found;
        return null;
    }
}
