namespace Vorneth;

/// <summary>Subscribers in their order. Each is known by what it subscribed with, which may differ from what runs.</summary>
public abstract class EventCollectionBase<T>
{
    readonly record struct Entry(object Key, T Event);

    readonly List<Entry> m_Events = [];

    public void Add(object key, T call) => m_Events.Add(new Entry(key, call));

    /// <summary>Only the first of several equal subscriptions goes.</summary>
    public void Remove(object key)
    {
        var index = m_Events.FindIndex(entry => entry.Key.Equals(key));
        if (index >= 0)
            m_Events.RemoveAt(index);
    }

    public void Clear() => m_Events.Clear();

    /// <summary>As they are now: a subscriber may leave while it runs.</summary>
    protected T[] Events => m_Events.Count == 0 ? [] : [.. m_Events.Select(static entry => entry.Event)];
}

public sealed class EventCollection<T1> : EventCollectionBase<Action<T1>>
{
    public void Invoke(T1 a)
    {
        foreach (var call in Events)
            call(a);
    }
}

public sealed class EventCollection<T1, T2> : EventCollectionBase<Action<T1, T2>>
{
    public void Invoke(T1 a, T2 b)
    {
        foreach (var call in Events)
            call(a, b);
    }
}
