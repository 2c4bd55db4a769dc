/*
 * Runs the static AssetBundleLoader against a loopback server and a cache in a temporary folder,
 * and checks sharing, repair, retries, aborts, pre-downloads and replacement of packages. A test
 * first adds packages, then calls Open, which publishes the manifest, initializes the loader and
 * empties the request log, so that later counts concern packages alone. Load, Finish and Until run
 * the frames in which loading proceeds; Restart drops what the loader has in memory but keeps the
 * cache folder. Holders returned by Load keep a package loaded until they are released.
 */
using System.Collections;
using Vorneth;
using Vorneth.AssetBundles;
using Vorneth.FileDownload;

namespace Game.Tests.Content;

public sealed class AssetBundleLoaderTests : ContentFixture
{
    readonly BuiltPackages packages = new();
    readonly AssetBundleLoaderConfig config = AssetBundleLoaderConfig.CreateDefault();

    public AssetBundleLoaderTests()
    {
        Server.Answer = packages.Answer;
        config.FileDownloaderConfig.RootDirectory = Folder;
        config.AssetBaseUrl = Server.Uri.ToString();
        // BuiltPackages stores the manifest under a name ending in .ab, as it does the packages,
        // so the loader has to ask for it with that ending.
        config.ManifestExt = ".ab";
    }

    /// <summary>
    /// Add all packages before this call, because AddManifest copies the list as it stands. It may
    /// run again within a test: the manifest is then saved anew under the same name and the loader
    /// starts from the same config.
    /// </summary>
    void Open()
    {
        packages.AddManifest();
        AssetBundleLoader.Initialize(config);
        AssetBundleLoader.SetManifestVersion(
            AssetBundleResources.GetCustomManifestAssetName(BuiltPackages.ManifestHash), BuiltPackages.ManifestHash);
        Assert.Null(Finish(AssetBundleLoader.LoadManifest()).Error);
        Server.Requests.Clear();
    }

    /// <summary>The next start of the program, with what the cache holds now.</summary>
    void Restart()
    {
        // The abort needs frames to finish, and has to be over before Open initializes the loader
        // again.
        Finish(AssetBundleLoader.Abort());
        Open();
    }

    Holder Load(string name)
    {
        var loading = Finish(AssetBundleLoader.Load(name));
        Assert.Null(loading.Error);
        return loading.Value;
    }

    /// <summary>
    /// The cast lets null through, which is what a released holder gives.
    /// </summary>
    static Note? Take(Holder holder, string name) => (Note?)holder.LoadAsset(name, typeof(Note));

    /// <summary>
    /// Names in the cache end in the version: cat.ab of version 1 lies in cat.ab.1.
    /// </summary>
    string CacheFile(string name) => Path.Combine(Folder, "caches", name);

    [Fact]
    public void A_package_brings_what_it_depends_on_and_leaves_with_its_last_holder()
    {
        var flour = packages.Add("food/flour", new Note { Text = "flour" });
        // The last argument counts packages in the order they were added: 0 is flour, and 1 below
        // is dough. Bread names only dough, so flour has to be found through dough's own entry.
        var dough = packages.Add("food/dough", new Note { Other = flour }, "1", 0);
        packages.Add("food/bread", new Note { Other = dough }, "1", 1);
        Open();

        var (bread, again) = (Load("food/bread"), Load("food/bread"));
        var asset = Take(bread, "bread")!;
        Assert.Equal("flour", asset.Other!.Other!.Text);
        // Two loads of bread made three requests in all, one for each package, so the second load
        // shared what the first had brought.
        Assert.Equal(["/food/bread.ab", "/food/dough.ab", "/food/flour.ab"], Server.Requests.Select(r => r.Path).Order());

        bread.Release();
        // A second release of the same holder must not count against the other one, which still
        // needs the package.
        bread.Release();
        World.Step(0);
        Assert.True(again.CheckAssetBundle());
        again.Release();
        // No frame has run since the last holder was released, so this load must get a usable
        // package, and the next frame must not unload it on account of the earlier release.
        var kept = Load("food/bread");
        World.Step(0);
        Assert.True(kept.CheckAssetBundle());
        kept.Release();
        World.Step(0);
        World.Step(0);
        Assert.False(kept.CheckAssetBundle());
        Assert.Equal(0, AssetBundleLoader.GetLoadeds());
        Assert.Null(Take(bread, "bread"));
        // Assets already taken outlive the package they came from.
        Assert.Equal("flour", asset.Other.Other.Text);
    }

