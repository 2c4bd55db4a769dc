using System.Diagnostics;

namespace Engine;

/// <summary>The frame's time. Everything that belongs to the game runs on scaled time.</summary>
public static class Clock
{
    /// <summary>The longest step that one frame may make; after a stall the game goes on instead of leaping.</summary>
    public const float LongestStep = 1f / 3f;

    /// <summary>The length of a fixed step. Behaviour tuned per frame assumes 30 frames a second.</summary>
    public const float FixedDelta = 1f / 30f;

    static long started = Stopwatch.GetTimestamp();

    public static int Frame { get; private set; }
    public static float Scale { get; set; } = 1f;
    public static float Delta { get; private set; }
    public static float UnscaledDelta { get; private set; }
    public static double Now { get; private set; }
    public static double UnscaledNow { get; private set; }

    /// <summary>
    /// <see cref="Now"/> for shaders. They would get too coarse a time after days; so it begins anew after 18 hours, which
    /// makes waves and clouds leap once.
    /// </summary>
    internal static float ForShaders => (float)(Now % 65536);

    /// <summary>For those who outlive the world, with which <see cref="UnscaledNow"/> begins anew.</summary>
    internal static bool IsLongAgo(double time, double seconds) => Math.Abs(UnscaledNow - time) > seconds;

    /// <summary>Seconds since the start, also within a frame.</summary>
    public static double RealNow => Stopwatch.GetElapsedTime(started).TotalSeconds;

    internal static void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = Math.Clamp(seconds, 0f, LongestStep);
        Delta = UnscaledDelta * Scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
    }

    internal static void Reset()
    {
        Frame = 0;
        Scale = 1f;
        Delta = 0f;
        UnscaledDelta = 0f;
        Now = 0d;
        UnscaledNow = 0d;
        started = Stopwatch.GetTimestamp();
    }
}
