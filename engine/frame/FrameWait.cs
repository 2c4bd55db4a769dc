using System.Threading.Tasks.Sources;

namespace Engine;

/// <summary>One awaited point in time. Pooled: awaiting the next frame over and over allocates nothing.</summary>
sealed class FrameWait : IValueTaskSource
{
    static readonly Stack<FrameWait> Pool = new(256);

    ManualResetValueTaskSourceCore<bool> core;
    int startFrame;
    double until;
    bool unscaled;
    Func<bool>? condition;
    CancellationToken token;

    public bool AtEnd { get; private set; }

    public static ValueTask Start(
        CancellationToken token, bool atEnd = false, float seconds = 0f, bool unscaled = false, Func<bool>? condition = null)
    {
        var wait = Pool.TryPop(out var used) ? used : new FrameWait();
        (wait.AtEnd, wait.token, wait.unscaled, wait.condition) = (atEnd, token, unscaled, condition);
        wait.startFrame = atEnd ? -1 : Clock.Frame;
        wait.until = (unscaled ? Clock.UnscaledNow : Clock.Now) + seconds;
        World.Current.Tasks.Add(wait);
        return new ValueTask(wait, wait.core.Version);
    }

    /// <summary>Resumes whoever waits, right here, if the time has come.</summary>
    public bool Check()
    {
        if (token.IsCancellationRequested)
        {
            core.SetException(new OperationCanceledException(token));
            return true;
        }
        if (Clock.Frame <= startFrame || (unscaled ? Clock.UnscaledNow : Clock.Now) < until)
            return false;
        try
        {
            if (condition?.Invoke() == false)
                return false;
        }
        catch (Exception error)
        {
            core.SetException(error);
            return true;
        }
        core.SetResult(true);
        return true;
    }

    void IValueTaskSource.GetResult(short version)
    {
        try
        {
            core.GetResult(version);
        }
        finally
        {
            core.Reset();
            (condition, token) = (null, default);
            Pool.Push(this);
        }
    }

    ValueTaskSourceStatus IValueTaskSource.GetStatus(short version) => core.GetStatus(version);

    // Without its own context the continuation runs inside Check, at the place in the frame that was asked for.
    void IValueTaskSource.OnCompleted(Action<object?> continuation, object? state, short version, ValueTaskSourceOnCompletedFlags flags)
        => core.OnCompleted(continuation, state, version, ValueTaskSourceOnCompletedFlags.None);
}
