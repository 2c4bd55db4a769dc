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

    /// <summary>Those who are there now: a subscriber may leave while it runs. Each has its turn.</summary>
    protected void ForEach<TWith>(TWith with, Action<T, TWith> call)
    {
        if (m_Events.Count == 0)
            return;
        var failure = new FirstFailure();
        foreach (var entry in m_Events.ToArray())
        {
            try
            {
                call(entry.Event, with);
            }
            catch (Exception error)
            {
                failure.Add(error);
            }
        }
        failure.Throw();
    }
}

public sealed class EventCollection<T1> : EventCollectionBase<Action<T1>>
{
    public void Invoke(T1 a) => ForEach(a, static (call, a) => call(a));
}

public sealed class EventCollection<T1, T2> : EventCollectionBase<Action<T1, T2>>
{
    public void Invoke(T1 a, T2 b) => ForEach((a, b), static (call, with) => call(with.a, with.b));
}
