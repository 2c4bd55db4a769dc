namespace Server;

/// <summary>Whatever takes its time can be had at once, for rubies.</summary>
public sealed class Waiting(Player player)
{
    /// <param name="until">When it would have been over.</param>
    /// <param name="overCode">Tells the game that it was over already. Nobody needs to hear of that; without the number the player does.</param>
    /// <returns>When it is over now.</returns>
    public DateTime End(DateTime until, int overCode = 0)
    {
        if (player.Clock.HasPassed(until))
            throw overCode == 0 ? Refusal.NotPossible() : new Refusal("もう おわっています。", ErrorType.IgnoreError, overCode);
        new Belongings(player).PayRubies(player.Tables.PriceOfTime((int)Math.Ceiling(player.Clock.SecondsUntil(until))));
        return player.Clock.Second;
    }
}
