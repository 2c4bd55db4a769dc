namespace Server;

/// <summary>Who asks, and what the answer brings besides its body.</summary>
public sealed class Caller(Player? player, Players players, string fixedDataVersion)
{
    /// <summary>None for calls that need no login.</summary>
    public Player? Player { get; } = player;

    /// <summary>The game tables that the client has.</summary>
    public string FixedDataVersion { get; } = fixedDataVersion;

    public string? Token { get; private set; }

    bool isSecret;

    Player? newcomer;

    public Player Register(string? name)
    {
        (newcomer, Token) = players.Register(name);
        return newcomer;
    }

    /// <summary>Brings an island from another computer.</summary>
    public AccountAuthAuthMigrationNumberResponse Arrive(AccountAuthAuthMigrationNumberRequest request, Suitcase.Visit opened)
    {
        isSecret = true;
        return players.Arrive(request, opened);
    }

    internal Answer Conclude(AppResponse response)
    {
        (newcomer ?? Player)?.Conclude(response);
        return new Answer(Wire.Format.Serialize(response.GetType(), response), newcomer?.Id, isSecret);
    }
}
