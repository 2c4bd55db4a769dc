using System.Collections;

namespace Vorneth;

public static class TaskSteps
{
    /// <summary>Steps that last as long as the task, which starts with the first of them. They throw what it throws.</summary>
    public static IEnumerator Run(Func<Task> start)
    {
        var task = start();
        yield return new WaitUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }
}
