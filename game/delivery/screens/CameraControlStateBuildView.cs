/*
 * Drives the camera to a building site and back. Start stores the free view and stops its control,
 * then WaitForScreen calls Zoom once a UIBuildTopBase is on top; Finish makes a wait still running
 * void and calls Zoom the other way. Zoom tweens distance, pitch and the look of the scene, tells
 * the screen on top when it has arrived, and on the way back returns control at the end. The way
 * back needs the values that Start stored.
 */
namespace Mewkin2;

/// <summary>
/// Stands before a building site, from its own side, while the player hands
/// materials over. Afterwards it goes back to the land there.
/// </summary>
public sealed class CameraControlStateBuildView : CameraControlStateBase
{
    public sealed class Param : ParamBase
    {
        public IPlanningControl Target = null!;
    }

    const float HighAbove = 10f;

    IDisposable? control;
    Vector3 targetPos;
    float fromDistance, fromRotateX, fromRotateY;
    /// <summary>
    /// Goes up with each Start and Finish. A wait begun as 1 finds 2 after Finish and does nothing.
    /// </summary>
    int entry;

    CameraControlProfileBuildView BuildProfile => (CameraControlProfileBuildView)Profile;
    IPlanningControl Target => ((Param)Parameter!).Target;

    public override void Start()
    {
        targetPos = Owner.LookAtPosition;
        fromDistance = Owner.Distance;
        fromRotateX = Owner.CachedTransform.LocalEuler.X;
        fromRotateY = Owner.CachedTransform.LocalEuler.Y;
        control = Owner.StopControl();
        WaitForScreen(++entry).Forget();
    }

    async Task WaitForScreen(int number)
    {
        // A changed entry ends the wait too, or it would go on until some later screen opened.
        await Wait.Until(() => number != entry || GameUI.I.Stacker.Peek is UIBuildTopBase, CameraManager.I.DestroyToken);
        if (number == entry && Target.IsAlive())
            Zoom(isZoomIn: true);
    }

    public override void Finish()
    {
        entry++;
        Zoom(isZoomIn: false);
    }

    void Zoom(bool isZoomIn)
    {
        var (own, rig) = (BuildProfile, Owner.CachedTransform);
        // On the way back GetLandPos still reads the old targetPos: the site's, or the one from
        // Start if no zoom in took place.
        targetPos = GetTargetPos(isZoomIn);
        var toDistance = isZoomIn ? own.MinDistance + Target.CameraOffset.Z : fromDistance;
        // The distance jumps here first: a MinDistance of 20, a CameraOffset.Z of 5 and a start
        // offset of 10 move it from 35 to 25.
        var startDistance = toDistance + (isZoomIn ? own.CameraZoomInStartPosOffsetDistance : own.CameraZoomOutStartPosOffsetDistance);
        var pitch = GetZoomRotateX(isZoomIn, toDistance);
        var (fromPitch, toPitch) = isZoomIn ? (fromRotateX, pitch) : (pitch, fromRotateX);
        rig.LocalEuler = rig.LocalEuler with { Y = GetZoomRotateY(isZoomIn, toDistance) };
        // Held in a local, so a new Start that replaces control can't change what this tween gives
        // back.
        var hold = isZoomIn ? null : control;
        var tween = Tweens.FromTo(0f, 1f, isZoomIn ? own.CameraZoomInDuration : own.CameraZoomOutDuration, t =>
        {
            var share = Math.Clamp(t, 0f, 1f);
            rig.LocalEuler = rig.LocalEuler with { X = fromPitch + share * Angles.Delta(fromPitch, toPitch) };
            (Owner.Distance, Owner.LookAtPosition) = (float.Lerp(startDistance, toDistance, share), targetPos);
            rig.LocalPosition = Owner.CalcPosition(false, false);
            SetLook(isZoomIn ? share : 1f - share);
        }).Ease(isZoomIn ? own.CameraZoomInEase : own.CameraZoomOutEase).EndWith(rig);
        Owner.CurrentTween = tween;
        tween.OnComplete(() =>
        {
            SetLook(isZoomIn ? 1f : 0f);
            Owner.CurrentTween = null;
            OnCompleteMoveCamera(isZoomIn);
        });
        tween.GetAwaiter().OnCompleted(() => hold?.Dispose());
    }

    static void OnCompleteMoveCamera(bool isZoomIn)
    {
        if (GameUI.IsValid && GameUI.I.Stacker.Peek is UIBuildTopBase buildTopBase)
            buildTopBase.OnCompleteCameraMove(isZoomIn);
    }

    /// <param name="share">Of the look that belongs to building sites.</param>
    static void SetLook(float share)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = 1f - share;
        if (CameraManager.I.GamePostEffect is { } volume)
            volume.BuildingSceneWeight = share;
    }

    float GetZoomRotateX(bool isZoomIn, float toDistance)
    {
        var profile = isZoomIn ? BuildProfile : Owner.MainProfile!;
        return profile.EvaluateRotationX(profile.RateOf(toDistance));
    }

    /// <summary>
    /// The half turn sets the view opposite to the site's own rotation: 90 gives 270, plus what the
    /// profile adds for the distance.
    /// </summary>
    float GetZoomRotateY(bool isZoomIn, float toDistance)
        => isZoomIn
            ? Target.CameraCenterObject.Euler.Y + 180f + BuildProfile.EvaluateRotationY(BuildProfile.RateOf(toDistance))
            : fromRotateY;

    Vector3 GetTargetPos(bool isZoomIn) => isZoomIn ? GetSitePos() : GetLandPos();

    Vector3 GetSitePos()
    {
        var center = Target.CameraCenterObject;
        // CameraOffset.Z is left out because Zoom has already added it to the distance.
        return center.Position + Vector3.Transform(
            BuildProfile.CameraPosOffset + Target.CameraOffset with { Z = 0 },
            center.Rotation * Angles.FromEuler(0f, 180f, 0f));
    }

    /// <summary>What the free view would look at there.</summary>
    Vector3 GetLandPos() => Owner.GetRaycastLandNullAllowed(
        new Ray(targetPos + new Vector3(0f, HighAbove, 0f), -Vector3.UnitY), Owner.MainProfile,
        Owner.MainProfile!.RateOf(fromDistance), isCalcPosOffsetY: true)
            ?? targetPos;
}
