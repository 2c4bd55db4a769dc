/*
 * Turns a function of time into keys with slopes. Fit creates a fitter whose key list ends where
 * the next stretch begins, and Follow halves each stretch until Strays accepts it or it is too
 * short to split. The corners must ascend from 0 to the clip's length.
 */
using System.Numerics;

namespace Engine.Animation;

/// <summary>Follows a movement with as few keys as it takes: at its corners, and between them where one stretch would stray.</summary>
sealed class KeyFitter
{
    const float Finest = 1f / 60f;
    const float SlopeStep = 1e-3f;

    readonly Func<float, Vector4> value;
    readonly float length, tolerance;
    readonly List<ClipKey> keys = [];

    KeyFitter(Func<float, Vector4> value, float[] corners)
    {
        (this.value, length) = (value, corners[^1]);
        keys.Add(KeyAt(0f));
        var reach = corners.Max(time => Vector4.Distance(value(time), keys[0].Value));
        // One hundredth of the largest distance from the start, measured at the corners only: a
        // reach of 2 allows 0.02.
        tolerance = MathF.Max(reach * 0.01f, 1e-6f);
    }

    public static ClipKey[] Fit(Func<float, Vector4> value, float[] corners)
    {
        var fitter = new KeyFitter(value, corners);
        foreach (var corner in corners.Skip(1))
            fitter.Follow(corner);
        var keys = fitter.keys;
        return keys.TrueForAll(key => Vector4.DistanceSquared(key.Value, keys[0].Value) < 1e-12f) ? [keys[0]] : [.. keys];
    }

    void Follow(float to)
    {
        var from = keys[^1];
        var next = KeyAt(to);
        // A stretch of 1/30 s or less is never split, which ends the recursion even at a jump.
        if (to - from.Time > 2f * Finest && Strays(from, next))
        {
            // The earlier half goes first, because the later one starts from the last key added.
            Follow((from.Time + to) / 2f);
            Follow(to);
        }
        else
            keys.Add(next);
    }

    bool Strays(in ClipKey from, in ClipKey to)
    {
        var stretch = new ClipTrack(default, [from, to], false);
        for (var i = 1; i < 4; i++)
            if (from.Time + (to.Time - from.Time) * i / 4f is var time && Vector4.Distance(stretch.Sample(time), value(time)) > tolerance)
                return true;
        return false;
    }

    /// <summary>
    /// Measures the slope on each side separately, so a kink at a corner survives; beyond the
    /// clip's ends it is zero.
    /// </summary>
    ClipKey KeyAt(float time)
    {
        var here = value(time);
        var before = MathF.Max(0f, time - SlopeStep);
        var after = MathF.Min(length, time + SlopeStep);
        return new ClipKey(
            time, here, before < time ? (here - value(before)) / (time - before) : default,
            after > time ? (value(after) - here) / (after - time) : default);
    }
}
