using Engine;
using Mewkin2;

namespace Authoring.Scenes;

/// <summary>The ways of looking at the island, from close to the grass to high above the roofs.</summary>
static class CameraProfiles
{
    /// <summary>Near things are seen at a Mewkin's height; from afar the island lies there like a toy.</summary>
    public static readonly CameraControlProfile Main = new()
    {
        Name = "camera-main", MinDistance = 14, MaxDistance = 62, MinDistanceBounce = -2, MaxDistanceBounce = 7,
        DistanceAddCurve = Curve.Linear(0, 0.35f, 1, 0.9f),
        MinRotationX = 24, MaxRotationX = 46, rotationXCurve = Curve.Smooth(), MinRotationXBounce = -3, MaxRotationXBounce = 5,
        MinRotationY = -80, MaxRotationY = 80, CameraAreaBounce = 3.5f,
        NearFOV = 26, FarFOV = 32, NearPosOffsetY = 0.9f, FarPosOffsetY = 0,
    };

    /// <summary>Closer and freer, for pictures to keep.</summary>
    public static readonly CameraControlProfile Photo = new()
    {
        Name = "camera-photo", MinDistance = 6, MaxDistance = 45, MaxDistanceBounce = 5, DistanceAddCurve = Curve.Linear(0, 0.25f, 1, 0.8f),
        MinRotationX = 8, MaxRotationX = 48, NearFOV = 30, FarFOV = 30, NearPosOffsetY = 1.2f, FarPosOffsetY = 0.4f,
    };
}
