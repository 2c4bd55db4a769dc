using System.Numerics;

namespace Engine.Input;

public enum InputKind { PointerDown, PointerMove, PointerUp, PointerLost, Wheel, KeyDown, KeyUp, Text, Composition, FocusLost }

/// <summary>One raw event. Positions are in screen pixels from the bottom left; a wheel's notches stand in <see cref="Delta"/>.</summary>
public readonly record struct InputEvent(InputKind Kind)
{
    /// <summary>The finger; the mouse is 0.</summary>
    public long Pointer { get; init; }
    public Vector2 Position { get; init; }
    public Vector2 Delta { get; init; }
    public Key Key { get; init; }
    public bool Repeated { get; init; }

    /// <summary>Text that was entered, or the unfinished text of an input method.</summary>
    public string Text { get; init; } = "";

    /// <summary>The cursor within an unfinished text.</summary>
    public int Cursor { get; init; }
}

/// <summary>Where the window, and whoever plays the player, leave what happened until the frame takes it.</summary>
public static class InputFeed
{
    /// <summary>The mouse while its right button is held.</summary>
    public const long RightMouse = -10;

    static readonly List<InputEvent> waiting = [];

    public static void PointerDown(long pointer, Vector2 position) => Post(InputKind.PointerDown, pointer, position);
    public static void PointerMove(long pointer, Vector2 position) => Post(InputKind.PointerMove, pointer, position);
    public static void PointerUp(long pointer, Vector2 position) => Post(InputKind.PointerUp, pointer, position);
    /// <summary>The system has taken the finger for a gesture of its own.</summary>
    public static void PointerLost(long pointer, Vector2 position) => Post(InputKind.PointerLost, pointer, position);

    public static void Wheel(Vector2 notches, Vector2 position) => Post(new(InputKind.Wheel) { Delta = notches, Position = position });
    public static void KeyDown(Key key, bool repeated = false) => Post(new(InputKind.KeyDown) { Key = key, Repeated = repeated });
    public static void KeyUp(Key key) => Post(new(InputKind.KeyUp) { Key = key });
    public static void TextEntered(string text) => Post(new(InputKind.Text) { Text = text });
    public static void Composition(string text, int cursor) => Post(new(InputKind.Composition) { Text = text, Cursor = cursor });

    /// <summary>The player works in another window.</summary>
    public static void FocusLost() => Post(new(InputKind.FocusLost));

    public static void Post(InputEvent happened) => waiting.Add(happened);

    /// <summary>Adds what happened since the last call, in order.</summary>
    public static void TakeInto(List<InputEvent> events)
    {
        events.AddRange(waiting);
        waiting.Clear();
    }

    static void Post(InputKind kind, long pointer, Vector2 position) => Post(new(kind) { Pointer = pointer, Position = position });
}
