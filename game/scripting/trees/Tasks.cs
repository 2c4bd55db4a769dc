namespace Vorneth.BT;

/// <summary>A leaf: something to do.</summary>
public abstract class Task<T> : BehaviourInstance<T> where T : TaskParam
{
    protected virtual void InitializeTask() { }
    protected virtual void TerminateTask(State reason) { }

    protected internal override void OnInitialize()
    {
        base.OnInitialize();
        InitializeTask();
    }

    protected internal sealed override void OnTerminate(State reason)
    {
        TerminateTask(reason);
        base.OnTerminate(reason);
    }
}

/// <summary>Done as soon as it is begun.</summary>
public abstract class InstantTask<T> : Task<T> where T : TaskParam
{
    /// <summary>Whether it worked out.</summary>
    protected abstract bool DoTask();

    protected internal sealed override void OnInitialize()
    {
        base.OnInitialize();
        Terminate(DoTask() ? State.Success : State.Failure);
    }
}

/// <summary>Goes on from tick to tick until it ends itself.</summary>
public abstract class ContinuousTask<T> : Task<T> where T : TaskParam
{
    protected abstract void DoTask();

    protected internal sealed override void OnUpdate() => DoTask();
}
