namespace Vorneth;

/// <summary>Keeps copies of templates ready by key, for objects that come and go all the time.</summary>
public sealed class SceneObjectPool<TKey, TValue>(Transform? parent, int minCount = 1, int maxCount = int.MaxValue)
    where TKey : notnull
    where TValue : Component, IPoolBehaviour
{
    readonly Dictionary<TKey, PoolStack<TValue>> m_Pool = [];
    readonly Dictionary<int, (TKey Key, TValue Copy)> m_RentedObject = new(256);

    /// <summary>A key that is there already keeps its template.</summary>
    public void Add(TKey key, SceneObject template)
    {
        if (Contains(key))
            return;
        var stack = new PoolStack<TValue>(template);
        stack.PushOnCreated(minCount, maxCount, parent);
        m_Pool.Add(key, stack);
    }

    /// <summary>Makes copies until so many wait.</summary>
    public void KeepReady(TKey key, int count)
    {
        if (m_Pool.TryGetValue(key, out var stack))
            stack.PushOnCreated(count - stack.Count, maxCount, parent);
    }

    /// <summary>Null for an unknown key, and when the maximum is out.</summary>
    public TValue? Rent(TKey key)
    {
        if (!m_Pool.TryGetValue(key, out var stack) || (stack.Count == 0 && !stack.PushOnCreated(1, maxCount, parent)))
            return null;
        var copy = stack.Pop();
        m_RentedObject.Add(copy.Id, (key, copy));
        copy.OnRent();
        return copy;
    }

    public TValue? RentOrPool(TKey key, SceneObject template)
    {
        Add(key, template);
        return Rent(key);
    }

    /// <returns>False for what is not rented from here; nothing changes then.</returns>
    public bool Return(TValue copy, bool showError = true)
    {
        if (!m_RentedObject.Remove(copy.Id, out var record))
            return false;
        var stack = m_Pool[record.Key];
        stack.Push(copy);
        copy.OnReturned();
        return true;
    }

    /// <summary>For a copy that was destroyed together with what it hung from, and won't come back.</summary>
    public void Forget(TValue copy) => m_RentedObject.Remove(copy.Id);

    /// <summary>How many keys there are.</summary>
    public int Count => m_Pool.Count;

    public bool Contains(TKey key) => m_Pool.ContainsKey(key);
    public bool IsRented(int id) => m_RentedObject.ContainsKey(id);
    public TValue? FindRented(int id) => m_RentedObject.GetValueOrDefault(id).Copy;

    /// <summary>Takes the key's rented copies back, then destroys all of them.</summary>
    public void Remove(TKey key)
    {
        var stack = m_Pool[key];
        foreach (var (owner, copy) in m_RentedObject.Values.ToArray())
            if (owner.Equals(key))
                Return(copy);
        stack.RemoveAll();
        m_Pool.Remove(key);
    }

    public void Change(TKey key, SceneObject template)
    {
        Remove(key);
        Add(key, template);
    }

    public void Clear()
    {
        foreach (var stack in m_Pool.Values)
            stack.RemoveAll();
        foreach (var (_, copy) in m_RentedObject.Values)
            copy.Owner.Destroy();
        m_Pool.Clear();
        m_RentedObject.Clear();
    }

    public void Prepare(IReadOnlyList<TKey> keys, IReadOnlyList<SceneObject> templates)
    {
        Clear();
        for (var i = 0; i < keys.Count; i++)
            Add(keys[i], templates[i]);
    }
}
