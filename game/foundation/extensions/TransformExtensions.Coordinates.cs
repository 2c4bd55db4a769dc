/// <summary>One coordinate at a time.</summary>
public static partial class TransformExtensions
{
    /// <summary>
    /// The vector is copied with one component replaced and then assigned as a whole, so Y and Z go
    /// back just as they were read. From (1, 2, 3), v = 5 writes (5, 2, 3).
    /// </summary>
    public static void SetPositionX(this Transform t, float v) => t.Position = t.Position with { X = v };
    public static void SetPositionY(this Transform t, float v) => t.Position = t.Position with { Y = v };
    public static void SetPositionZ(this Transform t, float v) => t.Position = t.Position with { Z = v };
    /// <summary>
    /// Position is read twice, once for the two components that are kept and once for the sum, and
    /// written once. From (1, 2, 3), v = 5 writes (6, 2, 3); a negative v moves the other way.
    /// </summary>
    public static void AddPositionX(this Transform t, float v) => t.Position = t.Position with { X = t.Position.X + v };
    public static void AddPositionY(this Transform t, float v) => t.Position = t.Position with { Y = t.Position.Y + v };
    public static void AddPositionZ(this Transform t, float v) => t.Position = t.Position with { Z = t.Position.Z + v };

    /// <summary>
    /// The value counts from the parent, unlike in SetPositionX, so the same v means another place
    /// in the world once the parent has moved.
    /// </summary>
    public static void SetLocalPositionX(this Transform t, float v) => t.LocalPosition = t.LocalPosition with { X = v };
    public static void SetLocalPositionY(this Transform t, float v) => t.LocalPosition = t.LocalPosition with { Y = v };
    public static void SetLocalPositionZ(this Transform t, float v) => t.LocalPosition = t.LocalPosition with { Z = v };
    /// <summary>
    /// The step runs along the parent's axis, so a turned or scaled parent changes its direction or
    /// length in the world.
    /// </summary>
    public static void AddLocalPositionX(this Transform t, float v) => t.LocalPosition = t.LocalPosition with { X = t.LocalPosition.X + v };
    public static void AddLocalPositionY(this Transform t, float v) => t.LocalPosition = t.LocalPosition with { Y = t.LocalPosition.Y + v };
    public static void AddLocalPositionZ(this Transform t, float v) => t.LocalPosition = t.LocalPosition with { Z = t.LocalPosition.Z + v };

    /// <summary>
    /// All three angles are assigned together: X is new, the other two are those just read.
    /// </summary>
    public static void SetEulerAngleX(this Transform t, float v) => t.Euler = t.Euler with { X = v };
    public static void SetEulerAngleY(this Transform t, float v) => t.Euler = t.Euler with { Y = v };
    public static void SetEulerAngleZ(this Transform t, float v) => t.Euler = t.Euler with { Z = v };
    /// <summary>
    /// The sum is handed over without wrapping: from an angle of 350, v = 20 writes 370.
    /// </summary>
    public static void AddEulerAngleX(this Transform t, float v) => t.Euler = t.Euler with { X = t.Euler.X + v };
    public static void AddEulerAngleY(this Transform t, float v) => t.Euler = t.Euler with { Y = t.Euler.Y + v };
    public static void AddEulerAngleZ(this Transform t, float v) => t.Euler = t.Euler with { Z = t.Euler.Z + v };

    /// <summary>
    /// The angle is relative to the parent, so the parent's own turn is not part of the number.
    /// </summary>
    public static void SetLocalEulerAngleX(this Transform t, float v) => t.LocalEuler = t.LocalEuler with { X = v };
    public static void SetLocalEulerAngleY(this Transform t, float v) => t.LocalEuler = t.LocalEuler with { Y = v };
    public static void SetLocalEulerAngleZ(this Transform t, float v) => t.LocalEuler = t.LocalEuler with { Z = v };
    public static void AddLocalEulerAngleX(this Transform t, float v) => t.LocalEuler = t.LocalEuler with { X = t.LocalEuler.X + v };
    public static void AddLocalEulerAngleY(this Transform t, float v) => t.LocalEuler = t.LocalEuler with { Y = t.LocalEuler.Y + v };
    public static void AddLocalEulerAngleZ(this Transform t, float v) => t.LocalEuler = t.LocalEuler with { Z = t.LocalEuler.Z + v };

    public static void SetLocalScaleX(this Transform t, float v) => t.LocalScale = t.LocalScale with { X = v };
    public static void SetLocalScaleY(this Transform t, float v) => t.LocalScale = t.LocalScale with { Y = v };
    public static void SetLocalScaleZ(this Transform t, float v) => t.LocalScale = t.LocalScale with { Z = v };
    /// <summary>
    /// Adds to the factor rather than multiplying it: from 2, v = 0.5 writes 2.5, and v = 0 keeps
    /// the size.
    /// </summary>
    public static void AddLocalScaleX(this Transform t, float v) => t.LocalScale = t.LocalScale with { X = t.LocalScale.X + v };
    public static void AddLocalScaleY(this Transform t, float v) => t.LocalScale = t.LocalScale with { Y = t.LocalScale.Y + v };
    public static void AddLocalScaleZ(this Transform t, float v) => t.LocalScale = t.LocalScale with { Z = t.LocalScale.Z + v };
}
