using ViewModeType = Mewkin2.FacilityViewScene.ViewModeType;

namespace Mewkin2;

/// <summary>
/// Frames one house: from near while the player orders, from farther away while workers are chosen, and as the player likes
/// in the view without screens. When it ends, the camera goes back to where it was.
/// </summary>
public sealed class CameraControlStateFacilityView : CameraControlStateFacilityBase
{
    public sealed class Param : ParamBase
    {
        public FacilityControlBase Target = null!;

        /// <summary>Called when the view has turned back, before the camera leaves.</summary>
        public Action? OnFinishRotation;

        /// <summary>From the house to the middle of the view, as the camera is turned; it takes the place of all other shifts.</summary>
        public Vector3? FixedOffset;

        /// <summary>To the right, and up.</summary>
        public Vector2? BaseOffset;

        /// <summary>The same for each unit that the camera is away.</summary>
        public Vector2 DistanceToOffset = DefaultDistanceToOffset;

        public float CameraAngleX = DefaultCameraAngleX;

        /// <summary>The camera goes there; otherwise it is only held where it is.</summary>
        public bool NeedFocus;
    }

    const float DefaultCameraAngleX = 20f, BaseMinDistance = 4f, FacilityReach = 8f, OtherReach = 16f, AlmostTurned = 5f;

    static readonly Vector2 DefaultDistanceToOffset = new(0.05f, 0f), UsualOffset = new(0.2f, 0.4f);

    /// <summary>To either side of the house's middle.</summary>
    const float SightWidth = 0.6f;

    FreeSight? sight;
    Vector3 targetPos;
    float facilityLookMinDistance, facilityLookMaxDistance, raise, aside, defaultViewRotationEulerY;

    Param Request => (Param)Parameter!;

    public override float MinDistance => facilityLookMinDistance;
    public override float MaxDistance => facilityLookMaxDistance;

    // Around the front: behind it there is only a wall.
    public override float MinRotationY => defaultViewRotationEulerY + Profile.MinRotationY;
    public override float MaxRotationY => defaultViewRotationEulerY + Profile.MaxRotationY;

    public override Vector3? FixedOffset { get => Request.FixedOffset; set => Request.FixedOffset = value; }

    /// <summary>The house's size on the ground.</summary>
    float Bounds => 2f * Math.Max(Request.Target.Extents.X, Request.Target.Extents.Z);

    float GetBaseMaxDistance() => Request.Target.viewModeCameraDistance is > 0f and var own
        ? own
        : Request.Target.Type == FacilityControlBase.FacilityType.Facility ? FacilityReach : OtherReach;

    float CalcLookMinDistance() => Request.NeedFocus ? Bounds + BaseMinDistance : Owner.MainMinDistance;
    float CalcLookMaxDistance() => Request.NeedFocus ? GetBaseMaxDistance() + Bounds : Owner.MainMaxDistance;

    public override void CalcVanishStartDistance() => VanishStartDistance = Owner.facilityViewVanishDistance;

    public override void Start()
    {
        base.Start();
        (raise, aside) = (0f, AsideOf(ViewModeType.Default));
        if (Request.Target is FacilityControl facility)
            Request.BaseOffset ??= View.GetBaseOffset(facility.FacilitySize);
        targetPos = Request.Target.LookAtList[0].Position;
        (facilityLookMinDistance, facilityLookMaxDistance) = (CalcLookMinDistance(), CalcLookMaxDistance());
        if (Request.NeedFocus)
            ZoomIn();
    }

    void ZoomIn()
    {
        // A house looks at whoever comes up to it.
        Owner.IsEnableDrag = false;
        IsZooming = true;
        defaultViewRotationEulerY = Angles.Delta(0f, Request.Target.CachedTransform.Euler.Y - 180f);
        var distance = facilityLookMinDistance;
        var lookAt = GetLookAt(distance, new Vector3(Request.CameraAngleX, defaultViewRotationEulerY, 0f));
        if (FieldManager.Here is { } area)
            sight = new FreeSight(area, SightWidth, Request.Target);
        ClearSight(lookAt, distance, defaultViewRotationEulerY);
        // A house that nobody has pointed at may be far away.
        var fromHint = ServiceLocator<IGameHud>.Instance?.IsMoveFacilityFromHint() == true
            ? CameraManager.I.FarmlandView_AddHintZoomInDuration
            : 0f;
        Owner.MoveLookAtAndDistanceAndRotate(
            lookAt, distance, Request.CameraAngleX, defaultViewRotationEulerY, zoomInTime + fromHint, zoomInEase, OnZoomedIn);
        Focus(isIn: true);
    }

    /// <summary>Lamps and cords of the scenery may stand between the path and the house.</summary>
    void ClearSight(Vector3 lookAt, float distance, float yaw)
        => sight?.Look(
            lookAt - Vector3.Transform(Vector3.UnitZ, Angles.FromEuler(Request.CameraAngleX, yaw, 0f)) * distance,
            Request.Target.CachedTransform.Position);

    void OnZoomedIn()
    {
        (IsZooming, Owner.IsDragToRotation, CurrentViewModeType) = (false, Owner.CurrentState == this, ViewModeType.Default);
        if (Request.Target is FacilityControl { IsGone: false } facility)
            facility.CanShowAssignMewkin = true;
    }

