namespace Server;

/// <summary>What lies in the drum of one lottery. The page that tells the odds and the hand that draws look into the same one.</summary>
public sealed class LotteryDrum
{
    readonly GameTables tables;

    /// <summary>Every prize, and which part of all draws brings it.</summary>
    public IReadOnlyList<(LotteryPrize Prize, double Chance)> Prizes { get; }

    public LotteryDrum(GameTables tables, LotteryRow lottery)
    {
        this.tables = tables;
        Prizes = [.. tables.LotteryPrizes
            .Where(prize => prize.LotteryId == 0 || prize.LotteryId == lottery.LotteryId)
            .GroupBy(static prize => prize.Ball)
            .OrderBy(static colour => colour.Key)
            .SelectMany(colour => colour.Select(prize => (
                prize,
                tables.LotteryBall(colour.Key).Percent / 100.0 * prize.Weight / colour.Sum(static other => other.Weight))))];
    }

    public LotteryPrize Draw(Random luck)
    {
        var left = luck.NextDouble();
        foreach (var (prize, chance) in Prizes)
            if ((left -= chance) < 0)
                return prize;
        return Prizes[^1].Prize;
    }

    public LotteryItem Describe(LotteryPrize prize) => new()
    {
        LotteryItemId = Array.IndexOf(tables.LotteryPrizes, prize) + 1, LotteryAppearanceGroupId = prize.Ball,
        Content = new ObjectAmount { ObjectType = prize.Type, ObjectId = prize.Id, Amount = prize.Amount },
    };
}
