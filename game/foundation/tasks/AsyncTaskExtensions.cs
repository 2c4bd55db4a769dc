using Engine.Animation;

namespace Mewkin2;

public static class AsyncTaskExtensions
{
    /// <summary>Says at the call that nobody awaits this task; its failure only reaches the log.</summary>
    public static void Forget(this Task task)
    {
        if (task.IsCompletedSuccessfully)
            return;
        task.ContinueWith(
            static failed => failed.Exception!.GetBaseException().ReportForgotten(),
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously);
    }

    /// <inheritdoc cref="Forget(Task)"/>
    public static void Forget(this ValueTask task)
    {
        if (!task.IsCompletedSuccessfully)
            task.AsTask().Forget();
    }

    /// <summary>Plays the timeline and waits until it no longer plays; the token ends the wait, not the timeline.</summary>
    public static async Task PlayAsync(this TimelineDirector director, CancellationToken token = default)
    {
        director.Play();
        await Wait.Until(() => !director.IsPlaying, token);
    }
}
