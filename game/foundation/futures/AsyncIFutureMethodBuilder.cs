/*
 * Connects the state machine of an async method to a future, which the caller gets from Task while
 * the method may still be running. Start runs the method on the caller's stack until its first
 * unfinished await; there Suspended takes over the state and hands the awaiter a delegate that
 * continues it. SetResult and SetException complete the future and so wake its observers. Disposal
 * is checked both when an await begins and when it resumes, and a disposed future stops the method
 * at that point. The builder without a value passes its work to one for bool.
 */
using System.Runtime.CompilerServices;

namespace Vorneth;

/// <summary>Lets an async method return a future. See <see cref="IFuture"/> for what disposing that future does.</summary>
public struct AsyncIFutureMethodBuilder<T>
{
    /// <summary>
    /// A reference, so each copy of this struct, including the one moved to the heap, completes the
    /// same future.
    /// </summary>
    internal Future<T> m_Future;
    /// <summary>
    /// Null until the first unfinished await; later awaits reuse the delegate and allocate no
    /// second holder.
    /// </summary>
    Action? resume;

    public static AsyncIFutureMethodBuilder<T> Create() => new() { m_Future = new Future<T>() };

    public readonly IFuture<T> Task => m_Future;

    public readonly void Start<TMethod>(ref TMethod method) where TMethod : IAsyncStateMachine => method.MoveNext();
    /// <summary>
    /// Does nothing if the future was completed or disposed meanwhile, because Success ignores a
    /// completed future.
    /// </summary>
    public readonly void SetResult(T result) => m_Future.Success(result);
    public readonly void SetException(Exception error) => m_Future.Fail(error);
    public readonly void SetStateMachine(IAsyncStateMachine method) { }

    public void AwaitOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : INotifyCompletion where TMethod : IAsyncStateMachine
    {
        // Without a registered continuation the method is not resumed, so nothing after this await
        // runs, finally blocks included.
        if (!m_Future.Disposed)
            awaiter.OnCompleted(resume ?? Suspended<TMethod>.Suspend(ref method, ref resume, m_Future));
    }

    public void AwaitUnsafeOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : ICriticalNotifyCompletion where TMethod : IAsyncStateMachine
    {
        if (!m_Future.Disposed)
            awaiter.UnsafeOnCompleted(resume ?? Suspended<TMethod>.Suspend(ref method, ref resume, m_Future));
    }

    /// <summary>A method that waits: its state, moved off the stack at its first await.</summary>
    sealed class Suspended<TMethod>(Future<T> result) where TMethod : IAsyncStateMachine
    {
        /// <summary>
        /// Must not become readonly: MoveNext on a readonly struct field would work on a copy and
        /// lose the progress.
        /// </summary>
        TMethod? method;

        /// <summary>
        /// The builder lies within the method's state, so it must know how to resume before that state is copied.
        /// </summary>
        public static Action Suspend(ref TMethod method, ref Action? resume, Future<T> result)
        {
            var suspended = new Suspended<TMethod>(result);
            // Writes into the builder inside the caller's state, so the copy taken next carries
            // the delegate. In the other order the copy would hold null, and its next await would
            // move the state once more.
            resume = suspended.Resume;
            suspended.method = method;
            return resume;
        }

        void Resume()
        {
            // The future may have been disposed while the method was waiting, after the check made
            // at the await.
            if (!result.Disposed)
                method!.MoveNext();
        }
    }
}

/// <inheritdoc cref="AsyncIFutureMethodBuilder{T}"/>
public struct AsyncIFutureMethodBuilder
{
    /// <summary>
    /// Not readonly, since an await stores the resume delegate in it; a defensive copy would lose
    /// that.
    /// </summary>
    AsyncIFutureMethodBuilder<bool> inner;

    public static AsyncIFutureMethodBuilder Create() => new() { inner = AsyncIFutureMethodBuilder<bool>.Create() };

    /// <summary>
    /// Each read makes a new wrapper, but they share the inner future and therefore its outcome and
    /// disposal.
    /// </summary>
    public readonly IFuture Task => new Future(inner.m_Future);

    public readonly void Start<TMethod>(ref TMethod method) where TMethod : IAsyncStateMachine => method.MoveNext();
    public readonly void SetResult() => inner.SetResult(true);
    public readonly void SetException(Exception error) => inner.SetException(error);
    public readonly void SetStateMachine(IAsyncStateMachine method) { }

    public void AwaitOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : INotifyCompletion where TMethod : IAsyncStateMachine
        => inner.AwaitOnCompleted(ref awaiter, ref method);

    public void AwaitUnsafeOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : ICriticalNotifyCompletion where TMethod : IAsyncStateMachine
        => inner.AwaitUnsafeOnCompleted(ref awaiter, ref method);
}
