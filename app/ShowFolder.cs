namespace App;

/// <summary>A data folder for as long as shows run: they change settings at will, which must not become the player's.</summary>
sealed class ShowFolder : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("mewkin-show-");

    ShowFolder() => AppFolders.Data = folder.FullName;

    /// <returns>None where <c>MEWKIN_DATA</c> names one.</returns>
    public static ShowFolder? Make() => AppSettings.Get("DATA", "") == "" ? new ShowFolder() : null;

    public void Dispose()
    {
        Preferences.Flush();
        folder.Delete(recursive: true);
    }
}
