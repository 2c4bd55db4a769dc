/*
 * Passes events, stamped with the current time, to the one handler that is set. A call on a log
 * context goes through PerfEventLogExtensions, which fills in the tag as category, and on to
 * PerfEvent. The switch is judged where the calling code is compiled, and a dropped call doesn't
 * evaluate its arguments either, so they must have no side effects that the game needs.
 */
using System.Diagnostics;
using Vorneth.Logging;

namespace Vorneth;

/// <summary>The moment of an event.</summary>
public readonly record struct TimeInfo(int FrameCount, float Time, float RealtimeSinceStartup)
{
    /// <summary>
    /// Narrowing to float costs precision as the numbers grow: from 131072 on, neighbouring values
    /// lie 1/64 apart.
    /// </summary>
    public static TimeInfo Now => new(Clock.Frame, (float)Clock.Now, (float)Clock.RealNow);
}

public interface IPerfEventHandler
{
    /// <summary>
    /// No handle is returned, so an implementation can pair Begin, Attribute and End only by
    /// category and identifier.
    /// </summary>
    void Begin(TimeInfo time, string category, string identifier);
    void Attribute<T>(TimeInfo time, string category, string identifier, string key, T value);
    void End(TimeInfo time, string category, string identifier);
    void Emit(TimeInfo time, string category, string identifier);
}

/// <summary>Tells a receiver what begins, ends and happens. Without the build switch the calls compile to nothing.</summary>
public static class PerfEvent
{
    /// <summary>
    /// While this is null, events are dropped, and the clock isn't read either, since ?. skips the
    /// arguments too.
    /// </summary>
    public static IPerfEventHandler? Handler { get; set; }

    public static TimeInfo GetTime() => TimeInfo.Now;

    [Conditional("VORNETH_PERF_EVENT")]
    public static void Begin(string category, string identifier) => Handler?.Begin(TimeInfo.Now, category, identifier);

    [Conditional("VORNETH_PERF_EVENT")]
    public static void End(string category, string identifier) => Handler?.End(TimeInfo.Now, category, identifier);

    [Conditional("VORNETH_PERF_EVENT")]
    public static void Emit(string category, string identifier) => Handler?.Emit(TimeInfo.Now, category, identifier);

    [Conditional("VORNETH_PERF_EVENT")]
    public static void Attribute<T>(string category, string identifier, string key, T value)
        => Handler?.Attribute(TimeInfo.Now, category, identifier, key, value);
}

/// <summary>Events whose category is the tag of a log context.</summary>
public static class PerfEventLogExtensions
{
    [Conditional("VORNETH_PERF_EVENT")]
    public static void Begin(this IHasTag context, string identifier) => PerfEvent.Begin(context.Tag, identifier);

    [Conditional("VORNETH_PERF_EVENT")]
    public static void End(this IHasTag context, string identifier) => PerfEvent.End(context.Tag, identifier);

    [Conditional("VORNETH_PERF_EVENT")]
    public static void Emit(this IHasTag context, string identifier) => PerfEvent.Emit(context.Tag, identifier);

    [Conditional("VORNETH_PERF_EVENT")]
    public static void Attribute<T>(this IHasTag context, string identifier, string key, T value)
        => PerfEvent.Attribute(context.Tag, identifier, key, value);
}
