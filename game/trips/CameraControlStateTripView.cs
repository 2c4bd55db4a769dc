namespace Mewkin2;

/// <summary>Frames a place from which trips start as its screen asks, or lets the player look around there.</summary>
public abstract class CameraControlStateTripView : CameraControlStateBase
{
    public sealed class Param : ParamBase
    {
        public required TripControl Target { get; init; }
    }

    IDisposable? control;
    Func<CameraControlStateTripView, Framing>? framing;
    Vector2 window;
    Vector3 fromLookAt;
    float fromDistance, fromRotateX, fromRotateY;

    TripControl Target => ((Param)Parameter!).Target;
    CameraControlProfileTripView cameraProfile => (CameraControlProfileTripView)Profile;
    public override bool IsUpdateDistanceToRotationX => false;
    public override bool IsUpdatedWhileStopped => true;

    public override void Start()
    {
        var angles = Owner.CachedTransform.LocalEuler;
        fromDistance = Owner.Distance;
        fromLookAt = Owner.LookAtPosition;
        fromRotateX = angles.X;
        fromRotateY = angles.Y;
        control ??= Owner.StopControl();
        (Owner.IsEnableDrag, Owner.IsDragToRotation, Owner.IsLandHeightCorrect) = (false, true, false);
    }

    /// <summary>What the camera looks at, and from where.</summary>
    public readonly record struct Framing(Vector3 LookAt, float Distance, float Pitch, float Yaw);

    /// <summary>The place as a whole.</summary>
    /// <param name="farther">So much more than usual is in view.</param>
    /// <param name="yaw">From where it is seen, if not as usual.</param>
    public Framing GetFraming(float farther = 0f, float? yaw = null)
    {
        var from = yaw ?? cameraProfile.CameraZoomInRotateY;
        return new(GetZoomTargetPos(from), cameraProfile.MinDistance + farther, GetZoomRotateX(cameraProfile.MinDistance), from);
    }

    Vector3 GetZoomTargetPos(float yaw)
    {
        var offset = cameraProfile.wideAside > 0f && Display.IsWide
            ? Vector3.Transform(new Vector3(cameraProfile.wideAside, 0f, 0f), Angles.FromEuler(0f, yaw, 0f))
            : Vector3.Transform(cameraProfile.CameraPosOffset, Target.CachedTransform.Rotation);
        return Target.CameraCenterObject.Position + offset;
    }

    /// <param name="wanted">Where to; asked again when the window gets another shape, in which the screen leaves another place.</param>
    /// <param name="onComplete">Called when the camera is there.</param>
    public void Frame(Func<CameraControlStateTripView, Framing> wanted, Action? onComplete)
    {
        control ??= Owner.StopControl();
        (framing, window) = (null, Display.Size);
        Zoom(isZoomIn: true, wanted(this), () =>
        {
            framing = wanted;
            onComplete?.Invoke();
        });
    }

    protected override void OnUpdate()
    {
        if (window == Display.Size || framing is null)
            return;
        window = Display.Size;
        var to = framing(this);
        Owner.MoveLookAtAndDistanceAndRotate(to.LookAt, to.Distance, to.Pitch, to.Yaw, duration: 0f);
    }

    float GetZoomRotateX(float toDistance) => cameraProfile.EvaluateRotationX(cameraProfile.RateOf(toDistance));

    /// <summary>The player looks around.</summary>
    public void StartViewMode()
    {
        framing = null;
        var distance = (cameraProfile.MinDistance + cameraProfile.MaxDistance) / 2f;
        Owner.CurrentTween = Owner.MoveLookAtAndDistanceAndRotate(
            Target.ViewModeCameraCenterObject.Position, distance, GetZoomRotateX(distance), cameraProfile.CameraZoomInRotateY,
            cameraProfile.CameraZoomInDuration, cameraProfile.CameraZoomInEase, GiveControl);
    }

    /// <summary>From here on the player moves the camera.</summary>
    public void GiveControl()
    {
        framing = null;
        control?.Dispose();
        control = null;
    }

    public override void Finish()
    {
        framing = null;
        control ??= Owner.StopControl();
        // Whoever came from elsewhere still wants to wave goodbye.
        var lookAt = Target.Trip == ITripBase.TripState.Running ? Target.CameraCenterObject.Position with { Y = fromLookAt.Y } : fromLookAt;
        Zoom(isZoomIn: false, new Framing(lookAt, fromDistance, fromRotateX, fromRotateY), () =>
        {
            GiveControl();
            (Owner.IsEnableDrag, Owner.IsDragToRotation, Owner.IsLandHeightCorrect) = (true, false, true);
        });
        // Cut short, it would leave the camera here. Whoever is in a hurry waits until it is back.
        Owner.CurrentTween = null;
    }

    void Zoom(bool isZoomIn, Framing to, Action? onComplete)
    {
        var (duration, ease) = isZoomIn
            ? (cameraProfile.CameraZoomInDuration, cameraProfile.CameraZoomInEase)
            : (cameraProfile.CameraZoomOutDuration, cameraProfile.CameraZoomOutEase);
        Tweens.FromTo(0f, 1f, duration, share => SetLook(isZoomIn ? share : 1f - share)).Ease(ease).EndWith(Owner.CachedTransform);
        Owner.CurrentTween = Owner.MoveLookAtAndDistanceAndRotate(to.LookAt, to.Distance, to.Pitch, to.Yaw, duration, ease, () =>
        {
            Owner.RotationEulerY = Angles.Delta(0f, to.Yaw);
            SetLook(isZoomIn ? 1f : 0f);
            onComplete?.Invoke();
        });
    }

    static void SetLook(float share)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = 1f - share;
        if (CameraManager.I.GamePostEffect is { } volume)
            volume.FacilityFocusModeWeight = share;
    }
}

public sealed class CameraControlStateShippingView : CameraControlStateTripView;

public sealed class CameraControlStateExpeditionView : CameraControlStateTripView;
