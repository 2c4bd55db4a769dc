namespace Mewkin2;

/// <summary>Keeps somebody in view, wherever that one goes. The player turns around them and comes nearer, as in a film.</summary>
public sealed class CameraControlStateCharaView : CameraControlStateBase
{
    public enum Type
    {
        Normal = 0,
        Tutorial = 1,
    }

    public sealed class Param : ParamBase
    {
        public Transform? Target;
        public float DistanceOffset;
        public Transform? EndTarget;
        public float EndDistance;
        public float FirstDistance;
        public Type Type;
    }

    const float ZoomTime = 0.4f, FollowSpeed = 20f;

    /// <summary>Half a turn takes twice as long, and a slight one no less than the shortest.</summary>
    const float TurnTime = 0.6f, ShortestTurn = 0.4f;

    Vector3 prevRotation, lastPosition;
    float prevDistance, prevRotationEulerY;
    bool isGliding;

    Param Request => (Param)Parameter!;

    public override float MinDistance => Request.Type == Type.Tutorial ? 1f : Profile.MinDistance;
    public override bool IsUpdateDistanceToRotationX => false;
    public override bool IsUpdatedWhileStopped => true;

    public Transform? Followed => Request.Target.OrNull();

    /// <summary>Where the one is, or was last. Who has left isn't waited for.</summary>
    Vector3 Place => lastPosition = (Request.Target = Request.Target.OrNull())?.Position ?? lastPosition;

    public override void Start()
    {
        var rig = Owner.CachedTransform;
        prevDistance = Math.Min(Owner.Distance, Owner.MainMaxDistance);
        prevRotation = rig.LocalEuler;
        prevRotationEulerY = Owner.RotationEulerY;
        Owner.IsEnableDrag = false;
        // Whoever turns back at once moves the view again already.
        CameraZoomIn(() => Owner.IsDragToRotation = Owner.CurrentState == this);
    }

    /// <summary>Never farther away than it is already.</summary>
    void CameraZoomIn(Action? onComplete)
    {
        var first = Request.FirstDistance > 0f ? Request.FirstDistance : (MinDistance + MaxDistance) / 2f + Request.DistanceOffset;
        var hold = InputManager.I.KeepBlocked();
        isGliding = true;
        Owner.MoveLookAtAndDistanceToTransform(Request.Target!, Math.Min(first, Owner.Distance), ZoomTime, onComplete: () =>
        {
            isGliding = false;
            hold.Dispose();
            onComplete?.Invoke();
        });
    }

    public void ChangeTarget(Transform target)
    {
        if (target == Request.Target)
            return;
        Request.Target = target;
        CameraZoomIn(null);
    }

    protected override void OnUpdate()
    {
        if (isGliding)
            return;
        Owner.LookAtPosition = Place;
        if (!Owner.IsControlStop)
            return;
        var rig = Owner.CachedTransform;
        rig.LocalPosition = Vector3.Lerp(
            rig.LocalPosition, Owner.CalcPosition(false, false), Math.Clamp(Clock.Delta * FollowSpeed, 0f, 1f));
    }

    public override void Finish()
    {
        Owner.IsDragToRotation = false;
        CameraZoomOut().Forget();
    }

    /// <summary>Turns back first, and moves away then. The buttons wait, too: the screens behind them need the camera.</summary>
    async Task CameraZoomOut()
    {
        using var touches = CommonUI.KeepTouchesOff();
        using var input = InputManager.I.KeepBlocked();
        using var control = Owner.StopControl();
        var (rig, request) = (Owner.CachedTransform, Request);
        var (from, to) = (rig.LocalRotation, Angles.FromEuler(prevRotation));
        var way = 1f - Vector3.Dot(Vector3.Transform(Vector3.UnitZ, from), Vector3.Transform(Vector3.UnitZ, to));
        var duration = way < 1e-5f ? 0f : Math.Max(ShortestTurn, way * TurnTime);
        await Tweens.FromTo(0f, 1f, duration, t =>
        {
            rig.LocalRotation = Quaternion.Slerp(from, to, Math.Clamp(t, 0f, 1f));
            rig.LocalPosition = Owner.CalcPosition(false, false);
        }).Ease(Ease.OutQuad).EndWith(rig);
        if (!rig.IsAlive())
            return;
        Owner.RotationEulerY = prevRotationEulerY;
        var place = Owner.ClampInBoundsPosition(request.EndTarget.OrNull()?.Position ?? Place);
        await Owner.MoveLookAtAndDistance(
            place, Math.Max(Owner.Distance, request.EndDistance > 0f ? request.EndDistance : prevDistance), ZoomTime);
        Owner.IsEnableDrag = true;
    }
}
