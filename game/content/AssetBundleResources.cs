/// <summary>The game's way to all content: any asset by its path, from the cache or the content server.</summary>
public static class AssetBundleResources
{
    public const string ASSETBUNDLE_EXT = ".ab";

    const string CustomManifestName = "custom_manifest";

    /// <summary>An asset is called like its package: the last part of the path.</summary>
    public static string PathToAssetName(string assetPath) => Path.GetFileNameWithoutExtension(assetPath);

    public static string GetCustomManifestAssetName(string hash) => $"{CustomManifestName}/{hash}_{CustomManifestName}";

    public static string GetCustomManifestName() => CustomManifestName;
}
