namespace Mewkin2.AnimationCommandParam;

public enum CommandType { MoveLinear, MoveBezier, MoveHermite, RotateAdditive, RotateCurve, Scale, ScaleRoundTrip, ScaleCurve, Wait, Active, Max }

/// <summary>One timed change of an object. Running a command doesn't alter it.</summary>
public abstract class CommandBase;

/// <summary>Along straight stretches; each has its own time.</summary>
public sealed class CommandMoveLinear : CommandBase
{
    public Transform TargetTrans = null!;
    public bool IsLocal;
    public Vector3[] TargetPositions = [];
    public float[] MoveTimes = [];
}

/// <summary>Evenly along a curve drawn by control points.</summary>
public sealed class CommandMoveBezier : CommandBase
{
    public Transform TargetTrans = null!;
    public bool IsLocal;
    public Vector3[] ControlPositions = [];
    public float MoveTime;
}

/// <summary>Through points with directions, in the plane.</summary>
public sealed class CommandMoveHermite2d : CommandBase
{
    public Transform TargetTrans = null!;
    public bool IsLocal;
    public Vector2[] TargetPositions = [];

    /// <summary>When each point is reached.</summary>
    public float[] MoveTimes = [];
    public Vector2[] Tangents = [];

    /// <summary>How the time runs between two points; none for evenly.</summary>
    public Curve?[]? animationCurves;
}

public sealed class CommandRotateAdditive : CommandBase
{
    public Transform TargetTrans = null!;

    /// <summary>Degrees in a thirtieth of a second.</summary>
    public Vector3 Rotate;
    public float Time;
}

/// <summary>Degrees over seconds for each axis, added to the base.</summary>
public sealed class CommandRotateEularCurve : CommandBase
{
    public Transform TargetTrans = null!;
    public Curve? EularCurveX, EularCurveY, EularCurveZ;
    public Vector3 baseEular;
}

public sealed class CommandScale : CommandBase
{
    public Transform TargetTrans = null!;

    /// <summary>The size at the start by default.</summary>
    public Vector3? FromScale;
    public Vector3 ToScale;
    public float Time;
}

/// <summary>There, a rest, and back.</summary>
public sealed class CommandScaleRoundTrip : CommandBase
{
    public Transform TargetTrans = null!;

    /// <summary>The size at the start by default.</summary>
    public Vector3? FromScale;
    public Vector3 ToScale;
    public float GoTime, WaitTime, BackTime;
}

/// <summary>Factors over seconds for each axis.</summary>
public sealed class CommandScaleCurve : CommandBase
{
    public Transform TargetTrans = null!;
    public Curve? CurveX, CurveY, CurveZ;
    public Vector3 baseScale;
}

public sealed class CommandWait : CommandBase
{
    public float Time;
}

public sealed class CommandActive : CommandBase
{
    public SceneObject? TargetObject;
    public bool IsActive;
}
