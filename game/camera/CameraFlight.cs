namespace Mewkin2;

/// <summary>An authored flight leads the main camera: from where it looks, and at what. It goes round the island that one is on.</summary>
[FrameOrder(0, Late = 200)]
public sealed class CameraFlight : Component
{
    public Transform eye = null!, target = null!;

    protected override void OnStart() => Transform.Position = ServiceLocator<IFieldAreas>.Instance?.CurrentPlace ?? default;

    protected override void OnLateUpdate()
    {
        if (CameraManager.IsValid)
            (CameraManager.I.mainCamera.Transform.Position, CameraManager.I.mainCamera.Transform.Rotation) =
                (eye.Position, Angles.LookAlong(target.Position - eye.Position));
    }
}
