namespace Vorneth;

/// <summary>A table by unsigned key that never raises: a missing key reads as the default value.</summary>
public sealed class UIntKeyDictionary<T>(int capacity = 0)
{
    readonly Dictionary<uint, T> entries = new(Math.Max(0, capacity));

    public int Count => entries.Count;

    public T? this[uint key]
    {
        get => entries.GetValueOrDefault(key);
        set => entries[key] = value!;
    }

    public void Add(uint key, T value) => entries[key] = value;
    public bool TryGetValue(uint key, [MaybeNullWhen(false)] out T value) => entries.TryGetValue(key, out value);
    public bool ContainsKey(uint key) => entries.ContainsKey(key);
    public bool Remove(uint key) => entries.Remove(key);
    public void Clear() => entries.Clear();
}
