namespace Mewkin2;

public static class AsyncTaskUtility
{
    /// <summary>Calls back after the task, unless the task failed.</summary>
    public static async Task WaitCompletion(Task task, Action? completed)
    {
        await task;
        completed?.Invoke();
    }

    /// <inheritdoc cref="WaitCompletion(Task, Action?)"/>
    public static async Task WaitCompletion<T>(Task<T> task, Action<T>? completed)
    {
        var result = await task;
        completed?.Invoke(result);
    }
}
