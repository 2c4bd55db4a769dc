using Xunit;

namespace Engine.Tests;

public class FramePaceTests
{
    [Theory]
    [InlineData(24, 1)]
    [InlineData(59.94, 1)]
    [InlineData(90, 1)]
    [InlineData(100, 1)]
    [InlineData(119.88, 2)]
    [InlineData(144, 2)]
    [InlineData(165, 2)]
    [InlineData(239.76, 4)]
    public void Each_picture_stays_as_long_as_the_next_and_a_fast_display_never_shows_fewer_than_others(double rate, int refreshes)
        => Assert.Equal(refreshes, FramePace.RefreshesAPicture(rate));

    [Fact]
    public void Frames_that_begin_a_little_early_or_late_are_even_and_take_as_long_as_they_took()
    {
        // Whatever other windows left.
        FramePace.Even(1);
        var chance = new Random(1);
        var (last, lengths) = (0f, new List<float>());
        for (var i = 1; i <= 600; i++)
        {
            // A second in, something holds up the game.
            var now = i * FramePace.Wanted + chance.NextSingle() * 0.004f + (i > 60 ? 0.2f : 0);
            lengths.Add(FramePace.Even(now - last));
            last = now;
        }
        Assert.InRange(lengths[60], 0.21f, 0.23f);
        Assert.All(lengths.Where((_, i) => i != 60), length => Assert.Equal(FramePace.Wanted, length, 0.0008f));
        Assert.Equal(last, lengths.Sum(), 0.01f);
    }
}
