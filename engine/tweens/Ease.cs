/*
 * Turns a share of the time into an eased share of the way. At splits the enum's number into a
 * curve family and a direction, In holds the ease-in curve of each family, and the out and in-out
 * forms are mirrored from it. The order of the enum members is thus part of the logic: Linear
 * first, then In, Out and InOut for each family, in the order of the cases in In.
 */
namespace Engine;

/// <summary>How a tween gets from its start to its end.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InBack, OutBack, InOutBack,
    InElastic, OutElastic, InOutElastic,
    InBounce, OutBounce, InOutBounce,
}

public static class Easing
{
    /// <summary>The eased share of the way at a share of the time. Back and elastic leave 0 to 1 on the way.</summary>
    public static float At(this Ease ease, float t)
    {
        if (ease == Ease.Linear)
            return t;
        // OutCubic is 8: (8 - 1) / 3 gives family 2, the cube, and (8 - 1) % 3 gives 1, the out
        // form.
        var family = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => In(family, t),
            1 => 1f - In(family, 1f - t),
            _ => t < 0.5f ? In(family, t * 2f) / 2f : 1f - In(family, 2f - t * 2f) / 2f,
        };
    }

    static float In(int family, float t) => family switch
    {
        0 => 1f - MathF.Cos(t * MathF.PI / 2f),
        1 => t * t,
        2 => t * t * t,
        3 => t * t * t * t,
        4 => t * t * t * t * t,
        5 => t <= 0f ? 0f : t >= 1f ? 1f : MathF.Pow(2f, 10f * (t - 1f)),
        6 => 1f - MathF.Sqrt(MathF.Max(0f, 1f - t * t)),
        7 => t * t * (2.70158f * t - 1.70158f),
        8 => t <= 0f ? 0f : t >= 1f ? 1f : -MathF.Pow(2f, 10f * (t - 1f)) * MathF.Sin((t - 1.075f) * MathF.Tau / 0.3f),
        _ => 1f - Bounce(1f - t),
    };

    static float Bounce(float t)
    {
        const float steep = 7.5625f;
        // Operands are evaluated from left to right, so the second t in an arm is already the
        // shifted one and the product is a square.
        return t switch
        {
            < 1f / 2.75f => steep * t * t,
            < 2f / 2.75f => steep * (t -= 1.5f / 2.75f) * t + 0.75f,
            < 2.5f / 2.75f => steep * (t -= 2.25f / 2.75f) * t + 0.9375f,
            _ => steep * (t -= 2.625f / 2.75f) * t + 0.984375f,
        };
    }
}
