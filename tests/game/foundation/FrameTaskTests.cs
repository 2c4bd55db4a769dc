namespace Game.Tests.Foundation;

public sealed class FrameTaskTests
{
    readonly World world = new();
    readonly List<string> log = [];
    int turns;

    async FrameTask Count(string name, int frames)
    {
        for (var i = 1; i <= frames; i++)
        {
            await Wait.NextFrame();
            log.Add($"{name}{i}");
        }
        if (name == "bad")
            throw new InvalidOperationException($"bad after {frames}");
    }

    async FrameTask CountBoth(string first, string second)
    {
        await Count(first, 2);
        await Count(second, 1);
        log.Add(first + second);
    }

    async FrameTask Try(int frames)
    {
        try
        {
            await Count("bad", frames);
        }
        catch (InvalidOperationException error)
        {
            log.Add(error.Message);
        }
    }

    string Play(int frames)
    {
        for (var i = 0; i < frames; i++)
            world.Step(0.1f);
        var told = string.Join(' ', log);
        log.Clear();
        return told;
    }

    [Fact]
    public void Calls_at_a_time_and_after_one_another_keep_apart()
    {
        for (var round = 0; round < 3; round++)
        {
            CountBoth("a", "b").Forget();
            CountBoth("c", "d").Forget();
            Assert.Equal("a1 c1 a2 c2 b1 ab d1 cd", Play(4));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_failure_reaches_whoever_awaits_it_and_nobody_after_that(int frames)
    {
        Reports.Expect("bad after");
        for (var round = 0; round < 2; round++)
        {
            Try(frames).Forget();
            Assert.EndsWith($"bad after {frames}", Play(2));
            Count("bad", frames).Forget();
            CountBoth("a", "b").Forget();
            Assert.EndsWith("a2 b1 ab", Play(4));
        }
    }

    [Fact]
    public void Nobody_takes_the_end_of_the_next_call_for_that_of_an_earlier_one()
    {
        var first = Count("a", 1).GetAwaiter();
        Assert.False(first.IsCompleted);
        Play(1);
        TakeEnd(first);
        var second = Count("b", 1).GetAwaiter();
        Assert.Equal((true, false), (first.IsCompleted, second.IsCompleted));
        Assert.Throws<InvalidOperationException>(() => TakeEnd(first));
        Play(1);
        Assert.True(second.IsCompleted);
        TakeEnd(second);
    }

    static void TakeEnd(FrameTask.Awaiter task) => task.GetResult();

    async FrameTask TakeTurns()
    {
        await TakeTurn();
        await TakeTurn();
    }

    async FrameTask TakeTurn()
    {
        await Wait.NextFrame();
        turns++;
    }

    [Fact]
    public void Calls_all_day_long_leave_no_garbage()
    {
        Assert.Equal(0, Timing.BytesOf(100, () =>
        {
            TakeTurns().Forget();
            world.Step(0.1f);
        }));
        Assert.True(turns > 100);
    }
}
