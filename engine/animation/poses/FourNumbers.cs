/*
 * Converts between the types that can be animated and Vector4, the one form in which poses are
 * mixed. The Of overloads and the To methods do the work on values; From and To return builders
 * that wrap calls to them in expression trees, which AnimatedProperty compiles into its delegates.
 * A null builder means that the type can't be animated.
 */
using System.Linq.Expressions;
using System.Numerics;

namespace Engine.Animation;

/// <summary>Every value that can be animated, as four numbers and back.</summary>
static class FourNumbers
{
    public static Vector4 Of(float v) => new(v, 0, 0, 0);
    public static Vector4 Of(Vector2 v) => new(v, 0, 0);
    public static Vector4 Of(Vector3 v) => new(v, 0);
    public static Vector4 Of(Vector4 v) => v;
    public static Vector4 Of(Quaternion v) => new(v.X, v.Y, v.Z, v.W);
    public static Vector4 Of(Color v) => v;

    public static float ToNumber(Vector4 v) => v.X;
    public static Vector2 ToVector2(Vector4 v) => new(v.X, v.Y);
    public static Vector3 ToVector3(Vector4 v) => new(v.X, v.Y, v.Z);
    public static Vector4 ToVector4(Vector4 v) => v;
    public static Quaternion ToQuaternion(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
    public static Color ToColor(Vector4 v) => (Color)v;
    /// <summary>
    /// Halves round to the even neighbour: 2.5 gives 2 and 3.5 gives 4.
    /// </summary>
    public static int ToWhole(Vector4 v) => (int)MathF.Round(v.X);
    public static bool ToBool(Vector4 v) => v.X > 0.5f;

    public static bool IsStepped(Type type) => type == typeof(bool) || type == typeof(int) || type.IsEnum;

    /// <summary>The value of any such type, for builders.</summary>
    public static Vector4 OfAny<T>(T value) => value switch
    {
        float v => Of(v),
        int v => Of(v),
        bool v => Of(v ? 1f : 0f),
        Vector2 v => Of(v),
        Vector3 v => Of(v),
        Vector4 v => v,
        Quaternion v => Of(v),
        Color v => v,
        Enum v => Of(Convert.ToInt32(v)),
        _ => throw new ArgumentException($"a {typeof(T).Name} can't be animated"),
    };

    public static Func<Expression, Expression>? From(Type type)
    {
        // No overload of Of takes a bool, so it becomes 1 or 0 first; ToBool splits the two at
        // 0.5.
        if (type == typeof(bool))
            return static e => Call(nameof(Of), Expression.Condition(e, Expression.Constant(1f), Expression.Constant(0f)));
        // The step through int gives enums and whole numbers one route, and the float result then
        // selects Of(float).
        if (type == typeof(int) || type.IsEnum)
            return static e => Call(nameof(Of), Expression.Convert(Expression.Convert(e, typeof(int)), typeof(float)));
        return typeof(FourNumbers).GetMethod(nameof(Of), [type]) is null ? null : static e => Call(nameof(Of), e);
    }

    public static Func<Expression, Expression>? To(Type type)
    {
        // ToWhole returns an int, which has to be converted to the enum before it can be assigned
        // to the member.
        if (type.IsEnum)
            return e => Expression.Convert(Call(nameof(ToWhole), e), type);
        // Overloads can't differ by return type alone, so each target type has a method name of
        // its own.
        var name = type == typeof(float) ? nameof(ToNumber)
            : type == typeof(Vector2) ? nameof(ToVector2)
            : type == typeof(Vector3) ? nameof(ToVector3)
            : type == typeof(Vector4) ? nameof(ToVector4)
            : type == typeof(Quaternion) ? nameof(ToQuaternion)
            : type == typeof(Color) ? nameof(ToColor)
            : type == typeof(int) ? nameof(ToWhole)
            : type == typeof(bool) ? nameof(ToBool)
            : null;
        return name is null ? null : e => Call(name, e);
    }

    /// <summary>
    /// The overload is picked by the expression's static type, so callers must convert the argument
    /// to a supported type beforehand.
    /// </summary>
    static MethodCallExpression Call(string method, Expression argument)
        => Expression.Call(typeof(FourNumbers).GetMethod(method, [argument.Type])!, argument);
}
