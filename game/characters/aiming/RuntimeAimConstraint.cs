namespace Mewkin2;

/// <summary>Turns a joint towards something, after the animation of the frame. The model moves the target first.</summary>
[FrameOrder(ManagerOrder.Characters + 20)]
public sealed class RuntimeAimConstraint : Component
{
    Quaternion m_LocalEquilibrium = Quaternion.Identity;
    Func<Vector3>? m_ForwardSource;

    /// <summary>Most characters look nowhere most of the time, and this costs nothing then.</summary>
    public bool constraintActive { get => Enabled; set => Enabled = value; }

    public Transform? Target { get; set; }
    public AimValues Values { get; set; }

    /// <summary>Where the body looks; without it, where the joint looked at first.</summary>
    public void SetFowardSource(Func<Vector3>? source) => m_ForwardSource = source;

    protected override void OnCreate() => (m_LocalEquilibrium, constraintActive) = (Transform.LocalRotation, false);

    protected override void OnLateUpdate()
    {
        if (!Target.IsAlive())
            return;
        var animated = Transform.Forward;
        var forward = m_ForwardSource?.Invoke()
            ?? Vector3.Transform(Vector3.UnitZ, (Transform.Parent?.Rotation ?? Quaternion.Identity) * m_LocalEquilibrium);
        var wanted = AimMath.Direction(Target.Position - Transform.Position);
        var pitch = Part(forward, wanted, Vector3.Cross(forward, Vector3.UnitY), Values.rotationPitch);
        var yaw = Part(forward, wanted, Vector3.UnitY, Values.rotationYaw);
        var aim = Quaternion.Slerp(Quaternion.Identity, pitch * yaw, Math.Clamp(Values.Strength, 0f, 1f));
        var direction = Vector3.Transform(Vector3.Lerp(forward, animated, Math.Clamp(Values.relative, 0f, 1f)), aim);
        Transform.Rotation = Angles.LookAlong(direction, Transform.Up);
    }

    /// <summary>The share of the turn that is made about one axis.</summary>
    static Quaternion Part(Vector3 from, Vector3 to, Vector3 axis, float share)
        => Quaternion.Slerp(
            Quaternion.Identity, AimMath.Between(AimMath.OnPlane(from, axis), AimMath.OnPlane(to, axis)),
            Math.Clamp(share, 0f, 1f));
}
