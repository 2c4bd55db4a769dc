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
            m_Dic[key] = new ValueTypeBox<T> { Value = value };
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

    public void Clear() => m_Dic.Clear();
}

interface IHeldValue
{
    object? GetValue();
}

sealed class ValueTypeBox<T> : IHeldValue
{
    public T Value = default!;

    public object? GetValue() => Value;
    public override string ToString() => $"ValueTypeBox({Value})";
}

sealed class ValueProvider<T>(Func<T> func) : IHeldValue
{
    public readonly Func<T> Func = func;

    public object? GetValue() => Func();
}
