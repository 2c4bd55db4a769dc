namespace Mewkin2.Puzzle;

public enum PuzzleKey
{
    Stage = 0,
    MapX = 1,
    MapY = 2,
    Score = 3,
}

/// <summary>The numbers of the present game. Listeners get the new value and the change.</summary>
public static class PuzzleValue<T> where T : notnull
{
    static readonly Dictionary<int, int> _dictionary = [];
    static readonly Dictionary<int, Action<int, int>> _eventDictionary = [];

    public static int Get(T t) => _dictionary.GetValueOrDefault(t.GetHashCode());

    /// <summary>The first value is no change yet.</summary>
    public static int Add(T t, int value, int max)
    {
        var isKnown = _dictionary.TryGetValue(t.GetHashCode(), out var old);
        return Store(t, unchecked(old + value), max, isKnown ? value : 0);
    }

    public static void Set(T t, int value, int max) => Store(t, value, max, 0);

    static int Store(T t, int value, int max, int change)
    {
        var key = t.GetHashCode();
        _dictionary[key] = value = Math.Min(value, max);
        _eventDictionary.GetValueOrDefault(key)?.Invoke(value, change);
        return value;
    }

    public static void AddListener(T t, Action<int, int> listener)
    {
        var key = t.GetHashCode();
        _eventDictionary[key] = _eventDictionary.GetValueOrDefault(key) + listener;
    }

    public static void RemoveListener(T t, Action<int, int> listener)
    {
        var key = t.GetHashCode();
        if (_eventDictionary.GetValueOrDefault(key) - listener is { } rest)
            _eventDictionary[key] = rest;
        else
            _eventDictionary.Remove(key);
    }

    public static void Clear(T t)
    {
        _dictionary.Remove(t.GetHashCode());
        _eventDictionary.Remove(t.GetHashCode());
    }

    public static void Clear()
    {
        _dictionary.Clear();
        _eventDictionary.Clear();
    }
}
