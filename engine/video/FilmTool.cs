using System.Diagnostics;

namespace Engine.Video;

/// <summary>
/// Debian's ffmpeg, which makes and reads the films that every other program plays. The game starts it as a process of its
/// own and does without where it isn't installed.
/// </summary>
public static class FilmTool
{
    /// <summary>The folder of the programs: the game's own if they lie there; empty for wherever the system finds them.</summary>
    public static string Folder { get; set; } = AppSettings.Get("FFMPEG", IsIn(AppContext.BaseDirectory) ? AppContext.BaseDirectory : "");

    public static bool IsThere
        => (Folder.Length > 0 ? [Folder] : Environment.GetEnvironmentVariable("PATH")?.Split(Path.PathSeparator) ?? []).Any(IsIn);

    static bool IsIn(string folder) => File.Exists(Path.Combine(folder, OperatingSystem.IsWindows() ? "ffmpeg.exe" : "ffmpeg"));

    /// <summary>Starts a program of the tool; whatever it says on its way is a complaint.</summary>
    /// <param name="program">"ffmpeg" or "ffprobe".</param>
    /// <param name="arguments">As single words: no shell reads them.</param>
    public static Process Start(string program, params IEnumerable<string> arguments)
    {
        var start = new ProcessStartInfo(Path.Combine(Folder, program), ["-v", "error", .. arguments])
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true, UseShellExecute = false,
            CreateNoWindow = true,
        };
        try
        {
            return Process.Start(start)!;
        }
        catch (System.ComponentModel.Win32Exception error)
        {
            throw new IOException($"{program} can't be started: {error.Message}", error);
        }
    }

    /// <summary>What the tool says of a film: its length, and of what it consists.</summary>
    /// <exception cref="IOException">There is no such tool.</exception>
    public static string Describe(string film)
    {
        using var process = Start("ffmpeg", "-v", "info", "-i", film);
        process.StandardInput.Close();
        var description = process.StandardError.ReadToEnd();
        process.WaitForExit();
        return description;
    }

    /// <summary>Gives all that the program writes, once it has ended well.</summary>
    /// <exception cref="IOException">It failed; the message says why.</exception>
    public static byte[] Run(string program, params IEnumerable<string> arguments)
    {
        using var process = Start(program, arguments);
        var output = new MemoryStream();
        var reading = process.StandardOutput.BaseStream.CopyToAsync(output);
        Feed(process, static _ => { });
        reading.Wait();
        return output.ToArray();
    }

    /// <summary>Gives the program its input and waits for its end.</summary>
    /// <exception cref="NotSupportedException">It was built without what it is asked for.</exception>
    /// <exception cref="IOException">It failed; the message says why.</exception>
    public static void Feed(Process process, Action<Stream> write)
    {
        var complaints = process.StandardError.ReadToEndAsync();
        try
        {
            using var input = process.StandardInput.BaseStream;
            write(input);
        }
        catch (IOException)
        {
            // It has ended early, and says why.
        }
        process.WaitForExit();
        if (process.ExitCode == 0)
            return;
        var why = $"{Path.GetFileName(process.StartInfo.FileName)} failed: {complaints.Result.Trim()}";
        throw why.Contains("Unknown encoder", StringComparison.Ordinal) ? new NotSupportedException(why) : new IOException(why);
    }
}
