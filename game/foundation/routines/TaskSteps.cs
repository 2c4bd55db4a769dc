using System.Collections;
using System.Runtime.ExceptionServices;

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

    /// <summary>The other way round: a task that lasts as long as the steps, which the owner runs. It throws what they throw.</summary>
    public static async Task Await(Component owner, IEnumerator steps, CancellationToken token = default)
    {
        var guarded = new GuardedSteps(() => steps);
        var routine = owner.StartRoutine(guarded);
        await Wait.Until(() => routine.Done, token);
        if (guarded.Error is { } error)
            ExceptionDispatchInfo.Throw(error);
    }
}
