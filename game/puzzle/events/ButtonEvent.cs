namespace Mewkin2.Puzzle;

public static class ButtonEventKey
{
    public static string New => "New";
    public static string Undo => "Undo";
    public static string Retry => "Retry";
    public static string Find => "Find";
    public static string Next => "Next";
}

/// <summary>What buttons do that know only the name of it.</summary>
public static class ButtonEvent
{
    static readonly Dictionary<string, Action> _buttonAction = [];

    public static void Add(string key, Action action) => _buttonAction[key] = _buttonAction.GetValueOrDefault(key) + action;

    public static void Remove(params string[] keys)
    {
        foreach (var key in keys)
            _buttonAction.Remove(key);
    }

    public static void Broadcast(string key) => _buttonAction.GetValueOrDefault(key)?.Invoke();
    public static void Clear() => _buttonAction.Clear();
}
