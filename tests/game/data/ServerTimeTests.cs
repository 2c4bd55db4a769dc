namespace Game.Tests.Data;

public class ServerTimeTests
{
    sealed class Device : TimeProvider
    {
        public DateTimeOffset Now = new(2026, 4, 1, 3, 0, 0, TimeSpan.Zero);
        public long Counted;
        public override DateTimeOffset GetUtcNow() => Now;
        public override long GetTimestamp() => Counted;
        public override long TimestampFrequency => 1;
    }

    readonly Device device = new();

    [Fact]
    public void The_clock_goes_on_from_what_the_server_told()
    {
        var clock = new ServerTime(device);
        Assert.Equal(device.Now.UtcDateTime, clock.Now);

        var told = new DateTime(2026, 4, 1, 12, 0, 0, DateTimeKind.Local);
        clock.SetServerTime(told);
        device.Now += TimeSpan.FromSeconds(90.9);

        Assert.Equal(told.AddSeconds(90.9), clock.Now);
        Assert.Equal(DateTimeKind.Local, clock.Now.Kind);
        Assert.Equal(new DateTimeOffset(told).ToUnixTimeSeconds() + 90, clock.CurrentUnixTime);
        Assert.Equal(TimeSpan.FromSeconds(9.1), clock.GetRemainingTime(told.AddSeconds(100)));
        Assert.Equal(TimeSpan.FromSeconds(90.9), clock.GetElapsedTime(told.ToUniversalTime()));
    }

    [Fact]
    public void Timers_go_on_while_clocks_are_put_forward_for_the_summer()
    {
        using var zone = new DeviceZone("America/New_York");
        device.Now = new(2027, 3, 14, 6, 59, 0, TimeSpan.Zero);
        var clock = new ServerTime(device);
        clock.SetServerTime(device.Now.UtcDateTime.ToLocalTime());
        device.Now += TimeSpan.FromHours(2);
        Assert.Equal(device.Now.ToUnixTimeSeconds(), clock.CurrentUnixTime);
    }

    [Fact]
    public void Without_a_sound_clock_no_timer_ever_ends()
    {
        var clock = new ServerTime(device);
        clock.SetServerTime(device.Now.UtcDateTime);
        device.Now -= TimeSpan.FromMinutes(1);
        Assert.Equal(DateTime.MinValue, clock.Now);

        clock.SetServerTime(new DateTime(1969, 12, 30));
        Assert.Equal(DateTime.MinValue, clock.Now);
    }

    /// <summary>What the device's clock says after each second, and how long the game has taken it to be.</summary>
    [Theory]
    [InlineData(new[] { 1, 2, 3 }, new[] { 1, 2, 3 })]
    [InlineData(new[] { 1, -3600, -3599 }, new[] { 1, 2, 3 })]
    [InlineData(new[] { -3600, 2, 3 }, new[] { 1, 2, 3 })]
    [InlineData(new[] { -10, 500, 501 }, new[] { 1, 500, 501 })]
    public void A_clock_that_is_set_back_stops_no_timer(int[] shown, int[] felt)
    {
        var (began, steady) = (device.Now, new SteadyClock(device));
        for (var i = 0; i < shown.Length; i++)
        {
            (device.Now, device.Counted) = (began.AddSeconds(shown[i]), i + 1);
            Assert.Equal(felt[i], (steady.GetUtcNow() - began).TotalSeconds);
        }
    }

    [Fact]
    public void Texts_of_seconds_are_dates()
    {
        Assert.Equal(DateTime.UnixEpoch.ToLocalTime(), ServerTime.StringToDateTime("0"));
        Assert.Equal(DateTime.MinValue, ServerTime.StringToDateTime(""));
        Assert.Throws<FormatException>(() => ServerTime.StringToDateTime("soon"));
    }
}
