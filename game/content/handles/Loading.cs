namespace Vorneth;

/// <summary>
/// What every download and every load of content answers with. Whoever did the work completes it; a cancelled one is
/// completed in silence. Main thread only.
/// </summary>
public class Loading<T> : IFuture<T>, IPoll
{
    /// <summary>None while nobody waits: much is there as soon as it is asked for.</summary>
    EventCollection<T, Exception?>? m_Observers;

    bool m_Canceled;
    bool m_IsCompleted;
    bool m_IsSucceeded;
    Exception? m_Error;

    /// <summary>Runs at once when the handle is complete already.</summary>
    public event Action<T, Exception?> Completed
    {
        add => Subscribe(value, value);
        remove => m_Observers?.Remove(value);
    }

    public event Action<T> Succeeded
    {
        add => Subscribe(value, (result, error) =>
        {
            if (error is null)
                value(result);
        });
        remove => m_Observers?.Remove(value);
    }

    public event Action<Exception> Failed
    {
        add => Subscribe(value, (_, error) =>
        {
            if (error is not null)
                value(error);
        });
        remove => m_Observers?.Remove(value);
    }

    public bool IsCanceled => m_Canceled;
    public bool IsCompleted => m_IsCompleted;
    public bool IsSucceeded => m_IsSucceeded;
    public bool IsFailed => !m_IsSucceeded;
    public Exception? Error => m_Error;
    public T Value { get; protected set; } = default!;

    bool IFuture.Succeeded => m_IsSucceeded;
    bool IFuture.Completed => m_IsCompleted;
    bool IFuture.Failed => m_IsCompleted && !m_IsSucceeded;
    bool IPoll.Done => m_IsCompleted || m_Canceled;

    public void Observe(Action<T, Exception?> callback)
    {
        if (m_IsCompleted)
            callback(Value, m_Error);
        else
            (m_Observers ??= new()).Add(callback, callback);
    }

    void IFuture.Observe(Action<Exception?> callback) => Observe((_, error) => callback(error));

    public void Success(T value)
    {
        Value = value;
        Complete(true);
    }

    public void Fail(Exception? error)
    {
        m_Error = error;
        Complete(false);
    }

    /// <summary>From now on nobody is told anything. The work behind the handle goes on.</summary>
    public virtual void Cancel() => m_Canceled = true;

    void Subscribe(object key, Action<T, Exception?> callback)
    {
        if (m_Canceled)
            return;
        if (m_IsCompleted)
            callback(Value, m_Error);
        else
            (m_Observers ??= new()).Add(key, callback);
    }

    void Complete(bool succeeded)
    {
        (m_IsCompleted, m_IsSucceeded) = (true, succeeded);
        try
        {
            if (!m_Canceled)
                m_Observers?.Invoke(Value, m_Error);
        }
        finally
        {
            m_Observers = null;
        }
    }
}
