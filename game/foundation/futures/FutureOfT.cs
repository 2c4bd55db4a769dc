namespace Vorneth;

/// <summary>
/// A future that nobody completes is a screen that never opens. So don't make one by hand: return it from an
/// <c>async IFuture</c> method or from <see cref="Future.StartRoutine{T}"/>, or let a component promise it with
/// <see cref="Future.PromisedBy{T}"/>. Each of them completes it on every way out.
/// </summary>
public class Future<T> : IFuture<T>, IPoll, IDisposable
{
    const byte kSucceeded = 1, kCompleted = 2, kDisposed = 4;

    /// <summary>One more observer. Most futures have a single one, which is kept as the bare callback.</summary>
    sealed class Observer(Action<T, Exception?> callback)
    {
        public readonly Action<T, Exception?> Callback = callback;
        public Observer? Next;
    }

    sealed class ArrayCascader(object[] array) : IDisposable
    {
        public void Dispose()
        {
            foreach (var item in array)
                (item as IDisposable)?.Dispose();
        }
    }

    byte m_Flags;
    T m_Value = default!;
    Exception? m_Error;
    object? m_Observers;
    Observer? m_LastObserver;
    IDisposable? m_Cascaded;

    public bool Succeeded => (m_Flags & kSucceeded) != 0;
    public bool Completed => (m_Flags & kCompleted) != 0;
    public bool Failed => Completed && !Succeeded;
    public bool Disposed => (m_Flags & kDisposed) != 0;
    bool IPoll.Done => Completed;
    public virtual T Value => m_Value;
    public Exception? Error => m_Error;

    public virtual void Success(T value)
    {
        if (Completed)
            return;
        m_Value = value;
        m_Flags |= kSucceeded | kCompleted;
        InvokeCallbacks();
    }

    public void Fail(Exception? error)
    {
        if (Completed)
            return;
        m_Error = error;
        m_Flags |= kCompleted;
        InvokeCallbacks();
    }

    public void Observe(Action<Exception?> callback) => Observe((_, error) => callback(error));

    public virtual void Observe(Action<T, Exception?> callback)
    {
        if (Disposed)
            return;
        if (Completed)
            callback(m_Value, m_Error);
        else if (m_Observers is null)
            m_Observers = callback;
        else
            Append(callback);
    }

    void Append(Action<T, Exception?> callback)
    {
        if (m_Observers is Action<T, Exception?> first)
            m_Observers = m_LastObserver = new Observer(first);
        m_LastObserver = m_LastObserver!.Next = new Observer(callback);
    }

    void InvokeCallbacks()
    {
        var observers = m_Observers;
        m_Observers = m_LastObserver = null;
        if (observers is Action<T, Exception?> single)
            single(m_Value, m_Error);
        var failure = new FirstFailure();
        for (var observer = observers as Observer; observer is not null; observer = observer.Next)
        {
            try
            {
                observer.Callback(m_Value, m_Error);
            }
            catch (Exception error)
            {
                failure.Add(error);
            }
        }
        failure.Throw();
    }

    /// <summary>
    /// Cancels: who still waits never hears of it, and the futures that this one was made from are disposed too.
    /// </summary>
    public void Dispose()
    {
        m_Flags |= kCompleted | kDisposed;
        m_Observers = m_LastObserver = null;
        var cascaded = m_Cascaded;
        m_Cascaded = null;
        cascaded?.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>A new future whose disposal disposes its sources.</summary>
    public static Future<T> Cascade(IFuture source) => CascadeInner(source as IDisposable);
    public static Future<T> Cascade(IFuture first, IFuture second) => Cascade([first, second]);
    public static Future<T> Cascade(IFuture first, IFuture second, IFuture third) => Cascade([first, second, third]);
    public static Future<T> Cascade(IFuture[] sources) => CascadeInner(new ArrayCascader(sources));

    static Future<T> CascadeInner(IDisposable? cascaded) => new() { m_Cascaded = cascaded };
}
