/*
 * Checks AssetBundleResources, which finds assets by path on top of the package loader, together
 * with its manifest, cache, download indicator and content read from a folder. The constructor
 * points the application's data folder at the temporary one and binds a counting indicator;
 * Dispose undoes the static changes. Most tests add packages and then call Open, which brings up
 * the network manager before the manifest is loaded. The test of built content skips Open, because
 * it must do without the server.
 */
using Vorneth;
using Vorneth.AssetBundles;
using Vorneth.FileDownload;

namespace Game.Tests.Content;

public sealed class AssetBundleResourcesTests : ContentFixture
{
    sealed class Indicator : IDownloadIndicator
    {
        public int Shown, Added;
        /// <summary>
        /// Compares the count before raising it: from 0 it adds 1 to Added. Had a SubShowCount come
        /// first, the count would be -1 and Added would stay behind, so a wrong order shows in the
        /// totals.
        /// </summary>
        public void AddShowCount() => Added += Shown++ >= 0 ? 1 : 0;
        public void SubShowCount() => Shown--;
        public void ShowMaking(int made, int all) { }
        public void ShowDiskFull() { }
    }

    readonly BuiltPackages packages = new();
    readonly Indicator indicator = new();
    /// <summary>
    /// Read by the initializer, which runs before the constructor body replaces the folder.
    /// </summary>
    readonly string dataBefore = AppFolders.Data;

    public AssetBundleResourcesTests()
    {
        AppFolders.Data = Folder;
        World.TakeThread();
        Server.Answer = packages.Answer;
        ServiceLocator<IDownloadIndicator>.Bind(indicator);
    }

    public override void Dispose()
    {
        base.Dispose();
        // The test's thread goes on to other tests, which must not inherit the context of a world
        // that has ended.
        SynchronizationContext.SetSynchronizationContext(null);
        AppFolders.Data = dataBefore;
    }

    void Open()
    {
        packages.AddManifest();
        var network = new SceneObject("network").Add<NetworkManager>();
        // Init is called anew in every frame until the task it returns is complete.
        Until(() => network.Init(BuiltPackages.ManifestHash).IsCompleted);
        AssetBundleResources.Initialize();
        var manifest = AssetBundleResources.LoadManifest();
        Until(() => manifest.IsCompleted);
        Assert.Contains("food/bread.ab", manifest.Result!.GetAllAssetBundles());
    }

    [Fact]
    public void An_asset_is_found_by_its_path_and_only_real_downloads_show()
    {
        Reports.Expect("food/stone");
        packages.Add("food/bread", new Note { Text = "bread" });
        Open();
        var holders = new List<(string, Holder)>();
        Assert.Equal("bread", Finish(
            AssetBundleResources.LoadAsync<Note>("food/bread", Priority.Normal, (path, holder) => holders.Add((path, holder)))).Value.Text);
        // The version travels in the query, while the path carries a release prefix that
        // BuiltPackages.Answer cuts off.
        Assert.Contains(Server.Requests, r => r is { Path: "/release/assets/01/a/food/bread.ab", Query: "?v=1" });
        Assert.Equal((1, 0), (indicator.Added, indicator.Shown));

        Assert.True(AssetBundleResources.IsCached("food/bread"));
        Assert.Equal("bread", Finish(ServiceLocator<IContentLoader>.Instance.LoadAsync<Note>("food/bread")).Value.Text);
        // The package is cached but holds no Template, so this fails without a download. Stone on
        // the next line isn't cached, so a download is tried and fails, which raises Added to 2
        // and must still bring Shown back to 0.
        Assert.IsType<FileNotFoundException>(Finish(AssetBundleResources.Load<Template>("food/bread")).Error);
        Assert.IsType<AssetBundleDownloadException>(Finish(AssetBundleResources.Load<Note>("food/stone")).Error);
        Assert.Equal((2, 0), (indicator.Added, indicator.Shown));
        Assert.Equal("food/bread", Assert.Single(holders).Item1);

        SaveDataManager.DeleteAllCache();
        Assert.False(AssetBundleResources.IsCached("food/bread"));
    }

    /// <summary>It was saved well, and can't be read.</summary>
    public sealed class Riddle : DataAsset
    {
        /// <summary>
        /// Static because the loading code creates the object itself. It has to be false while the
        /// package is saved and true only while it is read.
        /// </summary>
        public static bool IsTooHard { get; set; }

        public Riddle()
        {
            if (IsTooHard)
                throw new InvalidDataException("nobody can read this");
        }
    }

