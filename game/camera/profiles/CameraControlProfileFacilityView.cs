/*
 * Holds the values by which the camera looks at a facility: offsets, distances, angles and a yaw
 * for single areas. The properties hand out the fields as they are, while two methods choose:
 * GetBaseOffset by the facility's size and CameraRotateY by the area. The farmland profile
 * inherits all of this and adds one more angle.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>How the camera looks at one facility, by its size and by what its screens show.</summary>
public class CameraControlProfileFacilityView : CameraControlProfile
{
    public float assignViewPosOffsetY = -1;
    public Vector2 baseOffsetS;
    public Vector2 baseOffsetM;
    public Vector2 baseOffsetL;
    public Vector3 removelOffset = new(0, 1, 3);

    /// <summary>The range of the view without screens.</summary>
    public float minDistanceForViewMode = 10;
    public float maxDistanceForViewMode = 25;

    public float reserveBuildCameraDistance = 4.4f;
    public float reserveBuildCameraRotateX = 15;
    public Vector3 reserveBuildCameraOffset;
    public float levelupDirectorDistance = 10;
    public AreaByData[] cameraAreaByData = [];

    public float AssignViewPosOffsetY => assignViewPosOffsetY;
    public Vector3 RemovelOffset => removelOffset;
    public float MinDistanceForViewMode => minDistanceForViewMode;
    public float MaxDistanceForViewMode => maxDistanceForViewMode;
    public float ReserveBuildCameraDistance => reserveBuildCameraDistance;
    public float ReserveBuildCameraRotateX => reserveBuildCameraRotateX;
    public Vector3 ReserveBuildCameraOffset => reserveBuildCameraOffset;
    public float LevelupDirectorDistance => levelupDirectorDistance;

    /// <summary>
    /// A size other than L, M or S gets a zero offset and doesn't throw.
    /// </summary>
    public Vector2 GetBaseOffset(FacilitySize size) => size switch
    {
        FacilitySize.L => baseOffsetL,
        FacilitySize.M => baseOffsetM,
        FacilitySize.S => baseOffsetS,
        _ => Vector2.Zero,
    };

    /// <summary>
    /// The first entry with the area's id wins: with (3, 40) and (3, 90) in the list, area 3 gives
    /// 40, and area 4 gives 0.
    /// </summary>
    public float CameraRotateY(int areaId) => AreaByData.Find(cameraAreaByData, areaId);
}

public sealed class CameraControlProfileFarmlandView : CameraControlProfileFacilityView
{
    public float productingCameraRotateX;

    public float ProductingCameraRotateX => productingCameraRotateX;
}
