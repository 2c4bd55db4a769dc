using System.Globalization;

namespace Server;

/// <summary>The one clock of all the server's rules. Tests move it.</summary>
public sealed class GameClock(TimeProvider device)
{
    long ahead;

    public GameClock() : this(SteadyClock.Shared)
        => Earliest = File.GetLastWriteTimeUtc(Environment.ProcessPath ?? AppContext.BaseDirectory);

    /// <summary>The program is as old as that: before, the clock must be behind.</summary>
    public DateTime Earliest { get; init; }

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

    /// <summary>In UTC: four in the morning in Japan.</summary>
    const int NewDayHour = 19;

    /// <summary>The players' day. It begins while most of them sleep.</summary>
    public DateOnly Today => DayOf(Now);

    public static DateOnly DayOf(DateTime time) => DateOnly.FromDateTime(time.AddHours(24 - NewDayHour));

    /// <summary>When the next one begins.</summary>
    public DateTime Tomorrow => StartOf(Today.AddDays(1));

    public static DateTime StartOf(DateOnly day) => day.ToDateTime(default, DateTimeKind.Utc).AddHours(NewDayHour - 24);

    const int DaysOfWeek = 7;

    /// <summary>What takes turns does so from Monday to Monday.</summary>
    public static int WeekOf(DateOnly day) => day.DayNumber / DaysOfWeek;

    public static DateTime StartOfWeek(int week) => StartOf(DateOnly.FromDayNumber(week * DaysOfWeek));

    /// <summary>As the player's own clock has it, which the game's screens go by too.</summary>
    public static string Tell(DateTime time) => time.ToLocalTime().ToString("M月d日", CultureInfo.InvariantCulture);

    /// <summary>The last whole day of what ends then: early in the morning in Japan, and on the evening before in Europe.</summary>
    public static string TellLastDay(DateTime end) => Tell(end.AddHours(-12));

    public void Advance(TimeSpan time) => Interlocked.Add(ref ahead, time.Ticks);

    public bool HasPassed(DateTime date) => date <= Now;

    public double SecondsUntil(DateTime date) => (date - Now).TotalSeconds;
}
