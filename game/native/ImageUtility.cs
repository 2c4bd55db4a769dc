using System.Globalization;
using Engine.Rendering;

namespace Vorneth.Plugins;

/// <summary>The folders in which the player keeps pictures and videos.</summary>
public static class ImageUtility
{
    /// <summary>The player's own folders, and those of the game alone.</summary>
    public enum DirectoryType { Picture = 0, DCIM = 1, AppPicture = 2, AppDCIM = 3 }

    const string FileNameFormat = "yyMMddHHmmssff", Failure = "ライブラリへの保存に失敗しました";

    /// <param name="FilePath">The file that the player finds.</param>
    /// <param name="Uri">The same as an address.</param>
    public sealed record SaveInfo(string FilePath, string Uri);

    /// <summary>The system knows them; <c>MEWKIN_PICTURES</c> and <c>MEWKIN_VIDEOS</c> name others.</summary>
    public static string PictureFolder { get; set; } = Find("PICTURES", Environment.SpecialFolder.MyPictures);

    public static string VideoFolder { get; set; } = Find("VIDEOS", Environment.SpecialFolder.MyVideos);

    static string Find(string setting, Environment.SpecialFolder folder)
        => AppSettings.Get(
            setting,
            Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } known ? known : OwnFolder);

    static string OwnFolder => Path.Combine(AppFolders.Data, "pictures");

    public static string GetDirectory(DirectoryType type)
        => type is DirectoryType.Picture or DirectoryType.DCIM ? PictureFolder : OwnFolder;

    /// <summary>Whether a saved picture is still where it was put.</summary>
    public static bool ExistsImageUri(string uri)
        => Uri.TryCreate(uri, UriKind.Absolute, out var place) && place.IsFile && File.Exists(place.LocalPath);

    /// <summary>Writes a PNG file that is named after the time.</summary>
    /// <returns>Its path; nothing when it can't be written.</returns>
    public static string SaveTexture(Texture texture, string saveDir)
    {
        var path = Path.Combine(saveDir, DateTime.Now.ToString(FileNameFormat, CultureInfo.InvariantCulture) + ".png");
        try
        {
            Directory.CreateDirectory(saveDir);
            File.WriteAllBytes(path, ImageFile.EncodePng(texture));
            return path;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    /// <summary>Puts a picture among the player's own.</summary>
    /// <exception cref="IOException">There is no room, or the folder can't be written to.</exception>
    public static async Task<SaveInfo> RegisterTextureToPhotoLibraryAsync(Texture texture)
        => await Task.Run(() => SaveTexture(texture, Path.GetTempPath())) is { Length: > 0 } file
            ? await RegisterFileToPhotoLibraryAsync(file, deleteFile: true)
            : throw new IOException(Failure);

    /// <summary>Copies a file to where its kind belongs, whole or not at all.</summary>
    /// <exception cref="IOException">There is no room, or the folder can't be written to.</exception>
    public static Task<SaveInfo> RegisterFileToPhotoLibraryAsync(string filePath, bool deleteFile) => Task.Run(() =>
    {
        var folder = Path.GetExtension(filePath) == ".mp4" ? VideoFolder : PictureFolder;
        var target = Path.Combine(folder, Path.GetFileName(filePath));
        var fresh = Path.Combine(folder, $".{Path.GetFileName(filePath)}.new");
        try
        {
            Directory.CreateDirectory(folder);
            File.Copy(filePath, fresh, overwrite: true);
            AtomicFile.Move(fresh, target);
            return new SaveInfo(target, new Uri(target).AbsoluteUri);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (File.Exists(fresh))
                AtomicFile.Delete(fresh);
            throw new IOException(Failure, error);
        }
        finally
        {
            if (deleteFile)
                AtomicFile.Delete(filePath);
        }
    });
}
