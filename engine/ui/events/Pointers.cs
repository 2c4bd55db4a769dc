using System.Numerics;
using Engine.Input;

namespace Engine.UI;

/// <summary>Turns the frame's touches into events for the objects under them.</summary>
sealed class Pointers
{
    /// <summary>How far a finger moves before it drags, as a part of the screen's height.</summary>
    const float DragStart = 0.01f;

    /// <summary>Nobody taps without moving a little: what takes taps waits so much longer before the finger drags.</summary>
    const float TapDrift = 0.014f;

    /// <summary>The same where the list below it has no way to go.</summary>
    const float IdleDrift = 0.03f;

    readonly List<PointerEvent> active = [];
    Vector2? mouse;

    public void Run()
    {
        var touches = PlayerInput.Touches;
        for (var i = 0; i < touches.Count; i++)
        {
            var touch = touches[i];
            if (touch.Phase == TouchPhase.Began)
                Press(touch);
            else if (Find(touch.Id) is { } e)
                Follow(e, touch);
        }
        if (PlayerInput.Wheel.Notches != Vector2.Zero)
            Turn(PlayerInput.Wheel.Notches, PlayerInput.Wheel.Position);
        if (mouse == PlayerInput.Mouse)
            return;
        mouse = PlayerInput.Mouse;
        TextEntry.IsPointedAt = mouse is { } place && HandlerAt<ITextReceiver>(Touchables.At(place)?.Owner) is not null;
    }

    PointerEvent? Find(long id)
    {
        foreach (var e in active)
            if (e.Id == id)
                return e;
        return null;
    }

    void Press(in Touch touch)
    {
        var isLent = touch.Id < 0;
        if (isLent && HandlerAt<ITwoFingers>(Touchables.At(touch.Position)?.Owner) is null)
            return;
        var e = new PointerEvent(touch.Id, touch.Position) { CanClick = !isLent };
        active.Add(e);
        var hit = Feel(e);
        if (!isLent)
            TapLog.Begin(hit);
        // An input field ends its editing before anything else hears of the press.
        Focus.LeaveFor(hit);
        MoveOver(e, hit);
        e.Clicked = HandlerAt<IPointerClick>(hit);
        e.Dragged = HandlerAt<IDrag>(hit);
        e.Pressed = HandlerAt<IPointerDown>(hit) ?? e.Clicked;
        TapLog.Refuses(e.Pressed is null);
        if (!isLent && TapLog.Refuses(QuickTaps.IsSecond(e.Position, TappedAt(hit))))
        {
            // It may still become a drag.
            e.CanClick = false;
            if (e.Pressed != e.Dragged)
                e.Pressed = null;
        }
        Send<IPointerDown>(e.Pressed, e, static (h, e) => h.OnPointerDown(e));
    }

    void Follow(PointerEvent e, in Touch touch)
    {
        (e.Position, e.Delta) = (touch.Position, touch.Delta);
        if (touch.Phase != TouchPhase.Cancelled && touch.Delta != Vector2.Zero)
        {
            MoveOver(e, Feel(e));
            Drag(e);
        }
        else if (touch.Phase == TouchPhase.Ended && e.Over is { Transform: RectTransform held } && held.IsAlive())
        {
            // What gives way under a resting finger is still touched, but not what something has covered meanwhile.
            var grip = Canvas.ToScreen(held, held.TransformPoint(new Vector3(e.Grip, 0)));
            MoveOver(e, Touchables.At(grip)?.Owner);
        }
        if (touch.IsOver)
            Release(e, touch.Phase == TouchPhase.Ended);
    }

    static SceneObject? Feel(PointerEvent e)
    {
        if (Touchables.At(e.Position) is not { } hit)
            return null;
        e.Grip = hit.Rect.ToLocal(Canvas.FromScreen(hit.Transform, e.Position));
        return hit.Owner;
    }

