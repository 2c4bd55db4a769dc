using Xunit;

namespace Engine.Tests;

public class LongWordsTests
{
    static readonly string sentence = new('ね', 22);

    readonly LongWords words = new();

    string TakeFrames(int count) => string.Concat(Enumerable.Range(0, count).Select(_ => words.Take()));

    [Fact]
    public void A_long_text_that_never_comes_is_taken_once()
    {
        Assert.True(words.Follow(sentence));
        Assert.False(words.Follow(""));
        Assert.Equal(sentence, TakeFrames(10));
    }

    [Fact]
    public void The_next_word_waits_for_it()
    {
        words.Follow(sentence);
        words.Follow("");
        Assert.Equal(sentence, words.Take(atOnce: true));
        Assert.Equal("", TakeFrames(10));
    }

    [Fact]
    public void What_fits_or_comes_after_all_is_left_alone()
    {
        words.Follow("ねこ");
        Assert.True(words.Follow(""));
        Assert.Equal("", TakeFrames(10));
        words.Follow(sentence);
        words.Follow("");
        words.Forget();
        Assert.Equal("", TakeFrames(10));
    }
}
