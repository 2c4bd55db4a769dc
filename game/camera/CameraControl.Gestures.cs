namespace Mewkin2;

// What the player's fingers do to the view.
public sealed partial class CameraControl
{
    const float SpeedAtten = 0.85f;
    const float OnTapSpeedAtten = 0.4f;
    const float BounceAtten = 0.8f;

    /// <summary>In units; what is left of a pull beyond the edge is over then.</summary>
    const float LeastBounce = 0.001f;
    const float StopSpeed = 0.1f;
    const float FlickJudgeTime = 0.2f;
    const float FlickJudgeInchSpeed = 2;
    const float FlickToMoveSpeed = 15;

    // Of a finger, in pixels of a phone, and the degrees for each.
    const float DragMaxSpeed = 500;
    const float DragYToRotationX = -0.2f;
    const float DragXToRotationY = 0.2f;
    const float NoAttenuationTimeAfterFlick = 0.2f;

    readonly DragHistory history = new();
    Vector3 speed;
    bool isEnableTouching, isDrag, isDragStop, changeDragTouchCount, isFlick;
    bool isEnableDrag = true;
    double startTime;
    float noAttenuationTime;

    /// <summary>One finger turns the view instead of moving it.</summary>
    [NotSaved] public bool IsDragToRotation;

    [NotSaved] public bool IsEnableDragRotation = true;

    public bool IsEnableDrag
    {
        get => isEnableDrag;
        set
        {
            isEnableDrag = value;
            if (value)
                StopMove();
        }
    }

    static bool IsCollecting => ServiceLocator<IFacilityManager>.Instance?.IsCollectItemMode ?? false;

    /// <summary>The short way to a neighbouring island.</summary>
    EdgePull Pull => field ??= new EdgePull(this);

    public void CheckTouchEdgeLineSegment(EdgeLineSegment.Anchor anchor) => Pull.Offer(anchor);
    public void ProcessPullScreen(Vector2 delta) => Pull.Drag(delta);
    public void ResetPullMode() => Pull.Reset();
    public Task MoveArea() => Pull.MoveArea();

    public void StopMove()
    {
        RotationBounce = Vector2.Zero;
        isDrag = false;
        speed = Vector3.Zero;
    }

    public void DisableTouching()
    {
        isEnableTouching = false;
        Pull.GiveUp();
        StopMove();
    }

    public void ResetDragSpeed()
    {
        speed = Vector3.Zero;
        history.Restart(Vector2.Zero, 0);
    }

    public void OnTapDown(Vector2 position, SceneObject? target) => isEnableTouching = true;
    public void OnTapUp(Vector2 position, SceneObject? target) => isEnableTouching = false;

    public void OnBeginDrag(Vector2 position)
    {
        StopMove();
        history.Restart(position, Clock.Now);
        startTime = Clock.Now;
        (isDrag, isFlick, changeDragTouchCount) = (true, true, false);
    }

    /// <summary>Two fingers never flick.</summary>
    public void OnChangeDragTouchCount() => (changeDragTouchCount, isFlick) = (true, false);

    public void OnDrag(Vector2 position, Vector2 delta)
    {
        if (!isEnableTouching)
            return;
        ProcessPullScreen(delta);
        // Whatever comes in between, the next step that pans begins anew from the finger: nothing leaps.
        if (IsControlStop)
            isDragStop = true;
        else if (IsEnableDragRotation && IsDragToRotation)
        {
            if (!IsLocked(LockState.Rotate))
                AddRotation(new Vector2(delta.Y * DragYToRotationX, delta.X * DragXToRotationY) / Display.PhonePixel, isClamp: true);
            isDragStop = true;
        }
        else if (IsCollecting || !isEnableDrag || IsLocked(LockState.Move))
            isDragStop = true;
        else
            Pan(position);
    }

