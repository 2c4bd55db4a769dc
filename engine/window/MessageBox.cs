using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>A box of the system's own, for what must be told although there is no window.</summary>
public static partial class MessageBox
{
    const uint Error = 0x10, InFront = 0x10000;

    /// <summary>Returns once somebody has read it; at once where the system has none.</summary>
    public static unsafe void Show(string title, string text)
    {
        // Windows needs no library for it, which may be what is missing.
        if (OperatingSystem.IsWindows())
            ShowOnWindows(0, text, title, Error | InFront);
        else if (!SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null))
            Faults.Warn($"nobody could be told: {SDL3.SDL_GetError()}");
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint owner, string text, string title, uint kind);
}
