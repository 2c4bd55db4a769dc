using System.ComponentModel;

namespace Engine;

/// <summary>
/// A point of a curve with its slopes before and after. The weights say how far the slopes reach towards the
/// neighbours; a third is the plain cubic. An infinite slope makes a step.
/// </summary>
public readonly record struct CurveKey(
    float Time, float Value, float InTangent = 0f, float OutTangent = 0f,
    float InWeight = CurveKey.PlainWeight, float OutWeight = CurveKey.PlainWeight)
{
    public const float PlainWeight = 1f / 3f;
}

/// <summary>What a curve gives before its first key and after its last.</summary>
public enum CurveEnds { Hold, Repeat, Mirror }

/// <summary>
/// A value over time, by keys with tangents; neither time nor value is bound to 0 to 1. Never changes, so copies share it.
/// </summary>
[Serializable, ImmutableObject(true)]
public sealed class Curve
{
    [Saved] readonly CurveKey[] keys = [];

    Curve() { }

    public Curve(params CurveKey[] keys) => this.keys = [.. keys.OrderBy(k => k.Time)];

    public ReadOnlySpan<CurveKey> Keys => keys;

    [field: Saved]
    public CurveEnds Before { get; init; }

    [field: Saved]
    public CurveEnds After { get; init; }

    /// <summary>From the first key to the last.</summary>
    public float Duration => keys.Length == 0 ? 0f : keys[^1].Time - keys[0].Time;

    public static Curve Flat(float value) => new(new CurveKey(0f, value));

    public static Curve Linear(float startTime = 0f, float startValue = 0f, float endTime = 1f, float endValue = 1f)
    {
        var slope = endTime == startTime ? 0f : (endValue - startValue) / (endTime - startTime);
        return new Curve(new CurveKey(startTime, startValue, slope, slope), new CurveKey(endTime, endValue, slope, slope));
    }

    /// <summary>Starts and ends level.</summary>
    public static Curve Smooth(float startTime = 0f, float startValue = 0f, float endTime = 1f, float endValue = 1f)
        => new(new CurveKey(startTime, startValue), new CurveKey(endTime, endValue));

    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0f;
        if (keys.Length == 1)
            return keys[0].Value;
        time = Within(time);
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        var next = 1;
        while (keys[next].Time <= time)
            next++;
        return Between(keys[next - 1], keys[next], time);
    }

    float Within(float time)
    {
        var (first, length) = (keys[0].Time, Duration);
        var rule = time < first ? Before : time > first + length ? After : CurveEnds.Hold;
        if (rule == CurveEnds.Hold || length <= 0f)
            return time;
        var turns = (time - first) / length;
        var part = turns - MathF.Floor(turns);
        if (rule == CurveEnds.Mirror && ((int)MathF.Floor(turns) & 1) != 0)
            part = 1f - part;
        return first + part * length;
    }

    static float Between(in CurveKey from, in CurveKey to, float time)
    {
        if (float.IsInfinity(from.OutTangent) || float.IsInfinity(to.InTangent))
            return from.Value;
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        if (from.OutWeight != CurveKey.PlainWeight || to.InWeight != CurveKey.PlainWeight)
            t = Bend(t, from.OutWeight, 1f - to.InWeight);
        return Bezier(
            t, from.Value, from.Value + from.OutTangent * span * from.OutWeight, to.Value - to.InTangent * span * to.InWeight,
            to.Value);
    }

    /// <summary>Finds where on the weighted segment the given share of its time lies.</summary>
    static float Bend(float share, float early, float late)
    {
        var (low, high) = (0f, 1f);
        for (var i = 0; i < 24; i++)
        {
            var middle = (low + high) / 2;
            if (Bezier(middle, 0f, early, late, 1f) < share)
                low = middle;
            else
                high = middle;
        }
        return (low + high) / 2;
    }

    static float Bezier(float t, float a, float b, float c, float d)
    {
        var s = 1f - t;
        return s * s * s * a + 3f * s * s * t * b + 3f * s * t * t * c + t * t * t * d;
    }
}
