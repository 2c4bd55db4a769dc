using System.Numerics;

namespace Engine.UI;

/// <summary>
/// One finger's visit, from press to release; the same object comes with every event of it. Positions are screen
/// pixels. Whoever gets an event may hand it on to another handler by calling that one's method.
/// </summary>
public sealed class PointerEvent(long id, Vector2 position)
{
    public long Id { get; } = id;
    public Vector2 Position { get; internal set; } = position;
    public Vector2 Delta { get; internal set; }
    public Vector2 PressPosition { get; } = position;

    /// <summary>The topmost object under the finger now.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>Who took the press and will hear of the release.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>Who hears of the dragging. Set it when a drag begins to hand over the rest.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Whether the release may still count as a click.</summary>
    public bool CanClick { get; set; } = true;

    /// <summary>The finger is gone without having been lifted, into another window for instance: whatever it holds goes back.</summary>
    public bool IsLost { get; internal set; }

    /// <summary>Notches of the wheel, in wheel events only.</summary>
    public Vector2 Wheel { get; internal init; }

    /// <summary>
    /// A finger that slips on a button means it all the same. For whoever hears that
    /// a drag begins and has nothing better to do with it.
    /// </summary>
    /// <returns>Whether it is on one.</returns>
    public bool LeaveToButton(SceneObject dragged)
    {
        if (Dragged != dragged || Clicked.OrNull()?.Get<Button>() is null)
            return false;
        Dragged = Pressed;
        return true;
    }

    /// <summary>For whoever hears that the finger is lifted: what it has slipped onto takes the click.</summary>
    public void ClickWhereItIs() => Clicked = Pointers.TappedAt(Over);

    internal SceneObject? Clicked;

    /// <summary>The point of <see cref="Over"/> that the finger touches, in its own units.</summary>
    internal Vector2 Grip;
}
