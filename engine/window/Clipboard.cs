using SDL;

namespace Engine;

/// <summary>The system's clipboard. It needs a window.</summary>
public static class Clipboard
{
    public static void Copy(string text)
    {
        if (!SDL3.SDL_SetClipboardText(text))
            Faults.Warn($"nothing was copied to the clipboard: {SDL3.SDL_GetError()}");
    }
}
