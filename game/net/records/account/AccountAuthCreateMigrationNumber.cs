namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthCreateMigrationNumberRequest
{
    public string? MigrationPassword;

    /// <summary>Which lessons the device has noted as read: the next one shall know, too.</summary>
    public string? ReadLessons;
}

[Serializable]
public partial class AccountAuthCreateMigrationNumberResponse : AppResponse
{
    public long MigrationNumber;
    public DateTime ExpireAt;

    /// <summary>The island travels in a file of this name, in <see cref="AppFolders.Suitcases"/>.</summary>
    public static string FileOf(long number) => string.Create(System.Globalization.CultureInfo.InvariantCulture, $"{number:D12}.island");
}
