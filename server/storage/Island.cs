namespace Server;

/// <summary>What holds for all players: the game's tables, the clock and the dice.</summary>
public sealed record Island(GameTables Tables, GameClock Clock, Random Luck);