    /// <summary>The ground under the finger stays under it.</summary>
    void Pan(Vector2 position)
    {
        if (isDragStop)
        {
            isDragStop = false;
            OnBeginDrag(position);
        }
        if (!isDrag)
            return;
        if (changeDragTouchCount
            || Vector2.Distance(position, history.Position) > DragMaxSpeed * Display.PhonePixel * Math.Max(PhoneFrames.Passed, 1))
        {
            history.AddPrevData(position, Vector3.Zero, Clock.Now);
            changeDragTouchCount = false;
            return;
        }
        if (!GetWorldDelta(history.Position, position, out var moved))
            return;
        moved.Y = 0;
        var wanted = LookAtPosition - moved;
        var allowed = ClampInBoundsPosition(wanted);
        if (Vector3.DistanceSquared(allowed, wanted) > 0.00001f)
        {
            CameraAreaBounce = Math.Min(CameraAreaBounce + Vector3.Distance(allowed, wanted), MainProfile?.CameraAreaBounce ?? 0);
            allowed = ClampInBoundsPosition(wanted);
        }
        LookAtPosition = allowed;
        history.AddPrevData(position, moved, Clock.Now);
    }

    public void OnEndDrag(Vector2 position)
    {
        if (isDrag || Pull.IsPullMode)
            Pull.EndDrag();
        if (!IsCollecting && isEnableDrag && isDrag && !IsControlStop && isFlick && IsFastEnough(position))
        {
            var whole = history.WholeMove;
            AddSpeedByFlick(whole.Length() > 0.00001f ? Vector3.Normalize(whole) * history.PhoneStep : Vector3.Zero);
            noAttenuationTime = NoAttenuationTimeAfterFlick;
        }
        isDrag = false;
    }

    bool IsFastEnough(Vector2 position)
    {
        var inches = Vector2.Distance(history.OldestPosition, position) / Constant.ScreenDpi;
        return Clock.Now - startTime < FlickJudgeTime || inches >= FlickJudgeInchSpeed * (Clock.Now - history.OldestTime);
    }

    /// <param name="flickSpeed">How far the ground moved in the last step of a finger, in a frame of a phone.</param>
    public void AddSpeedByFlick(Vector3 flickSpeed)
    {
        speed = speed * OnTapSpeedAtten - flickSpeed * FlickToMoveSpeed;
        if (speed.Length() is var fast && fast > MaxSpeed)
            speed *= MaxSpeed / fast;
    }

    /// <summary>Lets the view glide by itself, in units a second.</summary>
    public void DragOnPlacement(Vector3 pos) => speed = pos;

    public void OnPinch(float delta)
    {
        if (!IsControlStop && isEnableTouching && ServiceLocator<IMapView>.Instance is not { IsMovingClouds: true })
            CurrentState?.OnPinch(delta);
    }

    public void ResetOverPinchIn() => CurrentState?.ResetOverPinchIn();

    public void OnMultiTouchRotation(float delta)
    {
        if (!IsControlStop && isEnableTouching)
            CurrentState?.OnMultiTouchRotation(delta);
    }

    /// <summary>The view glides on after a flick, first freely, then slower and slower; a resting finger brakes it.</summary>
    void Glide()
    {
        var isHeld = InputManager.I is { IsTap: true, IsDrag: false };
        noAttenuationTime = isHeld ? 0 : Math.Max(0, noAttenuationTime - Clock.Delta);
        if (noAttenuationTime > 0)
        {
            UpdateLookAtPosition();
            return;
        }
        // The way of many short frames is that of one frame on a phone, where the speed sinks before it counts.
        var keptEachFrame = isHeld ? OnTapSpeedAtten : SpeedAtten;
        var kept = PhoneFrames.Kept(keptEachFrame);
        var way = speed * (keptEachFrame * (1 - kept) / (1 - keptEachFrame) * Constant.GameFramePerSecond);
        speed *= kept;
        if (speed.Length() <= StopSpeed)
            (speed, way) = (Vector3.Zero, Vector3.Zero);
        MoveLookAt(way);
    }
}
