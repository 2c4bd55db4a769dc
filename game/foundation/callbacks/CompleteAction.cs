/// <summary>Hears that something is complete.</summary>
public interface ICompleteAction
{
    void OnComplete();
}

/// <summary>
/// The type parameter has no in or out, so a listener for object can't stand in for a listener for
/// string.
/// </summary>
public interface ICompleteAction<T>
{
    void OnComplete(T arg);
}

public interface ICompleteAction<T1, T2>
{
    void OnComplete(T1 arg1, T2 arg2);
}

public interface ICompleteAction<T1, T2, T3>
{
    void OnComplete(T1 arg1, T2 arg2, T3 arg3);
}

public interface ICompleteAction<T1, T2, T3, T4>
{
    void OnComplete(T1 arg1, T2 arg2, T3 arg3, T4 arg4);
}

/// <summary>Hands the word on to a callback, if there is one.</summary>
public sealed class CompleteAction(Action? onComplete) : ICompleteAction
{
    public void OnComplete() => onComplete?.Invoke();
}

/// <summary>
/// Lets a plain delegate go where an ICompleteAction&lt;T&gt; is asked for. Even a null callback
/// gives a real object, so calling OnComplete on it needs no check.
/// </summary>
public sealed class CompleteAction<T>(Action<T>? onComplete) : ICompleteAction<T>
{
    public void OnComplete(T arg) => onComplete?.Invoke(arg);
}

public sealed class CompleteAction<T1, T2>(Action<T1, T2>? onComplete) : ICompleteAction<T1, T2>
{
    public void OnComplete(T1 arg1, T2 arg2) => onComplete?.Invoke(arg1, arg2);
}

public sealed class CompleteAction<T1, T2, T3>(Action<T1, T2, T3>? onComplete) : ICompleteAction<T1, T2, T3>
{
    public void OnComplete(T1 arg1, T2 arg2, T3 arg3) => onComplete?.Invoke(arg1, arg2, arg3);
}

public sealed class CompleteAction<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? onComplete) : ICompleteAction<T1, T2, T3, T4>
{
    /// <summary>
    /// The callback runs within this call, so whatever it throws comes out here, at the one who
    /// reports the completion.
    /// </summary>
    public void OnComplete(T1 arg1, T2 arg2, T3 arg3, T4 arg4) => onComplete?.Invoke(arg1, arg2, arg3, arg4);
}

/// <summary>Calls a completion that may be missing.</summary>
public static class CompleteActionExtension
{
    /// <summary>
    /// An extension method can be called on null, which is why the check sits here: action.Invoke()
    /// then does nothing, where action.OnComplete() would throw.
    /// </summary>
    public static void Invoke(this ICompleteAction? action) => action?.OnComplete();
    /// <summary>
    /// The argument is worked out before the call, even when action is null and nobody hears it.
    /// </summary>
    public static void Invoke<T>(this ICompleteAction<T>? action, T arg) => action?.OnComplete(arg);
    public static void Invoke<T1, T2>(this ICompleteAction<T1, T2>? action, T1 arg1, T2 arg2)
        => action?.OnComplete(arg1, arg2);
    public static void Invoke<T1, T2, T3>(this ICompleteAction<T1, T2, T3>? action, T1 arg1, T2 arg2, T3 arg3)
        => action?.OnComplete(arg1, arg2, arg3);
    public static void Invoke<T1, T2, T3, T4>(
        this ICompleteAction<T1, T2, T3, T4>? action, T1 arg1, T2 arg2, T3 arg3, T4 arg4)
        => action?.OnComplete(arg1, arg2, arg3, arg4);
}
