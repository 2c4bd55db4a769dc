namespace Vorneth.VisualScripting;

/// <summary>
/// What the steps of one AI or sequence, and the code that started it, tell each other, by name. Reads are typed to the
/// letter: what is missing or of another kind reads as the default.
/// </summary>
public class Blackboard(Blackboard? parent = null)
{
    readonly Blackboard? m_Parent = parent;
    readonly Dictionary<string, object?> m_Dic = [];

    public bool Remove(string key) => m_Dic.Remove(key);

    /// <summary>Whether this one or one it falls back to has the key, whatever lies there.</summary>
    public bool Contains([NotNullWhen(true)] string? key) => key is not null && (m_Dic.ContainsKey(key) || m_Parent is not null && m_Parent.Contains(key));

    public bool ContainsKey(string key) => m_Dic.ContainsKey(key);

    /// <summary>The function is asked on every read.</summary>
    public void SetProvider<T>(string key, Func<T> valueProvider) => m_Dic[key] = new ValueProvider<T>(valueProvider);

    /// <summary>Writing a value where one of its kind lies already allocates nothing.</summary>
    public void Set<T>(string key, T value)
    {
        if (!typeof(T).IsValueType)
            m_Dic[key] = value;
        else if (m_Dic.TryGetValue(key, out var entry) && entry is ValueTypeBox<T> box)
            box.Value = value;
        else
            m_Dic[key] = ValueTypeBox<T>.Take(value);
    }

    public T? Get<T>(string key)
    {
        if (m_Dic.TryGetValue(key, out var entry))
        {
            if (typeof(T).IsValueType)
            {
                if (entry is ValueTypeBox<T> box)
                    return box.Value;
            }
            else if (entry is T reference)
            {
                // Whoever reads a value as an object gets the box itself, and may put it elsewhere.
                (entry as IHeldValue)?.IsShared = true;
                return reference;
            }
            if (entry is ValueProvider<T> provider)
                return provider.Func();
        }
        return m_Parent is null ? default : m_Parent.Get<T>(key);
    }

    /// <summary>This blackboard's own entry as an object.</summary>
    public object? GetRaw(string key) => m_Dic.GetValueOrDefault(key) is var entry && entry is IHeldValue held ? held.GetValue() : entry;

    public IEnumerable<string> GetKeys() => m_Dic.Keys;

    /// <summary>Filling it again with the like of what was there allocates nothing.</summary>
    public void Clear()
    {
        foreach (var entry in m_Dic.Values)
            (entry as IHeldValue)?.Rest();
        m_Dic.Clear();
    }
}

interface IHeldValue
{
    /// <summary>Others than the blackboard may hold on to it.</summary>
    bool IsShared { get; set; }

    object? GetValue();

    /// <summary>The blackboard doesn't need it any more.</summary>
    void Rest();
}

sealed class ValueTypeBox<T> : IHeldValue
{
    [ThreadStatic] static Stack<ValueTypeBox<T>>? resting;

    public T Value = default!;

    public bool IsShared { get; set; }

    public static ValueTypeBox<T> Take(T value)
    {
        var box = resting is { Count: > 0 } ? resting.Pop() : new ValueTypeBox<T>();
        box.Value = value;
        return box;
    }

    public void Rest()
    {
        if (IsShared)
            return;
        Value = default!;
        (resting ??= []).Push(this);
    }

    public object? GetValue() => Value;
    public override string ToString() => $"ValueTypeBox({Value})";
}

sealed class ValueProvider<T>(Func<T> func) : IHeldValue
{
    public readonly Func<T> Func = func;

    public bool IsShared { get; set; }

    public object? GetValue() => Func();
    public void Rest() { }
}
