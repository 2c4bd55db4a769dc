namespace Mewkin2;

/// <summary>What the camera looks at, from how far and how steeply.</summary>
public readonly record struct CameraView(Vector3 LookAt, float Distance, float RotationX)
{
    public static CameraView Lerp(CameraView from, CameraView to, float t)
        => new(
            Vector3.Lerp(from.LookAt, to.LookAt, t),
            float.Lerp(from.Distance, to.Distance, t),
            float.Lerp(from.RotationX, to.RotationX, t));

    /// <summary>Whether somebody would say that it is the same.</summary>
    public bool IsNear(CameraView other)
        => Vector3.Distance(LookAt, other.LookAt) <= 3f && MathF.Abs(Distance - other.Distance) <= 3f
            && MathF.Abs(RotationX - other.RotationX) <= 3f;
}
