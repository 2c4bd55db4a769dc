using System.Numerics;

namespace Engine.Input;

/// <summary>
/// What the player does in this frame: the touches with their phases, the keys and the entered text. It holds still
/// while the frame runs.
/// </summary>
public static class PlayerInput
{
    static readonly List<Touch> touches = [];
    static readonly List<InputEvent> late = [];
    static readonly List<InputEvent> now = [];
    static readonly HashSet<Key> held = [];
    static readonly HashSet<Key> pressed = [];
    static readonly SecondFinger second = new();
    static World? world;

    public static IReadOnlyList<Touch> Touches => touches;

    public static bool IsHeld(Key key) => held.Contains(key);

    /// <summary>Went down in this frame; a held key that repeats counts once.</summary>
    public static bool WasPressed(Key key) => pressed.Contains(key);

    /// <summary>The back key of a phone, Escape on a keyboard.</summary>
    public static bool BackPressed => WasPressed(Key.Escape);

    /// <summary>Degrees by which the right button was dragged up in this frame. To the sides it comes as two fingers that turn.</summary>
    public static float Tilt { get; private set; }

    /// <summary>Where the mouse is, pressed or not; nowhere before it has moved.</summary>
    public static Vector2? Mouse { get; private set; }

    /// <summary>Wheel notches in this frame that no list has taken, and where.</summary>
    public static (Vector2 Notches, Vector2 Position) Wheel { get; internal set; }

    /// <summary>Takes what has happened since the last frame. A finger that came and went in between stays for two frames.</summary>
    internal static void Read()
    {
        if (world != World.Current)
            Forget();
        var wheelLeft = Wheel;
        Age();
        Hand.Play();
        now.Clear();
        now.AddRange(late);
        late.Clear();
        InputFeed.TakeInto(now);
        foreach (var happened in now)
        {
            try
            {
                Take(happened);
            }
            catch (Exception error)
            {
                Faults.Report(error, TextEntry.Receiver, happened.Kind.ToString());
            }
        }
        second.Turn(wheelLeft);
    }

    static void Forget()
    {
        world = World.Current;
        touches.Clear();
        late.Clear();
        held.Clear();
        Wheel = default;
        second.Lift();
        TextEntry.Receiver = null;
    }

    static void Age()
    {
        pressed.Clear();
        (Wheel, Tilt) = (default, 0);
        touches.RemoveAll(static t => t.IsOver);
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Still, Delta = Vector2.Zero };
    }

    static void Take(in InputEvent e)
    {
        switch (e.Kind)
        {
            case <= InputKind.PointerLost:
                TakePointer(e);
                break;
            case InputKind.Wheel:
                Wheel = (Wheel.Notches + e.Delta, e.Position);
                break;
            case InputKind.KeyDown:
                var isNew = held.Add(e.Key);
                // Whoever is typed into has the keys to itself: Escape leaves the field, not the screen.
                if (TextEntry.Receiver is { } receiver)
                    receiver.OnKey(e.Key);
                else if (isNew && !e.Repeated)
                    pressed.Add(e.Key);
                break;
            case InputKind.KeyUp:
                held.Remove(e.Key);
                break;
            case InputKind.Text:
                TextEntry.Receiver?.OnText(e.Text);
                break;
            case InputKind.Composition:
                TextEntry.Receiver?.OnComposition(e.Text, e.Cursor);
                break;
            case InputKind.FocusLost:
                LetGo();
                break;
        }
    }

    static void TakePointer(in InputEvent e)
    {
        if (e.Pointer == InputFeed.RightMouse)
        {
            Tilt += second.Twist(e);
            return;
        }
        if (IsLate(e))
        {
            late.Add(e);
            return;
        }
        Point(e.Kind, e.Pointer, e.Position);
        if (e.Pointer != 0)
            return;
        Mouse = e.Position;
        second.Follow(e, IsHeld(Key.Control));
    }

    /// <summary>What follows the first or last sight of a finger waits for the next frame, so that each phase is seen.</summary>
    static bool IsLate(in InputEvent e)
    {
        foreach (var waiting in late)
            if (waiting.Pointer == e.Pointer && waiting.Kind <= InputKind.PointerLost)
                return true;
        var at = Find(e.Pointer);
        return at >= 0
            && (touches[at].IsOver || touches[at].Phase == TouchPhase.Began && e.Kind is InputKind.PointerUp or InputKind.PointerLost);
    }

    /// <summary>Puts a finger down, moves it or lifts it.</summary>
    internal static void Point(InputKind kind, long pointer, Vector2 position)
    {
        var at = Find(pointer);
        if (kind == InputKind.PointerDown && at < 0)
            touches.Add(new Touch(pointer, TouchPhase.Began, position, Vector2.Zero, position));
        if (at < 0)
            return;
        var touch = touches[at];
        var delta = touch.Delta + position - touch.Position;
        var phase = kind == InputKind.PointerUp ? TouchPhase.Ended
            : kind == InputKind.PointerLost ? TouchPhase.Cancelled
            : touch.Phase == TouchPhase.Began ? TouchPhase.Began
            : delta != Vector2.Zero ? TouchPhase.Moved : TouchPhase.Still;
        touches[at] = touch with { Phase = phase, Position = position, Delta = delta };
    }

    static int Find(long pointer)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Id == pointer)
                return i;
        return -1;
    }

    /// <summary>Whoever leaves the window lifts all fingers and keys without meaning it.</summary>
    static void LetGo()
    {
        held.Clear();
        late.Clear();
        second.Lift();
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Cancelled };
    }
}
