namespace Vorneth;

public static class ExceptionExtensions
{
    /// <summary>Tells what couldn't be done, and why. That it was cancelled or aborted is no fault.</summary>
    public static void Report(this Exception error, string what)
    {
        if (error.GetBaseException() is not OperationCanceledException)
            Faults.Report($"{what}: {error}");
    }

    /// <summary>Nobody else would tell how a task ended that nobody awaits.</summary>
    public static void ReportForgotten(this Exception error)
    {
        if (error is not IToldFailure)
            error.Report("a task that nobody awaits");
    }
}
