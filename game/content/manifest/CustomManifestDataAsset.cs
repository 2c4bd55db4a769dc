namespace Vorneth.AssetBundles.Manifest;

/// <summary>The manifest as the content build writes it, with a record of its own kind for each package.</summary>
public abstract class CustomManifestDataAsset<T> : DataAsset where T : BundleData
{
    [Saved] T[] m_Data = [];
    [Saved] BundleDataDependencies[] m_Dependencies = [];

    public T[] Data => m_Data;
    public BundleDataDependencies[] Dependencies => m_Dependencies;

    public void SetData(T[] data, BundleDataDependencies[] dependencies) => (m_Data, m_Dependencies) = (data, dependencies);

    public virtual IManifest CreateManifest(string version) => new CustomManifest<T>(version, m_Data, m_Dependencies);
}

public sealed class DefaultCustomManifestDataAsset : CustomManifestDataAsset<BundleData>
{
    /// <summary>What it is called in the manifest's package.</summary>
    public const string AssetName = "custom_manifest";
}
