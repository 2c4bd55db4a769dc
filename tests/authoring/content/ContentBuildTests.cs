using Authoring;
using Engine;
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
