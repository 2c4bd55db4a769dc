using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Lets a store copy fresh values into the record it holds, so that references to that record stay good.</summary>
public interface IValueUpdatable<T>
{
    void CopyValue(T source, T destination);
}

/// <summary>
/// The table of one kind of record: one record a key, in the order in which they came.
/// Subclasses follow each change through the hooks.
/// </summary>
public class ServerDataModel<T, K> where T : class, IServerData<K> where K : notnull
{
    readonly Dictionary<K, int> positions = [];
    readonly IValueUpdatable<T>? valueUpdatable;
    List<T>? list; // there from the first save or the first read of all records

    public ServerDataModel() => valueUpdatable = this as IValueUpdatable<T>;

    protected virtual void OnClear() { }
    protected virtual void OnUpdated() { }
    protected virtual void OnSaveItem(T item) { }
    protected virtual void OnRemove(T item) { }

    public int Count => list?.Count ?? 0;

    public T this[int position] => Records[position];

    List<T> Records => list ??= [];

    /// <summary>Adds or replaces every record, then tells of one update.</summary>
    public void Save(T[]? items)
    {
        if (items is null)
            return;
        Records.EnsureCapacity(items.Length);
        positions.EnsureCapacity(items.Length);
        foreach (var item in items)
            Save(item, single: false);
        OnUpdated();
    }

    public void Save(T? item, bool single)
    {
        if (item is null)
            return;
        Store(item);
        if (single)
            OnUpdated();
    }

    void Store(T item)
    {
        var key = item.GetKey();
        if (!positions.TryGetValue(key, out var position))
        {
            positions.Add(key, Records.Count);
            Records.Add(item);
        }
        else if (valueUpdatable is not null)
        {
            valueUpdatable.CopyValue(item, Records[position]);
            return;
        }
        else
        {
            Records[position] = item;
        }
        OnSaveItem(item);
    }

    public T? Get(K key) => positions.TryGetValue(key, out var position) ? Records[position] : null;

    public bool TryGet(K key, [NotNullWhen(true)] out T? value) => (value = Get(key)) is not null;

    public bool ContainsKey(K key) => positions.ContainsKey(key);

    public T? GetByIndex(int index) => index < Count ? Records[index] : null;

    public bool TryGetByIndex(int index, [NotNullWhen(true)] out T? value) => (value = GetByIndex(index)) is not null;

    public T? Find(Predicate<T> match) => list?.Find(match);

    /// <summary>For look-ups that only ask for what exists.</summary>
    protected T Require(Predicate<T> match) =>
        Find(match) ?? throw new KeyNotFoundException($"{GetType().Name} has no such record.");

    /// <summary>A copy: later saves don't change it.</summary>
    public T[] GetAll() => Records.ToArray();

    /// <summary>The live records: later saves and removals show.</summary>
    public IReadOnlyList<T> GetAllByList() => Records;

    public bool Remove(K key, bool single)
    {
        var found = positions.TryGetValue(key, out var position);
        if (found)
        {
            OnRemove(Records[position]);
            Records.RemoveAt(position);
            positions.Remove(key);
            for (var later = position; later < Records.Count; later++)
                positions[Records[later].GetKey()] = later;
        }
        if (single)
            OnUpdated();
        return found;
    }

    public bool Removes(K[] keys)
    {
        foreach (var key in keys)
            Remove(key, single: true);
        OnUpdated();
        return true;
    }

    public void Clear()
    {
        if (list is null)
            return;
        list.Clear();
        positions.Clear();
        OnClear();
        OnUpdated();
    }
}
