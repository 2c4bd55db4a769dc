using System.Collections;

namespace Vorneth;

/// <summary>The future of an operation without a value, and what can be done with several futures.</summary>
public class Future : IFuture, IPoll, IDisposable
{
    readonly Future<bool> m_Inner;

    public Future() : this(new Future<bool>()) { }

    internal Future(Future<bool> inner) => m_Inner = inner;

    public bool Succeeded => m_Inner.Succeeded;
    public bool Completed => m_Inner.Completed;
    public bool Failed => m_Inner.Failed;
    public bool Disposed => m_Inner.Disposed;
    bool IPoll.Done => m_Inner.Completed;
    public Exception? Error => m_Inner.Error;

    public void Success() => m_Inner.Success(true);
    public void Fail(Exception? error) => m_Inner.Fail(error);
    public void Observe(Action<Exception?> callback) => m_Inner.Observe(callback);

    public void Dispose()
    {
        m_Inner.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A future whose outcome is known already.</summary>
    public static Future<T> From<T>(T value)
    {
        var future = new Future<T>();
        future.Success(value);
        return future;
    }

    /// <summary>For a routine that waits until every one of them completed.</summary>
    public static IPoll WaitForCompletion(params IFuture[] futures)
        => new WaitUntil(() => Array.TrueForAll(futures, static future => future.Completed));

    /// <summary>A future that a routine of the host completes. It fails if the routine ends, in any way, without doing so.</summary>
    public static IFuture<T> StartRoutine<T>(Component host, Func<IFuture<T>, IEnumerator> factory)
    {
        var future = new Future<T>();
        // An object that is switched off starts no routine.
        if (host.StartRoutine(Run()).Done)
            future.Fail(CutOff(host));
        return future;

        IEnumerator Run()
        {
            var steps = new GuardedSteps(() => factory(future), error => Faults.Report(error, host, "a routine"));
            try
            {
                yield return steps;
            }
            finally
            {
                future.Fail(steps.Error ?? CutOff(host));
            }
        }
    }

    /// <summary>
    /// A future that the component completes when it likes, such as a player's
    /// answer. It fails if the component is destroyed before.
    /// </summary>
    public static Future<T> PromisedBy<T>(Component component)
    {
        var future = new Future<T>();
        var end = component.DestroyToken.Register(() => future.Fail(CutOff(component)));
        future.Observe((_, _) => end.Dispose());
        return future;
    }

    static OperationCanceledException CutOff(Component owner) => new($"{owner} has ended without an outcome");

    /// <summary>Succeeds with all values in order, or fails with the first error.</summary>
    public static Future<T[]> Combine<T>(IEnumerable<IFuture<T>> futures)
    {
        var sources = futures.ToArray();
        var values = new T[sources.Length];
        var remaining = sources.Length;
        var result = Future<T[]>.Cascade(sources);
        if (remaining == 0)
            result.Success(values);
        for (var i = 0; i < sources.Length; i++)
        {
            var index = i;
            sources[i].Observe((value, error) =>
            {
                if (error is not null)
                    result.Fail(error);
                values[index] = value;
                if (--remaining == 0)
                    result.Success(values);
            });
        }
        return result;
    }

    public static IFuture<CTuple<T1, T2>> Combine<T1, T2>(IFuture<T1> first, IFuture<T2> second)
    {
        var result = Future<CTuple<T1, T2>>.Cascade(first, second);
        SucceedAfter(result, () => CTuple.Create(first.Value, second.Value), first, second);
        return result;
    }

    public static IFuture<CTuple<T1, T2, T3>> Combine<T1, T2, T3>(
        IFuture<T1> first, IFuture<T2> second, IFuture<T3> third)
    {
        var result = Future<CTuple<T1, T2, T3>>.Cascade(first, second, third);
        SucceedAfter(result, () => CTuple.Create(first.Value, second.Value, third.Value), first, second, third);
        return result;
    }

    static void SucceedAfter<T>(IFuture<T> result, Func<T> value, params IFuture[] sources)
    {
        var remaining = sources.Length;
        foreach (var source in sources)
        {
            source.Observe(error =>
            {
                if (error is not null)
                    result.Fail(error);
                if (--remaining == 0)
                    result.Success(value());
            });
        }
    }
}
