using System.Collections;
using Vorneth;

namespace Game.Tests.Foundation;

public class FutureTests
{
    readonly World world = new();

    [Fact]
    public void The_first_outcome_stays_and_every_observer_hears_it_once_in_order()
    {
        var future = new Future<int>();
        var heard = new List<string>();
        for (var i = 0; i < 3; i++)
        {
            var observer = i;
            future.Observe((value, error) => heard.Add($"{observer}:{value}:{error?.Message}"));
        }

        future.Success(7);
        future.Fail(new Exception("late"));
        future.Success(8);
        future.Observe((value, _) => heard.Add($"after:{value}"));

        Assert.Equal(["0:7:", "1:7:", "2:7:", "after:7"], heard);
        Assert.True(future is { Succeeded: true, Failed: false, Error: null, Value: 7 });
    }

    [Fact]
    public void An_observer_that_fails_costs_nobody_else_the_outcome()
    {
        var future = new Future<int>();
        var heard = 0;
        future.Observe((_, _) => throw new InvalidOperationException("mine"));
        future.Observe((_, _) => heard++);
        Assert.Equal("mine", Assert.Throws<InvalidOperationException>(() => future.Success(7)).Message);
        Assert.Equal(1, heard);
    }

    public static TheoryData<string, Action<Host>, Func<Host, IFuture<int>>> WaysOut() => new()
    {
        {
            "its steps end early", Nothing,
            static host => Future.StartRoutine<int>(host, static _ => Enumerable.Empty<int>().GetEnumerator()) },
        { "its steps fail", Nothing, static host => Future.StartRoutine<int>(host, static _ => throw new FormatException()) },
        { "its host is switched off", static host => host.Owner.SetActive(false), static host => Future.StartRoutine<int>(host, Endless) },
        { "its host is destroyed", static host => host.Owner.DestroyNow(), static host => Future.StartRoutine<int>(host, Endless) },
        { "who promised it is destroyed", static host => host.Owner.DestroyNow(), Future.PromisedBy<int> },
    };

    [Theory, MemberData(nameof(WaysOut))]
    public void A_future_completes_when(string what, Action<Host> then, Func<Host, IFuture<int>> make)
    {
        Reports.Expect(nameof(FormatException));
        var host = new SceneObject().Add<Host>();
        var future = make(host);
        then(host);
        var late = make(host);
        Assert.True(future is { Failed: true, Error: not null } && late is { Failed: true, Error: not null }, what);
    }

    static void Nothing(Host host) { }

    static IEnumerator Endless(IFuture<int> future)
    {
        while (true)
            yield return null;
    }

    [Fact]
    public void Disposing_silences_the_pending_observers_and_the_sources()
    {
        var (first, second) = (new Future<int>(), new Future<int>());
        var both = Future.Combine([first, second]);
        var heard = 0;
        both.Observe((_, _) => heard++);

        both.Dispose();
        first.Success(1);
        both.Observe((_, _) => heard++);

        Assert.Equal(0, heard);
        Assert.True(both is { Completed: true, Failed: true, Error: null });
        Assert.True(first.Disposed && second.Disposed && !first.Succeeded);
    }

    [Fact]
    public void Combine_gives_the_values_in_their_order_or_the_first_error()
    {
        var (a, b, c) = (new Future<int>(), new Future<int>(), new Future<int>());
        var all = Future.Combine([a, b, c]);
        c.Success(3);
        a.Success(1);
        Assert.False(all.Completed);
        b.Success(2);
        Assert.Equal([1, 2, 3], all.Value);

        var (text, number) = (new Future<string>(), new Future<int>());
        var pair = Future.Combine(text, number);
        number.Fail(new InvalidOperationException("no number"));
        text.Success("x");
        Assert.Equal("no number", pair.Error?.Message);

        Assert.Empty(Future.Combine(Array.Empty<IFuture<int>>()).Value);
    }

    [Fact]
    public void An_async_method_returns_its_result_or_its_error()
    {
        var source = new Future<int>();
        var doubled = Double(source);
        Assert.False(doubled.Completed);
        source.Success(21);
        Assert.Equal(42, doubled.Value);

        var broken = Double(Failed<int>(new TimeZoneNotFoundException()));
        Assert.IsType<TimeZoneNotFoundException>(broken.Error);

        static async IFuture<int> Double(IFuture<int> source) => await source * 2;
    }

    [Fact]
    public void Disposing_an_async_methods_future_abandons_it_at_its_next_await()
    {
        var (first, second) = (new Future(), new Future());
        var steps = new List<int>();
        var work = Work();
        first.Success();
        work.Dispose();
        second.Success();

        Assert.Equal([1, 2], steps);
        Assert.False(work.Succeeded);

        async IFuture Work()
        {
            steps.Add(1);
            await first;
            steps.Add(2);
            await second;
            steps.Add(3);
        }
    }

    [Fact]
    public void An_async_method_goes_on_within_the_frames_after_work_elsewhere()
    {
        var before = SynchronizationContext.Current;
        world.TakeThread();
        var work = Work();
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                world.Step(0.1f);
                return work.Completed;
            },
            TimeSpan.FromMinutes(1)));
        SynchronizationContext.SetSynchronizationContext(before);

        Assert.Equal(Environment.CurrentManagedThreadId, work.Value);

        static async IFuture<int> Work()
        {
            await Task.Run(static () => Thread.Sleep(1));
            await Wait.NextFrame();
            return Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void A_future_whose_follow_up_raises_still_hands_the_value_to_the_clean_up()
    {
        var source = new Future<int>();
        var cleaned = 0;
        var next = source.Concat<int, string>(_ => throw new FormatException(), value => cleaned = value);
        source.Success(5);
        Assert.IsType<FormatException>(next.Error);
        Assert.Equal(5, cleaned);
    }

    [Fact]
    public void A_protected_future_can_be_disposed_without_its_source()
    {
        var source = new Future<int>();
        source.Protected().Dispose();
        var other = source.Protected();
        source.Success(4);
        Assert.Equal(4, other.Value);
    }

    [Fact]
    public void A_routine_goes_on_in_the_frame_after_its_future_is_done_and_leaves_it_usable()
    {
        var host = new SceneObject().Add<Host>();
        var future = new Future<int>();
        var seen = 0;
        host.StartRoutine(Wait());
        world.Step(0.1f);
        Assert.Equal(0, seen);
        future.Success(9);
        world.Step(0.1f);
        Assert.Equal(9, seen);
        Assert.False(future.Disposed);

        IEnumerator Wait()
        {
            yield return future;
            seen = future.Value;
        }
    }

    [Fact]
    public void A_timeout_runs_in_game_time_and_only_hits_what_is_still_pending()
    {
        var (early, late) = (new Future<int>(), new Future<int>());
        early.Timeout(0.5f);
        late.Timeout(0.5f);
        early.Success(1);

        Clock.Scale = 0;
        for (var i = 0; i < 10; i++)
            world.Step(0.1f);
        Assert.False(late.Completed);

        Clock.Scale = 1;
        for (var i = 0; i < 10; i++)
            world.Step(0.1f);
        Assert.True(early.Succeeded);
        Assert.Same(FutureManager.Error, late.Error);
    }

    static IFuture<T> Failed<T>(Exception error)
    {
        var future = new Future<T>();
        future.Fail(error);
        return future;
    }

    public sealed class Host : Component;
}
