namespace Server;

/// <summary>Some things are sold in one week of four, and come again.</summary>
public static class Offer
{
    const int WeeksOfRound = 4;

    /// <param name="week">Of the round; 0 for what is always sold.</param>
    /// <param name="day">Today.</param>
    public static bool IsOpen(int week, DateOnly day) => week == 0 || GameClock.WeekOf(day) % WeeksOfRound == week - 1;

    /// <summary>From when until when; nothing for what is always sold.</summary>
    public static (DateTime? StartAt, DateTime? EndAt) TermOf(int week, DateOnly day)
        => week == 0 ? (null, null) : (GameClock.StartOfWeek(GameClock.WeekOf(day)), GameClock.StartOfWeek(GameClock.WeekOf(day) + 1));
}
