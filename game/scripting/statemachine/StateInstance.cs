using Vorneth.VisualScripting;

namespace Vorneth.StateMachineAssets;

/// <summary>A state of a running machine.</summary>
public sealed class StateInstance(StateMachineEvaluator m_Eval, StateParam param, StateInstance? parent)
{
    IUniversalAction[] m_Actions = [];
    TransitionInstance[] m_Transitions = [];

    public StateParam Param { get; } = param;
    public StateInstance? Parent { get; } = parent;

    /// <summary>Of its inner machine: where it begins, what is active, and what runs beside that.</summary>
    public StateInstance? Start { get; internal set; }

    /// <inheritdoc cref="Start"/>
    public StateInstance? ActiveChild { get; internal set; }

    /// <inheritdoc cref="Start"/>
    public StateInstance? Any { get; internal set; }

    /// <summary>None of its steps is running any more.</summary>
    public bool Finished { get; private set; }

    /// <summary>Between its start and its end. A step may end the machine it belongs to; then nothing more of it happens.</summary>
    internal bool IsRunning { get; private set; }

    public IReadOnlyList<TransitionInstance> Transitions => m_Transitions;

    internal void Derive(Dictionary<StateParam, StateInstance> states)
    {
        m_Actions = Array.ConvertAll(Param.Actions, static action => action.CallDerive());
        m_Transitions = Array.ConvertAll(Param.Transitions, way => new TransitionInstance(this, way, states));
    }

    internal bool IsCalledLater => Array.Exists(m_Actions, static action => action is ICalledLater);

    internal void OnInitialize()
    {
        (IsRunning, Finished) = (true, false);
        foreach (var action in m_Actions)
        {
            action.Terminated = false;
            if (IsRunning)
                m_Eval.Enter(this, action).OnInitialize();
        }
        foreach (var way in m_Transitions)
            foreach (var condition in way.Conditions)
                if (IsRunning)
                    m_Eval.Enter(this, condition).OnInitialize();
    }

    internal void OnTerminate()
    {
        IsRunning = false;
        foreach (var action in m_Actions)
            m_Eval.End(this, action);
        foreach (var way in m_Transitions)
            foreach (var condition in way.Conditions)
                m_Eval.End(this, condition);
    }

    /// <summary>The way out that is open now. Without one, its steps go on.</summary>
    internal TransitionInstance? OnUpdate()
    {
        foreach (var way in m_Transitions)
            if (IsReady(way))
                return way;
        if (Finished)
            return null;
        var working = false;
        foreach (var action in m_Actions)
        {
            if (action.Terminated || !IsRunning)
                continue;
            m_Eval.Enter(this, action).OnUpdate();
            working |= !action.Terminated;
        }
        Finished = !working;
        return null;
    }

    bool IsReady(TransitionInstance way)
    {
        foreach (var condition in way.Conditions)
            if (!IsRunning || !m_Eval.Enter(this, condition).GetCondition())
                return false;
        return IsRunning && way.Conditions.Length > 0;
    }

    public override string ToString() => Param.ToString();
}

/// <summary>A way out of a state of a running machine.</summary>
public sealed class TransitionInstance
{
    internal TransitionInstance(StateInstance from, TransitionParam param, Dictionary<StateParam, StateInstance> states)
    {
        Param = param;
        NextState = states.TryGetValue(param.NextState, out var next) ? next
            : throw new InvalidOperationException(
                $"a way out of '{from.Param.Name}' leads to '{param.NextState?.Name}', which isn't in the machine");
        SharedRoot = FindSharedRoot(from, NextState);
        Conditions = Array.ConvertAll(param.Conditions, static condition => condition.CallDerive());
        foreach (var condition in Conditions)
            (condition as IStateReceiver)?.SetState(from);
    }

    public TransitionParam Param { get; }
    public StateInstance NextState { get; }

    /// <summary>The state around both ends that stays active.</summary>
    internal StateInstance? SharedRoot { get; }

    internal IUniversalCondition[] Conditions { get; }

    static StateInstance? FindSharedRoot(StateInstance from, StateInstance next)
    {
        for (StateInstance? around = next; around is not null; around = around.Parent)
            for (var outer = from.Parent; outer is not null; outer = outer.Parent)
                if (outer == around)
                    return around;
        return null;
    }
}

/// <summary>A condition that asks about the state it leads out of.</summary>
public interface IStateReceiver
{
    void SetState(StateInstance state);
}

/// <summary>A condition that is told when the state's inner machine is done.</summary>
public interface ISubStateFinishReceiver
{
    void Finish();
}
