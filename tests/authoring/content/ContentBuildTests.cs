using Authoring;
using Engine;
using Mewkin2;
using Vorneth.AssetBundles;
using Vorneth.AssetBundles.Manifest;
using Xunit;

namespace Authoring.Tests.Content;

public sealed class Note : DataAsset
{
    public string Text = "";
    public Note? Other;
}

public sealed class ContentBuildTests : IDisposable
{
    readonly string sources = Directory.CreateTempSubdirectory("sources").FullName;
    readonly string target = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose()
    {
        Directory.Delete(sources, true);
        Directory.Delete(target, true);
    }

    string Source(string path, string text)
    {
        var file = Path.Combine(sources, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    (int Made, IReadOnlyCollection<ContentException> Errors) Build(Action<ContentList> declare)
    {
        var list = new ContentList();
        declare(list);
        return ContentBuild.Run(list, sources, target);
    }

    [Fact]
    public void Only_what_changed_is_made_again_with_all_that_uses_it()
    {
        var (apple, pie, stone) = (Source("notes/Apple.cs", "1"), Source("notes/Pie.cs", "1"), Source("rocks/Stone.cs", "1"));
        void Declare(ContentList list)
        {
            list.Add("food/pie", () => new Note { Text = "pie", Other = ContentBuild.Get<Note>("food/apple") }, pie, 1);
            list.Add("food/apple", () => new Note { Text = "apple" }, apple, 1);
            list.BuiltIn("stone", () => new Note { Text = "stone" }, stone, 1);
        }
        Assert.Equal(3, Build(Declare).Made);
        Assert.Equal(0, Build(Declare).Made);
        Source("notes/Pie.cs", "2");
        Assert.Equal(1, Build(Declare).Made);
        Source("notes/Apple.cs", "2");
        Assert.Equal(2, Build(Declare).Made);
        Source("notes/Tool.cs", "a tool of the notes");
        Assert.Equal(2, Build(Declare).Made);

        var folder = new ContentFolder(ContentBuild.FolderOf(target, ContentPlace.Packages));
        Assert.Equal("apple", folder.Find<Note>("food/pie")!.Other!.Text);
        File.Delete(pie);
        Assert.Equal(0, Build(l => l.Add("food/apple", () => new Note(), apple, 1)).Made);
        Assert.False(File.Exists(ContentFolder.FileOf(folder.Folder, "food/pie")));
    }

    [Fact]
    public void Content_with_a_recipe_is_made_again_when_that_reads_differently()
    {
        var (cook, recipe) = (Source("notes/Cook.cs", "1"), "an apple");
        void Declare(ContentList list) => list.AddMany("food/cake", package => package.Add("cake", new Note()), () => recipe, cook, 1);
        Assert.Equal(1, Build(Declare).Made);
        Source("notes/Tool.cs", "another recipe");
        Assert.Equal(0, Build(Declare).Made);
        recipe = "two apples";
        Assert.Equal(1, Build(Declare).Made);
    }

    [Fact]
    public void The_manifest_tells_clients_what_there_is_and_what_it_needs()
    {
        var (apple, pie) = (Source("notes/Apple.cs", "1"), Source("notes/Pie.cs", "1"));
        var filling = "sweet";
        void Declare(ContentList list)
        {
            list.Add("Food/Pie", () => new Note { Other = ContentBuild.Get<Note>("food/apple"), Text = ContentBuild.Get<Note>("stone").Text }, pie, 1);
            list.Add("food/apple", () => new Note { Text = filling }, apple, 1);
            list.BuiltIn("stone", () => new Note { Text = "stone" }, apple, 1);
        }
        Build(Declare);
        var built = new BuiltContent(target);
        var (hash, before) = (built.ManifestHash, Manifest());
        Assert.Equal(["Food/Pie.ab", "food/apple.ab"], before.GetAllAssetBundles());
        Assert.Equal(["food/apple.ab"], before.GetAllDependencies("Food/Pie.ab"));
        Assert.Equal(new FileInfo(built.FileOf("Food/Pie.ab")).Length, before.GetAssetBundleSize("Food/Pie.ab"));
        using (var package = Package.Open(built.FileOf("Food/Pie.ab")))
            Assert.Equal(package.Crc, before.GetAssetBundleCrc("Food/Pie.ab"));

        Source("notes/Apple.cs", "2");
        filling = "sour";
        Build(Declare);
        Assert.NotEqual(hash, built.ManifestHash);
        Assert.NotEqual(before.GetAssetBundleVersion("food/apple.ab"), Manifest().GetAssetBundleVersion("food/apple.ab"));
        Assert.Equal(before.GetAssetBundleVersion("Food/Pie.ab"), Manifest().GetAssetBundleVersion("Food/Pie.ab"));

        IManifest Manifest()
        {
            var file = built.FileOf(AssetBundleResources.GetCustomManifestAssetName(built.ManifestHash) + AssetBundleResources.ASSETBUNDLE_EXT);
            using var package = Package.Open(file);
            return package.Load<DefaultCustomManifestDataAsset>(AssetBundleResources.GetCustomManifestName())!.CreateManifest("");
        }
    }

    [Fact]
    public void A_failure_names_its_line_and_spares_the_rest()
    {
        var file = Source("notes/Bad.cs", "");
        var (made, errors) = Build(list =>
        {
            list.Add("bad", () => ContentBuild.Get<Note>("nowhere"), file, 7);
            list.Add("good", () => new Note(), file, 8);
            list.Add("egg", () => ContentBuild.Get<Note>("hen"), file, 9);
            list.Add("hen", () => ContentBuild.Get<Note>("egg"), file, 10);
        });
        Assert.Equal(1, made);
        Assert.Contains(errors, e => e.Message.Contains("Bad.cs(7)") && e.Message.Contains("'nowhere'"));
        Assert.Contains(errors, e => e.Message.Contains("hen") && e.Message.Contains("egg"));
    }
}
