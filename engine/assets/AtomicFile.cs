using System.Text;

namespace Engine;

/// <summary>Writes files that are either the old or the new ones, whatever interrupts the program.</summary>
public static class AtomicFile
{
    /// <summary>Ends the name of a file that was set aside.</summary>
    public const string Damaged = ".damaged";

    public static void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Nobody else can read it, at no moment.</summary>
    /// <exception cref="StorageException">It can't be written.</exception>
    public static void WriteForOwner(string path, string text)
        => Write(path, Encoding.UTF8.GetBytes(text), UnixFileMode.UserRead | UnixFileMode.UserWrite);

    /// <exception cref="StorageException">It can't be written.</exception>
    public static void Write(string path, ReadOnlySpan<byte> content) => Write(path, content, mode: null);

    static void Write(string path, ReadOnlySpan<byte> content, UnixFileMode? mode)
    {
        var fresh = $"{path}.{Guid.NewGuid():N}.new";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
            if (!OperatingSystem.IsWindows() && mode is not null)
                options.UnixCreateMode = mode;
            using (var file = new FileStream(fresh, options))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }
            if (Directory.Exists(path))
                SetAside(path);
            Move(fresh, path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            try
            {
                Delete(fresh);
            }
            catch (Exception left) when (left is IOException or UnauthorizedAccessException)
            {
                // It stays. What counts is why the other one could not be written.
            }
            throw new StorageException(path, error);
        }
    }

    /// <summary>Gives a file another name; one that bears it already goes.</summary>
    public static void Move(string path, string target) => Insist(() => File.Move(path, target, overwrite: true));

    /// <summary>Does nothing where there is none.</summary>
    public static void Delete(string path) => Insist(() => File.Delete(path));

    /// <summary>With all that lies in it.</summary>
    public static void DeleteFolder(string path) => Insist(() =>
    {
        if (Directory.Exists(path))
            Directory.Delete(path, recursive: true);
    });

    /// <summary>Windows lets nobody rename or delete a file that a virus scanner looks at. A moment later it works.</summary>
    static void Insist(Action step)
    {
        for (var patience = OperatingSystem.IsWindows() ? 50 : 0; ; patience--)
        {
            try
            {
                step();
                return;
            }
            catch (Exception error) when (patience > 0 && error is UnauthorizedAccessException
                or (IOException and not (FileNotFoundException or DirectoryNotFoundException)))
            {
                Thread.Sleep(20);
            }
        }
    }

    /// <summary>
    /// Of several games that ask for the same, one has it at a time. A busy disk may hold up that one for seconds. None where a turn
    /// can't be had.
    /// </summary>
    public static FileStream? TakeTurn(string path)
    {
        // As Windows calls it, and the others.
        const int WriteProtected = 19, ReadOnlyDisk = 30;
        for (var patience = 3000; ; patience--)
        {
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
                return new FileStream(
                    path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // Either the other one has just ended, or there can be none.
                if (error is not IOException || !File.Exists(path) || (error.HResult & 0xFFFF) is WriteProtected or ReadOnlyDisk)
                    patience -= 1000;
                if (patience <= 0)
                    return null;
                Thread.Sleep(20);
            }
        }
    }

    /// <summary>Makes room for a new file. What stood there stays beside it: somebody may still save something out of it.</summary>
    public static void SetAside(string path)
    {
        Keep(path + Damaged);
        Insist(() => Directory.Move(path, path + Damaged));
    }

    /// <summary>Gives what was set aside a name under which nobody looks for it any more.</summary>
    public static void Keep(string path)
    {
        if (!Path.Exists(path))
            return;
        var number = 1;
        while (Path.Exists($"{path}.{number}"))
            number++;
        Directory.Move(path, $"{path}.{number}");
    }
}
