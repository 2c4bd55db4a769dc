namespace Game.Tests.Ui;

public class PageReaderTests
{
    [Theory]
    [InlineData("<h1>News</h1><p>Good\n   morning</p>", "Title:News|Text:Good morning")]
    [InlineData("<ul><li>one<li><b>two</b></ul>", "Item:one|Item:<b>two</b>")]
    [InlineData("<div>loose <p>words</p> here</div>", "Text:loose|Text:words|Text:here")]
    [InlineData("a<br>b<hr>c", "Text:a\nb|Line:|Text:c")]
    [InlineData("<p>1 &lt; 2 &amp; &lt;size=900&gt;</p>", "Text:1 ＜ 2 & ＜size=900>")]
    [InlineData("<script>alert(1)</script><style>p{}</style><iframe src=x>i</iframe><p onclick='x()'>safe</p>", "Text:safe")]
    [InlineData("<img src='cat.png'><img src='file:///etc/passwd'><img src='http://elsewhere/x.png'>", "Picture:https://island/web/cat.png")]
    [InlineData("", "")]
    public void Only_what_can_be_read_remains(string html, string blocks)
        => Assert.Equal(blocks, string.Join('|', PageReader.Read(html, new Uri("https://island/web/news")).Blocks
            .Select(block => $"{block.Kind}:{block.Address?.AbsoluteUri ?? block.Text}")));

    [Fact]
    public void Links_are_known_by_their_numbers()
    {
        var page = PageReader.Read(
            "<meta name=game content='messageUnreadCount:2'><p>to <a href='help'>help</a> or <a href='goTo:8'>shop</a>",
            new Uri("https://island/web/news"));
        Assert.Equal(["help", "goTo:8"], page.Links);
        Assert.Equal(["messageUnreadCount:2"], page.Messages);
        Assert.Contains("<link=1>", Assert.Single(page.Blocks).Text);
    }

    [Fact]
    public void From_the_title_no_link_leads_to_the_island()
    {
        var page = PageReader.Read(
            "<a href='goTo:8'>shop</a>, <a href='help'>help</a>", new Uri("https://island/web/news"), isOnIsland: false);
        Assert.Equal(["help"], page.Links);
        Assert.StartsWith("shop, <link=0>", Assert.Single(page.Blocks).Text);
    }
}
