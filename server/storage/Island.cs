namespace Server;

/// <summary>What holds for all players: the game's tables, the clock and the dice.</summary>
public sealed record Island(GameTables Tables, GameClock Clock, Random Luck)
{
    /// <summary>For islands that leave for another computer, or come from one.</summary>
    public Suitcase Suitcase { get; init; } = new(new GameServerOptions().SuitcaseFolder, Clock);
}
