using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>
/// Linux's window system tells afterwards what went wrong, such as a paste into a window that has closed meanwhile. Over
/// that alone it would end the program.
/// </summary>
static unsafe partial class WindowSystem
{
    /// <summary>What it tells about a fault.</summary>
    [StructLayout(LayoutKind.Sequential)]
    readonly struct Fault
    {
        readonly int type;
        readonly nint display, resource, serial;
        public readonly byte Code, Request;
    }

    /// <summary>Where a window is measured in pixels, a dense screen would show it small.</summary>
    public static bool CountsPixels => SDL3.SDL_GetCurrentVideoDriver() is "x11" or "windows";

    public static bool IsWayland => SDL3.SDL_GetCurrentVideoDriver() == "wayland";

    public static bool DropsLongWords => SDL3.SDL_GetCurrentVideoDriver() == "x11";

    /// <summary>Before there is a connection to it.</summary>
    public static void Prepare()
    {
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        // A pen is a mouse; it would arrive as a finger, too.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_PEN_TOUCH_EVENTS, "0");
        // What is typed and not yet finished stands in the field itself.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        // The look for Wayland would only complain.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }
            && Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null
            && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null)
            SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "x11");
    }

    /// <summary>Once there is a connection to it.</summary>
    public static void BearFaults()
    {
        if (SDL3.SDL_GetCurrentVideoDriver() == "x11")
            SetErrorHandler(&OnFault);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int OnFault(nint display, Fault* fault)
    {
        Faults.Warn($"the window system answers request {fault->Request} with error {fault->Code}");
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, Fault*, int> handler);
}
