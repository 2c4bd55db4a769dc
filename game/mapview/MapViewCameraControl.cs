using Engine.Rendering;

namespace Mewkin2;

/// <summary>Moves the camera over the map: by the player's fingers, a little beyond the edge and back, and close to an island.</summary>
public sealed class MapViewCameraControl(Camera camera)
{
    const float SpeedAtten = 0.85f, OnTapSpeedAtten = 0.4f;
    const float FlickJudgeTime = 0.2f, FlickJudgeInchSpeed = 2f;
    const float MinAdjustDistance = 0.01f, Bounce = 1f, BounceSpeed = 0.2f, Tiny = 0.00001f;

    /// <summary>Width to height of the picture that the map is made for.</summary>
    const float UsualShape = 9f / 16f;

    public float MaxSpeed = 45, PinchToDistance = 0.17f;

    readonly DragHistory history = new();
    readonly Transform target = camera.Transform;
    MapViewProfile profile = new();
    Vector2 tutorialShift, window;
    Vector3 speed;
    double startTime;
    bool changeDragTouchCount, isFlick, isUpdate = true, isBounce, isDrag;
    Tween? zoom;

    public void Init(MapViewProfile profile)
    {
        this.profile = profile;
        InputManager.OnBeginDragGlobal += OnBeginDrag;
        InputManager.OnDragGlobal += OnDrag;
        InputManager.OnEndDragGlobal += OnEndDrag;
        InputManager.OnChangeDragTouchCountGlobal += OnChangeDragTouchCount;
        InputManager.OnPinchGlobal += OnPinch;
    }

    public void Clean()
    {
        InputManager.OnBeginDragGlobal -= OnBeginDrag;
        InputManager.OnDragGlobal -= OnDrag;
        InputManager.OnEndDragGlobal -= OnEndDrag;
        InputManager.OnChangeDragTouchCountGlobal -= OnChangeDragTouchCount;
        InputManager.OnPinchGlobal -= OnPinch;
    }

    /// <summary>At its usual distance, wherever it looks. The shift for the lesson never adds up.</summary>
    public void Reset()
    {
        zoom?.Kill();
        var shift = ServiceLocator<ITutorials>.Instance is { IsTutorial: true } ? profile.TutorialCameraPosOffset : Vector2.Zero;
        Move(shift - tutorialShift);
        tutorialShift = shift;
        target.LocalPosition = target.LocalPosition with { Z = profile.InitDistance };
        // A picture slimmer than usual would cut off the islands at its sides.
        var farther = Math.Max(0f, UsualShape * camera.PixelSize.Y / camera.PixelSize.X - 1f) * SeaDepth;
        target.LocalPosition = target.LocalPosition with { Z = Math.Max(profile.MinDistance, profile.InitDistance - farther) };
        (isUpdate, speed, window) = (true, Vector3.Zero, camera.PixelSize);
    }

    /// <summary>Before the middle of the map.</summary>
    public void Center()
    {
        target.LocalPosition = new Vector3(tutorialShift, 0);
        Reset();
    }

    float SeaDepth => target.InverseTransformPoint((profile.MinRangePos + profile.MaxRangePos) / 2f).Z;

