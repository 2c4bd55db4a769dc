/*
 * Checks when routines go on, how they wait for one another and how they end. Routines are started
 * on one host component, Step advances the world by frames of 0.1 seconds, and the log shows how
 * far the bodies have come after each.
 */
using System.Collections;
using Xunit;

namespace Engine.Tests;

public sealed class RoutineTests
{
    readonly World world = new();
    readonly List<string> log = [];
    readonly Host host = new SceneObject("host").Add<Host>();

    sealed class Host : Component;

    void Step(int frames = 1)
    {
        for (; frames > 0; frames--)
            world.Step(0.1f);
    }

    /// <summary>
    /// Writes the text, waits the given number of times and writes the end. With no frames it
    /// finishes within the call that starts it; a null wait lasts one frame.
    /// </summary>
    IEnumerator Tell(string text, int frames = 0, object? wait = null)
    {
        log.Add(text);
        for (; frames > 0; frames--)
            yield return wait;
        log.Add(text + " end");
    }

    [Fact]
    public void It_runs_to_its_first_wait_inside_the_start()
    {
        host.StartRoutine(Tell("a", 2));
        Assert.Equal(["a"], log);
        Step();
        Assert.Equal(["a"], log);
        Step();
        Assert.Equal(["a", "a end"], log);
    }

    [Fact]
    public void Nested_sequences_and_routines_cost_no_frame_of_their_own()
    {
        // The start runs all of "a" and enters "b". The first step ends "b" and enters "c", and
        // the second ends "c" and the outer routine, so nesting adds no frames.
        host.StartRoutine(Outer());
        Assert.Equal(["a", "a end", "b"], log);
        Step();
        Assert.Equal(["a", "a end", "b", "b end", "c"], log);
        Step();
        Assert.Equal(["a", "a end", "b", "b end", "c", "c end", "all"], log);

        IEnumerator Outer()
        {
            yield return Tell("a");
            yield return Tell("b", 1);
            yield return host.StartRoutine(Tell("c", 1));
            log.Add("all");
        }
    }

    [Fact]
    public void Waits_are_seconds_of_the_game_conditions_and_anything_for_a_frame()
    {
        var open = false;
        host.StartRoutine(Waits());
        // At half speed a step counts 0.05 seconds: five steps give 0.25, short of 0.26, and the
        // sixth gives 0.30.
        Clock.Scale = 0.5f;
        Step(5);
        Assert.Empty(log);
        Step();
        Assert.Equal(["seconds"], log);
        Step(3);
        open = true;
        Step();
        Assert.Equal(["seconds", "until"], log);
        Step();
        Assert.Equal(["seconds", "until", "task"], log);

        IEnumerator Waits()
        {
            yield return new WaitSeconds(0.26f);
            log.Add("seconds");
            yield return new WaitUntil(() => open);
            log.Add("until");
            // This task never completes, so going on after one frame shows that it is treated like
            // any unknown object.
            yield return new TaskCompletionSource().Task;
            log.Add("task");
        }
    }

    [Fact]
    public void A_wait_of_no_seconds_still_lets_the_frame_go_on()
    {
        var rounds = 0;
        host.StartRoutine(Forever());
        Step(3);
        // One round runs inside the start and one in each of the three steps.
        Assert.Equal(4, rounds);

        IEnumerator Forever()
        {
            while (true)
            {
                rounds++;
                yield return new WaitSeconds(0);
            }
        }
    }

    [Fact]
    public void Whoever_waits_for_another_goes_on_in_the_frame_in_which_that_one_ends()
    {
        Routine? second = null;
        host.StartRoutine(First());
        // Started after First, so in the second step First begins to wait while this one is still
        // running. It ends later in that step, and First must then go on without another frame.
        second = host.StartRoutine(Tell("second", 2));
        Step(2);
        Assert.Equal(["second", "second end", "first"], log);

        IEnumerator First()
        {
            yield return null;
            yield return null;
            yield return second;
            log.Add("first");
        }
    }

    [Fact]
    public void A_routine_may_end_itself_in_the_middle_of_a_step()
    {
        Routine? ended = null;
        // The lambda reads the variable only during the step, when it has been assigned. Stopping
        // does not cut the running code short: it goes on to its next yield, and then the finally
        // block runs.
        ended = host.StartRoutine(Ending(() => ended!.Stop()));
        host.StartRoutine(Ending(() => host.Owner.SetActive(false)));
        Step();
        Assert.Equal(["rest of the step", "clean", "rest of the step", "clean"], log);
        Step();
        Assert.Equal(4, log.Count);

        IEnumerator Ending(Action end)
        {
            try
            {
                yield return null;
                end();
                log.Add("rest of the step");
                yield return null;
                log.Add("never");
            }
            finally
            {
                log.Add("clean");
            }
        }
    }

    [Fact]
    public void A_fault_ends_its_own_routine_and_lets_those_who_wait_go_on()
    {
        using var reports = new Hearing();
        host.StartRoutine(Waiting());
        Step();
        // The fault and the continuation fall into the same step.
        Assert.Equal(["went on"], log);
        Assert.Contains("on host", Assert.Single(reports));

        IEnumerator Waiting()
        {
            yield return host.StartRoutine(Faulty());
            log.Add("went on");
        }

        static IEnumerator Faulty()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
    }

    [Theory]
    [InlineData("handle")]
    [InlineData("deactivated")]
    [InlineData("destroyed")]
    public void It_stops_and_cleans_up(string how)
    {
        var routine = host.StartRoutine(Steps());
        // Disabling the component alone must not stop its routines, unlike the three ways below.
        host.Enabled = false;
        Step();
        Assert.False(routine.Done);
        if (how == "handle")
            routine.Stop();
        else if (how == "deactivated")
            host.Owner.SetActive(false);
        else
            host.Owner.DestroyNow();
        // The routine ends at once, without a further step, and the outer finally block runs
        // although the wait was inside the nested sequence.
        Assert.True(routine.Done);
        Assert.Equal(["clean"], log);
        Step();

        IEnumerator Steps()
        {
            try
            {
                yield return Endless();
            }
            finally
            {
                log.Add("clean");
            }
        }

        static IEnumerator Endless()
        {
            while (true)
                yield return null;
        }
    }

    [Fact]
    public void None_starts_on_an_inactive_object()
    {
        using var reports = new Hearing();
        host.Owner.SetActive(false);
        // The caller gets a finished routine rather than null, and not even the first line of its
        // body has run.
        Assert.True(host.StartRoutine(Tell("never")).Done);
        Assert.Empty(log);
        Assert.Single(reports);
    }
}
