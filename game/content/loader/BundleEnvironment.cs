namespace Vorneth.AssetBundles;

public enum BundleEnvironmentType
{
    /// <summary>The content server.</summary>
    Network = 0,

    /// <summary>A folder of built content, read in place.</summary>
    Editor = 1,

    /// <summary>Packages that came with the program.</summary>
    StreamingAssets = 2,
}

/// <summary>Where packages come from, and how assets and scenes are taken out of them.</summary>
public abstract class BundleEnvironment
{
    public static BundleEnvironment Create(AssetBundleLoaderConfig config) => config.BundleEnvironmentType switch
    {
        BundleEnvironmentType.Network => new NetworkBundleEnvironment(),
        BundleEnvironmentType.Editor => new FolderBundleEnvironment(config.StreamingAssetsPrefix),
        BundleEnvironmentType.StreamingAssets => new StreamingAssetBundleEnvironment(),
        var other => throw new InvalidOperationException($"there is no environment {other}"),
    };

    /// <summary>Without a manifest every package counts as cached.</summary>
    public virtual bool RequireManifest => true;

    /// <summary>What to hand out instead of loading the package; none to load it.</summary>
    public virtual Holder? RequestEmptyHolder(string name) => null;

    public abstract string CreateUrl(AssetBundleLoaderImpl loader, string path, string hash);

    public virtual Asset? LoadAsset(Package? package, string packageName, string name, Type type) => package?.Load(name, type);

    public virtual bool LoadScene(Package? package, string packageName, string name, LoadSceneMode mode)
    {
        if (LoadAsset(package, packageName, GetScenePath(package, name), typeof(Template)) is not Template scene)
            return false;
        if (mode == LoadSceneMode.Single)
            Scene.Change(scene);
        else
            Scene.Load(scene);
        return true;
    }

    static string GetScenePath(Package? package, string name)
        => package?.Paths.FirstOrDefault(path => path.EndsWith(name, StringComparison.OrdinalIgnoreCase) && package.Has<Template>(path))
            ?? name;
}

public sealed class NetworkBundleEnvironment : BundleEnvironment
{
    public override string CreateUrl(AssetBundleLoaderImpl loader, string path, string hash)
        => $"{loader.Config.AssetBaseUrl.TrimEnd('/')}/{path}?v={(hash == "" ? loader.GetAssetBundleVersion(path) : hash)}";
}

public sealed class StreamingAssetBundleEnvironment : BundleEnvironment
{
    public override string CreateUrl(AssetBundleLoaderImpl loader, string path, string hash)
        => new Uri(SafePath.Within(
            Path.Combine(AppContext.BaseDirectory, loader.Config.StreamingAssetsPrefix, loader.Config.PlatformPrefix),
            path)).AbsoluteUri;
}

/// <summary>For developing: takes assets straight out of what was built last, without downloads or a manifest.</summary>
public sealed class FolderBundleEnvironment : BundleEnvironment
{
    /// <summary>What is mounted stays so, with all its open files: every further start uses the same one.</summary>
    static ContentFolder? mounted;

    readonly ContentFolder content;

    public FolderBundleEnvironment(string folder)
    {
        if (mounted?.Folder != folder)
            Assets.Mount(mounted = new ContentFolder(folder));
        content = mounted;
    }

    public override bool RequireManifest => false;

    public override Holder RequestEmptyHolder(string name) => new(new HolderRoot(new BundleKey(name, ""), null, []));

    public override string CreateUrl(AssetBundleLoaderImpl loader, string path, string hash)
        => new Uri(ContentFolder.FileOf(content.Folder, path)).AbsoluteUri;

    public override Asset? LoadAsset(Package? package, string packageName, string name, Type type)
        => content.Open(Path.ChangeExtension(packageName, null))?.Load(name, type);
}
