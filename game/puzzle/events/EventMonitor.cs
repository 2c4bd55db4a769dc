namespace Mewkin2.Puzzle;

/// <summary>Knows of every kind of event that somebody listens to, so that a new game begins in silence.</summary>
public static class EventMonitor
{
    static readonly Dictionary<Type, Action> _dictionary = [];

    public static void Add(Type type, Action clear) => _dictionary.TryAdd(type, clear);
    public static void Remove(Type type) => _dictionary.Remove(type);

    public static void Clear()
    {
        foreach (var (type, clear) in _dictionary.ToArray())
        {
            clear();
            _dictionary.Remove(type);
        }
    }
}

/// <summary>Carries events of one kind from whoever sends them to all who listen.</summary>
public static class EventMonitor<T> where T : Event
{
    sealed class EventInstance;

    static EventInstance? i;
    static Action<T>? _events;

    public static void Add(Action<T> listener)
    {
        if (i is null)
        {
            i = new EventInstance();
            EventMonitor.Add(typeof(T), Clear);
        }
        _events += listener;
    }

    public static void Remove(Action<T> listener)
    {
        if (_events is null)
            return;
        _events -= listener;
        if (_events is null)
            i = null;
    }

    /// <summary>Whoever comes or goes meanwhile hears of it, or doesn't, from the next event on.</summary>
    public static void Broadcast(T e)
    {
        if (i is not null)
            _events?.Invoke(e);
    }

    public static void Clear() => (_events, i) = (null, null);
}
