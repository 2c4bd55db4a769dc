using Mewkin2.VisualScripting;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours.Lessons;

/// <summary>
/// A lesson whose parts follow each other. A part may have a reason to be left out, so that whoever comes back in the midst
/// of the lesson doesn't do things twice.
/// </summary>
sealed class Course(string name)
{
    readonly Machine<TutorialStateMachine> machine = new(name);
    readonly List<(StateMaker State, Func<UniversalConditionParam>? Unless)> parts = [];
    readonly Dictionary<StateMaker, Func<UniversalConditionParam>> goals = [];
    readonly Dictionary<StateMaker, UniversalConditionParam[]> shortcuts = [];

    /// <summary>Seconds in which the server may answer, a screen may open and a house may come up.</summary>
    const float TimeToArrive = 2;

    /// <summary>Its steps run side by side, and the next part comes when all of them have ended.</summary>
    public Course Then(string part, params UniversalActionParam[] steps) => Then(part, null, steps);

    /// <param name="part">What happens in it.</param>
    /// <param name="unless">Makes it needless.</param>
    /// <param name="steps">Run side by side.</param>
    public Course Then(string part, Func<UniversalConditionParam>? unless, params UniversalActionParam[] steps)
    {
        parts.Add((parts.Count == 0 ? machine.Start(part, steps) : machine.State(part, steps), unless));
        return this;
    }

    /// <summary>Whoever is back on the island without having reached the goal begins anew.</summary>
    public Course AgainUnless(Func<UniversalConditionParam> goal)
    {
        goals.Add(parts[^1].State, goal);
        return this;
    }

    /// <summary>
    /// Whoever is back on the island has had enough of it. Only the time there counts: what
    /// comes from the shop takes a moment to get into the hand.
    /// </summary>
    public Course OrLeave() => OrWhen(new IsInGameTop { Name = "is there" }, IsBack);

    /// <summary>The part ends early when all of this holds. The lesson goes on with the next one that is never left out.</summary>
    public Course OrWhen(params UniversalConditionParam[] reasons)
    {
        shortcuts.Add(parts[^1].State, reasons);
        return this;
    }

    public TutorialStateMachine Make()
    {
        parts.Add((machine.Exit("end"), null));
        for (var i = 0; i < parts.Count - 1; i++)
            Connect(parts[i].State, i + 1);
        return machine;
    }

    void Connect(StateMaker part, int from)
    {
        var goal = goals.GetValueOrDefault(part);
        var next = parts.FindIndex(from, static later => later.Unless is null);
        for (var i = from; i <= next; i++)
            part.To(parts[i].State, [
                When.Done, .. Reached(),
                .. parts[i].Unless is { } unless ? [When.Not(unless())] : Array.Empty<UniversalConditionParam>(),
            ]);
        if (goal is not null)
            part.To(parts[0].State, When.Done, IsBack, When.Not(goal()));
        if (shortcuts.TryGetValue(part, out var reasons))
            part.To(parts[next].State, reasons);

        UniversalConditionParam[] Reached() => goal is null ? [] : [goal()];
    }

    static IsInGameTop IsBack => new() { Name = "is back", StartCheckDelay = TimeToArrive };

    public static implicit operator TutorialStateMachine(Course course) => course.Make();
}