    public Vector3 GetLookAt(float distance, Vector3? eulerAngles = null) => targetPos + GetCameraOffsetByDistance(distance, eulerAngles);

    /// <summary>How far beside the house the camera looks, so that the screens leave it free. The ears stay at the house.</summary>
    public Vector3 GetCameraOffsetByDistance(float distance, Vector3? eulerAngles = null)
    {
        var rotation = eulerAngles is { } angles ? Angles.FromEuler(angles) : Owner.CachedTransform.Rotation;
        var height = Profile.EvaluatePosOffsetY(CameraControlProfile.RateOf(distance, facilityLookMinDistance, facilityLookMaxDistance))
            + raise;
        var shift = Request.FixedOffset is { } offset ? Vector3.Transform(offset, rotation) : UsualShift(distance, rotation);
        var result = shift + Vector3.Transform(Vector3.UnitX, rotation) * aside * distance + new Vector3(0f, height, 0f);
        ListenBeside(result);
        return result;
    }

    Vector3 UsualShift(float distance, Quaternion rotation)
    {
        var shift = (Request.BaseOffset ?? UsualOffset) + Request.DistanceToOffset * distance;
        // A screen beside the house leaves it room above and below.
        if (aside > 0f)
            shift.Y = 0f;
        var (sin, cos) = MathF.SinCos(Request.CameraAngleX * Angles.ToRadians);
        return Vector3.Transform(Vector3.UnitX, rotation) * shift.X + new Vector3(0f, cos, sin) * shift.Y;
    }

    /// <summary>Only houses have a screen beside them, and none while they rise.</summary>
    float AsideOf(ViewModeType mode) => Request.Target is FacilityControl { IsLevelHeld: false } ? AsideFor(mode) : 0f;

    /// <summary>Shows the house as the next screen wants it.</summary>
    /// <param name="onComplete">Called on arrival.</param>
    /// <param name="nextViewModeType">What the screen is for.</param>
    /// <param name="isSkip">At once.</param>
    public override void MoveAndLook(Action? onComplete, ViewModeType nextViewModeType, bool isSkip)
    {
        Hold();
        var angles = Owner.CachedTransform.LocalEuler;
        aside = AsideOf(nextViewModeType);
        if (nextViewModeType is not (ViewModeType.RemovelView or ViewModeType.ReserveBuild or ViewModeType.Max))
        {
            angles.Y = defaultViewRotationEulerY;
            raise = nextViewModeType == ViewModeType.AssignView && aside == 0f ? View.AssignViewPosOffsetY : 0f;
        }
        var distance = nextViewModeType switch
        {
            ViewModeType.Default => facilityLookMinDistance,
            ViewModeType.AssignView => facilityLookMaxDistance,
            ViewModeType.LevelupDirector => View.LevelupDirectorDistance,
            _ => Owner.Distance,
        };
        var duration = isSkip ? 0f : zoomInTime;
        var lookAt = GetLookAt(distance, angles);
        ClearSight(lookAt, distance, angles.Y);
        Owner.MoveLookAtAndDistanceAndRotate(lookAt, distance, Request.CameraAngleX, angles.Y, duration, zoomInEase, Arrive);
        if (isSkip)
            Arrive();

        void Arrive()
        {
            onComplete?.Invoke();
            CurrentViewModeType = nextViewModeType;
            if (nextViewModeType != ViewModeType.ViewMode)
                return;
            Release();
            Owner.RotationEulerY = defaultViewRotationEulerY;
        }
    }

    public override void Finish()
    {
        sight?.Dispose();
        sight = null;
        if (!Request.NeedFocus)
        {
            Release();
            return;
        }
        Hold();
        (Owner.IsDragToRotation, IsZooming) = (false, false);
        if (IsNeedFinishZoomOut)
            CameraZoomOut(Request).Forget();
        else
            StayHere(Request.OnFinishRotation);
    }

    async Task CameraZoomOut(Param request)
    {
        try
        {
            using var hold = CommonUI.KeepTouchesOff();
            if (Math.Abs(Angles.Delta(Owner.CachedTransform.LocalEuler.Y, prevRotation.Y)) > AlmostTurned)
                await RotationToDefault();
            request.OnFinishRotation?.Invoke();
            await CameraZoomOut();
        }
        finally
        {
            Leave();
        }
    }

    /// <summary>Around the house; the farther it was turned, the longer it takes.</summary>
    Tween RotationToDefault()
    {
        var (rig, to) = (Owner.CachedTransform, Angles.FromEuler(prevRotation));
        var from = rig.LocalRotation;
        var duration = (1f - Vector3.Dot(rig.Forward, Vector3.Transform(Vector3.UnitZ, to))) * 0.25f;
        return Tweens.FromTo(0f, 1f, duration, t =>
        {
            rig.LocalRotation = Quaternion.Slerp(from, to, t);
            Owner.LookAtPosition = GetLookAt(Owner.BouncedDistance);
            rig.LocalPosition = Owner.CalcPosition(false, false);
        }).Ease(zoomOutEase).EndWith(rig);
    }
}
