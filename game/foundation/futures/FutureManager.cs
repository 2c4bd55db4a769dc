using System.Collections;

namespace Vorneth;

/// <summary>Lets futures run out of time.</summary>
public sealed class FutureManager : Component
{
    public sealed class TimeoutException : Exception;

    /// <summary>The error of every future that ran out of time.</summary>
    public static readonly TimeoutException Error = new();

    public static FutureManager? I { get; private set; }

    protected override void OnCreate() => Owner.KeepAcrossScenes = true;

    /// <summary>The time is the game's: it stops and slows down with it.</summary>
    public static void Timeout(IFuture future, float seconds)
    {
        if (!I.IsAlive())
            I = new SceneObject(nameof(FutureManager)).Add<FutureManager>();
        I.StartRoutine(FailAfter(future, seconds));
    }

    static IEnumerator FailAfter(IFuture future, float seconds)
    {
        yield return new WaitSeconds(seconds);
        future.Fail(Error);
    }
}
