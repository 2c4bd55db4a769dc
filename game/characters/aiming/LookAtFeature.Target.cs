namespace Mewkin2;

// The joints turn to a point that glides on a sphere around the head and never leaves the cone before the body.
public sealed partial class LookAtFeature
{
    const string AimTransName = "aim_target";
    const float AimLimitRotation = 60f;
    const float HeadOffset = 0.6f;
    const float AimDistance = 5f;
    const float AimPace = 5f;

    readonly Transform aimVirtualTarget;

    public Func<Matrix4x4> Matrix { get; }

    /// <summary>It looks there at once, without a glide.</summary>
    public bool AimLerpOff { get; set; }

    Vector3 Origin => Matrix().Translation;
    Vector3 Foward => AimMath.Direction(Vector3.TransformNormal(Vector3.UnitZ, Matrix()));
    Vector3 Up => AimMath.Direction(Vector3.TransformNormal(Vector3.UnitY, Matrix()));
    float Scale => Vector3.TransformNormal(Vector3.One / MathF.Sqrt(3f), Matrix()).Length();

    public void UpdateVirtualTargetPosition()
    {
        var (scale, forward) = (Scale, Foward);
        var head = Origin + Up * (HeadOffset * scale);
        var goal = IsAiming ? AimMath.Direction(activeTargetData!.Value.transform.Position - head) : forward;
        var current = AimMath.Direction(aimVirtualTarget.Position - head);
        var turn = Quaternion.Slerp(
            AimMath.Limited(AimMath.Between(forward, current), AimLimitRotation),
            AimMath.Limited(AimMath.Between(forward, goal), AimLimitRotation),
            AimLerpOff ? 1f : Math.Min(1f, AimPace * Time.deltaTime));
        aimVirtualTarget.Position = head + Vector3.Transform(forward, turn) * (AimDistance * scale);
    }

    /// <summary>What it looks at is so far to the side, or behind, that it can't see it.</summary>
    public bool IsAimOverLimitRotation
    {
        get
        {
            if (!IsAiming)
                return false;
            var way = AimMath.Direction(activeTargetData!.Value.transform.Position - (Origin + new Vector3(0, HeadOffset, 0)));
            return way != Vector3.Zero && MathF.Acos(Math.Clamp(Vector3.Dot(Foward, way), -1f, 1f)) * Angles.ToDegrees > AimLimitRotation;
        }
    }
}
