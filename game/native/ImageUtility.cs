namespace Vorneth.Plugins;

/// <summary>The folders in which the player keeps pictures and videos.</summary>
public static class ImageUtility
{
    /// <param name="FilePath">The file that the player finds.</param>
    /// <param name="Uri">The same as an address.</param>
    public sealed record SaveInfo(string FilePath, string Uri);

    /// <summary>The system knows them; <c>MEWKIN_PICTURES</c> and <c>MEWKIN_VIDEOS</c> name others.</summary>
    public static string PictureFolder { get; set; } = Find("PICTURES", Environment.SpecialFolder.MyPictures);

    public static string VideoFolder { get; set; } = Find("VIDEOS", Environment.SpecialFolder.MyVideos);

    static string Find(string setting, Environment.SpecialFolder folder)
        => AppSettings.Get(setting, Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } known ? known : Path.Combine(AppFolders.Data, "pictures"));

    /// <summary>Copies a file to where its kind belongs, whole or not at all.</summary>
    /// <exception cref="IOException">There is no room, or the folder can't be written to.</exception>
    public static Task<SaveInfo> RegisterFileToPhotoLibraryAsync(string filePath, bool deleteFile) => Task.Run(() =>
    {
        var folder = Path.GetExtension(filePath) == ".mp4" ? VideoFolder : PictureFolder;
        var (target, fresh) = (Path.Combine(folder, Path.GetFileName(filePath)), Path.Combine(folder, $".{Path.GetFileName(filePath)}.new"));
        try
        {
            Directory.CreateDirectory(folder);
            File.Copy(filePath, fresh, overwrite: true);
            File.Move(fresh, target, overwrite: true);
            return new SaveInfo(target, new Uri(target).AbsoluteUri);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (File.Exists(fresh))
                File.Delete(fresh);
            throw new IOException("ライブラリへの保存に失敗しました", error);
        }
        finally
        {
            if (deleteFile)
                File.Delete(filePath);
        }
    });
}
