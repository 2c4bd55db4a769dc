/*
 * Makes futures usable with await. The compiler calls GetAwaiter, asks IsCompleted, registers the
 * rest of the method through OnCompleted if needed, and finally calls GetResult, which returns or
 * throws. Both awaiters share ThrowIfFailed, so a failure surfaces alike with and without a value.
 */
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Vorneth;

public readonly struct FutureAwaiter(IFuture m_Future) : INotifyCompletion
{
    /// <summary>
    /// Also true after a failure; the await then goes straight on to GetResult, which throws.
    /// </summary>
    public bool IsCompleted => m_Future.Completed;

    public void OnCompleted(Action continuation) => m_Future.Observe(_ => continuation());

    public void GetResult() => ThrowIfFailed(m_Future);

    /// <summary>Raises the error with the stack trace of its first throw.</summary>
    internal static void ThrowIfFailed(IFuture future)
    {
        if (!future.Failed)
            return;
        if (future.Error is { } error)
            ExceptionDispatchInfo.Throw(error);
        // Reached when there is no error to raise, as after Dispose, which sets completed but
        // neither success nor error.
        throw new OperationCanceledException("the awaited future was disposed or failed without an error");
    }
}

public readonly struct FutureAwaiter<T>(IFuture<T> m_Future) : INotifyCompletion
{
    public bool IsCompleted => m_Future.Completed;

    public void OnCompleted(Action continuation) => m_Future.Observe((_, _) => continuation());

    public T GetResult()
    {
        // Comes before Value is read, as a failed future would only offer the default value there.
        FutureAwaiter.ThrowIfFailed(m_Future);
        return m_Future.Value;
    }
}

public static class IFutureAwaitableExtensions
{
    public static FutureAwaiter GetAwaiter(this IFuture future) => new(future);
    public static FutureAwaiter<T> GetAwaiter<T>(this IFuture<T> future) => new(future);
}
