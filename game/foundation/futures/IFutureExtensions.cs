/*
 * Adds chaining, conversion and waiting to futures, built on Observe, Success and Fail. The
 * Observe methods attach a callback and return the same future, while Concat, Expand and Protected
 * create a new one that is completed from the source's callback. Concat and Expand create theirs
 * with Cascade, so disposing the result also disposes the source; Protected leaves that link out.
 * Completing a future twice does no harm, since Future ignores the later outcome, and Timeout
 * relies on this.
 */
using System.Collections;

namespace Vorneth;

public static class IFutureExtensions
{
    /// <summary>Succeeds with what the function gives, or fails with what it throws.</summary>
    public static void SucceedWith<T>(this IFuture<T> future, Func<T> value)
    {
        T result;
        try
        {
            result = value();
        }
        catch (Exception error)
        {
            future.Fail(error);
            return;
        }
        // Stays outside the try because Success runs the observers. An exception from one of them
        // would otherwise be caught as if the function had thrown it, and Fail would then silently
        // ignore it, the future being completed already.
        future.Success(result);
    }

    /// <summary>Ends as the source ends.</summary>
    public static void Follow<T>(this IFuture<T> future, IFuture<T> source) => source.Observe((value, error) =>
    {
        // Asks for success rather than for a missing error, since a future can also fail with
        // null.
        if (source.Succeeded)
            future.Success(value);
        else
            future.Fail(error);
    });

    public static IFuture ObserveSuccess(this IFuture future, Action? callback)
    {
        future.Observe(error =>
        {
            if (error is null)
                callback?.Invoke();
        });
        // The same future, not a new one, so calls can be chained and all callbacks hang on one
        // outcome.
        return future;
    }

    public static IFuture<T> ObserveSuccess<T>(this IFuture<T> future, Action<T>? callback)
    {
        future.Observe((value, error) =>
        {
            if (error is null)
                callback?.Invoke(value);
        });
        return future;
    }

    public static IFuture ObserveFail(this IFuture future, Action<Exception>? callback)
    {
        future.Observe(error =>
        {
            if (error is not null)
                callback?.Invoke(error);
        });
        return future;
    }

    /// <summary>
    /// The cast inside picks the overload without a value; without it the call would resolve to
    /// this method again and recurse without end.
    /// </summary>
    public static IFuture<T> ObserveFail<T>(this IFuture<T> future, Action<Exception>? callback)
    {
        ((IFuture)future).ObserveFail(callback);
        return future;
    }

    public static IFuture ObserveComplete(this IFuture future, Action? callback)
    {
        // Runs on success and failure alike, but not after a disposal, which drops the observers.
        future.Observe((Exception? _) => callback?.Invoke());
        return future;
    }

    public static IFuture<T> ObserveComplete<T>(this IFuture<T> future, Action? callback)
    {
        ((IFuture)future).ObserveComplete(callback);
        return future;
    }

    /// <summary>A routine that calls back with the outcome once it is there.</summary>
    public static IEnumerator ObserveAndWait(this IFuture future, Action<Exception?>? callback)
    {
        // The routine pauses here until the future completes; with a null callback it is a plain
        // wait.
        yield return future.WaitForCompletion();
        callback?.Invoke(future.Error);
    }

    /// <inheritdoc cref="ObserveAndWait(IFuture, Action{Exception?}?)"/>
    public static IEnumerator ObserveAndWait<T>(this IFuture<T> future, Action<T, Exception?>? callback)
    {
        yield return future.WaitForCompletion();
        // After a failure the value is the default one, so the callback should look at the error
        // first.
        callback?.Invoke(future.Value, future.Error);
    }

    /// <summary>
    /// Takes the cheapest way to wait: the shared DontWait if the outcome is there, else the future
    /// itself if it can be polled, else a new condition that asks Completed.
    /// </summary>
    public static IPoll WaitForCompletion(this IFuture future)
        => future.Completed ? DontWait.Instance : future as IPoll ?? Future.WaitForCompletion([future]);

    /// <summary>
    /// Goes on from the value. When the function raises, <paramref name="partialFail"/> may still take care of the
    /// source's value.
    /// </summary>
    public static Future<T2> Concat<T1, T2>(this IFuture<T1> future, Func<T1, T2> next, Action<T1>? partialFail = null)
    {
        var result = Future<T2>.Cascade(future);
        future.Observe((value, error) =>
        {
            // A source that is not disposable can still complete after the result was disposed;
            // next is then not run for nobody.
            if (result.Disposed)
                return;
            if (future.Failed)
            {
                result.Fail(error);
                return;
            }
            // SucceedWith turns whatever leaves this function into the failure of the result.
            result.SucceedWith(() =>
            {
                try
                {
                    return next(value);
                }
                catch
                {
                    // Runs before the result fails, so the value is taken care of by the time
                    // observers hear of the error. The rethrow keeps the error of next, unless
                    // partialFail throws one itself.
                    partialFail?.Invoke(value);
                    throw;
                }
            });
        });
        return result;
    }

    /// <summary>The future within the future.</summary>
    public static Future<T> Expand<T>(this IFuture<IFuture<T>> future)
    {
        var result = Future<T>.Cascade(future);
        future.Observe((inner, error) =>
        {
            // The fallback error covers an outer future that succeeded with null as well as one
            // that failed without an error.
            if (future.Failed || inner is null)
                result.Fail(error ?? new InvalidOperationException("there is no future within the future"));
            else
                result.Follow(inner);
        });
        return result;
    }

    /// <summary>Has the source's outcome, yet may be disposed or completed without touching the source.</summary>
    public static Future Protected(this IFuture future)
    {
        // Made without Cascade, so its disposal has no way back to the source.
        var result = new Future();
        future.Observe(error =>
        {
            if (future.Succeeded)
                result.Success();
            else
                result.Fail(error);
        });
        return result;
    }

    /// <inheritdoc cref="Protected(IFuture)"/>
    public static Future<T> Protected<T>(this IFuture<T> future)
    {
        var result = new Future<T>();
        result.Follow(future);
        return result;
    }

    /// <summary>Fails the future with <see cref="FutureManager.Error"/> unless it completes in time.</summary>
    public static IFuture Timeout(this IFuture future, float seconds)
    {
        // The timer is not stopped when the future completes earlier; its late Fail is simply
        // ignored.
        FutureManager.Timeout(future, seconds);
        return future;
    }

    /// <inheritdoc cref="Timeout(IFuture, float)"/>
    public static IFuture<T> Timeout<T>(this IFuture<T> future, float seconds)
    {
        FutureManager.Timeout(future, seconds);
        return future;
    }

    /// <summary>
    /// Lets holders of the bare interface cancel; a null future or one that is not disposable is
    /// left alone.
    /// </summary>
    public static void Dispose(this IFuture future) => (future as IDisposable)?.Dispose();
}
