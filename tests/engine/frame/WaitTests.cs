using Xunit;

namespace Engine.Tests;

/// <summary>Async code that runs within the frames. It is started by a step, as the game's is.</summary>
public sealed class WaitTests
{
    readonly World world = new();
    readonly List<string> log = [];

    sealed class Actor : Component
    {
        public Func<Task>? Act;
        public Action? Late;

        protected override void OnUpdate()
        {
            var act = Act;
            Act = null;
            act?.Invoke();
        }

        protected override void OnLateUpdate() => Late?.Invoke();
    }

    Actor Start(Func<Task> act)
    {
        var actor = new SceneObject("actor").Add<Actor>();
        actor.Act = act;
        world.Step(0.1f);
        return actor;
    }

    [Fact]
    public void Each_wait_resumes_at_its_place()
    {
        var ready = false;
        var actor = Start(async () =>
        {
            log.Add($"start {Clock.Frame}");
            await Wait.EndOfFrame();
            log.Add($"end {Clock.Frame}");
            await Wait.NextFrame();
            log.Add($"next {Clock.Frame}");
            await Wait.Seconds(0);
            log.Add($"none {Clock.Frame}");
            await Wait.Seconds(0.19f);
            log.Add($"seconds {Clock.Frame}");
            await Wait.Until(() => ready);
            log.Add($"until {Clock.Frame}");
        });
        actor.Late = () => log.Add("late");
        Assert.Equal(["start 1", "end 1"], log);
        for (var i = 0; i < 5; i++)
            world.Step(0.1f);
        Assert.Equal(["next 2", "late", "none 3", "late", "late", "seconds 5", "late", "late"], log[2..]);
        ready = true;
        world.Step(0.1f);
        Assert.Equal("until 7", log[^2]);
    }

    [Fact]
    public void Work_done_elsewhere_comes_back_to_the_frame()
    {
        var main = Environment.CurrentManagedThreadId;
        var resumedOn = 0;
        Start(async () =>
        {
            await Task.Run(() => Thread.Sleep(1));
            resumedOn = Environment.CurrentManagedThreadId;
        });
        world.StepUntil(() => resumedOn != 0);
        Assert.Equal(main, resumedOn);
    }

    [Fact]
    public void Waits_end_with_their_owners_destruction_not_with_its_deactivation()
    {
        Task? work = null;
        Actor actor = null!;
        actor = Start(() => work = Act());
        world.Step(0.1f);
        actor.Owner.SetActive(false);
        world.Step(0.1f);
        Assert.False(work!.IsCompleted);
        actor.Owner.Destroy();
        world.Step(0.1f);
        world.Step(0.1f);
        Assert.True(work.IsCanceled);

        async Task Act()
        {
            await Wait.NextFrame();
            await Wait.Seconds(100, actor.DestroyToken);
        }
    }

    [Fact]
    public void A_condition_that_fails_throws_where_it_is_awaited_and_disturbs_nobody_else()
    {
        Start(async () =>
        {
            try
            {
                await Wait.Until(() => throw new InvalidOperationException("on purpose"));
            }
            catch (InvalidOperationException error)
            {
                log.Add(error.Message);
            }
        });
        Start(async () =>
        {
            Clock.Scale = 0;
            await Wait.UnscaledSeconds(0.1f);
            log.Add("real time");
            await Wait.Seconds(0.1f);
            log.Add("never");
        });
        for (var i = 0; i < 5; i++)
            world.Step(0.1f);
        Assert.Equal(["on purpose", "real time"], log);
    }

    [Fact]
    public void Waiting_frame_by_frame_allocates_nothing()
    {
        Start(async () =>
        {
            while (true)
                await Wait.NextFrame();
        });
        world.Step(0.1f);
        Assert.Equal(0, Timing.BytesOf(50, () => world.Step(0.1f)));
    }
}
