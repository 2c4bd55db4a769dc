using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours;

/// <summary>
/// Puts a state machine together in a few readable lines:
/// <code>
/// var nap = new Machine&lt;CommonRootStateMachine&gt;("nap");
/// var look = nap.Start("Look", new FindSunnySpot());
/// var sleep = nap.State("Sleep", new WaitActionParam { Duration = 8f });
/// look.To(sleep, When.Done);
/// sleep.To(nap.Exit("Up"), When.Done).To(look, When.Event("Wake"));
/// </code>
/// It is the machine wherever one is wanted, and refuses to be one that could not run.
/// </summary>
public sealed class Machine<T>(string name) where T : StateMachineAsset, new()
{
    readonly List<StateMaker> states = [];
    readonly HashSet<string> given = [];
    readonly T made = new() { Name = name };

    /// <summary>The state that it begins with.</summary>
    public StateMaker Start(string name, params UniversalActionParam[] actions)
    {
        var state = State(name, actions);
        state.Made.IsStartState = true;
        return state;
    }

    public StateMaker State(string name, params UniversalActionParam[] actions) => Add(new StateParam(), name, actions);

    /// <summary>The machine is done when it comes here.</summary>
    public StateMaker Exit(string name, params UniversalActionParam[] actions)
    {
        var state = State(name, actions);
        state.Made.IsExitState = true;
        return state;
    }

    /// <summary>Runs beside all other states; its ways lead out of each of them.</summary>
    public StateMaker Any(params UniversalActionParam[] actions) => Add(new AnyStateParam(), "Any", actions);

    /// <summary>A machine within a state; <see cref="When.InnerDone"/> tells when it has come to an exit.</summary>
    public StateMaker Sub(string name, StateMachineAsset inner, params UniversalActionParam[] actions)
    {
        inner.Parent = made;
        return Add(new SubStateParam { InnerStateMachine = inner }, name, actions);
    }

    StateMaker Add(StateParam state, string name, UniversalActionParam[] actions)
    {
        (state.Name, state.Actions) = (name, actions);
        var maker = new StateMaker(state);
        states.Add(maker);
        return maker;
    }

    /// <summary>Keys and events that other scripts bring along.</summary>
    public Machine<T> Given(params string[] names)
    {
        given.UnionWith(names);
        return this;
    }

    /// <summary>For what a kind of machine has besides its states.</summary>
    public Machine<T> With(Action<T> change)
    {
        change(made);
        return this;
    }

    public T Make()
    {
        made.States = [.. states.Select(state => state.Made)];
        MachineLayout.Arrange(made);
        MachineCheck.Run(made, given);
        return made;
    }

    public static implicit operator T(Machine<T> machine) => machine.Make();
}

/// <summary>A state, and the ways that lead out of it in the order in which they are tried.</summary>
public sealed class StateMaker(StateParam made)
{
    internal StateParam Made => made;

    /// <summary>A way that is open when all the conditions hold.</summary>
    public StateMaker To(StateMaker next, params UniversalConditionParam[] when)
    {
        made.Transitions = [.. made.Transitions, new TransitionParam(next.Made, when)];
        return this;
    }

    /// <summary>A way that is tried before those that are there.</summary>
    public StateMaker Before(StateMaker next, params UniversalConditionParam[] when)
    {
        made.Transitions = [new TransitionParam(next.Made, when), .. made.Transitions];
        return this;
    }
}
