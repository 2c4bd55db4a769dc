using System.IO.Pipes;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace App;

/// <summary>
/// One running game for each folder of islands. Whoever starts it a second time sees the window that is there already;
/// <c>MEWKIN_DATA</c> allows a second player beside the first.
/// </summary>
sealed partial class OnlyGame : IDisposable
{
    const int Anybody = -1;

    readonly CancellationTokenSource ending = new();
    readonly FileStream? mark;
    readonly Task listening;
    volatile bool isCalled;

    OnlyGame(FileStream? mark)
    {
        this.mark = mark;
        listening = Task.Run(Listen);
        AppLife.Leaving += StopListening;
    }

    static string CallName => $"mewkin-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Place)))[..16]}";

    /// <summary>The same for whoever comes by a link, or writes a slash at the end.</summary>
    static string Place
    {
        get
        {
            var folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(AppFolders.Data));
            return Directory.ResolveLinkTarget(folder, returnFinalTarget: true)?.FullName ?? folder;
        }
    }

    /// <summary>Null if another one runs, which comes to the front.</summary>
    public static OnlyGame? Begin()
    {
        for (var patience = 50; ; patience--)
            try
            {
                AppFolders.MakeForOwner(AppFolders.Data);
                return new OnlyGame(
                    new FileStream(Path.Combine(AppFolders.Data, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            // The game itself tells what is wrong with a folder that can't be written.
            catch (Exception error) when (error is UnauthorizedAccessException or DirectoryNotFoundException)
            {
                return new OnlyGame(null);
            }
            catch (IOException)
            {
                if (Call())
                    return null;
                // One that is ending answers nobody, and is gone in a moment.
                if (patience == 0)
                    return new OnlyGame(null);
            }
    }

    static bool Call()
    {
        // Only this one was just asked for, and may hand that on: Windows keeps others from coming to the front.
        if (OperatingSystem.IsWindows())
            LetComeToFront(Anybody);
        try
        {
            using var pipe = new NamedPipeClientStream(".", CallName, PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(TimeSpan.FromSeconds(0.1));
            return true;
        }
        catch (Exception error) when (error is TimeoutException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    [LibraryImport("user32", EntryPoint = "AllowSetForegroundWindow")]
    private static partial int LetComeToFront(int process);

    /// <summary>Whoever starts the game from now on means a new one.</summary>
    Task StopListening()
    {
        ending.Cancel();
        return listening;
    }

    async Task Listen()
    {
        try
        {
            while (true)
            {
                await using var pipe = new NamedPipeServerStream(
                    CallName, PipeDirection.In, 1, PipeTransmissionMode.Byte,
                    PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous);
                await pipe.WaitForConnectionAsync(ending.Token);
                isCalled = true;
            }
        }
        catch (Exception error) when (error is OperationCanceledException or IOException or UnauthorizedAccessException or SocketException)
        {
            // Nobody can call then, and the game is played all the same.
        }
    }

    /// <summary>Each frame: answers who has called.</summary>
    public void Answer(Window window)
    {
        if (!isCalled)
            return;
        isCalled = false;
        window.Raise();
    }

    public void Dispose()
    {
        AppLife.Leaving -= StopListening;
        ending.Cancel();
        mark?.Dispose();
    }
}
