/*
 * Wraps a dictionary so that it can be saved as a list of entries. The dictionary calls go
 * straight to the wrapped _collection. Before a save its pairs are copied into the list; after a
 * load onDeserialized fills the collection from the list, which is then dropped. The derived class
 * fixes the collection to Dictionary and starts a fresh one when loading.
 */
using System.Collections;

/// <summary>One pair of a saved dictionary.</summary>
[Serializable]
public class SerializableGenericDictionayEntry<TKey, TValue>
{
    public TKey k = default!;
    public TValue v = default!;
}

/// <summary>A dictionary that content can hold: it is saved as a list of pairs.</summary>
[Serializable]
public class SerializableGenericDictionay<TKey, TValue, Entry, Collection>(Collection? collection = null)
    : IDictionary<TKey, TValue>, ISaveHooks
    where TKey : notnull
    where Entry : SerializableGenericDictionayEntry<TKey, TValue>, new()
    where Collection : class, IDictionary<TKey, TValue>, new()
{
    /// <summary>Only there while it is saved or read.</summary>
    [Saved] List<Entry>? _;

    /// <summary>
    /// An optional parameter doesn't make a constructor parameterless for a new() constraint, so
    /// this one is needed for that.
    /// </summary>
    public SerializableGenericDictionay() : this(null) { }

    /// <summary>
    /// A collection passed in is used itself, not copied, so changes made to it elsewhere show here
    /// too. The setter lets a derived class swap it.
    /// </summary>
    protected Collection _collection { get; set; } = collection ?? new Collection();

    public TValue this[TKey key]
    {
        get => _collection[key];
        set => _collection[key] = value;
    }

    public ICollection<TKey> Keys => _collection.Keys;
    public ICollection<TValue> Values => _collection.Values;
    public int Count => _collection.Count;
    public bool IsReadOnly => _collection.IsReadOnly;

    public bool ContainsKey(TKey key) => _collection.ContainsKey(key);
    public void Add(TKey key, TValue value) => _collection.Add(key, value);
    public bool Remove(TKey key) => _collection.Remove(key);
    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => _collection.TryGetValue(key, out value);
    public void Add(KeyValuePair<TKey, TValue> item) => _collection.Add(item);
    public void Clear() => _collection.Clear();
    public bool Contains(KeyValuePair<TKey, TValue> item) => _collection.Contains(item);
    public void CopyTo(KeyValuePair<TKey, TValue>[] array, int arrayIndex) => _collection.CopyTo(array, arrayIndex);
    public bool Remove(KeyValuePair<TKey, TValue> item) => _collection.Remove(item);
    public IEnumerator<KeyValuePair<TKey, TValue>> GetEnumerator() => _collection.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Here _ is the field, not a discard. The list is built anew from the current pairs for each
    /// save.
    /// </summary>
    void ISaveHooks.BeforeSave() => _ = [.. _collection.Select(static pair => new Entry { k = pair.Key, v = pair.Value })];

    void ISaveHooks.AfterLoad()
    {
        // With no saved list the dictionary ends up empty, not as it was.
        onDeserialized(_ ?? []);
        _ = null;
    }

    protected virtual void onDeserialized(List<Entry> entries)
    {
        // What was loaded replaces the pairs held before. Add, unlike the indexer, makes a
        // Dictionary throw when a key comes twice.
        _collection.Clear();
        foreach (var entry in entries)
            _collection.Add(entry.k, entry.v);
    }
}

/// <summary>Keeps its pairs in the standard dictionary. Once read from content it compares keys in the standard way.</summary>
[Serializable]
public class SerializableDictionay<TKey, TValue, Entry> : SerializableGenericDictionay<TKey, TValue, Entry, Dictionary<TKey, TValue>>
    where TKey : notnull
    where Entry : SerializableGenericDictionayEntry<TKey, TValue>, new()
{
    public SerializableDictionay() { }
    /// <summary>
    /// The 0 picks the constructor with a capacity; the dictionary still grows as needed.
    /// </summary>
    public SerializableDictionay(IEqualityComparer<TKey> comparer) : this(0, comparer) { }
    public SerializableDictionay(
        int capacity, IEqualityComparer<TKey>? comparer = null) : base(new Dictionary<TKey, TValue>(capacity, comparer)) { }

    /// <summary>Begins with a copy of these pairs.</summary>
    public SerializableDictionay(
        IDictionary<TKey, TValue> pairs,
        IEqualityComparer<TKey>? comparer = null) : base(new Dictionary<TKey, TValue>(pairs, comparer)) { }

    public IEqualityComparer<TKey> Comparer => _collection.Comparer;
    public bool ContainsValue(TValue value) => _collection.ContainsValue(value);

    protected override void onDeserialized(List<Entry> entries)
    {
        // Must come before the base call, which clears and fills whatever _collection then holds.
        // It is sized for the entries, so it needn't grow while they are added.
        _collection = new Dictionary<TKey, TValue>(entries.Count);
        base.onDeserialized(entries);
    }
}
