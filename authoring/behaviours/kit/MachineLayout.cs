/*
 * Walks each state's ways breadth first, so a state lands in the column of its shortest path from
 * where the walk began, and in the next free row there.
 */
using Vorneth.StateMachineAssets;

namespace Authoring.Behaviours;

/// <summary>Gives each state its place in a drawing: a column for each step away from the start.</summary>
static class MachineLayout
{
    const float Width = 250f, Height = 84f, Gap = 60f;

    public static void Arrange(StateMachineAsset machine)
    {
        var column = new Dictionary<StateParam, int>();
        // False sorts before true: the start state comes first and any-states last.
        var waiting = new Queue<StateParam>(
            machine.States.OrderByDescending(state => state.IsStartState).ThenBy(state => state.IsAnyState));
        var rows = new List<int>();
        while (waiting.TryDequeue(out var state))
            Place(state, 0);

        void Place(StateParam first, int at)
        {
            var next = new Queue<(StateParam State, int Column)>([(first, at)]);
            while (next.TryDequeue(out var place))
            {
                // A state already placed keeps its column, which also ends loops.
                if (!column.TryAdd(place.State, place.Column))
                    continue;
                while (rows.Count <= place.Column)
                    rows.Add(0);
                // The second state in column 1 gets x = 310 and y = 144.
                place.State.Rect = new Rect(place.Column * (Width + Gap), rows[place.Column]++ * (Height + Gap), Width, Height);
                foreach (var way in place.State.Transitions)
                    next.Enqueue((way.NextState, place.Column + 1));
            }
        }
    }
}
