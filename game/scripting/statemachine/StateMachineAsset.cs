using Vorneth.Logging;
using Vorneth.VisualScripting;

namespace Vorneth.StateMachineAssets;

/// <summary>A behaviour as states: each with steps that run while it is active, and ways that lead out of it.</summary>
public class StateMachineAsset : DataAsset
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("state-machine-asset", LogForwardMode.Mixed);

    [Saved] StateParam[] m_States = [];
    [Saved] StateMachineAsset? m_Parent;

    public StateParam[] States { get => m_States; set => m_States = value; }

    /// <summary>The machine that this one is a state of.</summary>
    public StateMachineAsset? Parent { get => m_Parent; set => m_Parent = value; }

    /// <summary>For whoever runs it next.</summary>
    internal Reserve<StateMachineEvaluator> Reserve { get; }

    public StateMachineAsset() => Reserve = new(() => StateMachineEvaluator.Ahead(this), room: 64);

    /// <summary>Whether a step of that class has a place in this kind of machine.</summary>
    public virtual bool Include(Type element) => true;
}

/// <summary>One thing to be busy with.</summary>
public class StateParam : DataAsset
{
    [Saved] bool m_IsStartState;
    [Saved] bool m_IsExitState;
    [Saved] TransitionParam[] m_Transitions = [];
    [Saved] UniversalActionParam[] m_Actions = [];
    [Saved] Rect m_Rect;

    /// <summary>Where its machine begins.</summary>
    public bool IsStartState { get => m_IsStartState; set => m_IsStartState = value; }

    /// <summary>Its machine is done when it is entered.</summary>
    public bool IsExitState { get => m_IsExitState; set => m_IsExitState = value; }

    public TransitionParam[] Transitions { get => m_Transitions; set => m_Transitions = value; }
    public UniversalActionParam[] Actions { get => m_Actions; set => m_Actions = value; }

    /// <summary>Its place in a drawing of the machine.</summary>
    public Rect Rect { get => m_Rect; set => m_Rect = value; }

    public virtual bool IsAnyState => false;
    public virtual bool IsParentState => false;
    public virtual bool IsSubState => false;
}

/// <summary>Runs beside whichever state of its machine is active; its ways lead out of all of them.</summary>
public sealed class AnyStateParam : StateParam
{
    public override bool IsAnyState => true;
}

/// <summary>Stands for the machine around this one in a drawing; nothing leads there.</summary>
public sealed class ParentStateParam : StateParam
{
    public override bool IsParentState => true;
}

/// <summary>A machine within a state.</summary>
public sealed class SubStateParam : StateParam
{
    [Saved] StateMachineAsset m_InnerStateMachine = null!;

    public StateMachineAsset InnerStateMachine { get => m_InnerStateMachine; set => m_InnerStateMachine = value; }

    public override bool IsSubState => true;
}

/// <summary>A way to another state, taken when all its conditions hold; one without conditions is never taken.</summary>
[Serializable]
public sealed class TransitionParam
{
    [Saved] UniversalConditionParam[] m_Conditions = [];
    [Saved] StateParam m_NextState = null!;

    public TransitionParam() { }

    public TransitionParam(StateParam state, params UniversalConditionParam[] conditions)
        => (m_NextState, m_Conditions) = (state, conditions);

    public UniversalConditionParam[] Conditions { get => m_Conditions; set => m_Conditions = value; }
    public StateParam NextState { get => m_NextState; set => m_NextState = value; }

    public override string ToString() => $"Transition: -> {m_NextState}";
}
