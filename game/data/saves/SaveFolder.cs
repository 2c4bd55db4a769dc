namespace Mewkin2;

/// <summary>
/// Whether the game can read and keep what makes the player who they are. Asked at the start, before anything could take its
/// place. Without the preferences they can play: these count again as soon as they can be read.
/// </summary>
public static class SaveFolder
{
    /// <summary>More than the rest of a block that a full disk may still have.</summary>
    const int Room = 1 << 16;

    /// <exception cref="StorageException">Which file stands in the way.</exception>
    public static void Check()
    {
        var trial = Path.Combine(AppFolders.Data, "trial");
        AtomicFile.Write(trial, new byte[Room]);
        File.Delete(trial);
        RegisterUtil.CheckToken();
    }
}
