namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthAuthMigrationNumberRequest
{
    public long MigrationNumber;
    public string? MigrationPassword;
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
}
