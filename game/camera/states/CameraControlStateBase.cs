using Vorneth.StateMachine;

namespace Mewkin2;

/// <summary>A way of looking at the island: its limits, and how far pinching and turning go beyond them before they spring back.</summary>
public abstract class CameraControlStateBase : State<CameraControl>, IRequireParameter<CameraControlStateBase.ParamBase>
{
    /// <summary>What a feature hands over when it asks for its mode.</summary>
    public class ParamBase
    {
        public CameraControlProfile? Profile;
    }

    public virtual ParamBase? Parameter { get; set; }

    public CameraControlProfile Profile
    {
        get => Parameter!.Profile!;
        set => Parameter!.Profile = value;
    }

    public float VanishStartDistance { get; protected set; }

    /// <summary>On a phone's screen: how far the fingers go on together once the view can't.</summary>
    const float OverPinchToMap = 200f;

    float overPinch;
    bool isStartOverPinchIn;

    public virtual float MinDistance => Profile.MinDistance;
    public virtual float MaxDistance => Profile.MaxDistance;
    public virtual float MinRotationX => Profile.MinRotationX;
    public virtual float MaxRotationX => Profile.MaxRotationX;
    public virtual float GetRotationX(float distanceRate) => Profile.EvaluateRotationX(distanceRate);
    public virtual float MinRotationY => Profile.MinRotationY;
    public virtual float MaxRotationY => Profile.MaxRotationY;
    public virtual float MinBounce => Profile.MinDistanceBounce;
    public virtual float MaxBounce => Profile.MaxDistanceBounce;
    public virtual float MinRotationYBounce => Profile.MinRotationYBounce;
    public virtual float MaxRotationYBounce => Profile.MaxRotationYBounce;
    public virtual float MinRotationXBounce => Profile.MinRotationXBounce;
    public virtual float MaxRotationXBounce => Profile.MaxRotationXBounce;

    /// <summary>How far the camera moves for a pixel of a pinch.</summary>
    public virtual float PinchToDistance => 0.17f;

    /// <summary>Whether the pitch follows from the distance.</summary>
    public virtual bool IsUpdateDistanceToRotationX => true;

    /// <summary>Whether drawing the view together beyond its end leads up to the map of all areas.</summary>
    public virtual bool IsAllowedToMoveArea => false;

    public virtual bool IsCalcPostEffectDistanceRateUseThisProfile => false;

    /// <summary>The mode follows somebody even while the player can't move the camera.</summary>
    public virtual bool IsUpdatedWhileStopped => false;

    public virtual void CalcVanishStartDistance()
        => VanishStartDistance = float.Lerp(
            Owner.vanishStartMinDistance, Owner.vanishStartMaxDistance, Math.Clamp(Owner.DistanceRate, 0, 1));

    protected virtual void OnUpdate() { }
    protected virtual void OnLateUpdate() { }

    public sealed override void Update()
    {
        if (!Owner.IsLocked(CameraControl.LockState.Zoom) && !Owner.IsControlStop)
            Owner.Distance = Math.Max(MinDistance, Math.Min(Owner.Distance, MaxDistance));
        OnUpdate();
    }

    public sealed override void LateUpdate()
    {
        if (IsUpdateDistanceToRotationX)
            Owner.UpdateDistanceToRotationX(isClamp: true);
        OnLateUpdate();
    }

    /// <param name="delta">How much the fingers moved together, in pixels.</param>
    public void OnPinch(float delta)
    {
        if (Owner.IsLocked(CameraControl.LockState.Zoom))
            return;
        var step = PinchToDistance * delta * Profile.DistanceAddCurve.Evaluate(Owner.DistanceRate);
        var wanted = Owner.BouncedDistance + step;
        if (wanted >= MinDistance && wanted <= MaxDistance)
        {
            Owner.Distance = wanted;
            Owner.Bounce = 0;
            FollowOverPinch(delta, isAtEnd: false);
            return;
        }
        FollowOverPinch(delta, wanted > MaxDistance && Owner.Bounce >= MaxBounce);
        UpdateBounce(step);
        Owner.Distance = wanted > MaxDistance ? MaxDistance : MinDistance;
    }

    /// <summary>Clouds follow the fingers, and part when they do.</summary>
    void FollowOverPinch(float delta, bool isAtEnd)
    {
        if (delta < 0)
            QuitPinchCloud();
        if (!isAtEnd || delta < 0)
            ResetOverPinchIn();
        else if (IsAllowedToMoveArea && !isStartOverPinchIn && (overPinch += delta) >= OverPinchToMap)
        {
            isStartOverPinchIn = true;
            ServiceLocator<IMapView>.Instance?.ShowCloudByPinchIn();
        }
    }

    public void ResetOverPinchIn() => (isStartOverPinchIn, overPinch) = (false, 0);

    /// <summary>The player has thought better of it.</summary>
    public void QuitPinchCloud()
    {
        if (isStartOverPinchIn)
            ServiceLocator<IMapView>.Instance?.HideCloudByQuitPinchIn();
        isStartOverPinchIn = false;
    }

    public void OnMultiTouchRotation(float delta) => Owner.AddRotation(new Vector2(0, delta), isClamp: true);

    public void UpdateBounce(float deltaToDistance) => Owner.Bounce = Math.Clamp(Owner.Bounce + deltaToDistance, MinBounce, MaxBounce);

    public void UpdateRotationBounceX(float deltaValue)
        => Owner.RotationBounce.X = Math.Clamp(Owner.RotationBounce.X + deltaValue, MinRotationXBounce, MaxRotationXBounce);

    public void UpdateRotationBounceY(float deltaValue)
        => Owner.RotationBounce.Y = Math.Clamp(Owner.RotationBounce.Y + deltaValue, MinRotationYBounce, MaxRotationYBounce);

    /// <summary>The rig's new angles after a turn. What goes beyond the limits collects as a bounce.</summary>
    public Vector3 RotationValueToEulerAngles(Vector2 value, bool isClamp)
    {
        var now = Owner.CachedTransform.LocalEuler;
        var pitch = Angles.Delta(0, now.X) + value.X;
        if (pitch > MaxRotationX || pitch < MinRotationX)
            UpdateRotationBounceX(value.X);
        else
            Owner.RotationBounce.X = 0;
        if (isClamp)
            pitch = Math.Max(MinRotationX, Math.Min(pitch, MaxRotationX));
        var yaw = (value.Y + Owner.RotationBounceEulerY) % 360;
        if (yaw > MaxRotationY || yaw < MinRotationY)
            UpdateRotationBounceY(value.Y);
        else
            Owner.RotationBounce.Y = 0;
        Owner.RotationEulerY = yaw > MaxRotationY ? MaxRotationY : yaw < MinRotationY ? MinRotationY : yaw;
        return new Vector3(pitch + Owner.RotationBounce.X, Owner.RotationBounceEulerY, now.Z);
    }
}
