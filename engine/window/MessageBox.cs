using SDL;

namespace Engine;

/// <summary>A box of the system's own, for what must be told before there is a window.</summary>
public static class MessageBox
{
    /// <summary>Returns once somebody has read it; at once where the system has none.</summary>
    public static unsafe void Show(string title, string text)
    {
        if (!SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null))
            Faults.Warn($"nobody could be told: {SDL3.SDL_GetError()}");
    }
}
