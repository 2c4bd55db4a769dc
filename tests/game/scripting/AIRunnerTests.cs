using Mewkin2.VisualScripting;
using Vorneth.StateMachineAssets;
using Vorneth.StateMachineAssets.Conditions;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Scripting;

public sealed class AIRunnerTests
{
    readonly World world = new();
    readonly AIRunner runner = new SceneObject("Mia").Add<AIRunner>();

    public AIRunnerTests()
    {
        runner.IsAutoRun = false;
        Diary.Lines.Clear();
    }

    static CommonRootStateMachine Will(string name, string failsAt = "")
    {
        var state = new StateParam { Name = name, IsStartState = true, Actions = [new Note(name) { FailsAt = failsAt }, new Note("also")] };
        state.Transitions = [new(state, new EventConditionParam { Event = "again" })];
        return new CommonRootStateMachine { Name = "will", States = [state] };
    }

    [Fact]
    public void Only_the_topmost_lives_and_each_is_taken_off_by_its_own_handle()
    {
        var free = runner.Push(Will("free"));
        var tap = runner.Push(Will("tap"));
        Diary.Read();
        runner.Tick();
        Assert.Equal("tap also", Diary.Read());
        Assert.True(runner.Pop(free));
        Assert.False(runner.Pop(free));
        Assert.Equal("-free -also", Diary.Read());
        Assert.Same(tap, runner.Peek());
        runner.IsAutoRun = true;
        world.Step(0.1f);
        Assert.Equal("tap also", Diary.Read());
        runner.Owner.DestroyNow();
        Assert.Equal("-tap -also", Diary.Read());
    }

    [Fact]
    public void A_step_may_take_its_own_ai_off()
    {
        var will = Will("free");
        var handler = runner.Push(will);
        ((Note)will.States[0].Actions[0]).Meanwhile = () => runner.Pop(handler);
        Diary.Read();
        runner.Tick();
        Assert.Equal("-free -also free", Diary.Read());
        Assert.True(runner.IsEmpty);
    }

    [Fact]
    public void What_is_over_begins_anew_for_another_blackboard_also_from_within_its_last_step()
    {
        var will = Will("free");
        var note = (Note)will.States[0].Actions[0];
        var handler = runner.Push(will);
        note.Meanwhile = () =>
        {
            note.Meanwhile = null;
            runner.Pop(handler);
            handler = runner.Push(will);
        };
        Diary.Read();
        runner.Tick();
        Assert.Equal("-free -also +free +also free", Diary.Read());
        for (var i = 0; i < 3; i++)
        {
            var resting = handler.SMEvaluator!;
            runner.Pop(handler);
            Assert.NotSame(handler.Blackboard, resting.Blackboard);
            handler = runner.Push(will, new Blackboard());
            Assert.Same(handler.Blackboard, handler.SMEvaluator!.Blackboard);
            Assert.Equal("-free -also +free +also", Diary.Read());
            runner.Tick();
            Assert.Equal("free also", Diary.Read());
            handler.Context.Events.Emit("again");
            runner.Tick();
            Assert.Equal("-free -also +free +also", Diary.Read());
        }
    }

    [Fact]
    public void At_the_same_place_the_next_one_knows_nothing_of_the_earlier_one()
    {
        var (will, place) = (Will("free"), new AIPlace());
        var note = (Note)will.States[0].Actions[0];
        var handler = place.Push(runner, will);
        for (var i = 0; i < 3; i++)
        {
            place.Blackboard.Set("steps", 7);
            handler.Context.Events.Subscribe("again", new Listener());
            runner.Pop(handler);
            place.Clear();
            Assert.Equal((0, false), (place.Blackboard.Get<int>("steps"), place.Blackboard.Contains("steps")));
            Assert.Same(handler, handler = place.Push(runner, will));
            handler.Context.Events.Emit("again");
            runner.Tick();
        }
        // Its own step begins the next one, and writes something down after that.
        note.Meanwhile = () =>
        {
            note.Meanwhile = null;
            var known = Context.Current!.Blackboard;
            runner.Pop(handler);
            place.Clear();
            handler = place.Push(runner, will);
            known.Set("steps", 8);
        };
        runner.Tick();
        Assert.Equal((0, false), (place.Blackboard.Get<int>("steps"), handler.IsReleased));
        Diary.Read();
        runner.Tick();
        Assert.Equal("free also", Diary.Read());
    }

    sealed class Listener : IEventHandler
    {
        public void Handle(string name) => throw new InvalidOperationException("nobody listens any more");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_over_is_for_anybody_unless_its_steps_may_still_be_called(bool isCalledLater)
    {
        var will = Will("free");
        will.States[0].Actions = [.. will.States[0].Actions, isCalledLater ? new Promise() : new Note("alone")];
        var handler = runner.Push(will);
        var machine = handler.SMEvaluator;
        runner.Pop(handler);
        Assert.Equal(isCalledLater, new SceneObject("Neko").Add<AIRunner>().Push(will).SMEvaluator != machine);
    }

