namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthAuthMigrationNumberRequest
{
    public long MigrationNumber;
    public string? MigrationPassword;

    /// <summary>The token of whoever plays here now.</summary>
    public string? Resident;

    /// <summary>The answer to the question which one shall stay.</summary>
    public IslandChoice Choice;
}

public enum IslandChoice
{
    None = 0,
    Here = 1,
    Brought = 2,
}

[Serializable]
public partial class AccountAuthAuthMigrationNumberResponse : AppResponse
{
    /// <summary>The bearer token of the account that was taken over.</summary>
    public string UserToken;

    public string UserId;
    public int Language;

    /// <summary>What the former device had noted of lessons.</summary>
    public string? ReadLessons;

    /// <summary>The same island is here already, and nothing has happened yet: when either was last played.</summary>
    public DateTime? HerePlayedAt, BroughtPlayedAt;

    /// <summary>The levels tell which is further on, also where a clock was wrong.</summary>
    public int HereLevel, BroughtLevel;
}