    /// <summary>
    /// Each row gives a name for the failure message, the ForceSync setting and the way to load.
    /// </summary>
    public static TheoryData<string, bool, Func<string, IFuture<Riddle?>>> Loads() => new()
    {
        { "at once", false, static path => AssetBundleResources.Load<Riddle>(path)! },
        { "in the background", false, static path => AssetBundleResources.LoadAsync<Riddle>(path)! },
        { "while the island is made", true, static path => AssetBundleResources.LoadAsync<Riddle>(path)! },
        { "perhaps", true, static path => AssetBundleResources.FindAsync<Riddle>(path) },
    };

    [Theory, MemberData(nameof(Loads))]
    public void What_cannot_be_read_fails_its_load_alone(string how, bool forceSync, Func<string, IFuture<Riddle?>> load)
    {
        packages.Add("food/riddle", new Riddle());
        packages.Add("food/bread", new Note());
        Open();
        AssetBundleResources.ForceSync = forceSync;
        Riddle.IsTooHard = true;
        // Both are begun before either is finished, so the failure of riddle happens beside a load
        // that must still succeed.
        var (riddle, bread) = (load("food/riddle"), AssetBundleResources.LoadAsync<Note>("food/bread"));
        Assert.True(Finish(riddle).Error is not null, how);
        Riddle.IsTooHard = false;
        Assert.True(Finish(bread).Succeeded);
    }

    [Fact]
    public void Who_gives_up_owns_nothing_and_what_is_missing_can_be_asked_for()
    {
        packages.Add("food/bread", new Note());
        Open();
        var holders = 0;
        foreach (var load in new[]
        {
            AssetBundleResources.Load<Note>("food/bread", onCacheHolder: Keep),
            AssetBundleResources.LoadAsync<Note>("food/bread", onCacheHolder: Keep),
        })
            load.Dispose();
        // FindAsync treats a missing package as an answer without error, unlike LoadAsync. Waiting
        // for it also runs the frames in which the disposed loads could still have handed over a
        // holder.
        Assert.Null(Finish(AssetBundleResources.FindAsync<Note>("food/stone")).Error);
        Assert.NotNull(Finish(AssetBundleResources.FindAsync<Note>("food/bread")).Value);
        Assert.Equal(0, holders);

        void Keep(string path, Holder holder) => holders++;
    }

    [Fact]
    public void Built_content_can_be_read_in_place()
    {
        Reports.Expect("Food/Stone");
        packages.Add("Food/Bread", new Note { Text = "bread" });
        var file = new BuiltContent(Folder).FileOf("Food/Bread.ab");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, packages.Files["Food/Bread.ab"]);
        // Must be set before Initialize, and reset in the finally block because it is static.
        AssetBundleResources.LocalContent = Folder;
        try
        {
            AssetBundleResources.Initialize();
            var manifest = AssetBundleResources.LoadManifest();
            // Waits for success, not just completion, so a manifest that fails ends in the timeout
            // of Until.
            Until(() => manifest.IsCompletedSuccessfully);
            Assert.Equal("bread", Finish(AssetBundleResources.LoadAsync<Note>("Food/Bread")).Value.Text);
            Assert.IsType<FileNotFoundException>(Finish(AssetBundleResources.LoadAsync<Note>("Food/Stone")).Error);
            Assert.Empty(Server.Requests);
        }
        finally
        {
            AssetBundleResources.LocalContent = "";
        }
    }

    [Fact]
    public void A_first_start_leaves_the_frames_free()
    {
        packages.Add("food/bread", new Note());
        // Fifty packages of 2 MiB are exactly 100 << 20 bytes; with the bread on top, the total
        // checked below is strictly greater.
        for (var i = 0; i < 50; i++)
            packages.AddUnread($"big/{i}", 2 << 20);
        Open();
        var download = AssetBundleLoader.PreDownload(AssetBundleLoader.Impl!.GetManifest()!.GetAllAssetBundles());
        // Receives the main thread's working time per frame. Of 500 sorted values the one at index
        // 490 must be within 16 ms, so the nine above it may be slower.
        var frames = new List<double>();
        Until(() => download.IsCompleted, frames);
        Assert.Null(download.Exception);
        Assert.True(download.CurrentSize > 100 << 20);
        // In a few of them the runtime compiles, or tidies its memory.
        Assert.InRange(frames.Order().ElementAt(frames.Count * 98 / 100), 0, 16);
    }
}
