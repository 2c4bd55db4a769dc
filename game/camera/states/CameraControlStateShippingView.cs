/*
 * Flies the camera to the port, sets its distance for the step that the port's screen shows, and
 * takes it back afterwards. Start stores the present look and stops the player's control, so it
 * has to come before the other calls. StartViewMode then flies to the step's distance or hands
 * control over, and EndViewMode takes control back and flies to the port again. Finish returns to
 * the stored look. The flights go through Zoom and end in Arrive, which tells the waiting step.
 */
namespace Mewkin2;

/// <summary>Frames the port as its screen asks, or lets the player look around there.</summary>
public sealed class CameraControlStateShippingView : CameraControlStateBase
{
    public sealed class Param : ParamBase
    {
        public required ShippingControl Target { get; init; }
    }

    CameraControlProfileShippingView cameraProfile = null!;
    ShippingScene.ViewParam? viewParam;
    IDisposable? control;
    Vector3 fromLookAt;
    float fromDistance, fromRotateX, fromRotateY;

    ShippingControl Target => ((Param)Parameter!).Target;
    /// <summary>
    /// Otherwise the base class would set the pitch from the distance in LateUpdate, against the
    /// one that Zoom flies to.
    /// </summary>
    public override bool IsUpdateDistanceToRotationX => false;

    public override void Start()
    {
        cameraProfile = (CameraControlProfileShippingView)Profile;
        var angles = Owner.CachedTransform.LocalEuler;
        (fromDistance, fromLookAt, fromRotateX, fromRotateY, viewParam) = (Owner.Distance, Owner.LookAtPosition, angles.X, angles.Y, null);
        // A hold that is still there is kept, so GiveControl has only one to dispose of.
        control ??= Owner.StopControl();
        (Owner.IsEnableDrag, Owner.IsDragToRotation) = (false, true);
    }

    public void StartViewMode(ShippingScene.ViewParam next)
    {
        viewParam = next;
        if (next.nextType == ShippingScene.ViewModeType.ViewMode)
            GiveControl();
        else
            Zoom(isZoomIn: true);
    }

    public void EndViewMode()
    {
        control ??= Owner.StopControl();
        Zoom(isZoomIn: true);
    }

    void GiveControl()
    {
        control?.Dispose();
        control = null;
    }

    public override void Finish()
    {
        control ??= Owner.StopControl();
        Zoom(isZoomIn: false);
    }

    void Zoom(bool isZoomIn)
    {
        // The pitch is taken at MinDistance whatever the step, so a step's offset changes the
        // distance but not the angle.
        var (lookAt, distance, pitch, yaw) = isZoomIn
            ? (GetZoomTargetPos(), GetDistance(), cameraProfile.EvaluateRotationX(cameraProfile.RateOf(cameraProfile.MinDistance)), cameraProfile.CameraZoomInRotateY)
            : (fromLookAt, fromDistance, fromRotateX, fromRotateY);
        var (duration, ease) = isZoomIn ? (cameraProfile.CameraZoomInDuration, cameraProfile.CameraZoomInEase) : (cameraProfile.CameraZoomOutDuration, cameraProfile.CameraZoomOutEase);
        Tweens.FromTo(0f, 1f, duration, share => SetLook(isZoomIn ? share : 1f - share)).Ease(ease).EndWith(Owner.CachedTransform);
        Owner.CurrentTween = Owner.MoveLookAtAndDistanceAndRotate(lookAt, distance, pitch, yaw, duration, ease, () => Arrive(isZoomIn));
    }

    void Arrive(bool isZoomIn)
    {
        // Control and dragging come back only here, once the camera has returned to the stored
        // look.
        if (!isZoomIn)
        {
            GiveControl();
            (Owner.IsEnableDrag, Owner.IsDragToRotation) = (true, false);
        }
        Owner.RotationEulerY = Angles.Delta(0f, Owner.CachedTransform.LocalEuler.Y);
        SetLook(isZoomIn ? 1f : 0f);
        if (viewParam is not { onComplete: { } tell } step)
            return;
        // Cleared before the call, so that a later arrival at the same step doesn't tell it again.
        step.onComplete = null;
        tell();
    }

    static void SetLook(float share)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = 1f - share;
        if (CameraManager.I.GamePostEffect is { } volume)
            volume.FacilityFocusModeWeight = share;
    }

    Vector3 GetZoomTargetPos() => Target.CameraCenterObject.Position + Vector3.Transform(cameraProfile.CameraPosOffset, Target.CachedTransform.Rotation);

    /// <summary>
    /// Without a step, or with one not listed, it is MinDistance itself. A MinDistance of 10 and an
    /// Assign offset of 2 give 12.
    /// </summary>
    float GetDistance() => cameraProfile.MinDistance + viewParam?.nextType switch
    {
        ShippingScene.ViewModeType.LevelupDirector => cameraProfile.LevelupDirectorDistanceOffset,
        ShippingScene.ViewModeType.LevelUp => cameraProfile.LevelDistanceOffset,
        ShippingScene.ViewModeType.Assign => cameraProfile.AssignDistanceOffset,
        _ => 0f,
    };
}
