/*
 * Builds packages in memory and answers requests for them as a content server would. Add, Promise
 * and AddUnread each store a file and append a manifest entry, differing in how much the entry
 * tells; AddManifest then saves the collected entries as one more package. Call it after the
 * others, since it copies the lists as they are. Answer looks files up by path.
 */
using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http;
using Vorneth.AssetBundles.Manifest;

namespace Game.Tests.Content;

public sealed class Note : DataAsset
{
    public string Text = "";
    public Note? Other;
    public byte[] Weight = [];
}

/// <summary>Packages as the content server has them, and their manifest.</summary>
public sealed class BuiltPackages
{
    /// <summary>
    /// The position in this list is the number by which other packages name this one in needs.
    /// </summary>
    readonly List<BundleData> data = [];
    readonly List<BundleDataDependencies> dependencies = [];

    /// <summary>By address, without the version.</summary>
    public readonly ConcurrentDictionary<string, byte[]> Files = new();

    public const string ManifestHash = "f00d";

    /// <summary>A package with one asset, which may refer to an asset of a package added before.</summary>
    public T Add<T>(string path, T asset, string version = "1", params int[] needs) where T : Asset
    {
        var (bytes, crc) = Save(path, Path.GetFileName(path), asset);
        // The row goes in first, so that Count - 1 is its index; -1 stands for no dependencies.
        // With flour, dough (0) and bread (1), the entries hold -1, 0 and 1.
        if (needs.Length > 0)
            dependencies.Add(new BundleDataDependencies(needs));
        data.Add(new BundleData(path + ".ab", version, crc, bytes.Length, needs.Length > 0 ? dependencies.Count - 1 : -1));
        return asset;
    }

    /// <summary>The manifest only knows that there will be such a package.</summary>
    public T Promise<T>(string path, T asset) where T : Asset
    {
        // Stores the file but drops its checksum and length, so the entry has 0 for both and no
        // dependencies.
        Save(path, Path.GetFileName(path), asset);
        data.Add(new BundleData(path + ".ab", "1", 0, 0, -1));
        return asset;
    }

    /// <summary>A package that nobody opens.</summary>
    public void AddUnread(string path, int size)
    {
        Files[path + ".ab"] = new byte[size];
        data.Add(new BundleData(path + ".ab", "1", 0, size, -1));
    }

    public void AddManifest()
    {
        var manifest = new DefaultCustomManifestDataAsset();
        manifest.SetData([.. data], [.. dependencies]);
        Save(AssetBundleResources.GetCustomManifestAssetName(ManifestHash), AssetBundleResources.GetCustomManifestName(), manifest);
    }

    public Task Answer(HttpContext context)
    {
        var path = context.Request.Path.Value![1..];
        // Drops everything through the first "/a/": in release/assets/01/a/food/bread.ab it is
        // found at 17, so the name starts at 20, food/bread.ab. Without it the whole path is the
        // name.
        if (Files.TryGetValue(path[(path.IndexOf("/a/", StringComparison.Ordinal) is >= 0 and var at ? at + 3 : 0)..], out var file))
            return ContentFixture.Send(context, file);
        context.Response.StatusCode = 404;
        return Task.CompletedTask;
    }

    (byte[] Bytes, uint Crc) Save(string path, string name, Asset asset)
    {
        var builder = new PackageBuilder(path);
        builder.Add(name, asset);
        var stream = new MemoryStream();
        var crc = builder.Save(stream);
        var bytes = stream.ToArray();
        // Replaces an earlier file of the same path, which allows the manifest to be saved again.
        Files[path + ".ab"] = bytes;
        return (bytes, crc);
    }
}
