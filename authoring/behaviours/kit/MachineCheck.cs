/*
 * Walks a state machine and the machines nested in its sub states, and throws
 * InvalidOperationException at the first fault. Run first gathers every level and fills one shared
 * set of states, then checks each level's start state, steps and ways against that set, and last
 * compares the names that are read with those that are written. MustWrite and StepsIn use the same
 * walk, so they see nested machines too and also throw when a state occurs twice. Nothing here
 * changes the machine.
 */
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;

namespace Authoring.Behaviours;

/// <summary>Refuses a state machine that would fail in the game, or wait for something that never comes.</summary>
static class MachineCheck
{
    /// <param name="given">Keys and events that other scripts bring along; null when nobody can say.</param>
    public static void Run(StateMachineAsset machine, IReadOnlySet<string>? given)
    {
        var states = new HashSet<StateParam>();
        // LevelsOf is lazy and fills the set as it goes, so the list must be complete before any
        // level is checked. Otherwise a way into a deeper machine would be refused because its
        // state had not been seen yet.
        var levels = LevelsOf(machine, states).ToList();
        foreach (var level in levels)
            CheckLevel(level, states);
        // Machine.Make passes the names collected by Given, while BehaviourCheck passes null,
        // which leaves out the name check alone.
        if (given is not null)
            CheckNames(machine, states, given);
    }

    /// <summary>Refuses a machine that never sets what somebody waits for.</summary>
    public static void MustWrite(DataAsset? script, params string[] keys)
    {
        // Null, or a script of another kind, passes without a check.
        if (script is not StateMachineAsset machine)
            return;
        // Counts only keys named by actions, at whatever depth; a condition that names the key
        // doesn't write it.
        var written = LevelsOf(machine, [])
            .SelectMany(level => level.States)
            .SelectMany(state => state.Actions)
            .SelectMany(KeysOf).ToHashSet();
        foreach (var key in keys)
            if (!written.Contains(key))
                throw new InvalidOperationException($"'{machine.Name}' must set the key \"{key}\"");
    }

    /// <summary>All that is done and asked in a machine, and in those within it.</summary>
    public static IEnumerable<UniversalElementParam> StepsIn(StateMachineAsset machine)
        => LevelsOf(machine, []).SelectMany(static level => level.States).SelectMany(StepsOf);

    /// <summary>
    /// Yields the outer machine before those within it. The set is shared by all levels, so a state
    /// placed in two machines is refused, and a machine nested in itself ends in a fault instead of
    /// endless recursion.
    /// </summary>
    static IEnumerable<StateMachineAsset> LevelsOf(StateMachineAsset machine, HashSet<StateParam> seen)
    {
        yield return machine;
        foreach (var state in machine.States)
        {
            if (!seen.Add(state))
                throw Fault(machine, state, "occurs twice");
            // The pattern also matches a sub state whose inner machine is null, so that the throw
            // can report it.
            if (state is SubStateParam { InnerStateMachine: var inner })
                foreach (var deeper in LevelsOf(inner ?? throw Fault(machine, state, "has no machine within"), seen))
                    yield return deeper;
        }
    }

    static void CheckLevel(StateMachineAsset machine, HashSet<StateParam> all)
    {
        // Holds for each nested machine as well: none is as wrong as two.
        if (machine.States.Count(state => state.IsStartState) != 1)
            throw new InvalidOperationException($"the machine '{machine.Name}' needs one state to start with");
        foreach (var state in machine.States)
        {
            foreach (var step in StepsOf(state))
                if (!machine.Include(step.GetType()))
                    throw Fault(machine, state, $"uses {step.GetType().Name}, which has no place in a {machine.GetType().Name}");
            foreach (var way in state.Transitions)
            {
                // The set covers all levels, so a way may cross from one machine into another that
                // was walked.
                if (!all.Contains(way.NextState))
                    throw Fault(machine, state, $"leads to '{way.NextState.Name}', which isn't in the machine");
                CheckWay(machine, state, way);
            }
        }
    }

    static void CheckWay(StateMachineAsset machine, StateParam state, TransitionParam way)
    {
        if (way.Conditions is [])
            throw Fault(machine, state, $"has a way to '{way.NextState.Name}' without a condition, which is never taken");
        if (way.NextState is AnyStateParam or ParentStateParam)
            throw Fault(machine, state, $"can't lead to '{way.NextState.Name}'");
        if (state is not SubStateParam && way.Conditions.OfType<FinishSubStateParam>().Any())
            throw Fault(machine, state, "waits for a machine within it, and has none");
    }

    /// <summary>
    /// What a graph reads, or waits for, must come from somewhere: from the game's
    /// code, from itself, or from the scripts around it.
    /// </summary>
    static void CheckNames(StateMachineAsset machine, HashSet<StateParam> states, IReadOnlySet<string> given)
    {
        // States of all levels are pooled, so a key written in a nested machine serves the outer
        // one. Only the presence of a writer counts, not whether it runs before the reader.
        var actions = states.SelectMany(state => state.Actions).ToList();
        var written = actions.SelectMany(KeysOf).Concat(given).ToHashSet();
        var emitted = actions.OfType<EventActionParam>().Select(action => action.Event).Concat(given).ToHashSet();
        foreach (var state in states)
            foreach (var step in StepsOf(state))
            {
                // A slot bound to a key reads it in any step: after Reads(wait => wait.Duration,
                // "NapTime") somebody must write "NapTime". A slot that itself names a key counts
                // as a read in a condition, but as a write in an action.
                var read = step.Overridables.Select(entry => entry.Key).Concat(step is UniversalConditionParam ? KeysOf(step) : []);
                foreach (var key in read)
                    if (!written.Contains(key) && !ScriptNames.Has(NameKind.Key, key))
                        throw Fault(machine, state, $"reads the key \"{key}\", which nobody writes");
                // With any overridable the event's name may come from the blackboard, so only a
                // condition without them is checked.
                if (step is EventConditionParam { Overridables: [], Event: var name } && !emitted.Contains(name)
                    && !ScriptNames.Has(NameKind.Event, name))
                    throw Fault(machine, state, $"waits for the event \"{name}\", which nobody emits");
            }
    }

    static IEnumerable<UniversalElementParam> StepsOf(StateParam state)
        => [.. state.Actions, .. state.Transitions.SelectMany(way => way.Conditions)];

    /// <summary>
    /// Unset slots give null, which OfType drops, so they count as no key.
    /// </summary>
    static IEnumerable<string> KeysOf(UniversalElementParam step)
        => SlotAttributeCache.Get(step.GetType()).OrderedEntries.Where(slot => slot.BlackboardKey)
            .Select(slot => (string?)slot.GetValue(step)).OfType<string>();

    static InvalidOperationException Fault(StateMachineAsset machine, StateParam state, string what)
        => new($"the state '{state.Name}' of '{machine.Name}' {what}");
}
