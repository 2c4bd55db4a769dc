using System.Globalization;

namespace Mewkin2;

/// <summary>
/// The clock that every timer is judged against: the last time the server told, plus what the device counted since.
/// </summary>
public class ServerTime(TimeProvider device)
{
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    DateTime receivedServerTime = UNIX_EPOCH;
    DateTime lastServetTimeReceivedTime = UNIX_EPOCH;

    /// <summary>The clock of the device that the game runs on.</summary>
    public static TimeProvider Device { get; set; } = SteadyClock.Shared;

    public ServerTime() : this(Device) { }

    DateTime DeviceNow => device.GetUtcNow().UtcDateTime;

    /// <summary>The smallest date while the device's clock stands before the moment the server's time came.</summary>
    public DateTime Now
    {
        get
        {
            var elapsed = DeviceNow - lastServetTimeReceivedTime;
            if (receivedServerTime < UNIX_EPOCH || elapsed < TimeSpan.Zero)
                return DateTime.MinValue;
            // Local clocks leap an hour twice a year; what has elapsed doesn't.
            var now = receivedServerTime.ToUniversalTime() + elapsed;
            return receivedServerTime.Kind == DateTimeKind.Utc ? now : now.ToLocalTime();
        }
    }

    public long CurrentUnixTime => ToUnixTime(Now);

    public void SetServerTime(DateTime time)
    {
        receivedServerTime = time;
        lastServetTimeReceivedTime = DeviceNow;
    }

    public TimeSpan GetRemainingTime(DateTime time) => time.ToUniversalTime() - Now.ToUniversalTime();

    public TimeSpan GetElapsedTime(DateTime time) => -GetRemainingTime(time);

    /// <summary>Unix seconds as text, in local time; the smallest date for an empty text.</summary>
    public static DateTime StringToDateTime(string? timestamp) => string.IsNullOrEmpty(timestamp)
        ? DateTime.MinValue
        : UNIX_EPOCH.AddSeconds(long.Parse(timestamp, CultureInfo.InvariantCulture)).ToLocalTime();

    /// <summary>Whole seconds, cut off; a date without a kind counts as local.</summary>
    public static long ToUnixTime(DateTime time) => (long)(time.ToUniversalTime() - UNIX_EPOCH).TotalSeconds;
}
