/*
 * Checks how a TextBlock breaks lines, reads tags, fits text into a box and reports links, without
 * drawing anything. Each test lays a text out with Layout and then reads the state which that call
 * left in the shared block, such as Quads, LineCount, Size or Links, so a result has to be read
 * before the next Layout replaces it. The sizes are chosen for counting: at Size 20 a full-width
 * character takes 20 units, and a line is 20 high.
 */
using System.Numerics;
using Engine.Text;
using Xunit;

namespace Engine.Tests.Text;

public class TextBlockTests
{
    static readonly TextStyle Style = new() { Size = 20, LineHeight = 1 };
    readonly TextBlock block = new();

    /// <summary>
    /// Rebuilds the lines from the quads, since a quad knows its place and its character but not
    /// its line. A space gets no quad, so it is missing from the result: "あああ いいい" comes back as
    /// "あああ|いいい".
    /// </summary>
    string LinesOf(string text, float width)
    {
        block.Layout(text, Style, new Vector2(width, 1000), 1);
        var lines = "";
        // Starts far enough left that the first quad, at about 0, isn't taken for a new line.
        var pen = -20f;
        foreach (var quad in block.Quads)
        {
            // Within a line the left edge moves on by well over 5, so a smaller step, or one back
            // to the left, means that a new line has begun.
            if (quad.Min.X < pen + 5)
                lines += "|";
            lines += text[quad.Character];
            pen = quad.Min.X;
        }
        return lines;
    }

    [Theory]
    [InlineData("ああああ、い", 80, "あああ|あ、い")]
    [InlineData("あああ「い」", 80, "あああ|「い」")]
    [InlineData("あきゃっきゃ", 60, "あ|きゃっ|きゃ")]
    [InlineData("あああああ", 60, "あああ|ああ")]
    [InlineData("あああ いいい", 100, "あああ|いいい")]
    [InlineData("あ いいいいい", 100, "あいいい|いい")]
    [InlineData("しましまクマノミ", 140, "しましま|クマノミ")]
    [InlineData("さくらエビだんご", 150, "さくら|エビだんご")]
    [InlineData("ひまわりの花かんむり", 140, "ひまわりの|花かんむり")]
    [InlineData("あああ、まるパン", 140, "あああ、|まるパン")]
    [InlineData("ああああお金", 100, "ああああお|金")]
    [InlineData("パンの つめあわせ", 120, "パンの|つめあわせ")]
    [InlineData("野いちごジャムパン", 140, "野いちご|ジャムパン")]
    [InlineData("あああ いいいニャ", 140, "あああ|いいいニャ")]
    public void Japanese_lines_break_where_a_reader_expects_it(string text, float width, string lines)
        => Assert.Equal(lines, LinesOf(text, width));

    [Fact]
    public void Latin_words_stay_whole_unless_a_line_is_too_short_for_them()
    {
        block.Layout("aa bbbb", Style, new Vector2(60, 100), 1);
        Assert.Equal(2, block.LineCount);
        // Quad 2 is the first "b", because the space has none.
        Assert.True(block.Quads[2].Min.X < 3, "the second word begins its line");
        block.Layout("mmmmmmmmmm", Style, new Vector2(60, 100), 1);
        Assert.True(block.LineCount > 2);
    }

    [Theory]
    [InlineData(TextPlace.Top, TextAlign.Left)]
    [InlineData(TextPlace.Middle, TextAlign.Left)]
    [InlineData(TextPlace.Middle, TextAlign.Center)]
    [InlineData(TextPlace.Bottom, TextAlign.Left)]
    public void The_cursor_of_an_empty_field_is_as_high_as_that_of_a_full_one(TextPlace place, TextAlign align)
    {
        var (box, look) = (new Vector2(200, 100), Style with { Place = place, Align = align });
        block.Layout("", look, box, 1);
        var empty = block.PlaceOf(0, box);
        block.Layout("あ", look, box, 1);
        Assert.Equal(block.PlaceOf(0, box).Y, empty.Y, 0.01f);
    }

    [Fact]
    public void Tags_change_the_look_and_take_no_room()
    {
        Assert.Equal(block.Measure("りんごを3こ", Style), block.Measure("<color=#ff497c>りんご</color>を3<i>こ</i>", Style));
        block.Layout("あ<color=#ff0000>い<size=50%>う</size></color>え", Style with { Color = Color.Black }, new Vector2(200, 50), 1);
        Assert.Equal([Color.Black, new Color(1, 0, 0), new Color(1, 0, 0), Color.Black], block.Quads.Select(q => q.Color));
        // At half size the quad is about 10 high, well below the 20 of its neighbours.
        Assert.True(block.Quads[2].Max.Y - block.Quads[2].Min.Y < 14);
    }

    [Theory]
    [InlineData("1 < 2 > 0")]
    [InlineData("<nothing=3>")]
    [InlineData("<color=#zz>")]
    [InlineData("</size")]
    public void What_is_no_tag_is_shown_as_written(string text)
    {
        block.Layout(text, Style, new Vector2(500, 50), 1);
        Assert.Equal(text.Length, block.CharacterCount);
    }

    [Fact]
    public void A_text_too_long_ends_with_dots_or_gets_smaller()
    {
        var box = new Vector2(100, 20);
        block.Layout("ああああああああ", Style with { Overflow = TextOverflow.Ellipsis, Wrap = false }, box, 1);
        Assert.True(block.Size.X <= 100);
        // Five places of 20 fill the width of 100, with the dots counted among them.
        Assert.Equal(5, block.Quads.Count);
        block.Layout("ああああああああ", Style with { Overflow = TextOverflow.Shrink, SmallestSize = 5, Wrap = false }, box, 1);
        Assert.True(block.Size.X <= 100.5f);
        Assert.Equal(8, block.Quads.Count);
    }

    [Theory]
    [InlineData("ぴかぴかのくぎ", 130, 1)]
    [InlineData("ぴかぴかのくぎ", 120, 2)]
    [InlineData("あああ 板", 70, 2)]
    public void A_last_character_is_not_left_alone_for_want_of_a_little_room(string text, float width, int lines)
    {
        block.Layout(text, Style with { Overflow = TextOverflow.Shrink, SmallestSize = 10 }, new Vector2(width, 40), 1);
        // Seven characters need 140. For a width of 130 they shrink to about 18.6 and stay on one
        // line, which the tolerance of 5 still takes for 20; for 120 they break into two.
        Assert.Equal(lines * 20, block.Size.Y, 5f);
    }

    [Fact]
    public void A_link_is_touchable_on_every_line_it_covers()
    {
        block.Layout("ああ<link=news>いいい</link>う", Style, new Vector2(60, 40), 1);
        // Three characters fit on a line, so the link covers the third place of the upper line and
        // the first two of the lower one. Y counts upwards, which puts the upper line at 20.
        Assert.Equal([new TextLink("news", new Rect(40, 20, 20, 20)), new TextLink("news", new Rect(0, 0, 40, 20))],
            block.Links.Select(l => l with
            {
                Area = new Rect(MathF.Round(l.Area.X), MathF.Round(l.Area.Y), MathF.Round(l.Area.Width), MathF.Round(l.Area.Height)),
            }));
    }

    [Fact]
    public void Laying_out_again_allocates_nothing()
    {
        block.Layout("12,480 もっている 8", Style, new Vector2(400, 60), 1);
        Assert.Equal(0, Timing.BytesOf(100, () => block.Layout("12,480 もっている 8", Style, new Vector2(400, 60), 1)));
    }
}
