namespace Mewkin2;

/// <summary>
/// Whether the game can read and keep what makes the player who they are. Asked at the start, before anything could take its
/// place. Without the preferences they can play: these count again as soon as they can be read.
/// </summary>
public static class SaveFolder
{
    /// <summary>More than the rest of a block that a full disk may still have.</summary>
    const int Room = 1 << 16;

    /// <exception cref="StorageException">Which file or folder stands in the way.</exception>
    public static void Check()
    {
        var trial = Path.Combine(AppFolders.Data, "trial");
        try
        {
            AtomicFile.Write(trial, new byte[Room]);
            AtomicFile.Delete(trial);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new StorageException(AppFolders.Data, error is StorageException ? error.InnerException! : error);
        }
        RegisterUtil.CheckToken();
    }
}
