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
    public MediaType Type { get; } = type;

    /// <summary>In the system's folder for what needs no keeping.</summary>
    public string FilePath { get; } = Path.Combine(Path.GetTempPath(), name);

    /// <summary>A photograph, or whatever a film shows at present.</summary>
    public RenderTexture Picture { get; init; } = new(width, height, depth: false);

    /// <summary>Where the player keeps it; null until it is saved.</summary>
    public ImageUtility.SaveInfo? Saved { get; private set; }

    public static string NameOf(string format) => string.Format(format, DateTime.Now, Guid.NewGuid());

    /// <exception cref="IOException">The player's folder doesn't take it.</exception>
    public async Task Save()
    {
        if (Saved is not null)
            return;
        if (photograph is not null)
            await File.WriteAllBytesAsync(FilePath, photograph);
        Saved = await ImageUtility.RegisterFileToPhotoLibraryAsync(FilePath, deleteFile: false);
    }

    public void Dispose()
    {
        try
        {
            File.Delete(FilePath);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"{FilePath} stays behind: {error.Message}");
        }
    }
}
