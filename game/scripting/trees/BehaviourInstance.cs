using Vorneth.VisualScripting;

namespace Vorneth.BT;

/// <summary>What a running node is at.</summary>
public enum State
{
    /// <summary>Never started, or reset.</summary>
    Invalid = 0,

    /// <summary>Updated in every tick.</summary>
    Initialized = 1,

    Failure = 2,
    Success = 3,

    /// <summary>Waits for a child, or to be resumed.</summary>
    Continue = 4,

    Abort = 5,
}

public enum DispatchingState
{
    None = 0,

    /// <summary>Starts with the next tick.</summary>
    Scheduled = 1,
}

/// <summary>The running half of a node. It belongs to the evaluator that has derived it, and is used again for every run.</summary>
public abstract class BehaviourInstance : IParameterUser, IBlackboardKeyDecorator, IChildBlackboardResolver
{
    readonly string m_BlackboardKeyPrefix = DerivingContext.CurrentPrefix;
    readonly BlackboardResolver? m_BlackboardResolver = DerivingContext.CurrentResolver;
    readonly Evaluator? m_Evaluator = Evaluator.Current;

    public BehaviourParam Param { get; internal set; } = null!;

    /// <summary>The node that runs it; none for the root.</summary>
    public BehaviourInstance? Parent { get; internal set; }

    /// <summary>Links the list of the evaluator that it is in.</summary>
    internal BehaviourInstance? Next { get; set; }

    public State State { get; protected set; }
    public DispatchingState DispatchingState { get; internal set; }
    public bool IsTerminated => State is not (State.Initialized or State.Continue);

    protected Evaluator Evaluator => m_Evaluator ?? throw new InvalidOperationException($"{GetType()} was made outside a tree");

    /// <summary>The outermost tree that it is part of.</summary>
    protected BehaviourTree RootTree => Evaluator.Tree;

    Blackboard? IParameterUser.Blackboard => m_Evaluator?.Blackboard;
    IParameterHolder IParameterUser.Param => Param;

    string IBlackboardKeyDecorator.Decorate(string key) => m_BlackboardKeyPrefix + key;
    Blackboard? IChildBlackboardResolver.Resolve(Blackboard? src) => m_BlackboardResolver is null ? src : m_BlackboardResolver.Resolve(src);

    /// <summary>Derived, with its settings, and before its children.</summary>
    internal virtual void CallOnPrepare() { }

    protected internal virtual void OnInitialize() => State = State.Initialized;
    protected internal virtual void OnTerminate(State reason) => State = reason;

    /// <summary>A node that fails to end keeps none of the others from ending.</summary>
    internal void End(State reason)
    {
        try
        {
            OnTerminate(reason);
        }
        catch (Exception error)
        {
            Faults.Report($"{Param.DisplayName} failed to end: {error}");
            State = reason;
        }
    }

    protected virtual void OnTerminateChild(BehaviourInstance child, State reason) { }
    protected internal virtual void OnUpdate() => throw new InvalidOperationException($"invalid update: {GetType()}");

    protected internal virtual void Reset() => (State, DispatchingState) = (State.Invalid, DispatchingState.None);

    public virtual IEnumerable<BehaviourInstance> GetChildren() => [];

    /// <summary>The condition by which this node may take over from one behind it.</summary>
    public virtual IConditional? ResolveConditional() => null;

    /// <summary>An abort climbs up to the root; nobody on the way decides about it.</summary>
    internal void CallOnTerminateChild(BehaviourInstance child, State reason)
    {
        if (reason == State.Abort)
            Terminate(State.Abort);
        else
            OnTerminateChild(child, reason);
    }

    /// <param name="child">One of its own.</param>
    /// <param name="immediate">Within this call; otherwise with the next tick.</param>
    protected void RunChild(BehaviourInstance child, bool immediate)
    {
        if (immediate)
            Evaluator.Run(child);
        else
            Evaluator.ScheduleRun(child);
    }

    /// <summary>No updates until a child ends, or somebody resumes it.</summary>
    protected void Wait()
    {
        State = State.Continue;
        Evaluator.Wait(this);
    }

    protected void Resume()
    {
        State = State.Initialized;
        Evaluator.Resume(this);
    }

    protected void Terminate(State reason) => Evaluator.Terminate(this, reason, forced: false);

    /// <summary>Ends it, or keeps it from starting, without a word to its parent.</summary>
    internal void ForceTerminate(State reason) => Evaluator.Terminate(this, reason, forced: true);
}

/// <inheritdoc/>
/// <typeparam name="T">The class of its asset.</typeparam>
public abstract class BehaviourInstance<T> : BehaviourInstance where T : BehaviourParam
{
    protected T GetParam() => (T)Param;

    internal sealed override void CallOnPrepare() => OnPrepare(GetParam());

    protected virtual void OnPrepare(T param) { }
}

/// <summary>A list threaded through its members. Whoever is in one is in no other.</summary>
struct BehaviourInstanceCollection
{
    public BehaviourInstance? First { get; private set; }
    public BehaviourInstance? Last { get; private set; }

    public void Add(BehaviourInstance instance)
    {
        if (Last is null)
            First = instance;
        else
            Last.Next = instance;
        (Last, instance.Next) = (instance, null);
    }

    public bool Remove(BehaviourInstance instance)
    {
        BehaviourInstance? before = null;
        var found = First;
        for (; found is not null && found != instance; found = found.Next)
            before = found;
        if (found is null)
            return false;
        if (before is null)
            First = instance.Next;
        else
            before.Next = instance.Next;
        if (Last == instance)
            Last = before;
        instance.Next = null;
        return true;
    }
}
