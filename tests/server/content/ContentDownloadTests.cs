using Vorneth.AssetBundles.Manifest;

namespace Server.Tests.Content;

public sealed class Poem : DataAsset
{
    public string Line = "";
}

public sealed class ContentDownloadTests : IDisposable
{
    sealed class Indicator : IDownloadIndicator
    {
        public (int Made, int All) Progress;
        public void AddShowCount() { }
        public void SubShowCount() { }
        public void ShowMaking(int made, int all) => Progress = (made, all);
        public void ShowDiskFull() { }
    }

    readonly RunningServer server = new();
    readonly GameClient game = new();

    [Fact]
    public void What_was_built_reaches_the_player()
    {
        var built = new BuiltContent(Path.Combine(server.Folder, "content"));
        var crc = Save(built, "Poems/Sea", "Sea", new Poem { Line = "なみの うえ" });
        var manifest = new DefaultCustomManifestDataAsset();
        manifest.SetData([new BundleData("Poems/Sea.ab", "1", crc, 1, -1)], []);
        Save(built, AssetBundleResources.GetCustomManifestAssetName("abc"), AssetBundleResources.GetCustomManifestName(), manifest);
        built.WriteManifestHash("abc");

        game.LogIn();
        Assert.Equal("なみの うえ", game.Await(ReadPoem()).Line);
        Assert.Empty(server.Faults);
    }

    [Fact]
    public async Task Who_asks_for_what_is_still_being_made_waits_for_it()
    {
        var built = new BuiltContent(Path.Combine(server.Folder, "content"));
        var manifest = new DefaultCustomManifestDataAsset();
        manifest.SetData([new BundleData("Poems/Sea.ab", "1", 0, 0, -1)], []);
        Save(built, AssetBundleResources.GetCustomManifestAssetName("abc"), AssetBundleResources.GetCustomManifestName(), manifest);
        built.WriteManifestHash("abc");
        built.BeginRest();
        var told = new Indicator();
        ServiceLocator<IDownloadIndicator>.Bind(told);
        var maker = Task.Run(() =>
        {
            using var hold = new FileStream(built.LockFile, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
            Assert.True(SpinWait.SpinUntil(
                () => told.Progress == (1, 1) && built.ReadWanted() is ["Poems/Sea"], TimeSpan.FromSeconds(60)));
            Save(built, "Poems/Sea", "Sea", new Poem { Line = "なみの うえ" });
        }, TestContext.Current.CancellationToken);

        game.LogIn();
        Assert.Equal("なみの うえ", game.Await(ReadPoem()).Line);
        await maker;
        built.EndRest();
    }

    static async Task<Poem> ReadPoem()
    {
        AssetBundleResources.Initialize();
        await AssetBundleResources.LoadManifest();
        return await AssetBundleResources.LoadAsync<Poem>("Poems/Sea");
    }

    static uint Save(BuiltContent built, string path, string name, Asset asset)
    {
        var package = new PackageBuilder(path);
        package.Add(name, asset);
        return package.Save(built.FileOf(path + AssetBundleResources.ASSETBUNDLE_EXT));
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }
}
