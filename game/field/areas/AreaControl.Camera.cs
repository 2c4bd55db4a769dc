namespace Mewkin2;

// How far the camera goes here.
public sealed partial class AreaControl
{
    [Saved] CameraMovementRange nearCameraMovementRange = new(new(6, 10, -19), new(34, 9, 38), new(0, 0, -0.5f));
    [Saved] CameraMovementRange farCameraMovementRange = new(new(6, 10, 1), new(18, 9, 18), new(0, 0, -0.5f));
    [Saved] CameraMovementRange nearEditCameraMovementRange = new(new(6, 10, -19), new(34, 9, 38), new(0, 0, -0.5f));
    [Saved] CameraMovementRange farEditCameraMovementRange = new(new(6, 10, -14), new(34, 9, 30), new(0, 0, -0.5f));
    [Saved] CameraMovementRange nearCameraBounds = new(new(20, 10, -40), new(100, 9, 80));
    [Saved] CameraMovementRange farCameraBounds = new(new(20, 10, -40), new(100, 9, 80));
    [Saved] CameraControlProfile? cameraControlProfile;
    [Saved] float defaultEulerY;
    [Saved] float defaultDistance = 40f;
    [Saved] Vector3 welcomeLookAt;
    [Saved] float welcomeDistance;

    AreaCameraSubSetting? areaCameraSubSetting;
    Bounds currentCameraBounds;

    [field: Saved] public Vector3 DefaultLookAt { get; set; }

    /// <summary>Where the player can pull the view over to other areas.</summary>
    [field: Saved] public EdgeLineSegment[] EdgeLineSegments { get; set; } = [];

    /// <summary>The edges that count at present.</summary>
    public Bounds CameraBounds => currentCameraBounds;

    public AreaCameraSubSetting.Data? CurrentCameraSubSetting { get; private set; }

    /// <summary>For the area's author.</summary>
    public void SetCamera(CameraControlProfile? profile, float eulerY, float distance)
        => (cameraControlProfile, defaultEulerY, defaultDistance) = (profile, eulerY, distance);

    /// <summary>What makes the place special is seen first, until there is a house to look at.</summary>
    public void SetWelcome(Vector3 lookAt, float distance) => (welcomeLookAt, welcomeDistance) = (lookAt, distance);

    public bool IsWelcoming => welcomeDistance > 0 && GetAllFacilityInfoList() is not { Count: > 0 };

    /// <inheritdoc cref="SetCamera"/>
    public void SetCameraRanges(CameraMovementRange near, CameraMovementRange far, CameraMovementRange bounds)
    {
        (nearCameraMovementRange, farCameraMovementRange) = (near, far);
        (nearEditCameraMovementRange, farEditCameraMovementRange) = (near, far);
        (nearCameraBounds, farCameraBounds) = (bounds, bounds);
    }

    public void UpdateAllCameraMovementRange()
    {
        foreach (var range in (ReadOnlySpan<CameraMovementRange>)[
            nearCameraMovementRange, farCameraMovementRange, nearEditCameraMovementRange, farEditCameraMovementRange,
            nearCameraBounds, farCameraBounds,
        ])
            range.UpdateBoundsPoints();
        if (ServiceLocator<IFieldCamera>.Instance is not { } camera)
            return;
        camera.UpdateMoveRange(
            nearCameraMovementRange.Points, farCameraMovementRange.Points, nearEditCameraMovementRange.Points,
            farEditCameraMovementRange.Points);
        camera.UpdateCameraBounds(nearCameraBounds.Points, farCameraBounds.Points);
    }

    public void ApplyCameraParam(bool isApply)
    {
        if (!isApply)
            return;
        var (lookAt, distance) = IsWelcoming ? (welcomeLookAt, welcomeDistance) : (DefaultLookAt, defaultDistance);
        ServiceLocator<IFieldCamera>.Instance?.SetAreaParam(cameraControlProfile, lookAt, defaultEulerY, distance);
    }

    /// <summary>Takes other edges, or the usual ones for a negative index.</summary>
    public void ChangeCameraData(int index)
    {
        currentCameraBounds = nearCameraMovementRange.Bounds;
        if (!areaCameraSubSetting.IsAlive())
            return;
        CurrentCameraSubSetting = areaCameraSubSetting.Get(index);
        if (CurrentCameraSubSetting is { } setting)
            currentCameraBounds = setting.bounds;
    }
}
