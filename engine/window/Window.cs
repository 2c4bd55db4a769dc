using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window with its OpenGL context. Its events go to <see cref="Input.InputFeed"/>.</summary>
public sealed unsafe class Window : IDisposable
{
    /// <summary>Smaller, nothing could be read or hit.</summary>
    const int LeastWidth = 270, LeastHeight = 480;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    readonly SDL_Cursor* beam;
    readonly GCHandle self;
    bool isBeam, isAsking;

    /// <param name="title">What stands above it.</param>
    /// <param name="width">In points.</param>
    /// <param name="height">In points.</param>
    /// <param name="way">How to draw in it; by default as it suits the driver.</param>
    public Window(string title, int width = 540, int height = 960, DrawingWay? way = null)
    {
        SystemMemory.ReturnAtOnce();
        // The driver then works in a thread of its own where it can, and the game goes on meanwhile.
        SDL_setenv_unsafe("mesa_glthread", "true", 0);
        // Newer ones complain in the player's terminal unless they are asked by this name too.
        SDL_setenv_unsafe("mesa_glthread_app_profile", "1", 0);
        SDL_setenv_unsafe("MESA_DEBUG", "silent", 0);
        if (IsCardModest())
        {
            SDL_setenv_unsafe("MESA_GL_VERSION_OVERRIDE", "3.3", 0);
            SDL_setenv_unsafe("MESA_GLSL_VERSION_OVERRIDE", "330", 0);
        }
        WindowSystem.Prepare();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new WindowException($"no window can be opened: {SDL_GetError()}. Is there a display (DISPLAY, or Xvfb)?");
        WindowSystem.BearFaults();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        window = SDL_CreateWindow(title, width, height, flags);
        if (window is null)
            throw new WindowException($"the window can't be opened: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, Math.Min(width, LeastWidth), Math.Min(height, LeastHeight));
        // Some drivers give just the version that is asked for, and the newer one draws many things with one call.
        context = MakeContext(4, 3);
        if (context is null)
            context = MakeContext(3, 3);
        if (context is null)
            throw new WindowException($"OpenGL 3.3 is needed, and this machine does not offer it: {SDL_GetError()}");
        beam = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT);
        Measure();
        FollowDisplay();
        Graphics = new GraphicsDevice(static name => SDL_GL_GetProcAddress(name), way);
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
    }

    /// <summary>
    /// The cards of small ARM computers can do all that the game asks for. But they lack something else of OpenGL 3.2, so their
    /// drivers offer 3.1 unless they are told otherwise before they begin.
    /// </summary>
    static bool IsCardModest()
    {
        const string cards = "/sys/class/drm";
        return OperatingSystem.IsLinux() && Directory.Exists(cards) && Directory.EnumerateDirectories(cards, "card*")
            .Any(static card => Path.GetFileName(new FileInfo(card + "/device/driver").LinkTarget) is "v3d" or "panfrost" or "panthor");
    }

