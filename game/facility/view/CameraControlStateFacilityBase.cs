using ViewModeType = Mewkin2.FacilityViewScene.ViewModeType;

namespace Mewkin2;

/// <summary>
/// What looking into a house and onto a field have in common: what is around blurs,
/// and afterwards the camera goes back to where it was.
/// </summary>
public abstract class CameraControlStateFacilityBase : CameraControlStateBase, IFacilityViewCamera
{
    /// <summary>
    /// How far to the left of the middle a house stands in windows wider than high,
    /// where its screen lies at the right; the edge is 1.
    /// </summary>
    const float WideAside = 0.42f;

    IDisposable? control;
    Vector3 prevLookAtPosition;
    Vector2 window;
    float prevFOV;

    protected float prevDistance;
    protected Vector3 prevRotation;

    /// <summary>From which side the player looked at the island; only looking around turns the camera away from there.</summary>
    protected float prevRotationY;

    protected float zoomInTime, zoomOutTime;
    protected Ease zoomInEase, zoomOutEase;

    protected CameraControlProfileFacilityView View => (CameraControlProfileFacilityView)Profile;

    public override bool IsUpdateDistanceToRotationX => false;
    public override bool IsUpdatedWhileStopped => true;

    /// <summary>The camera is on its way there.</summary>
    public bool IsZooming { get; protected set; }

    /// <summary>While the camera moves, still the one that it comes from.</summary>
    public ViewModeType CurrentViewModeType { get; protected set; } = ViewModeType.Max;

    public abstract Vector3? FixedOffset { get; set; }

    /// <summary>False lets the camera stay where it is when the mode ends. It counts for one time.</summary>
    public bool IsNeedFinishZoomOut { get; set; } = true;

    /// <summary>Whether what is around blurs for a screen; none leaves it as it is.</summary>
    protected virtual bool? IsBlurredFor(ViewModeType mode) => true;

    public abstract void MoveAndLook(Action? onComplete, ViewModeType nextViewModeType, bool isSkip);

    public override void Start()
    {
        Hold();
        (CurrentViewModeType, IsNeedFinishZoomOut) = (ViewModeType.Max, true);
        (prevLookAtPosition, prevDistance, prevRotation) = (Owner.LookAtPosition, Owner.Distance, Owner.CachedTransform.LocalEuler);
        var camera = CameraManager.I;
        (prevRotationY, prevFOV, window) = (Owner.RotationEulerY, camera.Main.fieldOfView, Display.Size);
        zoomInTime = camera.FacilityView_ZoomInDuration;
        zoomOutTime = camera.FacilityView_ZoomOutDuration;
        zoomInEase = camera.FacilityView_ZoomInEase;
        zoomOutEase = camera.FacilityView_ZoomOutEase;
    }

    /// <summary>In a window of another shape, the screen leaves another place for the house.</summary>
    protected override void OnUpdate()
    {
        if (window == Display.Size || CurrentViewModeType is not (ViewModeType.Default or ViewModeType.AssignView)
            || CommonUI.I.Shield.IsFilled)
            return;
        window = Display.Size;
        MoveAndLook(null, CurrentViewModeType, isSkip: true);
    }

    /// <summary>The player's gestures move nothing.</summary>
    protected void Hold() => control ??= Owner.StopControl();

    protected void Release()
    {
        control?.Dispose();
        control = null;
    }

    /// <summary>Looks at nothing but the house, or at everything again.</summary>
    protected void Focus(bool isIn)
    {
        // What is looked at stands at a height of its own.
        Owner.IsLandHeightCorrect = !isIn;
        var (camera, near, far) = (CameraManager.I, Profile.FarFOV, prevFOV);
        var (duration, ease) = isIn ? (zoomInTime, zoomInEase) : (zoomOutTime, zoomOutEase);
        Blur(isIn && IsBlurredFor(ViewModeType.Default) == true, duration, ease);
        Tweens.FromTo(0f, 1f, duration, t =>
        {
            var weight = isIn ? t : 1f - t;
            camera.Main.fieldOfView = float.Lerp(far, near, weight);
            if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
                effects.DOFWeight = 1f - weight;
        }).Ease(ease).EndWith(camera);
    }

    /// <summary>The player's eye is led to the middle of the picture.</summary>
    protected void BlurFor(ViewModeType mode)
    {
        if (IsBlurredFor(mode) is { } isBlurred)
            Blur(isBlurred, zoomInTime, zoomInEase);
    }

    static void Blur(bool isBlurred, float duration, Ease ease)
    {
        if (CameraManager.I.GamePostEffect is { } look)
            Tweens.FromTo(look.FacilityFocusModeWeight, isBlurred ? 1f : 0f, duration, weight => look.FacilityFocusModeWeight = weight)
                .Ease(ease).EndWith(look);
    }

    /// <summary>For each unit that the camera is away. None where the screen lies below.</summary>
    protected float AsideFor(ViewModeType mode)
        => mode is ViewModeType.Default or ViewModeType.AssignView && Display.IsWide
            ? WideAside * Display.Size.X / Display.Size.Y * MathF.Tan(Profile.FarFOV * 0.5f * Angles.ToRadians) : 0f;

    /// <summary>The camera looks so far beside the house, and the ears stay there.</summary>
    protected static void ListenBeside(Vector3 shift) => CameraManager.GetInstance()?.AudioListenerFollowLookAt?.LookAtOffset = -shift;

    /// <summary>Face to face with the Mewkin that builds the house higher.</summary>
    public async Task MoveAndLookLeveupBuild(Transform workerPos, Action? onComplete = null)
    {
        Hold();
        BlurFor(ViewModeType.ReserveBuild);
        if (Owner.MoveLookAtAndDistanceAndRotate(
            workerPos.Position + View.ReserveBuildCameraOffset, View.ReserveBuildCameraDistance, View.ReserveBuildCameraRotateX,
            (workerPos.Euler.Y + 180f) % 360f, zoomInTime, zoomInEase) is { } journey)
            await journey;
        CurrentViewModeType = ViewModeType.ReserveBuild;
        onComplete?.Invoke();
    }

    protected async Task CameraZoomOut()
    {
        Owner.RotationEulerY = prevRotationY;
        Focus(isIn: false);
        if (Owner.MoveLookAtAndDistanceAndRotate(
            prevLookAtPosition, prevDistance, prevRotation.X, prevRotation.Y, zoomOutTime, zoomOutEase) is { } journey)
            await journey;
    }

    /// <summary>Somebody else leads the camera on. What lay around the house is seen again.</summary>
    protected void StayHere(Action? onLeave)
    {
        Focus(isIn: false);
        // A house is seen from its own front, whichever way the player looked at the island.
        Owner.RotationEulerY = Angles.Delta(0f, Owner.CachedTransform.LocalEuler.Y);
        onLeave?.Invoke();
        Leave();
    }

    /// <summary>The player leads the camera again, and hears what is in the middle of the view.</summary>
    protected void Leave()
    {
        Release();
        ListenBeside(Vector3.Zero);
        Owner.IsEnableDrag = true;
    }
}