    bool IsMoving => camera.Enabled && isUpdate;

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        if (!IsMoving)
            return;
        if (isFlick)
        {
            speed *= PhoneFrames.Kept(InputManager.I is { IsTap: true, IsDrag: false } ? OnTapSpeedAtten : SpeedAtten);
            target.LocalPosition += speed * Time.deltaTime;
            return;
        }
        // A finger moves it only by what it has done since the last frame, however long that was.
        target.LocalPosition += speed * Constant.GameFramePerSecond;
        speed = Vector3.Zero;
    }

    /// <summary>Keeps the view on the map.</summary>
    public void LateUpdate()
    {
        if (!IsMoving)
            return;
        // A wide window has moved it aside, where a narrow one would cut off an island.
        if (window != camera.PixelSize)
            Center();
        var (low, high) = (target.InverseTransformPoint(profile.MinRangePos), target.InverseTransformPoint(profile.MaxRangePos));
        var seenLow = ConvertScreenPosToWoridPosInverse(Vector2.Zero, low.Z);
        var seenHigh = ConvertScreenPosToWoridPosInverse(camera.PixelSize, high.Z);
        var over = new Vector3(Over(seenLow.X - low.X, seenHigh.X - high.X), Over(seenLow.Y - low.Y, seenHigh.Y - high.Y), 0);
        target.LocalPosition -= over;
        if (over != Vector3.Zero)
            speed = Vector3.Zero;
        else
            isBounce = false;
    }

    /// <summary>How far to go back. A view wider than the map shows its middle.</summary>
    /// <param name="low">Negative where the view's lower edge lies beyond the map's.</param>
    /// <param name="high">Positive where its upper edge does.</param>
    float Over(float low, float high)
    {
        var allowance = isDrag ? Bounce : 0f;
        var over = high >= low ? (low + high) / 2f : Math.Max(0f, high - allowance) + Math.Min(0f, low + allowance);
        if (MathF.Abs(over) <= MinAdjustDistance)
            return 0f;
        var most = BounceSpeed * PhoneFrames.Passed;
        return isBounce ? Math.Clamp(over, -most, most) : over;
    }

    /// <summary>What lies under a point of the screen at that depth, as the camera sees it.</summary>
    Vector3 ConvertScreenPosToWoridPosInverse(Vector2 screen, float depth)
    {
        var ray = camera.ScreenRay(screen);
        var (from, to) = (target.InverseTransformPoint(ray.Origin), target.InverseTransformPoint(ray.Origin + ray.Direction));
        var way = to - from;
        return from + way * ((depth - from.Z) / way.Z);
    }

    public void OnBeginDrag(Vector2 position)
    {
        // While it springs back, nothing pulls.
        if (isBounce)
            return;
        changeDragTouchCount = false;
        isFlick = false;
        isDrag = true;
        speed = Vector3.Zero;
        startTime = Clock.Now;
        history.Restart(position, Clock.Now);
    }

    public void OnDrag(Vector2 position, Vector2 delta)
    {
        if (changeDragTouchCount)
        {
            changeDragTouchCount = false;
            return;
        }
        if (!isDrag)
            return;
        // The sea stays under the finger.
        var pixel = 2f * SeaDepth * MathF.Tan(camera.FieldOfView * Angles.ToRadians / 2f) / camera.PixelSize.Y;
        var way = new Vector3(history.Position - position, 0) * pixel;
        speed += way / Constant.GameFramePerSecond;
        history.AddPrevData(position, way, Clock.Now);
    }

    public void OnEndDrag(Vector2 position)
    {
        if (!isDrag)
            return;
        var inches = Vector2.Distance(history.OldestPosition, position) / Constant.ScreenDpi;
        if (Clock.Now - startTime < FlickJudgeTime || inches >= FlickJudgeInchSpeed * (Clock.Now - history.OldestTime))
        {
            isFlick = true;
            var whole = history.WholeMove;
            speed = whole.Length() > Tiny
                ? Vector3.Normalize(whole) * Math.Min(history.PhoneStep / Constant.GameFramePerSecond, MaxSpeed)
                : Vector3.Zero;
        }
        (isBounce, isDrag) = (true, false);
    }

    public void OnPinch(float delta)
        => target.LocalPosition = target.LocalPosition with
        {
            Z = Math.Clamp(target.LocalPosition.Z - delta * PinchToDistance, profile.MinDistance, profile.MaxDistance),
        };

    public void OnChangeDragTouchCount() => changeDragTouchCount = true;

    /// <summary>Close to a place, where it stays until the next reset.</summary>
    public void Zoom(Vector3 place)
    {
        isUpdate = false;
        var (from, seen) = (target.LocalPosition, target.InverseTransformPoint(place));
        var to = new Vector3(from.X + seen.X, from.Y + seen.Y, profile.ZoomInDistance);
        zoom?.Kill();
        if (Vector3.Distance(from, to) > Tiny)
            zoom = Tweens.FromTo(0f, 1f, profile.ZoomInTime, share => target.LocalPosition = Vector3.Lerp(from, to, share))
                .Ease(profile.ZoomInEase).EndWith(target);
    }

    public void Move(Vector2 offset) => target.LocalPosition += new Vector3(offset, 0);
}
