/*
 * Drives single values through a getter, a setter and a blend. Tweens.To passes a getter and a
 * placeholder start that Begin replaces; Tweens.FromTo passes no getter, so its given start
 * stands. On every step the base class calls Apply, which blends between the two ends and hands
 * the result to the setter. The blends must also work for shares outside 0 to 1, since eases
 * overshoot and incremental passes add whole ways.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves one value from where it stands at the start to its end.</summary>
sealed class ValueTween<T>(Func<T>? get, Action<T> set, T from, T to, float duration, Func<T, T, float, T> blend) : Tween(duration)
{
    T from = from;
    T to = to;

    /// <summary>The end counts from the value at the start; given as a way of adding the two.</summary>
    public Func<T, T, T>? Relative { get; init; }

    /// <summary>
    /// Runs once in a tween's life: Rewind does not ask for it again, so a restarted tween keeps
    /// the start and end it took first.
    /// </summary>
    private protected override void Begin()
    {
        if (get is not null)
            from = get();
        // Must follow the getter, as the end is counted from the start just read.
        if (Relative is not null)
            to = Relative(from, to);
    }

    /// <summary>
    /// From 2 to 5 with share 0.5 and one way carried, the blend gets 1.5 and gives 6.5.
    /// </summary>
    private protected override void Apply(float share, int carried) => set(blend(from, to, share + carried));
}

/// <summary>Tweens of plain values. The first form starts from what the getter gives when the delay is over.</summary>
public static class Tweens
{
    public static Tween To(Func<float> get, Action<float> set, float to, float duration)
        => new ValueTween<float>(get, set, 0f, to, duration, Blend);
    public static Tween To(Func<int> get, Action<int> set, int to, float duration) => new ValueTween<int>(get, set, 0, to, duration, Blend);
    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 to, float duration)
        => new ValueTween<Vector2>(get, set, default, to, duration, Blend);
    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 to, float duration)
        => new ValueTween<Vector3>(get, set, default, to, duration, Blend);
    public static Tween To(Func<Color> get, Action<Color> set, Color to, float duration)
        => new ValueTween<Color>(get, set, default, to, duration, Blend);
    public static Tween To(Func<Quaternion> get, Action<Quaternion> set, Quaternion to, float duration)
        => new ValueTween<Quaternion>(get, set, default, to, duration, Blend);

    public static Tween FromTo(float from, float to, float duration, Action<float> set)
        => new ValueTween<float>(null, set, from, to, duration, Blend);
    public static Tween FromTo(int from, int to, float duration, Action<int> set)
        => new ValueTween<int>(null, set, from, to, duration, Blend);
    public static Tween FromTo(Vector2 from, Vector2 to, float duration, Action<Vector2> set)
        => new ValueTween<Vector2>(null, set, from, to, duration, Blend);
    public static Tween FromTo(Vector3 from, Vector3 to, float duration, Action<Vector3> set)
        => new ValueTween<Vector3>(null, set, from, to, duration, Blend);
    public static Tween FromTo(Color from, Color to, float duration, Action<Color> set)
        => new ValueTween<Color>(null, set, from, to, duration, Blend);

    /// <summary>One call after a time.</summary>
    public static Tween Call(float delay, Action call) => new TweenSequence().Interval(delay).Call(call);

    internal static float Blend(float a, float b, float t) => a + (b - a) * t;
    /// <summary>
    /// The difference is taken in double, so distant ends cannot overflow int. Halves round to the
    /// even number: 0 to 5 at 0.5 gives 2.
    /// </summary>
    internal static int Blend(int a, int b, float t) => (int)Math.Round(a + ((double)b - a) * t);
    internal static Vector2 Blend(Vector2 a, Vector2 b, float t) => a + (b - a) * t;
    internal static Vector3 Blend(Vector3 a, Vector3 b, float t) => a + (b - a) * t;
    internal static Color Blend(Color a, Color b, float t)
        => new(Blend(a.R, b.R, t), Blend(a.G, b.G, t), Blend(a.B, b.B, t), Blend(a.A, b.A, t));

    /// <summary>The short way round, evenly, and on beyond the end.</summary>
    internal static Quaternion Blend(Quaternion a, Quaternion b, float t)
    {
        // The turn that, applied after a, gives b.
        var turn = Quaternion.Normalize(b * Quaternion.Inverse(a));
        // A quaternion and its negative are the same rotation; the one with W not below 0 turns by
        // at most 180 degrees.
        if (turn.W < 0f)
            turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        var sine = axis.Length();
        // Without a turn there is no axis to divide out, so a is returned. For a quarter turn sine
        // and W are both about 0.707, Atan2 gives 45 degrees, doubled 90, and t = 0.5 turns by 45.
        return sine < 1e-6f ? a : Quaternion.CreateFromAxisAngle(axis / sine, 2f * MathF.Atan2(sine, turn.W) * t) * a;
    }
}
