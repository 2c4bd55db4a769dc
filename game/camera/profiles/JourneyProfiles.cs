namespace Mewkin2;

/// <summary>How the camera flies to a building site, a port or an expedition, and back.</summary>
public abstract class CameraControlProfileVisit : CameraControlProfile
{
    /// <summary>From the place itself to the point that the camera looks at.</summary>
    public Vector3 cameraPosOffset = new(0, 1, 0);

    public float cameraZoomInStartPosOffsetDistance = 5;
    public float cameraZoomInDuration = 0.6f;
    public Ease cameraZoomInEase = Ease.OutQuint;
    public float cameraZoomOutStartPosOffsetDistance = -5;
    public float cameraZoomOutDuration = 0.6f;
    public Ease cameraZoomOutEase = Ease.OutQuint;

    public Vector3 CameraPosOffset => cameraPosOffset;
    public float CameraZoomInStartPosOffsetDistance => cameraZoomInStartPosOffsetDistance;
    public float CameraZoomInDuration => cameraZoomInDuration;
    public Ease CameraZoomInEase => cameraZoomInEase;
    public float CameraZoomOutStartPosOffsetDistance => cameraZoomOutStartPosOffsetDistance;
    public float CameraZoomOutDuration => cameraZoomOutDuration;
    public Ease CameraZoomOutEase => cameraZoomOutEase;
}

public sealed class CameraControlProfileBuildView : CameraControlProfileVisit;

/// <summary>For places from which trips start.</summary>
public abstract class CameraControlProfileTripView : CameraControlProfileVisit
{
    public float cameraZoomInRotateY;

    /// <summary>
    /// In windows wider than high the screen stands beside the place, not below it: the place is seen so far to the left of
    /// the middle. Without it nothing is different there.
    /// </summary>
    public float wideAside;

    public float CameraZoomInRotateY => cameraZoomInRotateY;
}

public sealed class CameraControlProfileExpeditionView : CameraControlProfileTripView;

public sealed class CameraControlProfileShippingView : CameraControlProfileTripView
{
    /// <summary>How much nearer or farther the camera stands for the level-up, the workers and the level-up's show.</summary>
    public float levelDistanceOffset = 3;
    public float assignDistanceOffset = 2;
    public float levelupDirectorDistanceOffset = 5;

    public float LevelDistanceOffset => levelDistanceOffset;
    public float AssignDistanceOffset => assignDistanceOffset;
    public float LevelupDirectorDistanceOffset => levelupDirectorDistanceOffset;
}
