using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The motors in a gamepad that lies in the player's hands.</summary>
public static unsafe class Rumble
{
    /// <summary>Seconds until somebody who had none is asked again.</summary>
    const double Pause = 10;

    static SDL_Gamepad* pad;
    static double lookAgainAt;

    public static bool IsThere
    {
        get
        {
            if (pad is not null && !SDL_GamepadConnected(pad))
            {
                SDL_CloseGamepad(pad);
                pad = null;
            }
            if (pad is null && Clock.RealNow >= lookAgainAt)
                Look();
            return pad is not null;
        }
    }

    static void Look()
    {
        lookAgainAt = Clock.RealNow + Pause;
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_VIDEO) == 0
            || SDL_WasInit(SDL_InitFlags.SDL_INIT_GAMEPAD) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            return;
        using var pads = SDL_GetGamepads();
        for (var i = 0; i < (pads?.Count ?? 0) && pad is null; i++)
            pad = SDL_OpenGamepad(pads![i]);
    }

    /// <param name="strength">Up to 1.</param>
    /// <param name="milliseconds">How long.</param>
    public static void Play(float strength, int milliseconds)
    {
        var force = (ushort)(Math.Clamp(strength, 0, 1) * ushort.MaxValue);
        if (IsThere)
            SDL_RumbleGamepad(pad, force, force, (uint)milliseconds);
    }
}
