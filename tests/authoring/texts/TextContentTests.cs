using Authoring.Texts;
using Multilingual;
using Xunit;

namespace Authoring.Tests.Texts;

public sealed class TextContentTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("texts").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("おしらせ", null)]
    [InlineData("おしらせ🐈", "Title_NewsTab needs the character '🐈'")]
    [InlineData("あと {0", "Title_NewsTab has a brace")]
    [InlineData(null, "Title_NewsTab has no text")]
    public void Faulty_texts_stop_the_build(string? text, string? fault)
    {
        var texts = new Dictionary<TextIdNews, string> { [TextIdNews.Title] = "", [TextIdNews.Title_ImportantTab] = "" };
        if (text is not null)
            texts.Add(TextIdNews.Title_NewsTab, text);
        var list = new ContentList();
        list.AddTexts(Category.News, texts);
        var (_, errors) = ContentBuild.Run(list, folder);
        if (fault is null)
            Assert.Empty(errors);
        else
            Assert.Contains(fault, Assert.Single(errors).Message);
    }
}
