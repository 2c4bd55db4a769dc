using System.Runtime.CompilerServices;

namespace Vorneth;

/// <summary>
/// The promised outcome of an operation. It completes once; everybody who observes it learns the outcome, early or
/// late. Main thread only. An async method may return it: disposing it then abandons the method at its next await.
/// </summary>
[AsyncMethodBuilder(typeof(AsyncIFutureMethodBuilder))]
public interface IFuture
{
    bool Succeeded { get; }
    bool Completed { get; }
    bool Failed { get; }
    Exception? Error { get; }
    void Fail(Exception? error);

    /// <summary>The callback receives the error, none on success.</summary>
    void Observe(Action<Exception?> callback);
}

[AsyncMethodBuilder(typeof(AsyncIFutureMethodBuilder<>))]
public interface IFuture<T> : IFuture
{
    /// <summary>The default value until the future succeeds.</summary>
    T Value { get; }
    void Observe(Action<T, Exception?> callback);
    void Success(T value);
}
