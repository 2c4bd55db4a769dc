/*
 * Maps an elapsed share to a value between two ends, along a curve that Resolve picks by its Type.
 * The curves compute a bent share and hand it to Way, which scales it to start and end. Out curves
 * are the In curves turned about the middle, 1 - f(1 - value), and InOut curves join a half-size
 * In to a half-size Out at 0.5. Apart from the log for unknown types, the results depend on the
 * arguments alone.
 */
using Vorneth.Logging;

namespace Vorneth.CanvasUIExtension;

/// <summary>
/// The easing curves by which interface elements come and go. They take the start, the end and the elapsed share; all
/// but the linear one go on beyond 0 to 1.
/// </summary>
public static class Ease
{
    public delegate float Execute(float start, float end, float value);

    /// <summary>
    /// The values serve as indexes into curves, so a new member needs the same place in both lists.
    /// </summary>
    public enum Type
    {
        InQuad, OutQuad, InOutQuad,
        InCubic, OutCubic, InOutCubic,
        InQuart, OutQuart, InOutQuart,
        InQuint, OutQuint, InOutQuint,
        InSine, OutSine, InOutSine,
        InExpo, OutExpo, InOutExpo,
        InCirc, OutCirc, InOutCirc,
        Linear,
        InBounce, OutBounce, InOutBounce,
        InBack, OutBack, InOutBack,
        InElastic, OutElastic, InOutElastic,
    }

    /// <summary>
    /// Sets how far the Back curves overshoot. The first makes Back dip to about -0.1; the second
    /// makes it dip to about -0.2, which InOutBack halves, so both overshoot by a tenth of the way.
    /// </summary>
    const float BackReach = 1.70158f, InOutBackReach = 2.5949094f;
    /// <summary>
    /// The phase is a quarter of the period, so the sine is -1 at time zero. That lets InElastic
    /// arrive at 1 and OutElastic leave from 0.
    /// </summary>
    const float ElasticPeriod = 0.3f, ElasticPhase = 0.075f;

    static readonly LogContext log = LibraryLogs.Context.CreateContext("ease", LogForwardMode.Mixed);

    static readonly Execute[] curves =
    [
        InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart,
        InQuint, OutQuint, InOutQuint, InSine, OutSine, InOutSine, InExpo, OutExpo, InOutExpo,
        InCirc, OutCirc, InOutCirc, Linear, InBounce, OutBounce, InOutBounce,
        InBack, OutBack, InOutBack, InElastic, OutElastic, InOutElastic,
    ];

    public static Execute Resolve(Type type)
    {
        // As a uint a negative value becomes huge, so one comparison rejects both ends of the
        // range.
        if ((uint)type < curves.Length)
            return curves[(int)type];
        log.Error("Error. unkown ease type is {0}", type);
        return Linear;
    }

    public static float Linear(float start, float end, float value) => Way(start, end, Math.Clamp(value, 0f, 1f));

    public static float InQuad(float start, float end, float value) => Way(start, end, value * value);
    /// <summary>
    /// Equals 1 - (1 - value)², so half the time covers 0.75 of the way.
    /// </summary>
    public static float OutQuad(float start, float end, float value) => Way(start, end, -value * (value - 2f));
    public static float InOutQuad(float start, float end, float value) => InOut(start, end, value, 2);

    public static float InCubic(float start, float end, float value) => Way(start, end, Power(value, 3));
    public static float OutCubic(float start, float end, float value) => Way(start, end, Power(value - 1f, 3) + 1f);
    public static float InOutCubic(float start, float end, float value) => InOut(start, end, value, 3);

    public static float InQuart(float start, float end, float value) => Way(start, end, Power(value, 4));
    /// <summary>
    /// The even power loses the sign of value - 1 and is subtracted; the odd powers of OutCubic and
    /// OutQuint keep it and are added. At 0.5 this gives 1 - 0.0625 = 0.9375.
    /// </summary>
    public static float OutQuart(float start, float end, float value) => Way(start, end, 1f - Power(value - 1f, 4));
    public static float InOutQuart(float start, float end, float value) => InOut(start, end, value, 4);

    public static float InQuint(float start, float end, float value) => Way(start, end, Power(value, 5));
    public static float OutQuint(float start, float end, float value) => Way(start, end, Power(value - 1f, 5) + 1f);
    public static float InOutQuint(float start, float end, float value) => InOut(start, end, value, 5);

    public static float InSine(float start, float end, float value) => Way(start, end, 1f - MathF.Cos(value * MathF.PI / 2f));
    public static float OutSine(float start, float end, float value) => Way(start, end, MathF.Sin(value * MathF.PI / 2f));
    public static float InOutSine(float start, float end, float value) => Way(start, end, (1f - MathF.Cos(MathF.PI * value)) / 2f);