    SDL_GLContextState* MakeContext(int major, int minor)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, major);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, minor);
        return SDL_GL_CreateContext(window);
    }

    public GraphicsDevice Graphics { get; }

    /// <summary>The least time between two pictures: somewhat less than the display takes, which mostly sets the pace itself.</summary>
    public TimeSpan Pace { get; private set; }

    /// <summary>In pixels, which may be more than the window's points.</summary>
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Pixels a point.</summary>
    public float Density { get; private set; } = 1f;

    public bool CloseWanted { get; private set; }

    /// <summary>Other windows hide all of it, as far as the system tells.</summary>
    public bool IsCovered { get; private set; }

    /// <summary>Off, it is deaf to mouse, touches and keys, and doesn't mind when another window takes over.</summary>
    public bool TakesInput { get; set; } = true;

    /// <summary>Off while text is not being entered, so that an input method does not swallow keys.</summary>
    public void EnterText(bool on, Rect cursor = default)
    {
        if (!on)
        {
            WindowInput.StopTyping();
            SDL_StopTextInput(window);
            return;
        }
        var area = new SDL_Rect
        {
            x = (int)(cursor.X / Density), y = (int)((Height - cursor.Top) / Density),
            w = (int)(cursor.Width / Density), h = (int)(cursor.Height / Density),
        };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    /// <summary>Over text it is a thin line.</summary>
    internal void ShapePointer(bool overText)
    {
        if (isBeam == overText)
            return;
        isBeam = overText;
        SDL_SetCursor(overText ? beam : SDL_GetDefaultCursor());
    }

    /// <summary>
    /// Called again and again while the system keeps <see cref="TakeEvents"/> waiting: on Windows that is for as long as
    /// the player drags the window or one of its edges.
    /// </summary>
    internal Action? HeldUp { get; set; }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool OnEvent(nint window, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED
            && GCHandle.FromIntPtr(window).Target is Window { isAsking: true, HeldUp: { } playOn } self)
        {
            self.isAsking = false;
            self.Measure();
            Faults.Tell(playOn, nameof(HeldUp));
            self.isAsking = true;
        }
        return true;
    }

    /// <summary>Whether there is another event; meanwhile the window may be held up.</summary>
    bool Ask(SDL_Event* e)
    {
        isAsking = true;
        var isThere = SDL_PollEvent(e);
        isAsking = false;
        return isThere;
    }

    /// <summary>Hands on what happened since the last frame.</summary>
    public void TakeEvents()
    {
        SDL_Event e;
        while (Ask(&e))
        {
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                    CloseWanted = true;
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                    Measure();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                    FollowDisplay();
                    break;
                case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(e.key):
                    SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
                    continue;
            }
            if (TakesInput)
                WindowInput.HandOn(this, e);
        }
        WindowInput.EndFrame();
        var state = SDL_GetWindowFlags(window);
        AppLife.IsInFront = !TakesInput || (state & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;
        IsCovered = (state & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0;
        AppLife.SetPaused((state & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0);
    }

    static bool IsFullScreenKey(in SDL_KeyboardEvent key)
        => !key.repeat
            && (key.key == SDL_Keycode.SDLK_F11 || key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>What stands for it in title bars and lists of windows.</summary>
    public void SetIcon(Texture icon)
    {
        fixed (byte* pixels = icon.Pixels)
        {
            var surface = SDL_CreateSurfaceFrom(
                icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels, icon.Width * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Brings it before all others, as its icon does.</summary>
    public void Raise()
    {
        if (WindowSystem.IsWayland && !AppLife.IsInFront)
        {
            // There no window comes to the front by itself, but one that opens does.
            SDL_HideWindow(window);
            SDL_ShowWindow(window);
            return;
        }
        // One that fills the screen would shrink.
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>A fast display shows each picture as often as the next one, so that motion is even.</summary>
    void FollowDisplay()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        var rate = mode is null || mode->refresh_rate <= 0 ? FramePace.Usual : mode->refresh_rate;
        var refreshes = FramePace.RefreshesAPicture(rate);
        SDL_GL_SetSwapInterval(refreshes);
        // Some systems wait for one refresh, whatever they are asked for. Then each one has its own picture.
        int kept;
        if (SDL_GL_GetSwapInterval(&kept) && kept > 0)
            refreshes = kept;
        FramePace.Wanted = (float)(refreshes / rate);
        // Not every display waits, though it names a rate.
        Pace = TimeSpan.FromSeconds(Math.Min(1 / 62.0, 0.9 * refreshes / rate));
    }

    /// <summary>Shows the finished picture.</summary>
    public void Present()
    {
        Graphics.HandOver();
        SDL_GL_SwapWindow(window);
        if (Graphics.SharesMemory)
            Graphics.Progress.EndStretch();
    }

    void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        (Width, Height, Density) = (width, height, SDL_GetWindowPixelDensity(window));
        SDL_Rect safe;
        SDL_GetWindowSafeArea(window, &safe);
        Display.Set(
            width, height,
            new Rect(safe.x * Density, height - (safe.y + safe.h) * Density, safe.w * Density, safe.h * Density));
    }

    /// <summary>As it would be on an ordinary screen. None while it fills that, is put away or too small: nothing opens so.</summary>
    public (int Width, int Height)? OwnSize
    {
        get
        {
            const SDL_WindowFlags others = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED
                | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
            int width, height, leastWidth, leastHeight;
            return (SDL_GetWindowFlags(window) & others) == 0 && SDL_GetWindowSize(window, &width, &height)
                && SDL_GetWindowMinimumSize(window, &leastWidth, &leastHeight) && width >= leastWidth && height >= leastHeight
                ? ((int)MathF.Round(width / Scale), (int)MathF.Round(height / Scale))
                : null;
        }
    }

    /// <summary>What the desktop leaves free.</summary>
    static SDL_Rect? Room
    {
        get
        {
            WindowSystem.Prepare();
            SDL_Rect room;
            return SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) && SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) ? room : null;
        }
    }

    static float Scale
        => WindowSystem.CountsPixels && SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) is > 0 and var scale ? scale : 1f;

    /// <summary>The same again, to the eye. On a smaller screen it keeps its shape.</summary>
    public static (int Width, int Height) SizeWithinScreen(int width, int height)
    {
        if (Room is not { } room)
            return (width, height);
        var (scale, fitting) = (Scale, Math.Min((float)room.w / width, (float)room.h / height));
        // Its title bar needs room, too.
        if (scale > fitting)
            scale = fitting * 0.9f;
        return ((int)MathF.Round(width * scale), (int)MathF.Round(height * scale));
    }

    /// <summary>As large to the eye as on an ordinary screen, and never larger than this one.</summary>
    public static (int Width, int Height) SizeThatFits(int width, int height)
    {
        if (Room is not { } room)
            return (width, height);
        var fitting = Math.Min(height * Scale, room.h * 0.9f);
        return ((int)(fitting * width / height), (int)fitting);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        self.Free();
        Graphics.Dispose();
        SDL_DestroyCursor(beam);
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        // The sound has an end of its own.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}

/// <summary>The machine lacks something that the window needs; the message says what.</summary>
public sealed class WindowException(string message) : Exception(message);
