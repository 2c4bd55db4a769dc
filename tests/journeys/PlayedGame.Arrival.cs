namespace Journeys.Tests;

/// <summary>The first arrival is played once; most journeys begin with a copy of what it left.</summary>
public sealed partial class PlayedGame
{
    /// <summary>Somebody who was there before comes back to the island, which takes a moment only.</summary>
    public static PlayedGame OnIsland(string name)
    {
        var game = new PlayedGame(name, Settled.Value);
        try
        {
            FirstPlay.AwaitIsland(game, "island");
            return game;
        }
        catch
        {
            // Its last picture tells why, and the next journey needs the program for itself.
            game.Dispose();
            throw;
        }
    }

    /// <summary>The device of a player who has reached the island for the first time. Of a team, one program plays that for all.</summary>
    static readonly Lazy<string> Settled = new(static () =>
    {
        var folder = Program.TeamFolder is "" ? MakeFolderForNow("mewkin-settled") : Program.TeamFolder;
        var device = Path.Combine(folder, "settled");
        using var turn = AwaitTurn(device + ".lock");
        if (Directory.Exists(device))
            return device;
        using var game = new PlayedGame("arrival");
        FirstPlay.Play(game);
        game.LeaveDevice(device + ".new");
        Directory.Move(device + ".new", device);
        return device;
    });

    static FileStream AwaitTurn(string file)
    {
        while (true)
        {
            try
            {
                return File.Open(file, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
            }
            catch (IOException) when (File.Exists(file))
            {
                Thread.Sleep(100);
            }
        }
    }
}
