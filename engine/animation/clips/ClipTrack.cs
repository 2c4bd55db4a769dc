using System.Numerics;

namespace Engine.Animation;

/// <summary>
/// One animated property: the object by name or path ("" is the player's own), the component's class ("" is the
/// transform), and the property ("Color", "LocalPosition.Y").
/// </summary>
[Serializable]
readonly record struct TrackTarget(string Path, string Component, string Property)
{
    [Saved] public readonly string Path = Path, Component = Component, Property = Property;
}

/// <summary>A value of up to four parts with its slopes, per second, before and after. An infinite slope makes a step.</summary>
readonly record struct ClipKey(float Time, Vector4 Value, Vector4 In, Vector4 Out);

[Serializable]
sealed class ClipTrack
{
    [Saved] readonly TrackTarget target;
    [Saved] readonly ClipKey[] keys = [];

    /// <summary>Whether the values add to where the object rests, so that one clip fits bodies of any build.</summary>
    [Saved] readonly bool relative;

    ClipTrack() { }

    public ClipTrack(TrackTarget target, ClipKey[] keys, bool relative)
        => (this.target, this.keys, this.relative) = (target, keys, relative);

    public TrackTarget Target => target;
    public bool Relative => relative;
    public bool IsStepped => float.IsInfinity(keys[0].Out.X);
    public ReadOnlySpan<ClipKey> Keys => keys;

    /// <summary>It is about to be sampled.</summary>
    public void Expect() => Soon.Needed(keys, lines: 1);

    public Vector4 Sample(float time)
    {
        var keys = this.keys;
        var last = keys.Length - 1;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[last].Time)
            return keys[last].Value;
        // Keys lie about evenly, so the guess is close.
        var next = 1 + (int)((time - keys[0].Time) / (keys[last].Time - keys[0].Time) * last);
        next = Math.Clamp(next, 1, last);
        while (keys[next].Time <= time)
            next++;
        while (keys[next - 1].Time > time)
            next--;
        return Between(keys[next - 1], keys[next], time);
    }

    static Vector4 Between(in ClipKey from, in ClipKey to, float time)
    {
        if (float.IsInfinity(from.Out.X))
            return from.Value;
        var span = to.Time - from.Time;
        var t = (time - from.Time) / span;
        var s = 1f - t;
        return (from.Value * (1f + 2f * t) + from.Out * (span * t)) * (s * s) + (to.Value * (1f + 2f * s) - to.In * (span * s)) * (t * t);
    }
}
