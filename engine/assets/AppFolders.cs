namespace Engine;

/// <summary>Where the program keeps what it writes.</summary>
public static class AppFolders
{
    /// <summary>The player's data. <c>MEWKIN_DATA</c> names another folder, so that a test or a second player has its own.</summary>
    public static string Data { get; set; } = AppSettings.Get("DATA", Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Mewkin"));

    /// <summary>Where the game's own server keeps the players, and their keys.</summary>
    public static string Server => Path.Combine(Data, "server");

    public const UnixFileMode ForOwner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Nobody else on this machine can look into it.</summary>
    public static void MakeForOwner(string folder)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, ForOwner);
    }

    /// <summary>With the folder around it: short enough to be told to a player.</summary>
    public static string NameOf(string path) => Path.Combine(Path.GetFileName(Path.GetDirectoryName(path)) ?? "", Path.GetFileName(path));

    /// <summary>
    /// Where islands wait that are to move to another computer; both must see
    /// it. <c>MEWKIN_SUITCASES</c> names another place.
    /// </summary>
    public static string Suitcases { get; set; } = AppSettings.Get("SUITCASES", Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.MyDocuments, Environment.SpecialFolderOption.DoNotVerify),
        "Mewkin"));
}