    /// <summary>
    /// At 0 the share is 2^-10, about 0.001, and at 1 it is exactly 1. OutExpo mirrors this and
    /// ends about 0.001 short of the end.
    /// </summary>
    public static float InExpo(float start, float end, float value) => Way(start, end, MathF.Pow(2f, 10f * (value - 1f)));
    public static float OutExpo(float start, float end, float value) => Way(start, end, 1f - MathF.Pow(2f, -10f * value));

    public static float InOutExpo(float start, float end, float value)
    {
        // Runs from -1 to 1, and both branches give 0.5 where it is 0.
        var u = value * 2f - 1f;
        return Way(start, end, u < 0f ? MathF.Pow(2f, 10f * u) / 2f : 1f - MathF.Pow(2f, -10f * u) / 2f);
    }

    public static float InCirc(float start, float end, float value) => Way(start, end, 1f - MathF.Sqrt(1f - value * value));
    public static float OutCirc(float start, float end, float value) => Way(start, end, MathF.Sqrt(1f - (value - 1f) * (value - 1f)));

    public static float InOutCirc(float start, float end, float value)
    {
        // Runs from 0 to 2, with the change of branch at 1. A value of 0.3 gives u = 0.6 and a
        // share of 0.1; 0.7 gives u = 1.4 and 0.9.
        var u = value * 2f;
        return Way(start, end, u < 1f ? (1f - MathF.Sqrt(1f - u * u)) / 2f : (MathF.Sqrt(1f - (u - 2f) * (u - 2f)) + 1f) / 2f);
    }

    public static float InBounce(float start, float end, float value) => Way(start, end, 1f - Bounce(1f - value));
    public static float OutBounce(float start, float end, float value) => Way(start, end, Bounce(value));

    public static float InOutBounce(float start, float end, float value)
        => Way(start, end, value < 0.5f ? (1f - Bounce(1f - value * 2f)) / 2f : (Bounce(value * 2f - 1f) + 1f) / 2f);

    public static float InBack(float start, float end, float value) => Way(start, end, Back(value, BackReach));
    public static float OutBack(float start, float end, float value) => Way(start, end, 1f - Back(1f - value, BackReach));

    public static float InOutBack(float start, float end, float value)
        => Way(start, end, value < 0.5f ? Back(value * 2f, InOutBackReach) / 2f : 1f - Back(2f - value * 2f, InOutBackReach) / 2f);

    /// <summary>
    /// The formula leaves a remainder of about 0.0005 at 0, so both ends are returned exactly.
    /// </summary>
    public static float InElastic(float start, float end, float value) => value switch
    {
        0f => start,
        1f => end,
        _ => Way(start, end, -Swing(value - 1f, 1f)),
    };

    public static float OutElastic(float start, float end, float value) => value switch
    {
        0f => start,
        1f => end,
        _ => Way(start, end, Swing(value, -1f) + 1f),
    };

    public static float InOutElastic(float start, float end, float value)
    {
        if (value is 0f or 1f)
            return value == 0f ? start : end;
        // Time zero of the swing is moved to the middle, where it is strongest: both branches give
        // 0.5 there.
        var v = value * 2f - 1f;
        return Way(start, end, v < 0f ? -Swing(v, 1f) / 2f : Swing(v, -1f) / 2f + 1f);
    }

    /// <summary>
    /// Doesn't clamp, which the Back and Elastic curves need for their overshoot. An end below the
    /// start works as well.
    /// </summary>
    static float Way(float start, float end, float share) => start + (end - start) * share;

    /// <summary>
    /// Expects an exponent of at least 1, since the result begins with the value itself.
    /// </summary>
    static float Power(float value, int exponent)
    {
        var result = value;
        for (var i = 1; i < exponent; i++)
            result *= value;
        return result;
    }

    /// <summary>
    /// The second half is the first one turned about the middle. With exponent 2, a value of 0.25
    /// gives 0.5² / 2 = 0.125, and 0.75 gives 1 - 0.125 = 0.875.
    /// </summary>
    static float InOut(float start, float end, float value, int exponent)
        => Way(start, end, value < 0.5f ? Power(value * 2f, exponent) / 2f : 1f - Power(2f - value * 2f, exponent) / 2f);

    /// <summary>
    /// Negative while value is below reach / (reach + 1), about 0.63 for BackReach, and 1 at value
    /// 1 whatever the reach.
    /// </summary>
    static float Back(float value, float reach) => value * value * ((reach + 1f) * value - reach);

    /// <summary>A swing about zero that grows with the time, or fades when the growth is negative.</summary>
    static float Swing(float value, float growth)
        => MathF.Pow(2f, 10f * growth * value) * MathF.Sin((value - ElasticPhase) * MathF.Tau / ElasticPeriod);

    /// <summary>
    /// InBounce and InOutBounce are built from this one curve by mirroring and halving.
    /// </summary>
    static float Bounce(float t) => Engine.Ease.OutBounce.At(t);
}
