namespace Mewkin2;

/// <summary>
/// Frames the field while the player arranges it. Afterwards the camera returns to where it was, unless the player has
/// moved on meanwhile.
/// </summary>
public abstract class CameraControlStateArranging : CameraControlStateBase
{
    const float ZoomInTime = 0.3f, ZoomOutTime = 0.4f;

    CameraView before, framed;

    public override bool IsCalcPostEffectDistanceRateUseThisProfile => true;

    protected abstract CameraControl.Event Event { get; }

    /// <summary>What comes into the middle of the view.</summary>
    protected abstract Vector3 FramedPoint { get; }

    /// <summary>The player was led to another place, and stays there.</summary>
    protected virtual bool IsElsewhere => false;

    protected virtual float NearestDistance => MinDistance;

    public override void Start()
    {
        before = Owner.View;
        var wished = Profile.ZoomInDistance > 0 ? Profile.ZoomInDistance : before.Distance;
        var distance = Math.Min(Math.Max(wished, NearestDistance), MaxDistance);
        var rate = Profile.RateOf(distance);
        var lookAt = Owner.GetLandHeightCorrect(Owner.GetLookAtBoundsClampPosition(FramedPoint, Event, rate), Profile, rate);
        framed = new CameraView(lookAt, distance, Profile.EvaluateRotationX(rate));
        Owner.MoveView(framed, ZoomInTime, SetLook, OnFramed);
    }

    protected virtual void OnFramed() { }

    public override void Finish()
    {
        var now = Owner.View;
        var next = now.IsNear(framed) && !IsElsewhere ? before : Owner.FindMainView(now.LookAt, now.Distance) ?? before;
        Owner.MoveView(next, ZoomOutTime, static t => SetLook(1 - t));
    }

    /// <param name="share">Of the look that belongs to arranging.</param>
    static void SetLook(float share)
    {
        if (ServiceLocator<IPostEffectManager>.Instance is { } effects)
            effects.DOFWeight = 1 - share;
        if (CameraManager.I.GamePostEffect is { } volume)
            volume.EditModeWeight = share;
    }
}

/// <summary>One object is being moved.</summary>
public sealed class CameraControlStateEditMode : CameraControlStateArranging
{
    public sealed class Param : ParamBase
    {
        public IGridObject Target = null!;
    }

    /// <summary>How much farther than its size a large object is looked at.</summary>
    const float TargetZoomRate = 5f;

    IGridObject target = null!;

    /// <summary>The nearest room for the object was somewhere else.</summary>
    bool isOutOfSight;

    public override float MinRotationY => Owner.MainProfile!.MinRotationY;
    public override float MaxRotationY => Owner.MainProfile!.MaxRotationY;
    protected override CameraControl.Event Event => CameraControl.Event.ToEditMode;

    protected override Vector3 FramedPoint => isOutOfSight ? target.CachedTransform.Position : Owner.LookAtPosition;
    protected override bool IsElsewhere => isOutOfSight;

    protected override float NearestDistance => Math.Min(MaxDistance, Math.Max(MinDistance, target.Extents.Length() * TargetZoomRate));

    public override void Start()
    {
        target = ((Param)Parameter!).Target;
        isOutOfSight = CameraControl.IsOverlooked(target);
        if (IsSingleEdit && FacilityManager.GetInstance() is { } facilities)
        {
            facilities.ClosePlacementAssignAlertIconAll();
            facilities.CloseCanBuildingIconAll();
        }
        base.Start();
    }

    /// <summary>What was near an edge before may lie outside now.</summary>
    protected override void OnFramed()
    {
        if (Owner.CurrentState == this && target.IsAlive())
            Owner.BringIntoView(target);
    }

    public override void Finish()
    {
        base.Finish();
        if (IsSingleEdit && FacilityManager.GetInstance() is { } facilities)
        {
            facilities.UpdatePlacementAssignAlertIconAll();
            facilities.UpdateCanBuildingIconAll();
        }
    }

    static bool IsSingleEdit => FieldManager.I.CurrentEditModeType == MultipleEditModeUtility.EditModeType.None;

    public void UpdateTarget(IGridObject next) => target = next;
}

/// <summary>Many things are moved or put away.</summary>
public sealed class CameraControlStateMultipleEditMode : CameraControlStateArranging
{
    public sealed class Param : ParamBase
    {
        /// <summary>What to look at first; otherwise the view stays there.</summary>
        public Vector3? StartPos;
    }

    public override float MinRotationY => Owner.MainProfile!.MinRotationY;
    public override float MaxRotationY => Owner.MainProfile!.MaxRotationY;
    protected override CameraControl.Event Event => CameraControl.Event.ToMultipleEditMode;
    protected override Vector3 FramedPoint => (Parameter as Param)?.StartPos ?? Owner.LookAtPosition;
}

/// <summary>Mewkins are given their work on a view of the whole area.</summary>
public sealed class CameraControlStateAssignMap : CameraControlStateArranging
{
    public sealed class Param : ParamBase
    {
        public Vector3 Offset;
    }

    protected override CameraControl.Event Event => CameraControl.Event.ToAssignMap;
    protected override Vector3 FramedPoint
        => (Owner.Area.OrNull()?.DefaultLookAt ?? Owner.LookAtPosition) + ((Parameter as Param)?.Offset ?? default);
}
