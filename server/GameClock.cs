namespace Server;

/// <summary>The one clock of all the server's rules. Tests move it.</summary>
public sealed class GameClock(TimeProvider device)
{
    long ahead;

    public GameClock() : this(TimeProvider.System) { }

    /// <summary>In whole milliseconds, since records keep no more.</summary>
    public DateTime Now
    {
        get
        {
            var now = device.GetUtcNow().UtcDateTime.AddTicks(Interlocked.Read(ref ahead));
            return now.AddTicks(-(now.Ticks % TimeSpan.TicksPerMillisecond));
        }
    }

    /// <summary>The second that has begun: what the client sees of a time.</summary>
    public DateTime Second => Now is var now ? now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond)) : default;

    public void Advance(TimeSpan time) => Interlocked.Add(ref ahead, time.Ticks);

    /// <summary>Dates that were read from a record are local ones.</summary>
    public bool HasPassed(DateTime date) => date.ToUniversalTime() <= Now;

    public double SecondsUntil(DateTime date) => (date.ToUniversalTime() - Now).TotalSeconds;
}
