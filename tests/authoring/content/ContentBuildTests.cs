/*
 * Runs whole content builds into a temporary folder and looks at what they leave there. Most tests
 * declare a few notes, build, change a captured word and build again; the count of pieces made
 * shows what the build took for changed. Others read the packages, the index and the manifest back
 * from disk, or spoil them between two builds. All builds of a test share its folder, so their
 * order matters.
 */
using Engine;
using Mewkin2;
using Vorneth.AssetBundles;
using Vorneth.AssetBundles.Manifest;
using Xunit;

namespace Authoring.Tests.Content;

/// <summary>
/// The least an asset needs for these tests: a text of its own and a link to another asset.
/// </summary>
public sealed class Note : DataAsset
{
    public string Text = "";
    public Note? Other;
}

public sealed class ContentBuildTests : IDisposable
{
    /// <summary>
    /// The test runner creates the class anew for each test, so no test finds the content of
    /// another.
    /// </summary>
    readonly string target = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(target, true);

    (int Made, IReadOnlyCollection<ContentException> Errors) Build(Action<ContentList> declare, ContentPart part = ContentPart.All)
    {
        var list = new ContentList();
        declare(list);
        return ContentBuild.Run(list, target, part);
    }

    /// <summary>
    /// Opens the folder afresh at each call, so it reads what the last build wrote. It looks among
    /// the packages only and doesn't find built-in pieces.
    /// </summary>
    Note Load(string path) => new ContentFolder(ContentBuild.FolderOf(target, ContentPlace.Packages)).Find<Note>(path)!;

    [Fact]
    public void Only_what_changed_is_made_again_with_all_that_uses_it()
    {
        var (apple, dough) = ("sweet", "thin");
        void Declare(ContentList list)
        {
            // Each build declares anew and copies the words as they are then. Were the outer
            // variables captured, a piece would hold on to something that changes after its
            // declaration.
            var (filling, crust) = (new Note { Text = apple }, dough);
            list.Add("food/apple", () => new Note { Text = filling.Text });
            list.Add("food/sauce", () => new Note { Text = "sauce", Other = ContentBuild.Get<Note>("food/apple") });
            // It links to the sauce alone, but tastes of the apple in it.
            list.Add("food/pie", () => new Note { Text = $"{ContentBuild.Get<Note>("food/sauce").Other!.Text} pie" });
            // Lambdas of one scope share one object for what they capture. Had the bread's lambda
            // stood here, the crust would lie beside the filling, and new dough could pass for a
            // change of the apple. As an argument of a static function it is captured apart.
            Bake(list, crust);
            list.BuiltIn("stone", () => new Note { Text = "stone" });
        }
        static void Bake(ContentList list, string dough) => list.Add("food/bread", () => new Note { Text = dough });

        Assert.Equal(5, Build(Declare).Made);
        Assert.Equal(0, Build(Declare).Made);
        dough = "thick";
        // Only the bread holds the dough, so the other four pieces stay as they are.
        Assert.Equal(1, Build(Declare).Made);
        apple = "sour";
        Build(Declare);
        // The pie reads the apple through the sauce and never asks for it by path. This text is
        // right only if the change travelled over both steps.
        Assert.Equal("sour pie", Load("food/pie").Text);
        Assert.Equal("sour", Load("food/sauce").Other!.Text);

        // An empty list makes nothing, but what is no longer declared must leave the folder.
        Assert.Equal(0, Build(static list => { }).Made);
        Assert.False(File.Exists(ContentFolder.FileOf(ContentBuild.FolderOf(target, ContentPlace.Packages), "food/pie")));
    }

    [Fact]
    public void What_was_made_with_another_piece_may_become_a_part_of_it()
    {
        Build(static list =>
        {
            list.Add("egg", static () => new Note { Other = ContentBuild.Get<Note>("hen") });
            list.Add("hen", static () => new Note { Text = "hen" });
        });
        // The need is now turned round: the hen needs the egg. If the egg's need from the first
        // build still counted, the two would wait for each other and be refused as a ring.
        var (made, errors) = Build(static list =>
        {
            list.Add("egg", static () => new Note { Text = "egg" });
            list.Add("hen", static () => new Note { Other = ContentBuild.Get<Note>("egg") });
        });
        Assert.Equal((2, 0), (made, errors.Count));
    }

