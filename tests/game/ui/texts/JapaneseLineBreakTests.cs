/*
 * Checks how Japanese text is cut into words that must not be split, and how lines are then broken
 * between those words to fit a width.
 */
using Engine.Text;
using JapaneseLineBreak;

namespace Game.Tests.Ui.Texts;

public sealed class JapaneseLineBreakTests
{
    /// <summary>
    /// Closing marks stay with the character before them, opening ones with the character after.
    /// </summary>
    [Theory]
    [InlineData("今日は、晴れ。", "今|日|は、|晴|れ。")]
    [InlineData("「こんにちは」", "「こ|ん|に|ち|は」")]
    [InlineData("Hello world", "Hello| world")]
    [InlineData("100（円）です", "100|（円）|で|す")]
    public void Words_keep_what_belongs_together(string text, string words)
        => Assert.Equal(words, string.Join('|', Core.GetWordList(text).Select(w => w.Text)));

    [Theory]
    [InlineData("あいうえおか", 3, "あいう\nえおか")]
    [InlineData("あいう。え", 3, "あい\nう。え")]
    [InlineData("あい\nうえおか", 3, "あい\nうえお\nか")]
    [InlineData("<color=#ff0000>あい</color><size=30>う</size>え", 4, "<color=#ff0000>あい</color><size=30>う</size>え")]
    [InlineData("", 3, "")]
    public void Lines_break_where_the_next_word_would_leave_the_width(string text, int characters, string broken)
    {
        // At size 10 three characters take 30 of the 31 available. In "あいう。え" the word "う。" would
        // reach 40, so it moves down whole; tags take no width.
        var style = new TextStyle { Size = 10 };
        Assert.Equal(broken, Core.GetFormattedText(characters * 10 + 1, style, text));
    }
}
