namespace Server;

/// <summary>The time for which a lottery is there.</summary>
/// <param name="Id">Tells one week of a lottery from its next one.</param>
public sealed record LotteryWeek(LotteryRow Lottery, int Id, DateTime? StartAt, DateTime? EndAt)
{
    const int WeeksOfLottery = 100_000;

    /// <summary>Those that are always there, and the one whose turn it is.</summary>
    public static IEnumerable<LotteryWeek> Open(GameTables tables, DateOnly day)
        =>
        [
            .. tables.Lotteries.Where(static lottery => !lottery.TakesTurns)
                .Select(static lottery => new LotteryWeek(lottery, lottery.LotteryId * WeeksOfLottery, null, null)),
            .. Coming(tables, day).Take(1),
        ];

    /// <summary>All that take turns, from this week on.</summary>
    public static IEnumerable<LotteryWeek> Coming(GameTables tables, DateOnly day)
    {
        var inTurn = Array.FindAll(tables.Lotteries, static lottery => lottery.TakesTurns);
        var thisWeek = GameClock.WeekOf(day);
        return Enumerable.Range(thisWeek, inTurn.Length).Select(week => new LotteryWeek(
            inTurn[week % inTurn.Length], inTurn[week % inTurn.Length].LotteryId * WeeksOfLottery + week,
            GameClock.StartOfWeek(week), GameClock.StartOfWeek(week + 1)));
    }
}
