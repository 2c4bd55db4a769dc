using Engine.Physics;

namespace Mewkin2;

/// <summary>Carries the player's ears: they are between the camera and the point of the land that it looks at.</summary>
[FrameOrder(ManagerOrder.Listener)]
public sealed class LookAtFollower : Component
{
    public Transform? followTransform;
    public float ratio;

    /// <summary>Frames of a phone in which a new ratio is reached.</summary>
    public int ratioMoveFrameCount = 5;

    public float lookAtDistance = 20;
    public bool isIgnoreRaycast;

    float wantedRatio;
    float frameCount;

    public Transform? FollowTransform { get; set; }
    public float LookAtDistance { get; set; }
    public bool IsIgnoreRaycast { get; set; }

    [NotSaved] public Vector3 LookAtOffset;

    /// <summary>From the ears to the point.</summary>
    public float Distance { get; private set; }

    /// <summary>0 is at the camera, 1 at the point.</summary>
    public float Ratio
    {
        get => ratio;
        set => (wantedRatio, frameCount) = (Math.Clamp(value, 0, 1), ratioMoveFrameCount);
    }

    protected override void OnCreate()
    {
        (FollowTransform, LookAtDistance, IsIgnoreRaycast) = (followTransform, lookAtDistance, isIgnoreRaycast);
        ratioMoveFrameCount = Math.Max(1, ratioMoveFrameCount);
    }

    protected override void OnUpdate()
    {
        if (!CameraManager.IsValid || !FollowTransform.IsAlive())
            return;
        MoveRatio();
        var (from, forward) = (FollowTransform.Position, FollowTransform.Forward);
        var lookAt = !IsIgnoreRaycast
            && Cast.Ray(new Ray(from, forward), CameraManager.Laycast3DLength, out var hit, 1 << LayerDefine.FieldDragTarget)
            ? hit.Point
            : from + forward * LookAtDistance;
        lookAt += LookAtOffset;
        Transform.Position = Vector3.Lerp(from, lookAt, ratio);
        Transform.Rotation = FollowTransform.Rotation;
        Distance = Vector3.Distance(lookAt, Transform.Position);
    }

    void MoveRatio()
    {
        if (frameCount <= 0)
            return;
        var part = Math.Min(1, PhoneFrames.Passed / frameCount);
        ratio += (wantedRatio - ratio) * part;
        frameCount -= PhoneFrames.Passed;
    }
}