    void Drag(PointerEvent e)
    {
        if (!e.IsDragging)
        {
            if (e.Dragged is null || !HasLeftPlace(e))
                return;
            e.IsDragging = true;
            Send<IBeginDrag>(e.Dragged, e, static (h, e) => h.OnBeginDrag(e));
        }
        if (e.Pressed != e.Dragged && e.Pressed is not null)
        {
            // The finger drags something else now, a list for instance: the button under it lets go.
            e.CanClick = false;
            Send<IPointerUp>(e.Pressed, e, static (h, e) => h.OnPointerUp(e));
            e.Pressed = null;
        }
        Send<IDrag>(e.Dragged, e, static (h, e) => h.OnDrag(e));
    }

    static bool HasLeftPlace(PointerEvent e)
    {
        var way = e.Position - e.PressPosition;
        var drift = e.Clicked is null ? DragStart : e.Dragged.OrNull()?.Get<ScrollRect>()?.CanFollow(way) == false ? IdleDrift : TapDrift;
        return way.Length() >= drift * Display.Size.Y;
    }

    void Release(PointerEvent e, bool byWill)
    {
        active.Remove(e);
        (e.CanClick, e.IsLost) = (e.CanClick && byWill, !byWill);
        if (e.CanClick && !e.IsDragging)
            QuickTaps.Note(e.Position, TappedAt(e.Over));
        Send<IPointerUp>(e.Pressed, e, static (h, e) => h.OnPointerUp(e));
        if (e.Clicked is not null && !TapLog.Refuses(!e.CanClick) && !TapLog.Refuses(HandlerAt<IPointerClick>(e.Over) != e.Clicked))
            Send<IPointerClick>(e.Clicked, e, static (h, e) => h.OnPointerClick(e));
        if (e.IsDragging)
        {
            if (byWill)
                Send<IDrop>(HandlerAt<IDrop>(e.Over), e, static (h, e) => h.OnDrop(e));
            e.IsDragging = false;
            Send<IEndDrag>(e.Dragged, e, static (h, e) => h.OnEndDrag(e));
        }
        MoveOver(e, null);
        TapLog.End();
    }

    static void Turn(Vector2 notches, Vector2 position)
    {
        var e = new PointerEvent(-4, position) { Wheel = notches, Over = Touchables.At(position)?.Owner };
        if (HandlerAt<IWheel>(e.Over) is not { } handler)
            return;
        PlayerInput.Wheel = default;
        Send<IWheel>(handler, e, static (h, e) => h.OnWheel(e));
    }

    /// <summary>Tells the objects that the finger left and those that it reached; what holds both hears nothing.</summary>
    static void MoveOver(PointerEvent e, SceneObject? now)
    {
        var before = e.Over;
        if (before == now)
            return;
        e.Over = now;
        for (var t = before.OrNull()?.Transform; t is not null && !Holds(t, now); t = t.Parent)
            Send<IPointerExit>(t.Owner, e, static (h, e) => h.OnPointerExit(e));
        for (var t = now?.Transform; t is not null && !Holds(t, before); t = t.Parent)
            Send<IPointerEnter>(t.Owner, e, static (h, e) => h.OnPointerEnter(e));
    }

    static bool Holds(Transform outer, SceneObject? inner) => inner.IsAlive() && inner.Transform.IsChildOf(outer);

    /// <summary>Who answers a tap on the object.</summary>
    internal static SceneObject? TappedAt(SceneObject? hit) => HandlerAt<IPointerClick>(hit) ?? HandlerAt<IPointerDown>(hit);

    /// <summary>The nearest object upwards that can take the event.</summary>
    static SceneObject? HandlerAt<T>(SceneObject? from) where T : class
    {
        for (var t = from.OrNull()?.Transform; t is not null; t = t.Parent)
        {
            var components = t.Owner.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].ActiveAndEnabled)
                    return t.Owner;
        }
        return null;
    }

    static void Send<T>(SceneObject? to, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (!to.IsAlive())
            return;
        var components = to.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !components[i].ActiveAndEnabled)
                continue;
            try
            {
                call(handler, e);
            }
            catch (Exception error)
            {
                Faults.Report(error, components[i], typeof(T).Name);
            }
        }
    }
}
