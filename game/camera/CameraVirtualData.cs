namespace Mewkin2;

/// <summary>Where an authored flight of the camera leaves the view.</summary>
public sealed class CameraVirtualData : Component
{
    public Transform lastLookAt = null!;
    public Transform? lastCameraTransform;

    public Transform LastLookAt => lastLookAt;
    public Transform? LastCameraTransform => lastCameraTransform;
}
