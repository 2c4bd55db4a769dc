namespace Mewkin2;

/// <summary>
/// One way of looking at the island: how near and far, how steep, how wide. Its curves run from the nearest distance at 0
/// to the farthest at 1 and choose between two values.
/// </summary>
public class CameraControlProfile : DataAsset
{
    public float MinDistance = 20;
    public float MaxDistance = 70;
    public float MinDistanceBounce;
    public float MaxDistanceBounce = 10;

    /// <summary>How fast a pinch zooms.</summary>
    public Curve DistanceAddCurve = Curve.Flat(0.5f);

    public float MinRotationX = 18.21f;
    public float MaxRotationX = 35.264f;
    public Curve rotationXCurve = Curve.Linear();
    public float MinRotationY = -90;
    public float MaxRotationY = 90;
    public float MinRotationXBounce;
    public float MaxRotationXBounce = 10;
    public float MinRotationYBounce = -10;
    public float MaxRotationYBounce = 10;

    /// <summary>How far a drag pulls the view beyond the area's edge.</summary>
    public float CameraAreaBounce = 5;

    public float NearFOV = 30;
    public float FarFOV = 10;
    public Curve fovCurve = Curve.Linear();

    /// <summary>The height above the land that the camera looks at.</summary>
    public float NearPosOffsetY;
    public float FarPosOffsetY;
    public Curve posOffsetYCurve = Curve.Linear();

    /// <summary>The distance of the production view's close look; -1 keeps the present one.</summary>
    public float ZoomInDistance = -1;

    public float EvaluateRotationX(float distanceRate) => Blend(MinRotationX, MaxRotationX, rotationXCurve, distanceRate);
    public float EvaluateRotationY(float distanceRate) => Blend(MinRotationY, MaxRotationY, rotationXCurve, distanceRate);
    public float EvaluateFOV(float distanceRate) => Blend(NearFOV, FarFOV, fovCurve, distanceRate);
    public float EvaluatePosOffsetY(float distanceRate) => Blend(NearPosOffsetY, FarPosOffsetY, posOffsetYCurve, distanceRate);

    /// <summary>Where between its nearest and farthest a distance lies, from 0 to 1.</summary>
    public float RateOf(float distance) => RateOf(distance, MinDistance, MaxDistance);

    public static float RateOf(float distance, float min, float max) => min == max ? 0 : Math.Clamp((distance - min) / (max - min), 0, 1);

    static float Blend(float near, float far, Curve curve, float distanceRate)
        => near + (far - near) * Math.Clamp(curve.Evaluate(distanceRate), 0, 1);
}
