/*
 * Gives listeners the facts of one event and a way to steer what follows. An argument object can
 * keep the event from the handler's global listeners, and the failure kinds can also move the
 * queue on. Timeouts and exceptions offer both a retry and a dequeue, while a server error offers
 * only the dequeue.
 */
namespace Vorneth.Net;

public class ApiEventArgs
{
    /// <summary>The handler's own listeners hear of this event too.</summary>
    public bool ExecuteGlobal { get; private set; } = true;

    public void PreventGlobal() => ExecuteGlobal = false;
    /// <summary>
    /// HandleEventCallbacks calls this after each round, because one object serves several events
    /// in turn.
    /// </summary>
    public virtual void ResetFlags() => ExecuteGlobal = true;
}

public interface IApiRetryableEventArgs
{
    void RetryRequest();
}

public interface IApiDequeueableEventArgs
{
    void DequeueRequest();
}

public sealed class ApiRequestEventArgs(ApiRequest request) : ApiEventArgs
{
    public ApiRequest Request { get; } = request;
}

public class ApiResponseEventArgs(ApiResponse response) : ApiEventArgs
{
    public ApiResponse Response { get; } = response;
}

public sealed class ApiBeforeSuccessEventArgs(object? data) : ApiEventArgs
{
    public object? Data { get; } = data;
}

/// <summary>A failed call holds up its queue until somebody decides what becomes of it. Each decision counts once.</summary>
public abstract class ApiFailureEventArgs(ApiResponse response, ApiRequestQueue queue)
    : ApiResponseEventArgs(response), IApiDequeueableEventArgs
{
    /// <summary>
    /// Bound to the queue when the failure is raised; a field becomes null once its decision is
    /// used.
    /// </summary>
    Action? retry = queue.RetryCurrent, dequeue = queue.DequeueCurrent;

    internal bool IsUndecided => retry is not null && dequeue is not null;

    /// <summary>
    /// The exchange takes the action and clears the field in one step, so a second call does
    /// nothing, even from another thread.
    /// </summary>
    public void DequeueRequest() => Interlocked.Exchange(ref dequeue, null)?.Invoke();
    protected void Retry() => Interlocked.Exchange(ref retry, null)?.Invoke();
}

public sealed class ApiTimeoutEventArgs(ApiResponse response, ApiRequestQueue queue)
    : ApiFailureEventArgs(response, queue), IApiRetryableEventArgs
{
    /// <summary>
    /// Copied now, because dequeuing sets the queue's count back to 0.
    /// </summary>
    public int RetryCount { get; } = queue.RetryCount;
    public void RetryRequest() => Retry();
}

public sealed class ApiErrorEventArgs(ApiResponse response, ApiError error, ApiRequestQueue queue)
    : ApiFailureEventArgs(response, queue)
{
    public ApiError Error { get; } = error;
}

public sealed class ApiExceptionEventArgs(ApiResponse response, Exception exception, ApiRequestQueue queue)
    : ApiFailureEventArgs(response, queue), IApiRetryableEventArgs
{
    public Exception Exception { get; } = exception;
    public int RetryCount { get; } = queue.RetryCount;
    public void RetryRequest() => Retry();
}