    [Fact]
    public void What_was_only_promised_tells_itself_what_it_needs()
    {
        // The manifest entries of promised packages carry no dependencies, so the loader can learn
        // only from the fetched package that bread needs dough and dough needs salt. Cake covers
        // the mixed case, a promised package that needs a fully listed one.
        var salt = packages.Promise("food/salt", new Note { Text = "salt" });
        var flour = packages.Add("food/flour", new Note { Text = "flour" });
        var dough = packages.Promise("food/dough", new Note { Text = "dough", Other = salt });
        packages.Promise("food/bread", new Note { Text = "bread", Other = dough });
        packages.Promise("food/cake", new Note { Text = "cake", Other = flour });
        Open();
        Assert.Equal("salt", Take(Load("food/bread"), "bread")!.Other!.Other!.Text);
        Assert.Equal("flour", Take(Load("food/cake"), "cake")!.Other!.Text);
    }

    [Fact]
    public void Packages_of_equal_version_are_not_taken_for_each_other()
    {
        packages.Add("cat", new Note { Text = "cat" }, "same");
        packages.Add("dog", new Note { Text = "dog" }, "same");
        Open();
        // Both are started before either is finished, so two packages with the same version string
        // are under way together.
        var (cat, dog) = (AssetBundleLoader.Load("cat"), AssetBundleLoader.Load("dog"));
        Finish(cat);
        Finish(dog);
        Assert.Equal(("cat", "dog"), (Take(cat.Value, "cat")!.Text, Take(dog.Value, "dog")!.Text));
    }

    public enum Damage { LastByte, CutOff, Empty }

    [Theory]
    [InlineData(Damage.LastByte)]
    [InlineData(Damage.CutOff)]
    [InlineData(Damage.Empty)]
    public void A_damaged_file_is_fetched_once_more_and_never_loaded_unchecked(Damage damage)
    {
        packages.Add("cat", new Note { Text = "cat", Weight = new byte[100] });
        Open();
        Load("cat").Release();
        // Empties the memory, so that the next load has to read the file that is about to be
        // damaged.
        Restart();
        var sound = packages.Files["cat.ab"];
        File.WriteAllBytes(CacheFile("cat.ab.1"), Spoil(sound));
        Assert.Equal("cat", Take(Load("cat"), "cat")!.Text);
        // The damaged copy was noticed and replaced with a single request; the first download
        // isn't counted, since Restart cleared the log.
        Assert.Single(Server.Requests);

        Restart();
        // Now the server's copy is bad too, while the manifest still holds the checksum and length
        // of the sound one. The download and one repetition make two requests, then the load fails
        // and leaves no file behind.
        packages.Files["cat.ab"] = Spoil(sound);
        File.Delete(CacheFile("cat.ab.1"));
        var failed = Finish(AssetBundleLoader.Load("cat"));
        Assert.IsType<FaildLoadFromFileException>(failed.Error);
        Assert.Equal(2, Server.Requests.Count);
        Assert.False(File.Exists(CacheFile("cat.ab.1")));

        // LastByte keeps the length and inverts the bits of one byte, 0x0F to 0xF0 for example, so
        // comparing sizes can't reveal it. The other two change the length.
        byte[] Spoil(byte[] bytes) => damage switch
        {
            Damage.LastByte => [.. bytes[..^1], (byte)~bytes[^1]],
            Damage.CutOff => bytes[..^5],
            _ => [],
        };
    }

    [Fact]
    public void What_vanished_from_the_cache_while_the_game_runs_is_fetched_again()
    {
        packages.Add("cat", new Note { Text = "cat" });
        Open();
        Load("cat").Release();
        Restart();
        // This load is served from the disk and makes no request, so the one counted at the end is
        // the fetch after the folder was deleted.
        Load("cat").Release();
        World.Step(0);
        Directory.Delete(CacheFile(""), recursive: true);
        Assert.Equal("cat", Take(Load("cat"), "cat")!.Text);
        Assert.Single(Server.Requests);
    }

