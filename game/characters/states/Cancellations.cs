namespace Mewkin2;

/// <summary>By these a Mewkin can be called away from whatever it has begun: by somebody else, and when it leaves.</summary>
sealed class Cancellations(MewkinBase mewkin)
{
    readonly Stack<CancellationTokenSource> unused = new(2);
    readonly List<CancellationTokenSource> lent = new(4);

    /// <summary>The first one is there from the beginning.</summary>
    public void Prepare()
    {
        if (unused.Count == 0)
            unused.Push(new CancellationTokenSource());
    }

    /// <summary>It is cancelled with the Mewkin at the latest.</summary>
    public CancellationTokenSource Take()
    {
        var taken = unused.TryPop(out var rested) ? rested : new CancellationTokenSource();
        lent.Add(taken);
        if (mewkin.IsGone)
            taken.Cancel();
        return taken;
    }

    /// <summary>For the next time, unless it was cancelled.</summary>
    public void TakeBack(CancellationTokenSource cancellation)
    {
        lent.Remove(cancellation);
        if (cancellation.TryReset())
            unused.Push(cancellation);
        else
            cancellation.Dispose();
    }

    /// <summary>It leaves, or is no more.</summary>
    public void CancelAll()
    {
        foreach (var cancellation in lent.ToArray())
            cancellation.Cancel();
    }

    /// <summary>Takes the source back once the play is over. Whoever cancels it cleans up; a failure is handed on.</summary>
    public async FrameTask PlayGuarded(
        Func<CancellationToken, FrameTask> play, CancellationTokenSource cancellation, Action<Exception> fail)
    {
        var token = cancellation.Token;
        try
        {
            await play(token);
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
        }
        catch (Exception error)
        {
            fail(error);
        }
        TakeBack(cancellation);
    }
}
