using Authoring.Models.Houses;
using Authoring.Motions;
using Engine.Animation;
using Mewkin2.Sequences.Chara;
using Mewkin2.Sequences.Playable;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Facility;
using Mewkin2.VisualScripting.FacilityChara;
using Mewkin2.VisualScripting.Playable;
using Mewkin2.VisualScripting.Playable.Object;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Mewkin2.VisualScripting.PlayableChara;
using Mewkin2.VisualScripting.Work;
using Vorneth.VisualScripting;
using ChangeController = Mewkin2.VisualScripting.HoldObjectScipt.ChangeController;
using FacilityLoopEndAction = Mewkin2.VisualScripting.Facility.FacilityLoopEndAction;
using FacilityLoopVisibleAction = Mewkin2.VisualScripting.Facility.FacilityLoopVisibleAction;
using Transaction = Mewkin2.VisualScripting.Transaction;

namespace Authoring.Behaviours.Work;

/// <summary>
/// What one Mewkin does at work, one thing after another and then from the beginning, as long as the house has orders:
/// <code>shift.Go(table).Take(pin).Do("roll", 3).Put().Sometimes(20, s => s.Do("sneeze"))</code>
/// </summary>
sealed partial class Shift(string name, Craft craft)
{
    const float WalkSpeed = 0.75f;

    readonly Machine<WorkerRootStateMachine> machine = new(name);
    /// <summary>The ways that lead on to whatever comes next.</summary>
    readonly List<(StateMaker From, UniversalConditionParam[] When)> open = [];

    readonly List<(Craft.Place, Craft.Place)> walks = [];
    Craft.Place? at;
    WorkStylePostureType posture;
    StateMaker? first;
    int count;
    int? mewkin;

    /// <summary>Its straight ways, from where to where.</summary>
    public (Craft.Place From, Craft.Place To)[] Walks => [.. walks];

    /// <summary>Where the Mewkin stands when the shift begins.</summary>
    public Shift From(Craft.Place start)
    {
        walks.Add((start, at = start));
        return this;
    }

