namespace Vorneth.VisualScripting;

/// <summary>
/// What the steps of one AI or sequence, and the code that started it, tell each other, by name. Reads are typed to the
/// letter: what is missing or of another kind reads as the default.
/// </summary>
/// <param name="parent">Knows what this one doesn't.</param>
/// <param name="room">For so many entries; more are welcome.</param>
public class Blackboard(Blackboard? parent = null, int room = 0)
{
    readonly Blackboard? m_Parent = parent;
    readonly Dictionary<string, object?> m_Dic = new(room);

    public bool Remove(string key)
    {
        if (!m_Dic.Remove(key, out var entry))
            return false;
        (entry as IValueTypeBox)?.Rest();
        return true;
    }

    /// <summary>Whether this one or one it falls back to has the key, whatever lies there.</summary>
    public bool Contains([NotNullWhen(true)] string? key)
        => key is not null && (m_Dic.ContainsKey(key) || m_Parent is not null && m_Parent.Contains(key));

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
                (entry as IValueTypeBox)?.IsShared = true;
                return reference;
            }
            if (entry is ValueProvider<T> provider)
                return provider.Func();
        }
        return m_Parent is null ? default : m_Parent.Get<T>(key);
    }

    /// <summary>This blackboard's own entry as an object.</summary>
    public object? GetRaw(string key)
        => m_Dic.GetValueOrDefault(key) is var entry && entry is IValueProvider held ? held.GetValue() : entry;

    public IEnumerable<string> GetKeys() => m_Dic.Keys;

    public int Count => m_Dic.Count;

    /// <summary>Its entries are the other one's, too.</summary>
    public void ShareWith(Blackboard other)
    {
        foreach (var (key, entry) in m_Dic)
        {
            (entry as IValueTypeBox)?.IsShared = true;
            other.m_Dic[key] = entry;
        }
    }

    /// <summary>Remembers under the key what it holds now.</summary>
    internal void Save(string key)
    {
        // The one before would stay within this one, and all those before within that.
        Remove(key);
        m_Dic[key] = Snapshot.Of(this);
    }

    /// <summary>Holds again what <see cref="Save"/> has remembered, and remembers it still.</summary>
    internal void Load(string key)
    {
        if ((m_Dic.GetValueOrDefault(key) as Blackboard ?? m_Parent?.Get<Blackboard>(key)) is not { } snapshot)
            return;
        m_Dic.Remove(key);
        Clear();
        snapshot.ShareWith(this);
        m_Dic[key] = snapshot;
    }

    /// <summary>Filling it again with the like of what was there allocates nothing.</summary>
    public void Clear()
    {
        foreach (var (_, entry) in m_Dic)
            (entry as IValueTypeBox)?.Rest();
        m_Dic.Clear();
    }
}

/// <summary>What a blackboard held at some moment. Once that has no more need of it, it serves another one.</summary>
sealed class Snapshot() : Blackboard(room: 16), IValueTypeBox
{
    /// <summary>Hardly more are held at the same time.</summary>
    const int Most = 64;

    static readonly Stack<Snapshot> resting = new(Most);

    public bool IsShared { get; set; }

    /// <summary>Whoever will take one finds it made.</summary>
    public static void Expect()
    {
        lock (resting)
        {
            if (resting.Count < Most)
                resting.Push(new Snapshot());
        }
    }

    public static Snapshot Of(Blackboard live)
    {
        Snapshot? snapshot;
        lock (resting)
            resting.TryPop(out snapshot);
        snapshot ??= new Snapshot();
        live.ShareWith(snapshot);
        return snapshot;
    }

    public object GetValue() => this;

    public void Rest()
    {
        if (IsShared)
            return;
        Clear();
        lock (resting)
            resting.Push(this);
    }
}

interface IValueProvider
{
    object? GetValue();
}

interface IValueTypeBox : IValueProvider
{
    /// <summary>Others than the blackboard may hold on to it.</summary>
    bool IsShared { get; set; }

    /// <summary>The blackboard doesn't need it any more.</summary>
    void Rest();
}

sealed class ValueTypeBox<T> : IValueTypeBox
{
    /// <summary>Whoever lives on the island soon keeps some.</summary>
    const int MadeAtOnce = 256;

    [ThreadStatic] static Stack<ValueTypeBox<T>>? resting;
    [ThreadStatic] static int made;

    public T Value = default!;

    public bool IsShared { get; set; }

    public static ValueTypeBox<T> Take(T value)
    {
        resting ??= [];
        if (resting.Count == 0)
        {
            resting.EnsureCapacity(made += MadeAtOnce);
            for (var i = 0; i < MadeAtOnce; i++)
                resting.Push(new ValueTypeBox<T>());
        }
        var box = resting.Pop();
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

sealed class ValueProvider<T>(Func<T> func) : IValueProvider
{
    public readonly Func<T> Func = func;

    public object? GetValue() => Func();
}
