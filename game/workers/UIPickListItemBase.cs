using System.Collections;
using Engine.Input;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A cell of a sideways list whose icon can be taken out. A drag that begins sideways scrolls the list; one that begins
/// upwards picks the icon, which then follows the finger until it is dropped.
/// </summary>
public abstract partial class UIPickListItemBase
    : ScrollViewItemBase<UIPickListItemBase.Data>, IPointerDown, IPointerUp, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>The fastest that the picked icon swings sideways, in units of the layout a step.</summary>
    protected float dragSpeedMaxX = 100f;

    protected Data? data;
    protected ScrollView? scrollView;
    protected float dragSpeedX;

    /// <summary>The cell's size when it was made.</summary>
    protected Vector2 defaultSize;

    /// <summary>The icon is out of the list.</summary>
    protected bool isPickupNow;

    /// <summary>The finger has moved a pick; whoever needs it anew each frame clears it.</summary>
    protected bool isDragThisFrame;

    Transform? dragTargetDefaultParent;
    int defaultDragTargetHierarchyIdx;
    Vector2 dragTargetDefaultIcnPos, startDragPos;
    float prevPointerX;

    /// <summary>Whether the drag moves the list or picks the icon; none until its direction is clear.</summary>
    bool? isDraggingScroll;

    bool isPicking, isDragging;
    PointerEvent? dragEventData;
    Routine? pointerLongDownRoutine;

    /// <summary>Tells that the icon is about to leave the list, or no longer.</summary>
    public event Action<bool>? OnPicking;

    public bool IsPicking
    {
        get => isPicking;
        protected set
        {
            isPicking = value;
            OnPicking?.Invoke(value);
        }
    }

    protected abstract bool UpdateDataImpl(Data? data);

    /// <summary>What leaves the list; none for cells that only report.</summary>
    protected virtual SceneObject? DragTarget => null;

    /// <summary>From the finger to the icon, in units of the layout.</summary>
    protected virtual Vector2 DragOffset => new(0, 150);

    protected virtual bool CanPickUpImpl(Vector2 position) => true;
    protected virtual void OnPickPrevImpl(PointerEvent e) { }
    protected virtual void OnPickImpl(PointerEvent e) { }
    protected virtual void OnPickDragImpl(PointerEvent e) { }
    protected virtual void OnDropImpl(PointerEvent e) { }
    protected virtual void OnEndDragImpl(PointerEvent e) { }

    public sealed override bool UpdateData(Data? data)
    {
        this.data = data;
        return UpdateDataImpl(data);
    }

    protected override void OnCreate()
    {
        defaultSize = RectTransform.Size;
        dragTargetDefaultParent = DragTarget?.Transform.Parent;
        defaultDragTargetHierarchyIdx = DragTarget?.Transform.SiblingIndex ?? 0;
        scrollView = Owner.FindInParents<ScrollView>(inactive: true);
    }

    protected override void OnUpdate()
    {
        if (PlayerInput.Touches.Count > 1)
            return;
        if (PlayerInput.Touches is [var touch] && isPickupNow && data is { IsMoveCameraOnDrag: true })
            UIPlacement.MoveCameraOnDrag(touch.Position);
        // A pick ends with the touch, even if nobody tells of the drag's end.
        if (PlayerInput.Touches.Count == 0 && isPickupNow && dragEventData is { } last)
            OnEndDrag(last);
    }

    /// <summary>Puts the dragged icon back into its cell.</summary>
    public virtual void ResetIcon()
    {
        if (DragTarget?.Transform is not { } icon)
            return;
        icon.SetParent(dragTargetDefaultParent, keepWorld: false);
        icon.SiblingIndex = defaultDragTargetHierarchyIdx;
        icon.LocalPosition = dragTargetDefaultIcnPos.ToVector3();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (data is null || !CanPickUpImpl(e.Position) || data.CanBeginDrag?.Invoke() == false)
            return;
        // The cell moves along with the finger, which would lift on it as after a tap.
        e.CanClick = false;
        data.OnBeginDrag?.Invoke(e, this);
        (isDragging, startDragPos, prevPointerX) = (true, e.Position, e.Position.X);
        dragTargetDefaultIcnPos = DragTarget?.Transform.LocalPosition.ToVector2() ?? default;
        IsPicking = false;
        (isPickupNow, isDraggingScroll) = (false, null);
        scrollView?.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        dragEventData = e;
        isDraggingScroll ??= Decide(Vector2.Abs(e.Position - startDragPos));
        isDragThisFrame = isDraggingScroll == false && data is not null && isDragging;
        if (isDraggingScroll == true)
            scrollView?.OnDrag(e);
        else if (isDragThisFrame)
            DragIcon(data!, e);
    }

    static bool? Decide(Vector2 way) => way.X == way.Y ? null : way.X > way.Y;

    void DragIcon(Data data, PointerEvent e)
    {
        var unit = Canvas.ScaleAt(Transform);
        if (!isPicking)
            IsPicking = CanPickUpImpl(e.Position) && Vector2.Distance(startDragPos, e.Position) > data.PickUpStartThreshold * unit;
        if (isPicking)
        {
            if (!isPickupNow)
                Pick(data, e);
            if (data.isEnableTargetDrag && DragTarget is { } target)
                target.Transform.Position = (Canvas.FromScreen(target.Transform, e.Position) + DragOffset * unit).ToVector3();
            data.OnDrag?.Invoke(e);
            OnPickDragImpl(e);
        }
        dragSpeedX = Math.Clamp(dragSpeedX + (e.Position.X - prevPointerX) / unit, -dragSpeedMaxX, dragSpeedMaxX);
        prevPointerX = e.Position.X;
    }

    void Pick(Data data, PointerEvent e)
    {
        isPickupNow = true;
        OnPickPrevImpl(e);
        if (data.DraggedIconParent is { } parent)
            DragTarget?.Transform.SetParent(parent);
        OnPickImpl(e);
        data.OnPick?.Invoke(this, e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        var (wasDragging, wasOut) = (isDragging, isPickupNow);
        (isDragging, isPickupNow) = (false, false);
        if (isDraggingScroll == true)
        {
            isDraggingScroll = null;
            scrollView?.OnEndDrag(e);
            return;
        }
        // The list took the beginning, too.
        scrollView?.OnEndDrag(e);
        if (wasOut)
        {
            OnDropImpl(e);
            data?.OnDrop?.Invoke(this);
        }
        IsPicking = false;
        if (!wasDragging)
            return;
        OnEndDragImpl(e);
        data?.OnEndDrag?.Invoke(e);
    }

    public void OnPointerDown(PointerEvent e)
    {
        data?.OnPointerDown?.Invoke(this);
        ResetPointerLongDown();
        pointerLongDownRoutine = StartRoutine(WaitForLongPress(data?.LongPressedTime ?? 0f));
    }

    IEnumerator WaitForLongPress(float time)
    {
        for (var pressedTime = 0f; pressedTime < time; pressedTime += Time.deltaTime)
        {
            yield return null;
            if (isDragging)
                yield break;
        }
        data?.OnPointerLongDown?.Invoke(this);
    }

    public void OnPointerClick(PointerEvent e)
    {
        data?.OnPointerClick?.Invoke(this);
        ResetPointerLongDown();
    }

    public void OnPointerUp(PointerEvent e)
    {
        ResetPointerLongDown();
        data?.OnPointerUp?.Invoke(this);
    }

    /// <summary>The press no longer counts as a long one.</summary>
    public void ResetPointerLongDown()
    {
        pointerLongDownRoutine?.Stop();
        pointerLongDownRoutine = null;
    }
}
