using Mewkin2.Net;

namespace Game.Tests.Foundation;

public class UtilityTests
{
    [Theory]
    [InlineData(0, "", "")]
    [InlineData(1, "1分", "1ふん")]
    [InlineData(60, "1分", "1ふん")]
    [InlineData(3599, "59分", "59ふん")]
    [InlineData(3600, "1時間", "1じかん")]
    [InlineData(86399, "23時間", "23じかん")]
    [InlineData(86400, "1日", "1にち")]
    public void A_duration_is_told_by_its_greatest_unit(int seconds, string text, string forChildren)
    {
        Assert.Equal(text, Utility.GetTimeTextWithSecondShort(seconds));
        Assert.Equal(forChildren, Utility.GetTimeTextWithSecondShort(seconds, isChild: true));
    }

    [Fact]
    public void The_unit_takes_its_own_size()
        => Assert.Equal("1<size=20>時間</size>", Utility.GetTimeTextWithSecondShort(3600, 20));

    [Theory]
    [InlineData(59, "00:59")]
    [InlineData(3600, "1:00:00")]
    [InlineData(-61, "-01:01")]
    [InlineData(90061, "25:01:01")]
    public void Colon_times_keep_all_their_hours(int seconds, string text)
        => Assert.Equal(text, Utility.GetTimeTextWithSecondMarkOffColon(seconds));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(86400, 1)]
    [InlineData(86401, 2)]
    public void Started_days_count(int seconds, int days) => Assert.Equal(days, Utility.SecondToDay(seconds));

    [Fact]
    public void An_instant_keeps_its_unix_time_on_the_way_through_local_time()
        => Assert.Equal(1_700_000_000, Utility.GetUnixTime(Utility.GetDateTimeFromUnixTime(1_700_000_000)));

    [Theory]
    [InlineData("#F00", "#FF0000FF")]
    [InlineData("#0F08", "#00FF0088")]
    [InlineData("#91552B", "#91552BFF")]
    [InlineData("orange", "#FFA500FF")]
    [InlineData("no colour", "#FFFFFFFF")]
    public void Colours_are_read_as_on_web_pages(string text, string colour)
        => Assert.Equal(Color.Hex(colour), Utility.StringToColor(text));

    [Fact]
    public void A_weighted_draw_follows_the_weights()
    {
        WeightValuePair[] pairs = [new() { Weight = 0, Value = 1 }, new() { Weight = 3, Value = 2 }, new() { Weight = 1, Value = 3 }];
        var drawn = Enumerable.Range(0, 4000).GroupBy(_ => Utility.Random(pairs)!.Value).ToDictionary(g => g.Key, g => g.Count());
        Assert.False(drawn.ContainsKey(1));
        Assert.InRange(drawn[2], 2700, 3300);
        Assert.Null(Utility.Random([new WeightValuePair()]));
    }

    [Fact]
    public void Shuffling_keeps_every_entry()
    {
        int[] cards = [.. Enumerable.Range(0, 50)];
        var shuffled = Utility.Shuffle(cards, new Random(1));
        Assert.NotEqual(cards, shuffled);
        Assert.Equal(cards, shuffled.Order());
    }

    [Fact]
    public void Deleting_a_folder_stops_at_links()
    {
        var root = Directory.CreateTempSubdirectory("mewkin").FullName;
        var kept = Directory.CreateDirectory(Path.Combine(root, "kept")).FullName;
        var doomed = Directory.CreateDirectory(Path.Combine(root, "doomed", "inner")).Parent!.FullName;
        File.WriteAllText(Path.Combine(kept, "photo"), "");
        File.WriteAllText(Path.Combine(doomed, "inner", "old"), "");
        File.SetAttributes(Path.Combine(doomed, "inner", "old"), FileAttributes.ReadOnly);
        Directory.CreateSymbolicLink(Path.Combine(doomed, "link"), kept);

        Utility.DeleteDirectory(doomed);

        Assert.False(Directory.Exists(doomed));
        Assert.True(File.Exists(Path.Combine(kept, "photo")));
        Directory.Delete(root, recursive: true);
    }
}
