namespace Authoring;

/// <summary>Lets one build at a time work in a folder; others wait for it.</summary>
static class BuildLock
{
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(100);

    public static IDisposable Take(string folder)
    {
        var file = new BuiltContent(Directory.CreateDirectory(folder).FullName).LockFile;
        for (var isTold = false; ; isTold = true)
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException error) when (IsTaken(error))
            {
                if (!isTold)
                    Console.WriteLine("An earlier start is still at it.");
                Thread.Sleep(Pause);
            }
    }

    /// <summary>Anything else, such as a full disk, would keep us waiting forever. Each system has a number of its own.</summary>
    static bool IsTaken(IOException error) => (error.HResult & 0xFFFF) is 11 or 32 or 35;
}
