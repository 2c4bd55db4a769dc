namespace Vorneth.Net;

/// <summary>The calls of one handler in the order they were made. Only the first is under way.</summary>
public sealed class ApiRequestQueue(int capacity, int maxRetryCount)
{
    readonly Queue<Action> apiQueue = new(capacity);
    readonly int maxRetryCount = maxRetryCount;

    /// <summary>How often the first call was repeated.</summary>
    public int RetryCount { get; private set; }

    public bool IsRetryable => RetryCount <= maxRetryCount;

    public void Enqueue(Action send)
    {
        apiQueue.Enqueue(send);
        if (apiQueue.Count == 1)
            SendCurrent();
    }

    public void SendCurrent()
    {
        if (apiQueue.TryPeek(out var send))
            send();
    }

    public void RetryCurrent()
    {
        RetryCount++;
        SendCurrent();
    }

    public void DequeueCurrent()
    {
        RetryCount = 0;
        apiQueue.TryDequeue(out _);
        SendCurrent();
    }

    public void Reset() => apiQueue.Clear();
}
