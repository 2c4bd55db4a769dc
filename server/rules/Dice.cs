namespace Server;

static class Dice
{
    /// <summary>What weighs twice as much comes twice as often.</summary>
    public static T Draw<T>(this Random luck, IReadOnlyList<T> lots, Func<T, int> weightOf)
    {
        var left = luck.Next(lots.Sum(weightOf));
        foreach (var lot in lots)
            if ((left -= weightOf(lot)) < 0)
                return lot;
        return lots[^1];
    }
}
