namespace Mewkin2;

/// <summary>The direction from which the camera looks in one area, in degrees.</summary>
[Serializable]
public struct AreaByData
{
    public int AreaId;
    public float CameraRotateY;

    /// <summary>0 where nothing is said for the area.</summary>
    public static float Find(AreaByData[]? list, int areaId)
    {
        foreach (var entry in list ?? [])
            if (entry.AreaId == areaId)
                return entry.CameraRotateY;
        return 0;
    }
}

public sealed class CameraControlProfileLotteryView : CameraControlProfile
{
    public float cameraRotateY;

    public float CameraRotateY => cameraRotateY;
}

public sealed class CameraControlProfileMissionList : CameraControlProfile
{
    public AreaByData[] cameraAreaByData = [];

    public float CameraRotateY(int areaId) => AreaByData.Find(cameraAreaByData, areaId);
}

public sealed class CameraControlProfileShopView : CameraControlProfile
{
    public AreaByData[] cameraAreaByData = [];

    public float CameraRotateY(int areaId) => AreaByData.Find(cameraAreaByData, areaId);
}

public sealed class CameraControlProfileStore : CameraControlProfile
{
    public Vector3 startCameraOffset = new(0.25f, -0.15f, -0.36f);
    public Curve startCameraAnimCurve = Curve.Linear(0, 0, 0.3f, 1);

    /// <summary>The field of view on a square screen; on a long one it is the near one.</summary>
    public float rectDeviceFOV = 30;

    public Vector3 StartCameraOffset => startCameraOffset;
    public Curve StartCameraAnimCurve => startCameraAnimCurve;
    public float RectDeviceFOV => rectDeviceFOV;
}
