using SDL;

namespace Engine;

/// <summary>The system's clipboard; without a window, one of the program's own.</summary>
public static class Clipboard
{
    static string own = "";

    static bool HasSystem => SDL3.SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) != 0;

    public static void Copy(string text)
    {
        own = text;
        if (HasSystem && !SDL3.SDL_SetClipboardText(text))
            Faults.Warn($"nothing was copied to the clipboard: {SDL3.SDL_GetError()}");
    }

    /// <summary>Empty when it holds no text.</summary>
    public static string Read() => HasSystem ? SDL3.SDL_GetClipboardText() ?? "" : own;
}
