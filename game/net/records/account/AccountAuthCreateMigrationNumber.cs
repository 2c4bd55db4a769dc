namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthCreateMigrationNumberRequest
{
    public string? MigrationPassword;
}

[Serializable]
public partial class AccountAuthCreateMigrationNumberResponse : AppResponse
{
    public long MigrationNumber;
    public DateTime ExpireAt;
}