    [Fact]
    public void What_is_damaged_while_it_is_open_is_fetched_again_for_all_who_need_it()
    {
        // Unlike the cats of other tests, which may still be in memory and would be taken from there.
        var cat = packages.Add("cat", new Note { Text = "scratched cat" });
        packages.Add("dog", new Note { Text = "dog", Other = cat }, needs: 0);
        packages.Add("fox", new Note { Text = "fox", Other = cat }, needs: 0);
        Open();
        var (dog, fox) = (Load("dog"), Load("fox"));
        // The loader may still have the file open, hence the sharing mode. FileMode.Open doesn't
        // truncate, so the zeros cover the old content at an unchanged length.
        using (var file = new FileStream(CacheFile("cat.ab.1"), FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
            file.Write(new byte[file.Length]);
        Server.Requests.Clear();
        // Both loads start before either is finished, so both come upon the damaged cat; one
        // request must serve the two of them.
        AssetLoading<Note?>[] loads = [dog.LoadAssetAsync<Note>("dog"), fox.LoadAssetAsync<Note>("fox")];
        Assert.All(loads, load => Assert.Equal("scratched cat", Finish(load).Value?.Other?.Text));
        Assert.Single(Server.Requests);
    }

    [Fact]
    public void A_manifest_that_failed_can_be_loaded_later()
    {
        packages.Add("cat", new Note { Text = "cat" });
        // Without retries the dropped connection fails the manifest at once. The setting stays for
        // the second attempt, which therefore has to succeed the first time.
        config.Retry = Retry.None();
        Server.Answer = context =>
        {
            context.Abort();
            return Task.CompletedTask;
        };
        AssetBundleLoader.Initialize(config);
        AssetBundleLoader.SetManifestVersion(
            AssetBundleResources.GetCustomManifestAssetName(BuiltPackages.ManifestHash), BuiltPackages.ManifestHash);
        Assert.IsType<AssetBundleDownloadException>(Finish(AssetBundleLoader.LoadManifest()).Error);
        Server.Answer = packages.Answer;
        Open();
        Assert.Equal("cat", Take(Load("cat"), "cat")!.Text);
    }

    [Fact]
    public void A_failed_download_is_tried_again_and_everyone_gets_a_holder_of_their_own()
    {
        packages.Add("cat", new Note { Text = "cat" });
        Open();
        // The counter goes 2, 1, 0 and then -1, so three requests are dropped and the fourth is
        // answered. It is changed with Interlocked because answers run on the server's threads.
        var failures = 3;
        Server.Answer = context =>
        {
            if (Interlocked.Decrement(ref failures) < 0)
                return packages.Answer(context);
            context.Abort();
            return Task.CompletedTask;
        };
        var (first, second) = (AssetBundleLoader.Load("cat"), AssetBundleLoader.Load("cat"));
        Finish(first);
        // Gives back only the second holder; the frames after it would unload the package if both
        // loads shared one.
        Finish(second).Value.Release();
        World.Step(0);
        World.Step(0);
        Assert.Equal("cat", Take(first.Value, "cat")!.Text);

        failures = int.MaxValue;
        Server.Requests.Clear();
        var lost = Finish(AssetBundleLoader.Load("unknown"));
        Assert.True(lost.Error is AssetBundleDownloadException { IsRetryable: true, SubErrorCode: 30000 });
        // The first try and three retries.
        Assert.Equal(4, Server.Requests.Count);
    }

    [Fact]
    public void One_answer_decides_for_all_that_wait_for_it()
    {
        var questions = new List<Action<bool>>();
        // Hands each question to the list as a callback; calling it with true has the waiting
        // downloads tried again.
        config.Retry = Retry.Intercept(1, questions.Add);
        packages.Add("cat", new Note());
        packages.Add("dog", new Note());
        Open();
        Server.Answer = context =>
        {
            context.Response.StatusCode = 503;
            return Task.CompletedTask;
        };
        BundleLoading[] loads = [AssetBundleLoader.Load("cat"), AssetBundleLoader.Load("dog")];
        // Two downloads have failed but only one question may be asked, and nothing may be under
        // way before it is answered.
        Until(() => questions.Count == 1 && AssetBundleLoader.GetNumberOfProcessings() == 0);
        Server.Answer = packages.Answer;
        questions[0](true);
        Until(() => loads.All(l => l.IsCompleted));
        Assert.All(loads, l => Assert.Null(l.Error));

        // The server has no such package and answers 404, which fails the load without another
        // question, unlike the 503 above.
        Assert.IsType<AssetBundleDownloadException>(Finish(AssetBundleLoader.Load("missing")).Error);
        Assert.Single(questions);
    }

    [Fact]
    public void Nothing_is_loaded_without_a_manifest_or_after_an_abort()
    {
        packages.Add("cat", new Note());
        AssetBundleLoader.Initialize(config);
        // Initialized but without a manifest version, the loader refuses at once: no frame runs
        // before the error is read.
        Assert.Equal("cat.ab : no manifest.", AssetBundleLoader.Load("cat").Error!.Message);
        Open();
        // Never answers, and ends when the client drops the request, so the abort meets a download
        // that is really under way.
        Server.Answer = context => Task.Delay(Timeout.Infinite, context.RequestAborted);
        var pending = AssetBundleLoader.Load("cat");
        Until(() => !Server.Requests.IsEmpty);
        Finish(AssetBundleLoader.Abort());
        Assert.Equal("cat.ab : avort loading request.", pending.Error!.Message);
        Assert.False(AssetBundleLoader.Initialized);
        // Without an initialized loader the count is -1, not 0.
        Assert.Equal(-1, AssetBundleLoader.GetLoadeds());
    }

    /// <summary>It never ends, and takes its time to leave.</summary>
    sealed class Endless : LoadingMethod
    {
        protected override IEnumerator LoadingImpl()
        {
            while (true)
                yield return null;
        }

        /// <summary>
        /// Takes at least one frame, which leaves a span in which the abort has begun and isn't
        /// over.
        /// </summary>
        public override IEnumerator Abort()
        {
            yield return null;
        }
    }

    [Fact]
    public void What_is_asked_for_during_an_abort_fails_at_once()
    {
        // Only cat gets the endless method, so dog can be loaded beforehand and provides a live
        // holder to ask during the abort.
        config.Method = LoadingMethodCreator.FromLambda(static name => name == "cat.ab" ? new Endless() : new LoadFromFileMethod());
        packages.Add("cat", new Note());
        packages.Add("dog", new Note());
        Open();
        var dog = Load("dog");
        AssetBundleLoader.Load("cat");
        World.Step(0);
        // Not finished yet: both errors below are read before another frame runs, so they must be
        // set by the calls themselves.
        var abort = AssetBundleLoader.Abort();
        Assert.IsType<AbortLoadingException>(AssetBundleLoader.Load("dog").Error);
        Assert.IsType<OperationCanceledException>(dog.LoadAssetAsync("dog").Error);
        Finish(abort);
    }

    [Fact]
    public void An_abort_ends_whoever_fails_at_it()
    {
        packages.Add("cat", new Note());
        Open();
        var cat = Load("cat");
        using var told = new Hearing();
        // Two observers that both throw: the first must neither keep the second from being told
        // nor stop the abort, so two exceptions are counted.
        for (var i = 0; i < 2; i++)
            cat.LoadAssetAsync("cat").Observe(static (_, _) => throw new InvalidOperationException());
        Finish(AssetBundleLoader.Abort());
        Assert.Equal(2, told.Count);
        Assert.False(AssetBundleLoader.Initialized);
    }

    [Fact]
    public void Who_waits_for_a_manifest_gets_the_one_that_was_set_meanwhile()
    {
        Open();
        // The server has no manifest of this name, so the load begun next can succeed only by
        // turning to the version set after it.
        AssetBundleLoader.SetManifestVersion("custom_manifest/gone", "2");
        var overtaken = AssetBundleLoader.LoadManifest();
        AssetBundleLoader.SetManifestVersion(AssetBundleResources.GetCustomManifestAssetName(BuiltPackages.ManifestHash), "3");
        // The first four characters of the file name are the hash, f00d.
        Assert.Equal(BuiltPackages.ManifestHash, Path.GetFileName(Finish(overtaken).Value!.GetManifestVersion())[..4]);
    }

    [Fact]
    public void A_pre_download_fetches_what_is_missing_and_goes_on_where_it_was_cut()
    {
        packages.Add("a", new Note { Text = "a" });
        packages.Add("b", new Note { Text = "b" }, "1", 0);
        packages.Add("c", new Note { Text = "c" });
        Open();
        Load("c").Release();
        Server.Requests.Clear();
        // The first three requests are cut off; the download has to get over them by itself.
        var cuts = 3;
        Server.Answer = async context =>
        {
            if (Interlocked.Decrement(ref cuts) < 0)
                await packages.Answer(context);
            else
                context.Abort();
        };
        string[] names = ["b.ab", "c.ab"];
        // Package a isn't asked for but b needs it, and c is already in the cache, so the size
        // covers a and b and the count is 2.
        var size = packages.Files["a.ab"].Length + packages.Files["b.ab"].Length;
        Assert.Equal(size, AssetBundleLoader.GetPreDownloadSize(names));
        var download = AssetBundleLoader.PreDownload(names);
        Assert.Equal($"Size = 0/{size}, Count = 0/2", download.ToString());
        Assert.Null(Finish(download).Error);
        Assert.Equal($"Size = {size}/{size}, Count = 2/2", download.ToString());
        // With nothing missing it is complete on return, before any frame.
        Assert.True(AssetBundleLoader.PreDownload(names) is { IsCompleted: true, TotalCount: 0 });

        // Without a server nobody waits until each of many packages has been tried.
        cuts = int.MaxValue;
        Server.Requests.Clear();
        var lost = AssetBundleLoader.PreDownload(Enumerable.Range(0, 100).Select(static i => $"lost{i}.ab"));
        Until(() => lost.IsCompleted);
        Assert.IsType<WebRequestException>(lost.Exception);
        // One package alone is tried four times, as in the retry test, so four is the least; a
        // hundred packages tried even once would exceed the upper bound.
        Assert.InRange(Server.Requests.Count, 4, 50);
    }

    sealed class Proxy : IBundleRequestProxy
    {
        public readonly Dictionary<string, byte[]> Files = [];
        public string[] Dirty = [];
        public bool IsAvailable => true;

        public IFuture<byte[]> RequestBundle(string name)
        {
            // The future is fulfilled before it is returned. An unknown name yields an empty
            // array, and the package then comes from the server, as dog does in the test below.
            var future = new Future<byte[]>();
            future.Success(Files.GetValueOrDefault(name, []));
            return future;
        }

        /// <summary>
        /// Hands the list over once and empties it, so that a change is reported in one frame and
        /// not again in the next.
        /// </summary>
        public string[] GetDirtyBundles()
        {
            var dirty = Dirty;
            Dirty = [];
            return dirty;
        }
    }

    [Fact]
    public void A_proxy_replaces_packages_while_the_game_runs()
    {
        packages.Add("cat", new Note { Text = "cat" });
        packages.Add("dog", new Note { Text = "dog" });
        // A second set of packages, which yields other bytes under the same name cat.ab.
        var tools = new BuiltPackages();
        tools.Add("cat", new Note { Text = "new cat" });
        var proxy = new Proxy { Files = { ["cat.ab"] = tools.Files["cat.ab"] } };
        Open();
        BundleRequestProxyHolder.Set(proxy);
        try
        {
            var (cat, dog) = (Load("cat"), Load("dog"));
            Assert.Equal(("new cat", "dog"), (Take(cat, "cat")!.Text, Take(dog, "dog")!.Text));
            var reloads = 0;
            cat.OnReload += () => reloads++;
            proxy.Files["cat.ab"] = packages.Files["cat.ab"];
            // Dirty names go without the .ab that Files uses. One frame later the holder taken
            // before gives the new asset, after a single OnReload.
            proxy.Dirty = ["cat"];
            World.Step(0);
            Assert.Equal((1, "cat"), (reloads, Take(cat, "cat")!.Text));
        }
        finally
        {
            // The proxy is registered statically and would otherwise go on replacing packages in
            // later tests.
            BundleRequestProxyHolder.Unset(proxy);
        }
    }

    [Fact]
    public void What_is_on_the_device_arrives_at_once()
    {
        string[] names = ["ant", "bee", "cat", "dog"];
        foreach (var name in names)
            packages.Add(name, new Note { Text = name });
        Open();
        foreach (var name in names)
            Load(name).Release();
        Restart();
        // Downloads that hang don't hold it up.
        Server.Answer = context => Task.Delay(Timeout.Infinite, context.RequestAborted);
        // Fills every download slot with a request that hangs, so a read that had to queue for one
        // would never finish.
        for (var i = 0; i < config.Concurrency; i++)
            AssetBundleLoader.Load($"missing/{i}");
        Until(() => Server.Requests.Count == config.Concurrency);
        // Reads bee, cat and dog; ant stays unread since the restart, so that the ForceSync part
        // below has to open it from disk.
        Timing.AssertWithin(400, () => Array.ForEach(names[1..], Read));

        AssetBundleLoader.ForceSync = true;
        var ant = AssetBundleLoader.Load("ant");
        World.Step(0);
        Assert.Equal("ant", ant.Value.LoadAssetAsync<Note>("ant").Value!.Text);

        // No time passes in the game, so that those downloads are never given up.
        void Read(string name)
        {
            var holder = Finish(AssetBundleLoader.Load(name), time: 0).Value;
            Assert.Equal(name, Finish(holder.LoadAssetAsync<Note>(name), time: 0).Value!.Text);
            holder.Release();
        }
    }
}
