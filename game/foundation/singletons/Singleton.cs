using Vorneth.Logging;

namespace Vorneth;

/// <summary>
/// A manager that exists at most once: the first living component of its type registers itself when it is created.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    static T? instance;

    static Singleton() => World.Ended += static () => instance = null;

    /// <summary>Null while none is registered: ask <see cref="IsValid"/> where that may be.</summary>
    public static T I => instance!;

    public static T? GetInstance() => instance;

    public static bool IsValid => instance.IsAlive();

    public static void Release()
    {
        if (instance.IsAlive())
            instance.Destroy();
        instance = null;
    }

    /// <summary>Runs once the component has registered itself.</summary>
    protected virtual void Init() { }

    protected virtual void OnRelease() { }

    protected sealed override void OnCreate()
    {
        if (IsValid)
        {
            SingletonLog.Context.Warning("a second {0} is not registered: {1}", typeof(T).Name, Owner.Path);
            return;
        }
        instance = (T)this;
        Init();
    }

    protected sealed override void OnDestroy()
    {
        if (instance == this)
            instance = null;
        OnRelease();
    }
}

public static class SingletonLog
{
    public static readonly LogContext Context = LibraryLogs.Context.CreateContext("singleton", LogForwardMode.Mixed);
}
