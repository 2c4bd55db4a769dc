/*
 * Moves a vehicle over the field's path points with a CharaMoveControl of its own, which sees it
 * as an IMover. Init makes that control and switches the object off; Appear and Disappear switch
 * it on and off with a change of size. GetOn records the vehicle's transform, takes the Mewkin on
 * the seat and picks the nearest point; GetOff needs that record to put the vehicle back, and
 * hands the current point over to the Mewkin.
 */
using Engine.Animation;

namespace Mewkin2;

/// <summary>Drives along the ways that Mewkins walk, with one of them on it. Without a rider it isn't there.</summary>
public sealed class VehicleObject : ObjectBase, CharaMoveControl.IMover
{
    const float MinCurveRadius = 0.1f, MaxCurveRadius = 1f, AppearTime = 0.2f;

    /// <summary>Units a second.</summary>
    public float Speed = 1f;

    public Transform ridingParent = null!;

    VehicleControl owner = null!;
    MewkinBase? rider;
    TransformSnapshot? transformSnapshot;
    Tween? size;

    /// <summary>Where the last ride began.</summary>
    [field: NotSaved] public MovePoint? StartMovePoint { get; private set; }

    [field: NotSaved] public MovePoint? MovePoint { get; private set; }
    [field: NotSaved] public CharaMoveControl MoveControl { get; private set; } = null!;

    public Transform RidingParent => ridingParent;
    public Animator? Animator => null;
    public float MinRadius => MinCurveRadius;
    public float MaxRadius => MaxCurveRadius;
    public bool IsRotateByTransform => false;
    protected override bool IsTapable => false;
    protected override bool IsNeedMovePathClose => false;

    public void Init(VehicleControl owner)
    {
        this.owner = owner;
        Init();
        SetUpRendering();
        SetUpPhysics();
        // Speed is copied here, so a later change of the field doesn't reach the control.
        MoveControl = new CharaMoveControl(null, this) { MoveSpeed = Speed };
        Owner.SetActiveCheck(false);
    }

    protected override void OnExecute() => MoveControl.Update();

    /// <param name="point">None for where the ride began.</param>
    public void SetMovePoint(MovePoint? point, bool isLockNextMovePoint)
    {
        // Released before the reference is replaced; afterwards nothing here would know which
        // point to free.
        if (MovePoint?.IsOn(this) == true)
            MovePoint.Release();
        MovePoint = point ?? StartMovePoint;
        if (isLockNextMovePoint)
            MovePoint?.Lock(this);
    }

    public void Appear()
    {
        Owner.SetActiveCheck(true);
        Resize(0f, 1f, Ease.OutBack);
    }

    public void Disappear()
    {
        // Switched off only at the end, or the shrinking wouldn't be seen. One that is off already
        // is left alone.
        if (Owner.Active)
            Resize(1f, 0f, Ease.InBack).OnComplete(() => Owner.SetActiveCheck(false));
    }

    Tween Resize(float from, float to, Ease ease)
    {
        // An unfinished Disappear must not run on: its end would switch off a vehicle that has
        // just appeared.
        size?.Kill();
        return size = Tweens.FromTo(from, to, AppearTime, scale => CachedTransform.LocalScale = new Vector3(scale)).Ease(ease)
            .EndWith(this);
    }

    public void GetOn(MewkinBase mewkin)
    {
        // Taken before the parent changes, because GetOff returns to exactly this.
        transformSnapshot = new TransformSnapshot(CachedTransform);
        (rider, mewkin.RidingVehicle) = (mewkin, this);
        // Must come before the Mewkin is seated: after that, the Mewkin's parent is the seat, and
        // the vehicle would be hung below a part of itself.
        CachedTransform.SetParent(mewkin.CachedTransform.Parent);
        mewkin.CachedTransform.SetParent(ridingParent, keepWorld: false);
        (mewkin.CachedTransform.LocalPosition, mewkin.CachedTransform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        StartMovePoint = FieldManager.I.Path.GetNearPoint(CachedTransform.Position);
        SetMovePoint(StartMovePoint, false);
    }

    /// <summary>The Mewkin stays where it is by now; the vehicle is back at the decoration.</summary>
    public void GetOff(MewkinBase mewkin)
    {
        if (rider != mewkin)
            return;
        // Kept now, since SetMovePoint(null, false) below puts StartMovePoint in its place.
        var point = MovePoint;
        MoveControl.MoveStop(false);
        // Off the seat before the vehicle resumes its old place, or the Mewkin would be carried
        // back with it.
        mewkin.CachedTransform.SetParent(ServiceLocator<ICharaManager>.Instance.CachedTransform);
        transformSnapshot!.Resume();
        // The vehicle lets go of its point first, so that the Mewkin can lock it in the next call.
        SetMovePoint(null, false);
        mewkin.SetMovePoint(point, true);
        mewkin.ApplyPositionByMovePoint();
        // Only the heading is kept, so it stands upright after a slope: (10, 90, 5) becomes (0,
        // 90, 0).
        mewkin.CachedTransform.LocalEuler = new Vector3(0, mewkin.CachedTransform.LocalEuler.Y, 0);
        (rider, mewkin.RidingVehicle) = (null, null);
    }

    /// <summary>Back to where the decoration stands now.</summary>
    public void Reset()
        => (CachedTransform.Position, CachedTransform.Rotation) = (owner.CachedTransform.Position, owner.CachedTransform.Rotation);

    /// <summary>
    /// MoveControl is null until Init(owner) has run, hence the check.
    /// </summary>
    protected override void OnRelease() => MoveControl?.Release();
}
