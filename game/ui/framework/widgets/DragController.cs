/*
 * Passes the engine's begin, move and end calls of a drag on to listeners. The base class hands
 * each one to a delegate field that code fills; the subclass first invokes the event bound in the
 * layout and then calls the base, so layout listeners run before code callbacks.
 */
using Engine.UI;

/// <summary>Tells code of drags on its object.</summary>
public class DragControllerChild : Component, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>
    /// Plain fields, not events: += joins the callbacks already there, while = replaces them.
    /// </summary>
    [NotSaved] public Action<PointerEvent>? OnBeginDragAction;
    [NotSaved] public Action<PointerEvent>? OnDragAction;
    [NotSaved] public Action<PointerEvent>? OnEndDragAction;

    public virtual void OnBeginDrag(PointerEvent e) => OnBeginDragAction?.Invoke(e);
    public virtual void OnDrag(PointerEvent e) => OnDragAction?.Invoke(e);
    public virtual void OnEndDrag(PointerEvent e) => OnEndDragAction?.Invoke(e);
}

/// <summary>Also runs what the layout binds to a drag.</summary>
public sealed class DragController : DragControllerChild
{
    public SavedEvent<PointerEvent> BeginDrag = new();
    public SavedEvent<PointerEvent> Drag = new();
    public SavedEvent<PointerEvent> EndDrag = new();

    public override void OnBeginDrag(PointerEvent e)
    {
        BeginDrag.Invoke(e);
        base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        Drag.Invoke(e);
        base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        EndDrag.Invoke(e);
        base.OnEndDrag(e);
    }
}
