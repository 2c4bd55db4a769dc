using Vorneth.AssetBundles.Manifest;

namespace Server.Tests;

public sealed class Postcard : DataAsset
{
    public string Text = "";
}

public sealed class ContentTests : IDisposable
{
    const string Path = "talk/postcard";

    readonly RunningServer server = new();
    readonly GameClient game = new();

    [Fact]
    public void The_game_loads_its_content_from_the_server()
    {
        var built = new BuiltContent(System.IO.Path.Combine(server.Folder, "content"));
        uint crc = Save(built, Path, "postcard", new Postcard { Text = "ここは いい ところです" });
        var manifest = new DefaultCustomManifestDataAsset();
        int size = (int)new FileInfo(built.FileOf(Path + ".ab")).Length;
        manifest.SetData([new BundleData(Path + ".ab", "1", crc, size, -1)], []);
        Save(built, AssetBundleResources.GetCustomManifestAssetName("f00d"), AssetBundleResources.GetCustomManifestName(), manifest);
        built.WriteManifestHash("f00d");

        game.LogIn();
        AssetBundleResources.Initialize();
        game.Await(AssetBundleResources.LoadManifest());
        var future = AssetBundleResources.LoadAsync<Postcard>(Path);
        game.Until(() => future.Completed);
        Assert.Equal("ここは いい ところです", future.Value.Text);
        var end = AssetBundleResources.Abort(true);
        game.Until(() => end.Completed);
    }

    static uint Save(BuiltContent built, string path, string name, Asset asset)
    {
        var package = new PackageBuilder(path);
        package.Add(name, asset);
        return package.Save(built.FileOf(path + ".ab"));
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }
}