    [Fact]
    public void Who_is_the_first_to_do_something_finds_its_steps_made()
    {
        var builder = new PackageBuilder("wills");
        for (var i = 0; i < 30; i++)
            builder.Add($"will {i}", new CommonRootStateMachine
            {
                States = [new StateParam { IsStartState = true, Actions = [new WaitActionParam { Duration = 1f }] }],
            });
        var stream = new MemoryStream();
        builder.Save(stream);
        using var package = Package.Open(stream.ToArray(), "wills");
        var wills = new Queue<CommonRootStateMachine>(package.Paths.Select(package.Load<CommonRootStateMachine>)!);
        var place = new AIPlace();
        SpinWait.SpinUntil(static () => ThreadPool.PendingWorkItemCount == 0, TimeSpan.FromSeconds(30));
        Assert.Equal(0, Timing.BytesOf(1, () =>
        {
            place.Push(runner, wills.Dequeue());
            runner.Tick();
            runner.Pop();
        }));
    }

    [Fact]
    public void A_late_answer_reaches_nobody_who_has_taken_over_the_step()
    {
        var (will, question) = (Will("free"), new Question());
        will.States[0].Actions = [question];
        var first = runner.Push(will);
        var machine = first.SMEvaluator;
        runner.Tick();
        runner.Pop(first);
        var other = new SceneObject("Neko").Add<AIRunner>();
        Assert.Same(machine, other.Push(will).SMEvaluator);
        other.Tick();
        Diary.Read();
        question.Answers[0]();
        Assert.Equal("", Diary.Read());
        question.Answers[1]();
        Assert.Equal("answered", Diary.Read());
    }

    [Fact]
    public void An_interval_lets_it_rest_between_ticks()
    {
        runner.Push(Will("free"), interval: 0.5f);
        Diary.Read();
        var ticks = "";
        for (var i = 0; i < 8; i++)
        {
            runner.Tick();
            ticks += Diary.Read().Length > 0 ? "x" : "-";
            world.Step(0.2f);
        }
        Assert.Equal("x--x--x-", ticks);
    }

    [Theory]
    [InlineData("+free", "+free -free -also")]
    [InlineData("free", "+free +also free -free -also")]
    public void A_failing_step_ends_its_ai_and_the_owner_is_told_once(string failsAt, string diary)
    {
        var told = 0;
        using var log = new Hearing();
        runner.OnFailed += handler => told += handler.IsFailed ? 1 : 100;
        runner.Push(Will("free", failsAt));
        Assert.False(runner.Tick());
        Assert.False(runner.Tick());
        Assert.Equal(diary, Diary.Read());
        Assert.Equal(1, told);
        Assert.Contains("will > free > NoteImpl (free) failed", Assert.Single(log));
    }

    [Fact]
    public void Forty_who_live_their_lives_allocate_nothing()
    {
        var rest = new StateParam { Name = "rest", IsStartState = true };
        var walk = new StateParam { Name = "walk" };
        var any = new AnyStateParam();
        rest.Actions = [new WaitActionParam { Duration = 0.2f, Error = 0.3f }, new WriteFloatActionParam { Target = "speed", Value = 1f }];
        rest.Transitions = [new(walk, new FinishAllActionsConditionParam(), new RandomConditionInt { Percent = 60 })];
        walk.Actions =
        [
            new WriteFloatActionParam { Target = "speed", Overridables = [new("Value", "pace")] },
            new EventActionParam { Event = "step" },
        ];
        walk.Transitions = [new(rest, new WaitConditionParam { Duration = 0.3f }, new EventConditionParam { Event = "step" })];
        any.Transitions = [new(rest, new BoolConditionParam { Overridables = [new("Condition", "IsTapped")] })];
        var free = new CommonRootStateMachine { States = [rest, walk, any] };
        var runners = Enumerable.Range(0, 40).Select(_ => new SceneObject("cat").Add<AIRunner>()).ToArray();
        foreach (var one in runners)
        {
            one.Push(free, interval: 0.1f, randomizeInterval: true).Blackboard.Set("pace", 2f);
            one.IsAutoRun = false;
        }

        Assert.Equal(0, Timing.BytesOf(300, () =>
        {
            Clock.Advance(1f / 30f);
            foreach (var one in runners)
                one.Tick();
        }));
    }
}

[UniversalAction("test/question")]
sealed class Question : UniversalActionParam
{
    public readonly List<Action> Answers = [];

    public override IUniversalAction Derive() => new QuestionImpl();
}

sealed class QuestionImpl : UniversalAction<Question>
{
    protected override void OnUpdate() => Param.Answers.Add(WhileRunning(static () => Diary.Lines.Add("answered")));
}

[UniversalAction("test/promise")]
sealed class Promise : UniversalActionParam
{
    public override IUniversalAction Derive() => new PromiseImpl();
}

sealed class PromiseImpl : UniversalAction<Promise>, ICalledLater
{
    protected override void OnUpdate() { }
}
