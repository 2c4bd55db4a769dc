using SDL;

namespace Engine;

/// <summary>Whether the screen may go dark while nobody touches anything.</summary>
public static class ScreenSleep
{
    static bool isAllowed = true;

    public static bool IsAllowed
    {
        get => isAllowed;
        set
        {
            if (isAllowed == value)
                return;
            isAllowed = value;
            if (SDL3.SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) == 0)
                return;
            _ = value ? SDL3.SDL_EnableScreenSaver() : SDL3.SDL_DisableScreenSaver();
        }
    }
}
