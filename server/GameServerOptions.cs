namespace Server;

/// <summary>How a server is started. As it stands it serves the player of this machine.</summary>
public sealed record GameServerOptions
{
    /// <summary>Where players and keys are kept.</summary>
    public string Folder { get; init; } = AppFolders.Server;

    /// <summary>Where islands wait that are to move to another computer; both must see it.</summary>
    public string SuitcaseFolder { get; init; } = AppFolders.Suitcases;

    /// <summary>What the content build made; without it the server has no packages to hand out.</summary>
    public string? ContentFolder { get; init; } = BuiltContent.FindFolder();

    /// <summary>0 takes any free one.</summary>
    public int Port { get; init; }

    public GameTables Tables { get; init; } = new();
    public GameClock Clock { get; init; } = new();
    public Random Luck { get; init; } = Random.Shared;

    /// <summary>Hears of what goes wrong within the server.</summary>
    public Action<string> OnFault { get; init; } = Faults.Report;
}