    [Fact]
    public async Task Of_two_builds_at_the_same_time_the_second_waits_and_finds_all_done()
    {
        var builds = Enumerable.Range(0, 2).Select(_ => Task.Run(() => Build(static list => list.Add("stew", static () =>
        {
            // The pause keeps one build busy long enough for the other to start meanwhile. Which
            // of them comes first is open, hence the sorted counts.
            Thread.Sleep(300);
            return new Note { Text = "stew" };
        })))).ToArray();
        Assert.Equal([0, 1], (await Task.WhenAll(builds)).Select(static build => build.Made).Order());
    }

    [Fact]
    public void What_an_interrupted_build_left_is_not_taken_for_the_content_of_an_earlier_one()
    {
        var filling = "sweet";
        void Declare(ContentList list)
        {
            var now = filling;
            list.Add("food/apple", () => new Note { Text = now });
        }
        Build(Declare);
        var index = Path.Combine(target, ContentIndex.FileName);
        var (before, time) = (File.ReadAllBytes(index), File.GetLastWriteTimeUtc(index));

        filling = "sour";
        Build(Declare);
        // Putting the old index back gives the state of a build that stopped before writing its
        // own: the package says sour, the index describes sweet. The time is set back as well, so
        // the index looks untouched.
        File.WriteAllBytes(index, before);
        File.SetLastWriteTimeUtc(index, time);
        filling = "sweet";
        // The declaration is sweet again and agrees with the index, so only a look at the packages
        // themselves can reveal the difference.
        Assert.False(ContentBuild.Look(target) == ContentState.Current);
        Build(Declare);
        Assert.Equal("sweet", Load("food/apple").Text);
    }

    [Fact]
    public void The_manifest_tells_clients_what_there_is_and_what_it_needs()
    {
        var filling = "sweet";
        void Declare(ContentList list)
        {
            // The pie stands before the apple it asks for, so the order of declaration must not
            // matter. It links to the apple but only copies the stone's text.
            list.Add(
                "Food/Pie",
                () => new Note { Other = ContentBuild.Get<Note>("food/apple"), Text = ContentBuild.Get<Note>("stone").Text });
            list.Add("food/apple", () => new Note { Text = filling });
            list.BuiltIn("stone", () => new Note { Text = "stone" });
        }
        Build(Declare);
        var built = new BuiltContent(target);
        // The manifest is read before the second build, so that the versions of both builds can be
        // compared afterwards.
        var (hash, before) = (built.ManifestHash, Manifest());
        Assert.Equal(["Food/Pie.ab", "food/apple.ab"], before.GetAllAssetBundles());
        // The stone is built in, so it is neither listed as a package nor named as a dependency.
        Assert.Equal(["food/apple.ab"], before.GetAllDependencies("Food/Pie.ab"));
        Assert.Equal(new FileInfo(built.FileOf("Food/Pie.ab")).Length, before.GetAssetBundleSize("Food/Pie.ab"));
        using (var package = Package.Open(built.FileOf("Food/Pie.ab")))
            Assert.Equal(package.Crc, before.GetAssetBundleCrc("Food/Pie.ab"));

        filling = "sour";
        Build(Declare);
        Assert.NotEqual(hash, built.ManifestHash);
        Assert.NotEqual(before.GetAssetBundleVersion("food/apple.ab"), Manifest().GetAssetBundleVersion("food/apple.ab"));
        // The pie contains a link and not the apple's text. Its version stays, and clients need
        // not fetch it again.
        Assert.Equal(before.GetAssetBundleVersion("Food/Pie.ab"), Manifest().GetAssetBundleVersion("Food/Pie.ab"));

    }

    /// <summary>
    /// Goes the way from the hash to the manifest: the hash gives the file name, the file is opened
    /// as a package, and the asset inside makes the manifest. Each call takes the current hash, so
    /// the result belongs to the latest build.
    /// </summary>
    IManifest Manifest()
    {
        var built = new BuiltContent(target);
        var file = built.FileOf(AssetBundleResources.GetCustomManifestAssetName(built.ManifestHash) + AssetBundleResources.ASSETBUNDLE_EXT);
        using var package = Package.Open(file);
        return package.Load<DefaultCustomManifestDataAsset>(AssetBundleResources.GetCustomManifestName())!.CreateManifest("");
    }

