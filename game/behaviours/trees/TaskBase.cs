using Vorneth.BT;
using Vorneth.VisualScripting;

namespace Mewkin2.BT;

/// <summary>A task that says when it is done, from wherever it hears of it; the tree learns of it with its next tick.</summary>
public abstract class TaskBase<T> : ContinuousTask<T>, IRunCounter where T : TaskParam
{
    readonly Action terminate;
    int runs;

    protected TaskBase() => terminate = Terminate;

    protected new T Param => GetParam();
    protected State CurrentState { get; private set; } = State.Continue;
    int IRunCounter.Runs => runs;

    protected virtual void OnSetUp() { }
    protected virtual void OnStart() { }
    protected virtual void OnTick() { }

    protected sealed override void InitializeTask()
    {
        runs++;
        CurrentState = State.Continue;
        OnSetUp();
        OnStart();
    }

    protected sealed override void DoTask()
    {
        EndIfDecided();
        OnTick();
        EndIfDecided();
    }

    void EndIfDecided()
    {
        if (CurrentState != State.Continue)
            Terminate(CurrentState);
    }

    /// <summary>For whoever will call back, once, when it is done: by then the task may have begun anew, for somebody else.</summary>
    protected Action TerminateLater() => Later.Take(this, terminate);

    protected void Terminate() => CurrentState = State.Success;
    protected void Failure() => CurrentState = State.Failure;
}

/// <summary>Something that a character does.</summary>
public abstract class CharaTaskParam : TaskParam
{
    [ConstSlot] public Overridable<CharaBase> Self = Overridable.Const(BlackboardKey.Self);
}

/// <inheritdoc/>
public abstract class CharaTask<T> : TaskBase<T> where T : CharaTaskParam
{
    BlackboardAccessor<CharaBase> m_Self;

    protected CharaBase? Self => m_Self.Get(this);

    protected override void OnSetUp() => m_Self.Attach(Param.Self);
}

/// <summary>Only for readers. Where it runs, it lets through whatever hangs on it.</summary>
[Behaviour("コメント"), Desc("コメント用の何もしないデコレータです")]
public sealed class Comment : DecoratorParam
{
    public override BehaviourInstance Derive() => new CommentImpl();
}

public sealed class CommentImpl : Decorator<Comment>
{
    protected internal override void OnInitialize() => WaitForChild();
}
