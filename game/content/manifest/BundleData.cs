namespace Vorneth.AssetBundles.Manifest;

/// <summary>One package of the content server.</summary>
[Serializable]
public class BundleData
{
    [Saved] string m_Name = "";
    [Saved] string m_Version = "";
    [Saved] uint m_Crc;
    [Saved] int m_Size;
    [Saved] int m_DependenciesIndex = -1;

    public BundleData() { }

    /// <param name="dependenciesIndex">Which list of dependencies the package has; outside of all lists for none.</param>
    public BundleData(string name, string version, uint crc, int size, int dependenciesIndex)
    {
        m_Name = name;
        m_Version = version;
        m_Crc = crc;
        m_Size = size;
        m_DependenciesIndex = dependenciesIndex;
    }

    public string Name => m_Name;
    public string Version => m_Version;
    public uint Crc => m_Crc;
    public int Size => m_Size;
    public int DependenciesIndex => m_DependenciesIndex;
}

/// <summary>The packages that a package needs directly, as places in the manifest.</summary>
[Serializable]
public class BundleDataDependencies
{
    [Saved] int[] m_NameIndices = [];

    public BundleDataDependencies() { }

    public BundleDataDependencies(int[] nameIndices) => m_NameIndices = nameIndices;

    public int[] NameIndices => m_NameIndices;

    public string[]? AllDependenciesCache { get; private set; }

    public void SetAllDependenciesCache(string[] names) => AllDependenciesCache = names;
}
