/*
 * Describes a value as a function of time plus the corner times where its course changes. Through,
 * Steps and Wave build such functions, With sums two of them, and Keys finally samples the result
 * into clip keys. Whether the clip loops and how long it is reach the function only in Keys, so
 * both may be settled after the movement was made.
 */
using System.Numerics;

namespace Engine.Animation;

/// <summary>A value over time while a clip is being made. Movements add up; in the end as few keys as possible follow the sum.</summary>
sealed record Movement(Func<float, bool, float, Vector4> At, float[] Corners, bool IsStepped = false)
{
    /// <summary>The values are angles that become a rotation.</summary>
    public bool IsTurn { get; init; }

    /// <summary>A smooth way through the values, level at each turning point, so that it never overshoots.</summary>
    public static Movement Through((float Time, Vector4 Value)[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("a movement needs at least one key");
        keys = [.. keys.OrderBy(k => k.Time)];
        // The curve runs on across the loop's seam only if the first and last values are equal and
        // the keys span the whole clip; otherwise it starts and ends level.
        return new Movement(
            (time, loops, length) => Along(keys, time, loops && keys[0].Value == keys[^1].Value && keys[^1].Time - keys[0].Time >= length),
            [.. keys.Select(k => k.Time)]);
    }

    public static Movement Steps((float Time, Vector4 Value)[] keys)
    {
        keys = [.. keys.OrderBy(k => k.Time)];
        return new Movement(
            (time, _, _) => keys.LastOrDefault(k => k.Time <= time, keys[0]).Value, [.. keys.Select(k => k.Time)],
            IsStepped: true);
    }

    /// <summary>
    /// With a lateness of 0.25 the wave starts at minus its reach. Corners at each quarter turn let
    /// the fitter see how far it swings, though it begins and ends at the same value.
    /// </summary>
    public static Movement Wave(Vector4 reach, int times, float late, float length)
        => new(
            (time, _, _) => reach * MathF.Sin(MathF.Tau * (time / length * times - late)),
            [.. Enumerable.Range(0, times * 4).Select(i => length * i / (times * 4))]);

    public Movement With(Movement other)
    {
        var (one, two) = (At, other.At);
        // IsTurn and IsStepped stay those of this movement, not of the other.
        return this with
        {
            At = (time, loops, length) => one(time, loops, length) + two(time, loops, length),
            Corners = [.. Corners, .. other.Corners],
        };
    }

    static Vector4 Along((float Time, Vector4 Value)[] keys, float time, bool around)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        // The next key is strictly later than the time and the one before it is not, so the span
        // is above zero even when keys share a time.
        var next = Array.FindIndex(keys, k => k.Time > time);
        var span = keys[next].Time - keys[next - 1].Time;
        var t = (time - keys[next - 1].Time) / span;
        var (from, to) = (Slope(keys, next - 1, around), Slope(keys, next, around));
        var s = 1f - t;
        // Cubic blend of both values and slopes: from 0 to 10 with level ends, a quarter of the
        // way gives 1.5625.
        return (keys[next - 1].Value * (1f + 2f * t) + from * (span * t)) * (s * s)
            + (keys[next].Value * (1f + 2f * s) - to * (span * s)) * (t * t);
    }

    static Vector4 Slope((float Time, Vector4 Value)[] keys, int at, bool around)
    {
        var last = keys.Length - 1;
        if (last == 0 || !around && (at == 0 || at == last))
            return default;
        // Around the seam the first and last keys are the same point, so the neighbour is the one
        // beyond it: second to last, or second.
        var (before, after) = (at == 0 ? last - 1 : at - 1, at == last ? 1 : at + 1);
        var left = (keys[at].Value - keys[before].Value)
            / (at == 0 ? keys[last].Time - keys[before].Time : keys[at].Time - keys[before].Time);
        var right = (keys[after].Value - keys[at].Value)
            / (at == last ? keys[after].Time - keys[0].Time : keys[after].Time - keys[at].Time);
        // Slopes of 2 and 6 give 3; opposite signs give 0, which makes a turning point level.
        return new Vector4(Level(left.X, right.X), Level(left.Y, right.Y), Level(left.Z, right.Z), Level(left.W, right.W));
    }

    /// <summary>The harmonic mean keeps the curve within its keys.</summary>
    static float Level(float left, float right) => left * right <= 0f ? 0f : 2f * left * right / (left + right);

    public ClipKey[] Keys(float length, bool loops)
    {
        // Angles are converted only after all movements are summed, so the fitter compares
        // rotations and not degrees.
        Vector4 Value(float time)
            => IsTurn ? FourNumbers.Of(Angles.FromEuler(FourNumbers.ToVector3(At(time, loops, length)))) : At(time, loops, length);
        // Corners outside the clip drop out, yet their keys still shape the values inside. Start
        // and end are added because the fitter needs both.
        var corners = Corners.Append(0f).Append(length).Where(t => t >= 0f && t <= length).Distinct().Order().ToArray();
        return IsStepped ? [.. corners.Select(t => new ClipKey(t, Value(t), Never, Never))] : KeyFitter.Fit(Value, corners);
    }

    static readonly Vector4 Never = new(float.PositiveInfinity);
}
