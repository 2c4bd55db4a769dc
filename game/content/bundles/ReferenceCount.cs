namespace Vorneth.AssetBundles;

/// <summary>Counts from any thread.</summary>
sealed class ReferenceCount
{
    int m_Count;

    public int Count => Volatile.Read(ref m_Count);

    public void AddRef() => Interlocked.Increment(ref m_Count);

    /// <summary>True for the last one.</summary>
    public bool Release() => Interlocked.Decrement(ref m_Count) == 0;
}
