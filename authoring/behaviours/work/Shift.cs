using Mewkin2;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.FacilityChara;
using Mewkin2.VisualScripting.Playable.Object;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Transaction = Mewkin2.VisualScripting.Transaction;

namespace Authoring.Behaviours.Work;

/// <summary>
/// What one Mewkin does at work, one thing after another and then from the beginning, as long as the house has orders:
/// <code>shift.Go(table).Take(pin).Do("roll", 3).Put().Sometimes(20, s => s.Do("sneeze"))</code>
/// </summary>
sealed class Shift(string name, Craft craft)
{
    const float WalkSpeed = 0.75f;

    readonly Machine<WorkerRootStateMachine> machine = new(name);
    /// <summary>The ways that lead on to whatever comes next.</summary>
    readonly List<(StateMaker From, UniversalConditionParam[] When)> open = [];

    readonly List<(Craft.Place, Craft.Place)> walks = [];
    Craft.Place? at;
    StateMaker? first;
    int count;

    /// <summary>Its straight ways, from where to where.</summary>
    public (Craft.Place From, Craft.Place To)[] Walks => [.. walks];

    /// <summary>Where the Mewkin stands when the shift begins.</summary>
    public Shift From(Craft.Place start)
    {
        walks.Add((start, at = start));
        return this;
    }

    /// <summary>Straight to a spot; nothing may stand in between.</summary>
    public Shift Go(int spot, float speed = WalkSpeed)
    {
        if (at is { } from)
            walks.Add((from, craft.Places[spot]));
        at = craft.Places[spot];
        return Then($"go to {spot}", new MoveToTransform { Name = "go", Target = spot, Speed = speed });
    }

    /// <summary>Around what stands there, to a point of a way; whoever is in the way is waited for.</summary>
    public Shift Walk(int way, int point, float speed = WalkSpeed)
    {
        at = new(craft.Ways[way].Points[point], 0f);
        return Then($"walk to {point}", new MoveToPathPointViaAnotherPath { Name = "walk", PathId = way, Point = $"{point}", Speed = speed });
    }

    /// <summary>Stays with a spot that moves.</summary>
    public Shift Ride(int spot) => Then($"ride {spot}", new StartTransformFollow { Name = "ride", Target = spot });
    public Shift Leave() => Then("leave", new EndTransformFollow { Name = "leave" });

    public Shift Do(string motion, int times = 1, params UniversalActionParam[] along)
        => Then(motion, [Steps.Play(Acts.Of($"seq_{name}_{motion}_{++count}".Replace(' ', '_'), motion, times)), .. along]);

    public Shift Take(int tool, CharaBase.JointType hand = CharaBase.JointType.RightGrip)
        => Then($"take {craft.Tools[tool]}", new HoldObjectByPlayable { Name = "take", ObjectNo = tool, Joint = hand });

    public Shift Put(CharaBase.JointType hand = CharaBase.JointType.RightGrip) => Then("put back", new RestoreHoldingObject { Name = "put back", Joint = hand });
    public Shift Wait(float seconds, float more = 0f) => Then("wait", Steps.Wait(seconds, more));
    public Shift Say(params string[] texts) => Then("say", Steps.Mumble(texts));
    public Shift Feel(EmotionID emotion, float seconds = 1f) => Then($"{emotion}", Steps.Feel(emotion), Steps.Wait(seconds)).Then("calm down", Steps.CalmDown());

    /// <summary>A machine that waits for somebody to switch it on.</summary>
    public Shift Run(int prop) => Then($"run {prop}", new RunObject { Name = "run", Slot = prop });
    public Shift Stop(int prop) => Then($"stop {prop}", new StopObject { Name = "stop", Slot = prop });

    public Shift Open(int door) => Then($"open {door}", new Mewkin2.VisualScripting.Playable.Object.Door.OpenClose { Name = "open", Index = door, IsOpen = true }, Steps.Wait(0.35f));
    public Shift Close(int door) => Then($"close {door}", new Mewkin2.VisualScripting.Playable.Object.Door.OpenClose { Name = "close", Index = door }, Steps.Wait(0.3f));

    /// <summary>Everybody in the house knows from now on.</summary>
    public Shift Tell(string what, bool isSo = true) => Then($"{what}: {isSo}", new WriteBool { Name = what, Target = what, Value = isSo });

    /// <summary>Goes on once somebody has told so, or when it has been long enough: a colleague may have gone home.</summary>
    public Shift Until(string what, float atMost = 20f)
    {
        var wait = Add($"until {what}");
        open.Clear();
        open.Add((wait, [new ConditionBool { Name = what, Key = what, Value = true }]));
        open.Add((wait, [When.After(atMost)]));
        return this;
    }

    /// <summary>Not every time: work is work, but cats are cats.</summary>
    public Shift Sometimes(int percent, Action<Shift> detour)
    {
        var fork = Add("well…");
        open.Clear();
        open.Add((fork, [When.Done, When.Chance(percent)]));
        detour(this);
        open.Add((fork, [When.Done]));
        return this;
    }

    /// <summary>In clothes that suit the house one has to be seen.</summary>
    public Shift ShowOff()
    {
        var fork = Add("how do I look?");
        open.Clear();
        open.Add((fork, [When.Done, new IsExistClothAction { Name = "dressed for it" }, When.Chance(45)]));
        Then("dressed for it", Steps.Feel(EmotionID.Kira), Steps.Say("ふくも ばっちりニャ！", "この ふくだと はかどるニャ", "プロの すがたニャ")).Do("pause_proud").Then("calm down", Steps.CalmDown());
        open.Add((fork, [When.Done]));
        return this;
    }

    /// <summary>The clerk of the house sees to whoever waits at the counter; for everybody else there is never anybody.</summary>
    public Shift Serve()
    {
        machine.Given("Transaction");
        var look = Add("anybody there?");
        open.Clear();
        open.Add((look, [When.Done, new Transaction.WaitCustomer { Name = "customer" }]));
        Do("bow").Say("いらっしゃいませニャ！").Do("present_work").Then("sell", new Transaction.Sale { Name = "sell" });
        Then("payment", Until(WorkTransaction.State.Payed)).Do("bow").Say("まいどありニャ！").Then("farewell", Until(WorkTransaction.State.Done));
        open.Add((look, [When.Done]));
        return this;

        static UniversalActionParam Until(WorkTransaction.State state) => new Transaction.WaitState { Name = $"{state}", TargetState = state };
    }

    public Shift Then(string what, params UniversalActionParam[] steps)
    {
        Add(what, steps);
        return this;
    }

    StateMaker Add(string what, params UniversalActionParam[] steps)
    {
        var state = first is null ? machine.Start(what, steps) : machine.State(what, steps);
        first ??= state;
        Lead(state);
        open.Add((state, [When.Done]));
        return state;
    }

    void Lead(StateMaker to)
    {
        foreach (var (from, when) in open)
            from.To(to, when);
        open.Clear();
    }

    /// <param name="isOutside">It also steps out of the house.</param>
    public WorkerRootStateMachine Make(bool isOutside = false)
    {
        Lead(first!);
        // It walks about, so nobody may hold it to the point where it began.
        return machine.With(worker => (worker.ConstraintWorkerPosition, worker.UseMixedLight) = (false, isOutside));
    }
}
