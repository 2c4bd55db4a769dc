namespace Vorneth;

public static class ExceptionExtensions
{
    /// <summary>Tells what couldn't be done, and why. That it was cancelled or aborted is no fault.</summary>
    public static void Report(this Exception error, string what)
    {
        if (error.GetBaseException() is not OperationCanceledException)
            Faults.Report($"{what}: {error}");
    }
}