    /// <summary>Nobody else does it like this.</summary>
    /// <param name="number">Of the Mewkin, in the game's tables.</param>
    public Shift For(int number)
    {
        mewkin = number;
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

    /// <summary>Stays with a spot that moves.</summary>
    public Shift Ride(int spot) => Then($"ride {spot}", new StartTransformFollow { Name = "ride", Target = spot });
    public Shift Leave() => Then("leave", new EndTransformFollow { Name = "leave" });

    /// <summary>All of it is done sitting.</summary>
    public Shift Sit(WorkStylePostureType how = WorkStylePostureType.Sitting)
    {
        posture = how;
        return this;
    }

    public Shift Do(string motion, int times = 1, params UniversalActionParam[] along)
        => Then(motion, [
            Steps.Play(Acts.Of(
                $"seq_{name}_{motion}_{++count}".Replace(' ', '_'), motion, times,
                posture == WorkStylePostureType.Standing ? null : RestMotions.Seated())),
            .. along,
        ]);

    public Shift Take(int tool, CharaBase.JointType hand = CharaBase.JointType.RightGrip)
        => Then($"take {craft.Tools[tool]}", new HoldObjectByPlayable { Name = "take", ObjectNo = tool, Joint = hand });

    public Shift Put(CharaBase.JointType hand = CharaBase.JointType.RightGrip)
        => Then("put back", new RestoreHoldingObject { Name = "put back", Joint = hand });

    /// <summary>Takes what must not tip over, and holds it level on the way.</summary>
    public Shift Carry(int tool) => Take(tool).Then("carefully", new ChangeController
    {
        Name = "carefully",
        Controller = ContentBuild.Get<AnimationController>(MewkinMotions.LadenController),
    });
    public Shift Unload() => Put().Then("hands free", new ResetController { Name = "hands free" });

    public Shift Wait(float seconds, float more = 0f) => Then("wait", Steps.Wait(seconds, more));
    public Shift Say(params string[] texts) => Then("say", Steps.Mumble(texts));
    public Shift Feel(EmotionID emotion, float seconds = 1f)
        => Then($"{emotion}", Steps.Feel(emotion), Steps.Wait(seconds)).Then("calm down", Steps.CalmDown());

    /// <summary>A machine that waits for somebody to switch it on.</summary>
    public Shift Run(int prop) => Then($"run {prop}", new RunObject { Name = "run", Slot = prop });
    public Shift Stop(int prop) => Then($"stop {prop}", new StopObject { Name = "stop", Slot = prop });

    public Shift Open(int door) => Then(
        $"open {door}",
        new Mewkin2.VisualScripting.Playable.Object.Door.OpenClose { Name = "open", Index = door, IsOpen = true },
        Steps.Wait(0.35f));
    public Shift Close(int door) => Then(
        $"close {door}", new Mewkin2.VisualScripting.Playable.Object.Door.OpenClose { Name = "close", Index = door },
        Steps.Wait(0.3f));

    /// <summary>A part of the stage that was named.</summary>
    public Shift Show(string part, bool isVisible = true)
        => Then($"{(isVisible ? "show" : "hide")} {part}", new ChangeVisible { Name = part, Key = part, IsVisible = isVisible });
    public Shift Hide(string part) => Show(part, isVisible: false);
    public Shift Fade(string part, float alpha, float seconds)
        => Then($"fade {part}", new OverrideVanish { Name = part, Key = part, alpha = alpha, Duration = seconds });

    /// <summary>Something new sets out on a line.</summary>
    public Shift Send(ProductLine line)
        => Then("send it off", new FacilityLoopCreateAction { Name = "make", PlayableId = craft.NumberOf(line) });

    /// <summary>What a line has offered under the key hops for joy.</summary>
    public Shift Praise(string key, int look) => Then("praise it", new FacilityLoopAnimationTriggerAction
    {
        Name = "hop", Slot = look, TriggerKey = HouseInsides.Hop, PublicBlackboardKey = key,
    });

    /// <summary>It gets one more thing on.</summary>
    public Shift Finish(string key, int look) => Then("finish it", new FacilityLoopVisibleAction
    {
        Name = "finish", BlackboardKey = key, Slot = look, ProductId = -1,
        EffectType = FacilityLoopCreateObject.Product.VisibleEffectType.Scale, EffectTime = 0.2f, NeedRemove = true,
    });

    /// <summary>It goes no further.</summary>
    public Shift TakeOff(string key)
        => Then("take it off", new FacilityLoopEndAction { Name = "take", PublicBlackboardKey = key, NeedRemove = true });

    /// <summary>A machine that turns, in degrees a second.</summary>
    public Shift Pace(int prop, float y) => Then($"pace {y}", new ChangeRotationSpeed { Name = "pace", Slot = prop, Speed = new(0, y, 0) });

    /// <summary>It grows, so many of its patterns a second.</summary>
    public Shift Weave(Craft.Cloth cloth, float speed)
        => Then(
            $"weave {speed}", new ChangeUvScrollSpeed { Name = "pace", Slot = craft.NumberOf(cloth), UvSpeed = new(0, speed) },
            new RunObject { Name = "weave", Slot = craft.NumberOf(cloth) });

    /// <summary>A new one begins with the same colour, after a look at the next one.</summary>
    public Shift Cut(Craft.Cloth cloth)
        => Stop(craft.NumberOf(cloth))
            .Then(
                "another colour?", new SetUvScroll { Name = "that one?", Slot = craft.NumberOf(cloth), Scroll = new(0, 0.5f) },
                Steps.Wait(0.8f))
            .Then("as always", new ResetUvScroll { Name = "from the start", Slot = craft.NumberOf(cloth) });

    /// <summary>Heard at the house.</summary>
    public Shift Sound(uint id) => Then("sound", new PlayPlayableSE { Name = "sound", AudioData = Steps.Audio(id) });

    /// <summary>Everybody in the house knows from now on.</summary>
    public Shift Tell(string what, bool isSo = true) => Then($"{what}: {isSo}", new WriteBool { Name = what, Target = what, Value = isSo });

    /// <summary>Goes on once somebody has told so, or when it has been long enough: a colleague may have gone home.</summary>
    /// <param name="motion">How it passes the time.</param>
    public Shift Until(string what, float atMost = 20f, string motion = "wait")
    {
        var wait = Add($"until {what}", new ChangeWorkingAnimation { Name = motion, Clip = Fitting(motion) });
        open.Clear();
        open.Add((wait, [new ConditionBool { Name = what, Key = what, Value = true }]));
        open.Add((wait, [When.After(atMost)]));
        return Then("at last", new ResetWorkingAnimation { Name = "stand as usual" });
    }

    AnimationClip Fitting(string motion)
        => posture == WorkStylePostureType.Standing ? Acts.Motion(motion) : Acts.Motion(motion).Keeping(RestMotions.Seated());

    /// <summary>Somebody looks in. Nobody is too busy for that.</summary>
    public Shift Greet()
    {
        var fork = Add("who looks in?");
        open.Clear();
        open.Add((fork, [When.Done, When.True(BlackboardKey.MewkinMeet)]));
        open.Add((fork, [When.Done, When.Not(new IsDisplayedUpperNow { Name = "closed" }), When.Chance(25)]));
        Then("hello", Steps.FaceCamera(), Steps.Write(BlackboardKey.MewkinMeet, false), Steps.Mumble("みにきたニャ？", "いらっしゃいニャ！"))
            .Do("wave").Then("back to work", new ResetRotation { Name = "back to work" });
        open.Add((fork, [When.Done]));
        return this;
    }

    /// <summary>So many seconds before something is on the hook, the line twitches.</summary>
    public Shift Bites(int seconds)
        => If("did it twitch?", [new IsFishingEndTime { Name = "nearly", time = seconds }, When.Chance(60)], s => s
            .Then("it twitches", Steps.Feel(EmotionID.Surprise), Steps.Say("ピクッ… きたかニャ？", "うきが うごいたニャ！")).Do("pull")
            .Then("calm down", Steps.CalmDown()));

    /// <summary>Brushes an animal, which leans into it.</summary>
    public Shift Brush(int animal, int times)
    {
        var act = Acts.Of($"seq_{name}_brush_{animal}", "groom", times);
        return Then($"brush {animal}", Steps.Play(act.On(
            new AnimalAnimationTrack { SlotId = animal },
            new AnimalAnimationClip { Name = "lean", AnimationClip = Leaning(Acts.Motion("groom").Length * times) },
            fade: 0.3f)));
    }

    static AnimationClip Leaning(float seconds)
    {
        var clip = Clip.Make("lean", seconds);
        clip.Bone("body").Roll((0, 0), (seconds * 0.25f, 7), (seconds * 0.5f, 3), (seconds * 0.75f, 7), (seconds, 0));
        clip.Bone("head").Pitch((0, 0), (seconds * 0.3f, -14), (seconds * 0.7f, -14), (seconds, 0)).Swing(z: 6, times: 2);
        return clip;
    }

    /// <summary>So many seconds before the last order is done.</summary>
    public Shift Soon(int seconds)
        => If("how long?", [new IsFacilityEndTime { Name = "nearly done", time = seconds }, When.Chance(50)], s => s
            .Then("nearly done", Steps.Say("もう すこしニャ！", "あと ひといきニャ！")).Do("nod", 2));

    /// <summary>Not every time: work is work, but cats are cats.</summary>
    public Shift Sometimes(int percent, Action<Shift> detour) => If("well…", [When.Chance(percent)], detour);

    /// <summary>In clothes that suit the house one has to be seen.</summary>
    public Shift ShowOff() => If("how do I look?", [new IsExistClothAction { Name = "dressed for it" }, When.Chance(45)], s => s
        .Then("dressed for it", Steps.Feel(EmotionID.Kira), Steps.Say("ふくも ばっちりニャ！", "この ふくだと はかどるニャ", "プロの すがたニャ"))
        .Do(craft.Swagger).Then("calm down", Steps.CalmDown()));

    /// <summary>The clerk of the house sees to whoever waits at the counter; for everybody else there is never anybody.</summary>
    public Shift Serve()
    {
        machine.Given("Transaction");
        var look = Add("anybody there?");
        open.Clear();
        open.Add((look, [When.Done, new Transaction.WaitCustomer { Name = "customer" }]));
        Do("bow").Say("いらっしゃいませニャ！").Do("present_work").Then("sell", new Transaction.Sale { Name = "sell" });
        // One bows, and so does the other one.
        var thanks = Acts
            .Of($"seq_{name}_thanks".Replace(' ', '_'), "bow")
            .On(
                new PlayableCustomerAnimationTrack(),
                new PlayableCharaAnimationClip { Name = "bow", AnimationClip = Acts.Motion("bow") }, fade: 0.2f)
            .Hop(new CustomerEventClipTrack(), Acts.Motion("bow").Length - 0.35f)
            .By(new UniversalCustomerActionTrack(), 0.3f, Steps.Say("ありがとニャ！", "また くるニャ♪"), Steps.Mew());
        // Whoever was called away meanwhile has something else to do.
        Then("payment", Until(WorkTransaction.State.Payed))
            .If("did it pay?", [new Transaction.IsState { Name = "paid", TargetState = WorkTransaction.State.Payed }], s => s
                .Then("thank you", Steps.Play(thanks))
                .Say("まいどありニャ！")
                .Then("farewell", Until(WorkTransaction.State.Done)));
        var left = Add("anything left?");
        open.Clear();
        open.Add((left, [When.Done, new Transaction.IsAllCreationEnd { Name = "sold out" }]));
        Then("sold out", Steps.Say("きょうは うりきれニャ！")).Do("bow");
        open.Add((left, [When.Done]));
        open.Add((look, [When.Done]));
        return this;

        static UniversalActionParam Until(WorkTransaction.State state)
            => new Transaction.WaitState { Name = $"{state}", TargetState = state };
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
        return machine.With(worker =>
        {
            (worker.ConstraintWorkerPosition, worker.WorkStyleType, worker.UseMixedLight) = (false, posture, isOutside);
            if (mewkin is { } number)
                (worker.ConditionType, worker.Condition) = (ConditionType.Unique, number);
        });
    }
}
