using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Mewkin2;

/// <summary>
/// For async methods that are called all day long, by the main thread: they leave no garbage, since what one call has needed
/// serves the next. Await it once, or <see cref="Forget"/> it.
/// </summary>
[AsyncMethodBuilder(typeof(FrameTaskBuilder))]
public readonly struct FrameTask
{
    readonly FrameTaskRun? run;
    readonly int turn;

    internal FrameTask(FrameTaskRun? run) => (this.run, turn) = (run, run?.Turn ?? 0);

    /// <summary>
    /// Makes ahead what the first calls of a class's methods would make in the middle of play; for its static constructor.
    /// </summary>
    public static void Expect(Type user)
    {
        foreach (var machine in user.GetNestedTypes(BindingFlags.NonPublic))
            if (machine.IsAssignableTo(typeof(IAsyncStateMachine))
                && Array.Exists(machine.GetFields(), static field => field.FieldType == typeof(FrameTaskBuilder)))
                RuntimeHelpers.RunClassConstructor(typeof(FrameTaskRun<>).MakeGenericType(machine).TypeHandle);
    }

    /// <summary>Says at the call that nobody awaits it; its failure only reaches the log.</summary>
    public void Forget() => run?.Forget(turn);

    public Awaiter GetAwaiter() => new(run, turn);

    /// <summary>Whoever awaits it goes on as soon as it ends, within the same frame.</summary>
    public readonly struct Awaiter : ICriticalNotifyCompletion
    {
        readonly FrameTaskRun? run;
        readonly int turn;

        internal Awaiter(FrameTaskRun? run, int turn) => (this.run, this.turn) = (run, turn);

        public bool IsCompleted => run is null || run.IsOver(turn);
        public void GetResult() => run?.GetResult(turn);
        public void OnCompleted(Action next) => run!.Await(turn, next);
        public void UnsafeOnCompleted(Action next) => OnCompleted(next);
    }
}

/// <summary>The compiler makes a state machine of each such method, and runs it by these calls.</summary>
public struct FrameTaskBuilder
{
    FrameTaskRun? run;

    public static FrameTaskBuilder Create() => default;
    public readonly FrameTask Task => new(run);

    public readonly void Start<T>(ref T machine) where T : IAsyncStateMachine => machine.MoveNext();
    public readonly void SetStateMachine(IAsyncStateMachine machine) { }
    public readonly void SetResult() => run?.End(null);
    public void SetException(Exception error) => (run ??= new FrameTaskRun()).End(error);

    public void AwaitOnCompleted<TAwaiter, T>(
        ref TAwaiter awaiter, ref T machine) where TAwaiter : INotifyCompletion where T : IAsyncStateMachine
        => awaiter.OnCompleted(Keep(ref machine));

    public void AwaitUnsafeOnCompleted<TAwaiter, T>(ref TAwaiter awaiter, ref T machine)
        where TAwaiter : ICriticalNotifyCompletion where T : IAsyncStateMachine
        => awaiter.UnsafeOnCompleted(Keep(ref machine));

    /// <summary>At its first wait the machine, which has this builder in it, leaves the stack.</summary>
    Action Keep<T>(ref T machine) where T : IAsyncStateMachine
    {
        if (run is null)
        {
            var own = FrameTaskRun<T>.Take();
            run = own;
            own.Machine = machine;
        }
        return run.GoOn;
    }
}

/// <summary>One call of such a method, and then another. Each has its turn, so that nobody takes the next one's end for its own.</summary>
class FrameTaskRun
{
    public readonly Action GoOn;
    ExceptionDispatchInfo? failure;
    Action? next;
    bool isEnded, isForgotten;

    public FrameTaskRun() => GoOn = MoveNext;

    public int Turn { get; private set; }

    public bool IsOver(int turn) => Turn != turn || isEnded;

    public void Await(int turn, Action next)
    {
        Check(turn);
        this.next = next;
    }

    public void GetResult(int turn)
    {
        Check(turn);
        var failed = failure;
        Rest();
        failed?.Throw();
    }

    public void Forget(int turn)
    {
        Check(turn);
        isForgotten = true;
        if (isEnded)
            TellFailure();
    }

    void Check(int turn)
    {
        if (Turn != turn)
            throw new InvalidOperationException("this task is over, and somebody knows of it already");
    }

    public void End(Exception? error)
    {
        isEnded = true;
        failure = error is null ? null : ExceptionDispatchInfo.Capture(error);
    }

    protected virtual void MoveNext() { }

    /// <summary>The machine has returned for the last time.</summary>
    protected void TellEnd()
    {
        if (!isEnded)
            return;
        if (isForgotten)
            TellFailure();
        else
            next?.Invoke();
    }

    void TellFailure()
    {
        failure?.SourceException.ReportForgotten();
        Rest();
    }

    protected virtual void Rest()
    {
        Turn++;
        failure = null;
        next = null;
        isEnded = false;
        isForgotten = false;
    }
}

sealed class FrameTaskRun<T> : FrameTaskRun where T : IAsyncStateMachine
{
    static readonly Stack<FrameTaskRun<T>> Resting = [];
    static int made;

    static FrameTaskRun() => MakeMore();

    public T Machine = default!;

    public static FrameTaskRun<T> Take()
    {
        if (Resting.Count == 0)
            MakeMore();
        return Resting.Pop();
    }

    /// <summary>As many again: a moment with more of them than ever before is soon a rare one.</summary>
    static void MakeMore()
    {
        var count = Math.Max(16, made);
        Resting.EnsureCapacity(made += count);
        for (; count > 0; count--)
            Resting.Push(new FrameTaskRun<T>());
    }

    protected override void MoveNext()
    {
        Machine.MoveNext();
        TellEnd();
    }

    protected override void Rest()
    {
        base.Rest();
        Machine = default!;
        Resting.Push(this);
    }
}
