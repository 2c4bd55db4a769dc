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

    /// <summary>The island travels in a file of this name, in <see cref="AppFolders.Suitcases"/>.</summary>
    public static string FileOf(long number) => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{number:D12}.island");
}
