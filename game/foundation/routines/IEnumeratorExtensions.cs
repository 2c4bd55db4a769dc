using System.Collections;
using System.Diagnostics;

namespace Vorneth;

public static class IEnumeratorExtensions
{
    /// <summary>Spends at most about this much time a frame on a routine that yields <see cref="LightYield"/>.</summary>
    public static IEnumerator TimeSlice(this IEnumerator routine, float seconds)
        => routine.TimeSlice(TimeSpan.FromSeconds(seconds));

    /// <inheritdoc cref="TimeSlice(IEnumerator, float)"/>
    public static IEnumerator TimeSlice(this IEnumerator routine, TimeSpan duration) => Slice(routine, new PeriodContainer(duration));

    static IEnumerator Slice(IEnumerator routine, PeriodContainer budget)
    {
        using var end = routine as IDisposable;
        while (routine.MoveNext())
        {
            switch (routine.Current)
            {
                case LightYield when budget.IsSpent:
                    yield return null;
                    budget.Renew();
                    break;
                case LightYield:
                    break;
                case IEnumerator nested:
                    yield return Slice(nested, budget);
                    break;
                case var wait:
                    yield return wait;
                    break;
            }
        }
    }

    /// <summary>The time that a routine and all that it nests share within a frame.</summary>
    sealed class PeriodContainer(TimeSpan duration)
    {
        long start = Stopwatch.GetTimestamp();

        public bool IsSpent => Stopwatch.GetElapsedTime(start) > duration;
        public void Renew() => start = Stopwatch.GetTimestamp();
    }
}
