using System.Numerics;
using Engine.Input;
using SDL;

namespace Engine;

/// <summary>Translates the window system's events into the game's own.</summary>
static class WindowInput
{
    const long FirstFinger = 1;

    static readonly LongWords longWords = new();

    public static void HandOn(Window window, in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsMouse(e.button.which) && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                InputFeed.PointerDown(0, Place(window, e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IsMouse(e.button.which) && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                InputFeed.PointerUp(0, Place(window, e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when IsMouse(e.button.which) && e.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                InputFeed.PointerDown(InputFeed.RightMouse, Place(window, e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when IsMouse(e.button.which) && e.button.Button == SDLButton.SDL_BUTTON_RIGHT:
                InputFeed.PointerUp(InputFeed.RightMouse, Place(window, e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when IsMouse(e.motion.which):
                if (e.motion.state.HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_RMASK))
                    InputFeed.PointerMove(InputFeed.RightMouse, Place(window, e.motion.x, e.motion.y));
                InputFeed.PointerMove(0, Place(window, e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                InputFeed.Wheel(new Vector2(e.wheel.x, e.wheel.y), Place(window, e.wheel.mouse_x, e.wheel.mouse_y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                InputFeed.PointerDown(FirstFinger + (long)e.tfinger.fingerID, Place(window, e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                InputFeed.PointerMove(FirstFinger + (long)e.tfinger.fingerID, Place(window, e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                InputFeed.PointerUp(FirstFinger + (long)e.tfinger.fingerID, Place(window, e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                InputFeed.PointerLost(FirstFinger + (long)e.tfinger.fingerID, Place(window, e.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                InputFeed.KeyDown(Translate(e.key.key), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                InputFeed.KeyUp(Translate(e.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                longWords.Forget();
                InputFeed.TextEntered(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Compose(e.edit.GetText() ?? "", e.edit.start);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                InputFeed.FocusLost();
                break;
        }
    }

    static void Compose(string text, int cursor)
    {
        if (text.Length > 0)
            Enter(longWords.Take(atOnce: true));
        if (!WindowSystem.DropsLongWords || longWords.Follow(text))
            InputFeed.Composition(text, cursor);
    }

    /// <summary>All events of the frame have been handed on.</summary>
    public static void EndFrame() => Enter(longWords.Take());

    public static void StopTyping() => longWords.Forget();

    static void Enter(string dropped)
    {
        if (dropped.Length > 0)
            InputFeed.TextEntered(dropped);
    }

    /// <summary>A finger also arrives as a mouse; that copy is left out.</summary>
    static bool IsMouse(SDL_MouseID which) => (uint)which != uint.MaxValue;

    static Vector2 Place(Window window, float x, float y) => new(x * window.Density, window.Height - y * window.Density);
    static Vector2 Place(Window window, SDL_TouchFingerEvent touch) => new(touch.x * window.Width, (1f - touch.y) * window.Height);

    static Key Translate(SDL_Keycode key) => key switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(key - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_INSERT => Key.Insert,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL => Key.Control,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Command,
        _ => Key.Unknown,
    };
}
