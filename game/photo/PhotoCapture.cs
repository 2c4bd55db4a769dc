using Engine.Rendering;
using Mewkin2.Net;
using Vorneth.Plugins;

namespace Mewkin2;

/// <summary>
/// A photograph or a film that the player hasn't decided about. It stays until then, whatever the disk says: a photograph is
/// written when somebody wants its file.
/// </summary>
sealed class PhotoCapture(MediaType type, string name, int width, int height, byte[]? photograph = null) : IDisposable
{
    /// <summary>Among what needs no keeping. It goes with the program, also when that ends before the player has decided.</summary>
    static readonly string folder = Path.Combine(Path.GetTempPath(), $"mewkin-photo-{Guid.NewGuid():N}");

    static PhotoCapture() => AppDomain.CurrentDomain.ProcessExit += static (_, _) => Delete(
        Directory.Exists(folder), static () => Directory.Delete(folder, recursive: true));

    public MediaType Type { get; } = type;
    public string FilePath { get; } = Path.Combine(folder, name);

    /// <summary>A photograph, or whatever a film shows at present.</summary>
    public RenderTexture Picture { get; init; } = new(width, height, depth: false);

    /// <summary>Where the player keeps it; null until it is saved.</summary>
    public ImageUtility.SaveInfo? Saved { get; private set; }

    /// <summary>Where to write the file of that name.</summary>
    /// <exception cref="IOException">There is no room.</exception>
    public static string PlaceFor(string name) => Path.Combine(Directory.CreateDirectory(folder).FullName, name);

    public static string NameOf(string format) => string.Format(format, DateTime.Now, Guid.NewGuid());

    /// <exception cref="IOException">The player's folder doesn't take it.</exception>
    public async Task Save()
    {
        if (Saved is not null)
            return;
        if (photograph is not null)
            await File.WriteAllBytesAsync(PlaceFor(name), photograph);
        Saved = await ImageUtility.RegisterFileToPhotoLibraryAsync(FilePath, deleteFile: false);
    }

    public void Dispose() => Delete(File.Exists(FilePath), () => AtomicFile.Delete(FilePath));

    static void Delete(bool isThere, Action delete)
    {
        try
        {
            if (isThere)
                delete();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"a picture that nobody keeps stays behind: {error.Message}");
        }
    }
}
