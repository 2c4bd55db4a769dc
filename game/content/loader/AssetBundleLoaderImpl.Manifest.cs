/*
 * Holds the current manifest, from which packages get their version, checksum and dependencies.
 * SetManifestVersion drops the old manifest and starts LoadManifest, which shares one loading
 * among all who ask and reads either a plain download or a package from LoadImpl. Both ways end in
 * Complete, which sets m_Manifest only while that loading is still the current one.
 */
using Vorneth.FileDownload;

namespace Vorneth.AssetBundles;

public sealed partial class AssetBundleLoaderImpl
{
    string m_CurrentManifestName = "";
    string m_CurrentManifestVersion = "";
    uint m_CurrentManifestCrc;
    IManifest? m_Manifest;
    AssetLoading<IManifest?>? m_ManifestLoading;

    public IManifest? GetManifest() => m_Manifest;

    public string GetAssetBundleVersion(string path) => m_Manifest?.GetAssetBundleVersion(path) ?? "";

    /// <summary>False when this manifest is set already. Until a new one is there, packages can't be loaded.</summary>
    public bool SetManifestVersion(string manifestName, string manifestVersion, uint crc)
    {
        // Name and version alone decide: a call that differs only in the crc changes nothing and
        // returns false.
        if (manifestName == m_CurrentManifestName && manifestVersion == m_CurrentManifestVersion)
            return false;
        (m_CurrentManifestName, m_CurrentManifestVersion, m_CurrentManifestCrc) = (manifestName, manifestVersion, crc);
        (m_Manifest, m_ManifestLoading) = (null, null);
        LoadManifest();
        return true;
    }

    /// <summary>Succeeds without a manifest where none is needed. After a failure it begins anew.</summary>
    public AssetLoading<IManifest?> LoadManifest()
    {
        // A loading that succeeded or still runs is shared; only a failed one is replaced.
        if (m_ManifestLoading is { } known && (known.IsSucceeded || !known.IsCompleted))
            return known;
        // Stored before the request goes out, since Complete compares against this field and an
        // answer may come before the request call returns.
        var loading = m_ManifestLoading = new AssetLoading<IManifest?>();
        if (!Environment.RequireManifest)
            loading.Success(null);
        else if (m_CurrentManifestName == "")
            loading.Fail(new NoManifestException(""));
        else if (Config.ManifestLoader is { } read)
        {
            var name = WithExtension(m_CurrentManifestName, Config.ManifestExt);
            Downloader.Request(CreateUrl(name, m_CurrentManifestVersion), name, m_CurrentManifestVersion, (int)Priority.High)
                .Observe((file, error) => Complete(loading, error, () => read(m_CurrentManifestName, file)));
        }
        else
            LoadImpl(isManifest: true, m_CurrentManifestName, Priority.High).Observe((package, error) =>
            {
                // The package is needed only while the manifest is made from it, so it is released
                // right after. On failure there may be none.
                Complete(loading, error, () => Config.ManifestCreator(m_CurrentManifestName, package));
                package?.Release();
            });
        return loading;
    }

    void Complete(AssetLoading<IManifest?> loading, Exception? error, Func<IManifest?> create)
    {
        // If version 2 is set while version 1 loads, the answer for 1 ends up here, even if it is
        // an error, and its waiters get the result for 2.
        if (loading != m_ManifestLoading)
            // Another manifest was set meanwhile: that is the one to wait for.
            loading.Follow(LoadManifest());
        else if (error is not null)
            loading.Fail(error);
        else
            loading.SucceedWith(() => m_Manifest = create() ?? throw new InvalidDataException("invalid manifest"));
    }
}