    [Fact]
    public void Who_plays_with_the_first_part_fetches_nothing_twice_when_the_rest_is_there()
    {
        static void Declare(ContentList list)
        {
            list.BuiltIn("stone", static () => new Note { Text = "stone" });
            list.Add("food/apple", static () => new Note { Text = "sweet" });
            list.Add("food/pie", static () => new Note { Other = ContentBuild.Get<Note>("food/apple") });
        }
        var built = new BuiltContent(target);
        Directory.CreateDirectory(Path.GetDirectoryName(built.FileOf("food/pie.ab"))!);
        // A file that happens to lie at the right path must not pass for the pie. The first part
        // has to clear it away, although it doesn't make the pie yet.
        File.WriteAllText(built.FileOf("food/pie.ab"), "what a build of another program left");
        Assert.Equal(1, Build(Declare, ContentPart.First).Made);
        Assert.Equal(ContentState.Begun, ContentBuild.Look(target));
        Assert.False(File.Exists(built.FileOf("food/pie.ab")));
        var (hash, promised) = (built.ManifestHash, Manifest());
        // The manifest names both packages already, while the pie's file is still absent.
        Assert.Equal(["food/apple.ab", "food/pie.ab"], promised.GetAllAssetBundles());

        built.Want("food/pie.ab");
        Assert.Equal(2, Build(Declare, ContentPart.Rest).Made);
        // Making the other two pieces leaves the hash alone, so whoever started with the first
        // part keeps a valid manifest. Only the release below brings a new one.
        Assert.Equal((hash, false, ContentState.Unreleased), (built.ManifestHash, built.IsUnfinished, ContentBuild.Look(target)));

        ContentBuild.Release(target);
        Assert.Equal(ContentState.Current, ContentBuild.Look(target));
        Assert.NotEqual(hash, built.ManifestHash);
        Assert.Equal(["food/apple.ab"], Manifest().GetAllDependencies("food/pie.ab"));
        // Equal versions under both manifests mean that what was fetched during the first part
        // still counts after the release.
        Assert.All(
            promised.GetAllAssetBundles(),
            name => Assert.Equal(promised.GetAssetBundleVersion(name), Manifest().GetAssetBundleVersion(name)));
        Assert.Equal(0, Build(Declare).Made);
    }

    [Fact]
    public void Two_pieces_at_one_path_are_refused_with_both_places()
    {
        var list = new ContentList();
        list.Add("food/pie", static () => new Note(), "Pies.cs", 7);
        // Paths that differ only in case collide. The refusal comes from the declaration itself,
        // before any build.
        var error = Assert.Throws<ContentException>(() => list.Add("Food/Pie", static () => new Note(), "Cakes.cs", 8));
        Assert.Equal("Cakes.cs(8): 'Food/Pie' is declared already, in Pies.cs(7)", error.Message);
    }

    [Fact]
    public void A_failure_names_its_line_and_spares_the_rest()
    {
        var file = Path.Combine("authoring", "notes", "Bad.cs");
        var (made, errors) = Build(list =>
        {
            // The file and line are given by hand, so the message can be checked without counting
            // lines in this source.
            list.Add("bad", () => ContentBuild.Get<Note>("nowhere"), file, 7);
            list.Add("good", () => new Note(), file, 8);
            list.Add("egg", () => ContentBuild.Get<Note>("hen"), file, 9);
            list.Add("hen", () => ContentBuild.Get<Note>("egg"), file, 10);
        });
        // The egg and the hen need each other and neither can be made. With the bad piece that
        // makes three failures, and the good one still comes out.
        Assert.Equal(1, made);
        Assert.Contains(errors, e => e.Message.Contains("Bad.cs(7)") && e.Message.Contains("'nowhere'"));
        Assert.Contains(errors, e => e.Message.Contains("hen") && e.Message.Contains("egg"));
    }
}
