using System.Runtime.InteropServices;

public static class DictionaryExtensions
{
    /// <summary>Adds to the count under the key, which starts at 0.</summary>
    public static bool AddData<TKey>(this Dictionary<TKey, int>? counts, TKey key, int value) where TKey : notnull
    {
        if (counts is null)
            return false;
        CollectionsMarshal.GetValueRefOrAddDefault(counts, key, out _) += value;
        return true;
    }
}
