namespace Mewkin2;

// The object follows the finger from cell to cell.
public sealed partial class DecoMoveControl
{
    /// <summary>What is left each frame of the way to the cells.</summary>
    const float Lag = 0.5f;

    /// <summary>How far above the finger the object is held, so that it can be seen. In inches.</summary>
    public float Offset_DragIcon = 0.19f;

    /// <summary>How high it hops on its way from cell to cell.</summary>
    public Vector3 Offset_DragDeco = new(0, 0.35f, 0);

    /// <summary>The finger that took it up or moves it, as long as it stays on the screen.</summary>
    long? holder;

    Vector3 goal;
    Vector2 finger, fingerOffset;

    /// <summary>A finger holds it.</summary>
    public bool IsMoveDrag { get; private set; }

    public void StartDrag() => StartDrag(new Vector2(0, Offset_DragIcon * Constant.ScreenDpi));

    /// <param name="offset">From the finger to what it holds, on the screen.</param>
    public void StartDrag(Vector2 offset)
    {
        if (!IsMoveMode)
            return;
        IsMoveDrag = true;
        holder = InputManager.FirstFinger;
        finger = InputManager.GetTouchPosition();
        fingerOffset = offset;
        LetCameraFollowFingers(false);
        Buttons?.ChangeShowButtons(false);
    }

    /// <summary>Near an edge the buttons would lie over it.</summary>
    void Drop()
    {
        EndDrag();
        if (moveTarget.IsAlive() && CameraManager.IsValid)
            CameraManager.I.Control.BringIntoView(moveTarget);
    }

    void EndDrag()
    {
        IsMoveDrag = false;
        LetCameraFollowFingers(true);
        Buttons?.ChangeShowButtons(true);
    }

    static UIEditButtons? Buttons => GameUI.IsValid ? GameUI.I.editButtons.OrNull() : null;

    static void LetCameraFollowFingers(bool isEnabled)
    {
        if (!CameraManager.IsValid)
            return;
        CameraManager.I.Control.IsEnableDrag = isEnabled;
        CameraManager.I.Control.IsEnableDragRotation = isEnabled;
    }

    void OnDrag(Vector2 position, Vector2 delta)
    {
        if (!IsMoveMode)
            return;
        if (!IsMoveDrag && holder is not null)
            StartDrag();
    }

    /// <summary>Each frame.</summary>
    public void Update()
    {
        // A second finger that turned the view may stay behind: the object doesn't leap to it.
        if (!InputManager.IsTouching || holder is { } first && first != InputManager.FirstFinger)
        {
            holder = null;
            if (IsMoveDrag)
                Drop();
        }
        if (!IsMoveDrag || !IsMoveMode)
            return;
        // A finger that came from the shelf sends no drags to the field.
        finger = InputManager.GetTouchPosition();
        UIPlacement.MoveCameraOnDrag(finger);
        OnMovePos(finger + fingerOffset);
    }

    /// <summary>After everything else has moved.</summary>
    public void LateUpdate()
    {
        if (!moveTarget.IsAlive() || moveTarget.CachedTransform.Position == goal)
            return;
        var place = Vector3.Lerp(goal, moveTarget.CachedTransform.Position, PhoneFrames.Kept(Lag));
        moveTarget.CachedTransform.Position = Vector3.DistanceSquared(place, goal) < 1e-5f ? goal : place;
        moveTarget.OnMovePos(place);
    }

    /// <summary>Takes the cells below a place of the screen, in whichever park is nearest.</summary>
    void OnMovePos(Vector2 screen)
    {
        var ground = Vector3.Zero;
        if (!CameraManager.I.Get3DPositionFromScreen(screen, ref ground, 1 << LayerDefine.FieldDragTarget))
            return;
        if (SearchNearParkGrid.GetNearParkGridData(ground, Place.Size, moveTarget!.GridMoveValue) is not { } next
            || next.Park == Park && next.Start == start)
            return;
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
        UpdateTargetPos(next.Park, next.Start, Offset_DragDeco);
    }

    /// <summary>After the object has turned by a quarter: it takes the cells that fit it then. Four turns bring it back.</summary>
    public void FixedRotateDecoGrid()
    {
        if (moveTarget is not { } target)
            return;
        var (step, size) = (target.GridMoveValue, Place.Size);
        // Half of what is longer now than before is on either side, in whole steps.
        var shift = (Math.Abs(size.X - size.Y) / 2 / step) * step * Math.Sign(size.X - size.Y);
        var wished = new Vector2Int(start.X - shift, start.Y + shift);
        var fitting = new Vector2Int(Math.Clamp(wished.X, 0, Park!.Width - size.X), Math.Clamp(wished.Y, 0, Park.Height - size.Y));
        UpdateTargetPos(Park, fitting, default);
    }

    void UpdateTargetPos(ParkControl park, Vector2Int cell, Vector3 lift)
    {
        var target = moveTarget!;
        Park = park;
        start = cell;
        goal = Place.PlaceAt(park, cell);
        HasMoved = true;
        target.CachedTransform.Position += lift;
        UpdateAvailable();
        target.MoveTo(park.Grid.Get(cell)!);
    }

    /// <summary>Looks anew whether the object may stay where it is held.</summary>
    public void UpdateAvailable()
    {
        if (moveTarget is not { } target)
            return;
        var isAvailable = IsAvailable();
        Place.UpdateGrid(Park!, start, isAvailable, isMoveStart: false);
        Place.IsAvailableMovePos = isAvailable;
        overrideGridControl.ShowOverrideGrid(target, Park!, start);
    }

    public bool IsAvailable() => Park!.Grid.IsAvailable(start, moveTarget!);
}
