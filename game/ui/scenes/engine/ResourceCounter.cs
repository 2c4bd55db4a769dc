namespace Vorneth.SceneManagement;

/// <summary>Counts who needs what.</summary>
public sealed class ResourceCounter<T> where T : notnull
{
    readonly Dictionary<T, int> m_Container = [];

    /// <returns>True for the first holder.</returns>
    public bool Hold(T key) => Add(key, 1) == 1;

    /// <returns>True when the last holder is gone.</returns>
    public bool Release(T key) => Add(key, -1) == 0;

    public bool Contains(T key) => m_Container.GetValueOrDefault(key) > 0;

    int Add(T key, int by) => m_Container[key] = m_Container.GetValueOrDefault(key) + by;
}
