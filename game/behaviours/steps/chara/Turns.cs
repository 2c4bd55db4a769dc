/*
 * Turns a character to a fixed direction, by an angle, towards a camera or towards an object. Each
 * param class holds the slots and makes its Impl in Derive. Three of the Impls hand the turn to
 * MoveControl in one Act, while RotationDegreeImpl runs over several updates and writes the
 * transform itself. Cameras finds the transform that belongs to a camera type.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Chara;

[UniversalAction(PathPrefix.Chara + "向き/方向の指定"), Desc("指定の方向を向きます。")]
public sealed class ChangeDirection : CharaActionParam
{
    [Slot("Direction"), Desc("方向")] public CharaMoveControl.Direction Direction;
    [Slot("Diagonal"), Desc("斜めを向く")] public bool Diagonal;

    public override IUniversalAction Derive() => new ChangeDirectionImpl();
}

public sealed class ChangeDirectionImpl : InstantCharaAction<ChangeDirection>
{
    ParameterBinding<CharaMoveControl.Direction> m_Direction = "Direction";
    ParameterBinding<bool> m_Diagonal = "Diagonal";

    protected override void Act(CharaBase self) => self.MoveControl.RotationByType(m_Direction.Resolve(this), m_Diagonal.Resolve(this));
}

[UniversalAction(PathPrefix.Chara + "向き/角度の指定"), Desc("指定角度だけ回転します。")]
public sealed class RotationDegree : CharaActionParam
{
    [Slot("Degree"), Desc("角度")] public float degree;
    [Slot("Duration"), Desc("秒数")] public float Duration;

    public override IUniversalAction Derive() => new RotationDegreeImpl();
}

/// <summary>It turns the shorter way. Interrupted, it still ends up where it was to turn to.</summary>
public sealed class RotationDegreeImpl : CharaAction<RotationDegree>
{
    ParameterBinding<float> m_Degree = "Degree";
    ParameterBinding<float> m_Duration = "Duration";
    /// <summary>
    /// The rotation at the start. Turn works from it and not from the last frame, so small errors
    /// don't add up, but what others do to the rotation meanwhile is overwritten.
    /// </summary>
    Quaternion from;
    /// <summary>
    /// The degree kept here is already within -180 to 180, through the remainder in OnInitialize:
    /// 270 becomes -90, and 360 becomes 0.
    /// </summary>
    float degree, duration, m_Time;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (degree, duration, m_Time) = (MathF.IEEERemainder(m_Degree.Resolve(this), 360f), m_Duration.Resolve(this), 0f);
        from = Self is { IsGone: false } self ? self.CachedTransform.Rotation : Quaternion.Identity;
    }

    protected override void OnUpdate()
    {
        // It turns before the time is added: with 1 second and frames of 0.25 the shares are 0,
        // 0.25, 0.5 and 0.75, and OnTerminate does the last quarter. A duration of 0 takes the
        // full angle at once and never divides.
        Turn(duration > 0f ? Math.Min(m_Time / duration, 1f) : 1f);
        m_Time += Time.deltaTime;
        if (duration <= m_Time)
            Terminate();
    }

    protected override void OnTerminate() => Turn(1f);

    void Turn(float share)
    {
        // The turn stands left of the start rotation, so it goes around the outer vertical axis
        // and not around the character's own, which may be tilted.
        if (Self is { IsGone: false } self)
            self.CachedTransform.Rotation = Angles.FromEuler(0, degree * share, 0) * from;
    }
}

[UniversalAction(PathPrefix.Chara + "向き/カメラを向く"), Desc("カメラの方向を向きます。")]
public sealed class RotationToCamera : CharaActionParam
{
    public enum CameraType
    {
        Normal = 0,
        InRoomUI = 1,
    }

    [Slot("Type"), Desc("カメラの種類")] public CameraType Type;
    [Slot("Duration"), Desc("秒数")] public float Duration;

    public override IUniversalAction Derive() => new RotationToCameraImpl();
}

public sealed class RotationToCameraImpl : InstantCharaAction<RotationToCamera>
{
    ParameterBinding<RotationToCamera.CameraType> m_Type = "Type";
    ParameterBinding<float> m_Duration = "Duration";

    protected override void Act(CharaBase self)
    {
        if (Cameras.Find((int)m_Type.Resolve(this)) is not { } camera)
            return;
        // A duration above 0 goes to the timed overload; 0 and less take the one without a time.
        if (m_Duration.Resolve(this) is > 0f and var duration)
            self.MoveControl.RotationToPosition(camera.LocalPosition, duration, null);
        else
            self.MoveControl.RotationToPosition(camera.LocalPosition);
    }
}

[UniversalAction(PathPrefix.Chara + "向き/対象を向く"), Desc("指定の対象を向きます。")]
public sealed class RotationToTransform : CharaActionParam
{
    [Slot("Target"), Desc("対象")] public Transform? Target;

    public override IUniversalAction Derive() => new RotationToTransformImpl();
}

public sealed class RotationToTransformImpl : InstantCharaAction<RotationToTransform>
{
    ParameterBinding<Transform> m_Target = "Target";

    protected override void Act(CharaBase self)
    {
        // With no target, or one that is gone, the character keeps its direction.
        if (m_Target.Resolve(this) is { IsGone: false } target)
            self.MoveControl.RotationToPosition(target.Position);
    }
}

static class Cameras
{
    /// <summary>
    /// The numbers are those of CameraType, which RotationToCameraImpl casts to int, so both must
    /// change together. Type 0 without a valid CameraManager falls through to null, and then the
    /// caller doesn't turn at all.
    /// </summary>
    public static Transform? Find(int type) => type switch
    {
        0 when CameraManager.IsValid => CameraManager.I.Control.CachedTransform,
        1 => ServiceLocator<IRoomView>.Instance?.CameraLookTarget,
        _ => null,
    };
}
