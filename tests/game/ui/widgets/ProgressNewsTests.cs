using static Mewkin2.UIPopupBasicModeless;

namespace Game.Tests.Ui.Widgets;

public sealed class ProgressNewsTests
{
    [Theory]
    [InlineData(3, 5, 10, false, "3/10", 0.3f, 0.5f, "5/10", 0.5f)]
    [InlineData(0, 10, 10, false, "0/10", 0f, 1f, "10/10", 1f)]
    [InlineData(12345, 12346, 20000, true, "12,345/20,000", 0.61725f, 0.2f, "12,346/20,000", 0.6173f)]
    [InlineData(0, 0, 0, false, "0/0", 0f, 0.2f, "0/0", 0f)]
    public void A_bar_counts_from_the_old_number_to_the_new_one(
        int start, int end, int max, bool isComma, string before, float filled, float seconds, string after, float full)
    {
        var bar = new ProgressBarParam(start, end, max, isComma, ProgressBarParam.ColorType.Normal);
        Assert.Equal((before, start != end), (bar.Text, bar.IsAnimation));
        Assert.Equal(filled, bar.FillAmount, 0.001f);
        Assert.Equal(seconds, bar.Duration, 0.001f);
        bar.UpdateParam(1f);
        Assert.Equal(after, bar.Text);
        Assert.Equal(full, bar.FillAmount, 0.001f);
    }
}
