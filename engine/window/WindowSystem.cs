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
