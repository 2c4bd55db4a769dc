using Engine.Physics;

namespace Mewkin2;

// How far the view goes, and the land below it.
public sealed partial class CameraControl
{
    const int Land = 1 << LayerDefine.FieldDragTarget;

    CameraBoundsPoints cameraLookAtBoundsPoints, editCameraLookAtBoundsPoints, cameraBoundsPoints;

    /// <summary>How far the view is pulled beyond the area's edge; it springs back.</summary>
    [NotSaved] public float CameraAreaBounce;

    /// <summary>The view follows the height of the land.</summary>
    [NotSaved] public bool IsLandHeightCorrect = true;

    public void UpdateMoveRange(Vector3[] near, Vector3[] far, Vector3[] editNear, Vector3[] editFar)
    {
        cameraLookAtBoundsPoints.UpdateBounds(near, far);
        editCameraLookAtBoundsPoints.UpdateBounds(editNear, editFar);
    }

    public void UpdateCameraBounds(Vector3[] near, Vector3[] far) => cameraBoundsPoints.UpdateBounds(near, far);

    /// <summary>From the area's edge to where the player holds the view.</summary>
    internal Vector3 BeyondBounds => LookAtPosition - cameraLookAtBoundsPoints.Clamp(LookAtPosition, DistanceRate, 0);

    /// <summary>For the camera itself.</summary>
    public Vector3 GetCameraBoundsClampPosition(Vector3 p)
        => Area is null ? p : cameraBoundsPoints.Clamp(p, DistanceRate, CameraAreaBounce);

    /// <summary>For the point it looks at; below 0 the present distance counts.</summary>
    public Vector3 GetLookAtBoundsClampPosition(Vector3 p, Event cameraState, float distanceRate = -1)
    {
        if (Area is null)
            return p;
        var rate = distanceRate is >= 0 and <= 1 ? distanceRate : DistanceRate;
        return cameraState is Event.ToEditMode or Event.ToMultipleEditMode
            ? editCameraLookAtBoundsPoints.Clamp(p, rate, CameraAreaBounce)
            : cameraLookAtBoundsPoints.Clamp(p, rate, CameraAreaBounce);
    }

    public Vector3 ClampInBoundsPosition(Vector3 p) => GetLookAtBoundsClampPosition(p, CurrentEvent);

    /// <summary>Glides on and stays within the area.</summary>
    public void UpdateLookAtPosition() => MoveLookAt(speed * Clock.Delta);

    /// <summary>Takes the view along over the ground while the player's hands hold something else.</summary>
    /// <param name="way">To the right and ahead, as the player sees it.</param>
    public void MoveAcross(Vector2 way)
    {
        MoveLookAt(ToGround(way));
        CachedTransform.LocalPosition = CalcPosition(false, false);
    }

    /// <summary>The same way over the ground of the world.</summary>
    public Vector3 ToGround(Vector2 way)
    {
        var ahead = Vector3.Normalize(CachedTransform.Forward with { Y = 0 });
        return ahead * way.Y + Vector3.Cross(Vector3.UnitY, ahead) * way.X;
    }

    void MoveLookAt(Vector3 way)
    {
        LookAtPosition += way;
        ClampInLookAt();
        if (CameraAreaBounce > float.Epsilon)
            return;
        var camera = CalcPosition(false, false);
        var allowed = GetCameraBoundsClampPosition(camera);
        if (allowed == camera)
            return;
        ResetDragSpeed();
        var back = (allowed - camera) with { Y = 0 };
        LookAtPosition += back + (back.Length() > 0.00001f ? Vector3.Normalize(back) * 0.001f : Vector3.Zero);
        ClampInLookAt();
    }

    void ClampInLookAt()
    {
        // Where the player only turns the view, it stays with what it shows, however far out that lies.
        if (!IsDragToRotation)
            LookAtPosition = ClampInBoundsPosition(LookAtPosition);
        if (IsLandHeightCorrect)
            LookAtPosition = GetLandHeightCorrect(LookAtPosition);
    }

    public Ray ScreenPointToRay(Vector2 position) => CameraManager.I.Main.ScreenPointToRay(position);

    public static bool GetWorldPos(Vector2 screenPos, out Vector3 worldPos)
    {
        worldPos = default;
        return CameraManager.I.Get3DPositionFromScreen(screenPos, ref worldPos, Land);
    }

    public static bool GetWorldDelta(Vector2 p1, Vector2 p2, out Vector3 delta)
    {
        var found = GetWorldPos(p1, out var from) & GetWorldPos(p2, out var to);
        delta = found ? to - from : default;
        return found;
    }

    /// <summary>The point above the land where the camera looks; below 0 the present distance counts.</summary>
    public Vector3 GetLandHeightCorrect(Vector3 lookAtPos, CameraControlProfile? profile = null, float distanceRate = -1)
        => Cast.Ray(new Ray(lookAtPos + new Vector3(0, 10, 0), -Vector3.UnitY), CameraManager.Laycast3DLength, out var hit, Land)
            ? lookAtPos with { Y = hit.Point.Y + HeightAbove(profile, distanceRate) }
            : lookAtPos;

    public Vector3 GetRaycastLand(Ray ray, CameraControlProfile? profile = null, float distanceRate = -1, bool isCalcPosOffsetY = false)
        => GetRaycastLandNullAllowed(ray, profile, distanceRate, isCalcPosOffsetY) ?? Vector3.Zero;

    public Vector3? GetRaycastLandNullAllowed(
        Ray ray, CameraControlProfile? profile = null, float distanceRate = -1, bool isCalcPosOffsetY = false)
    {
        if (!Cast.Ray(ray, CameraManager.Laycast3DLength, out var hit, Land))
            return null;
        return hit.Point + new Vector3(0, isCalcPosOffsetY ? HeightAbove(profile, distanceRate) : 0, 0);
    }

    float HeightAbove(CameraControlProfile? profile, float distanceRate)
        => (profile ?? CurrentState?.Profile)?.EvaluatePosOffsetY(distanceRate is >= 0 and <= 1 ? distanceRate : DistanceRate) ?? 0;

    /// <summary>Looks at the ground that the camera happens to see.</summary>
    public void ReloadLookAt()
    {
        if (Cast.Ray(new Ray(CachedTransform.Position, CachedTransform.Forward), CameraManager.Laycast3DLength, out var hit, Land))
            LookAtPosition = hit.Point;
    }
}
