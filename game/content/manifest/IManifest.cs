namespace Vorneth.AssetBundles;

/// <summary>What the content server has. Package names carry their extension. Main thread only.</summary>
public interface IManifest
{
    string GetManifestVersion();
    string[] GetAllAssetBundles();
    bool Has(string assetBundleName);

    /// <summary>Every package that this one needs, directly or through others.</summary>
    string[] GetAllDependencies(string assetBundleName);

    string GetAssetBundleVersion(string assetBundleName);

    /// <summary>0 when there is none to check.</summary>
    uint GetAssetBundleCrc(string assetBundleName);

    /// <summary>In bytes.</summary>
    int GetAssetBundleSize(string assetBundleName);
}
