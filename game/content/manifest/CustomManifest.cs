/*
 * Answers questions about packages from arrays of records, with a dictionary for finding them by
 * name. A record points to its dependency list by index, and that list names its packages by their
 * places in the data array, so the order of both arrays matters. The full set of dependencies is
 * collected on first request and then kept on the list itself.
 */
using System.Globalization;

namespace Vorneth.AssetBundles.Manifest;

public class CustomManifest<T> : IManifest where T : BundleData
{
    static readonly string[] m_EmptyStringArray = [];

    readonly string m_Version;
    readonly T[] m_Data;
    readonly BundleDataDependencies[] m_Dependencies;
    readonly Dictionary<string, T> m_Dic;
    readonly List<string> m_TempNameList = [];
    string[]? m_Names;

    public CustomManifest(string version, T[] data, BundleDataDependencies[] dependencies)
    {
        (m_Version, m_Data, m_Dependencies) = (version, data, dependencies);
        m_Dic = new Dictionary<string, T>(data.Length);
        // Names must be unique, since Add throws on a second package of the same name.
        foreach (var bundle in data)
            m_Dic.Add(bundle.Name, bundle);
    }

    public virtual string GetManifestVersion() => m_Version;

    public virtual string[] GetAllAssetBundles() => m_Names ??= Array.ConvertAll(m_Data, static bundle => bundle.Name);

    public bool Has(string assetBundleName) => m_Dic.ContainsKey(assetBundleName);

    public virtual string[] GetAllDependencies(string assetBundleName)
    {
        if (!TryGetData(assetBundleName, out var bundle) || DependenciesOf(bundle) is not { } dependencies)
            return m_EmptyStringArray;
        // Packages with the same dependency index share this result, and callers get the cached
        // array itself, so they must not change it.
        if (dependencies.AllDependenciesCache is { } known)
            return known;
        m_TempNameList.Clear();
        Collect(dependencies);
        string[] all = [.. m_TempNameList];
        dependencies.SetAllDependenciesCache(all);
        return all;
    }

    /// <summary>A package that the manifest lacks has a version too, so that it can be cached.</summary>
    public virtual string GetAssetBundleVersion(string assetBundleName)
        => TryGetData(assetBundleName, out var bundle)
            ? bundle.Version
            : StableHash(assetBundleName).ToString(CultureInfo.InvariantCulture);

    public virtual uint GetAssetBundleCrc(string assetBundleName) => TryGetData(assetBundleName, out var bundle) ? bundle.Crc : 0;

    public virtual int GetAssetBundleSize(string assetBundleName) => TryGetData(assetBundleName, out var bundle) ? bundle.Size : 0;

    protected bool TryGetData(string assetBundleName, [MaybeNullWhen(false)] out T bundle)
        => m_Dic.TryGetValue(assetBundleName, out bundle);

    /// <summary>
    /// As uint, -1 becomes 4294967295, so one comparison turns away negative and too large indices
    /// alike.
    /// </summary>
    BundleDataDependencies? DependenciesOf(T bundle)
        => (uint)bundle.DependenciesIndex < (uint)m_Dependencies.Length ? m_Dependencies[bundle.DependenciesIndex] : null;

    void Collect(BundleDataDependencies dependencies)
    {
        foreach (var index in dependencies.NameIndices)
        {
            var needed = m_Data[index];
            if (m_TempNameList.Contains(needed.Name))
                continue;
            // Noted before going deeper, which ends loops: if A needs B and B needs A, the walk
            // from A notes B, then A, and stops.
            m_TempNameList.Add(needed.Name);
            if (DependenciesOf(needed) is { } further)
                Collect(further);
        }
    }

    /// <summary>
    /// Unlike string.GetHashCode, this gives the same number in every run, as a cached version
    /// needs. "ab" gives (17 * 31 + 97) * 31 + 98 = 19442; long names wrap around and may turn
    /// negative.
    /// </summary>
    static int StableHash(string text)
    {
        var hash = 17;
        foreach (var c in text)
            hash = unchecked(hash * 31 + c);
        return hash;
    }
}
