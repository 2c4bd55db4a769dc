namespace Vorneth.Logging;

/// <summary>The parameters captured for one message, in the order in which they were found.</summary>
public sealed class Params
{
    readonly List<string> keys = [];
    readonly Dictionary<string, object?> values = [];

    public int Count => keys.Count;
    public string this[int index] => keys[index];
    public object? this[string key] => values[key];

    /// <summary>Takes what applies at a context: the nearest context wins, permanent before temporary.</summary>
    internal void Capture(LogContext handling)
    {
        keys.Clear();
        values.Clear();
        for (var context = handling; context is not null; context = context.Parent)
        {
            AddMissing(context.Params);
            AddMissing(context.TempParams);
        }
    }

    void AddMissing(Dictionary<string, object?> source)
    {
        foreach (var (key, value) in source)
            if (values.TryAdd(key, value))
                keys.Add(key);
    }
}
