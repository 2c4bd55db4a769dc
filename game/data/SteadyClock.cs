namespace Mewkin2;

/// <summary>
/// The device's clock for everybody who counts with it: when somebody sets it back, time goes on all the same, and the device
/// catches up as soon as it is set forward.
/// </summary>
public sealed class SteadyClock(TimeProvider device) : TimeProvider
{
    public static SteadyClock Shared { get; } = new(System);

    readonly Lock gate = new();
    DateTimeOffset last = device.GetUtcNow();
    long counter = device.GetTimestamp();
    TimeSpan ahead;

    public override DateTimeOffset GetUtcNow()
    {
        lock (gate)
        {
            var (now, count) = (device.GetUtcNow(), device.GetTimestamp());
            var leap = now - last - device.GetElapsedTime(counter, count);
            ahead = leap < ahead ? ahead - leap : TimeSpan.Zero;
            (last, counter) = (now, count);
            return now + ahead;
        }
    }
}
