namespace Server;

/// <summary>Whatever takes its time can be had at once, for rubies.</summary>
public sealed class Waiting(Player player)
{
    /// <param name="until">When it would have been over.</param>
    /// <returns>When it is over now.</returns>
    public DateTime End(DateTime until)
    {
        if (player.Clock.HasPassed(until))
            throw Refusal.NotPossible();
        new Belongings(player).PayRubies(player.Tables.PriceOfTime((int)Math.Ceiling(player.Clock.SecondsUntil(until))));
        return player.Clock.Second;
    }
}
