/*
 * Checks tweens and sequences by moving a World forward by hand and comparing values and calls. A
 * tween isn't handed to the world here: once it is made, world.Step moves it. Most tests let Move
 * write to the shared field x and note callbacks in log, whose order matters as much as its
 * content. xUnit builds a new instance for each test, so world, log and x start fresh.
 */
using System.Numerics;
using Xunit;

namespace Engine.Tests;

public sealed class TweenTests
{
    readonly World world = new();
    readonly List<string> log = [];
    float x;

    /// <summary>
    /// Linear, so that x equals the share of time gone by and the expected numbers can be read off
    /// directly. Tweens made by this method all write to the same x, and the one that is moved last
    /// wins.
    /// </summary>
    Tween Move(float from, float to, float duration) => Tweens.FromTo(from, to, duration, v => x = v).Ease(Ease.Linear);

    /// <summary>
    /// Counts whole steps rather than adding up time, so rounding errors can't add or drop a step.
    /// Tests that compare exactly use steps of 0.25, which a float holds without error.
    /// </summary>
    void Run(float seconds, float step = 0.1f)
    {
        for (var left = (int)MathF.Round(seconds / step); left > 0; left--)
            world.Step(step);
    }

    [Fact]
    public void A_tween_starts_after_its_delay_where_the_value_then_stands_and_lasts_its_duration()
    {
        x = 1;
        var tween = Tweens.To(() => x, v => x = v, 3f, 1f)
            .Delay(0.5f)
            .OnStart(() => log.Add("start"))
            .OnComplete(() => log.Add("complete"));
        Run(0.4f);
        // Changed during the delay, so the tween has to read its start value when it begins and
        // not when it is made: it goes from 2 to 3, and halfway it stands at 2 + 0.75.
        x = 2;
        Assert.Empty(log);
        Run(0.6f);
        Assert.Equal(2.75f, x, 0.001f); // half the time of an out-quad is three quarters of the way
        // Brings the time to 1.4, which is 0.1 before the end of delay and duration together.
        Run(0.4f);
        Assert.True(tween.IsActive);
        Run(0.1f);
        Assert.Equal((3f, false, true), (x, tween.IsActive, tween.IsCompleted));
        Assert.Equal(["start", "complete"], log);
    }

    [Theory]
    [InlineData(TweenLoop.Restart, 2.25f, 0.25f, 1f)]
    [InlineData(TweenLoop.Yoyo, 1.25f, 0.75f, 1f)]
    [InlineData(TweenLoop.Incremental, 2.25f, 2.25f, 3f)]
    public void Each_round_begins_anew_turns_back_or_goes_on(TweenLoop mode, float time, float then, float atEnd)
    {
        // Three rounds of one second. At 1.25 a yoyo is a quarter into its way back, so at 0.75;
        // after an odd number of rounds it ends at 1 and not at 0.
        var tween = Move(0, 1, 1).Loops(3, mode).OnStep(() => log.Add("step"));
        Run(time, 0.25f);
        Assert.Equal(then, x, 0.001f);
        tween.Complete();
        // The count of 3 shows that Complete also makes the step calls of the rounds it skips.
        Assert.Equal((atEnd, 3, false), (x, log.Count, tween.IsActive));
    }

    [Fact]
    public void A_long_frame_misses_no_pass_and_no_call()
    {
        new TweenSequence().Append(Move(0, 1, 0.05f)).Call(() => log.Add("call")).Loops(Tween.Endless).OnStep(() => log.Add("step"));
        // One frame of 0.2 holds four passes of 0.05, and each has to make its call before its
        // step.
        world.Step(0.2f);
        Assert.Equal(["call", "step", "call", "step", "call", "step", "call", "step"], log);
    }

    [Fact]
    public void A_tween_without_length_steps_and_completes()
    {
        Move(0, 5, 0).OnUpdate(() => log.Add("step")).OnComplete(() => log.Add("complete"));
        // Stepped twice to show that nothing is called again after the end.
        world.Step(0.1f);
        world.Step(0.1f);
        Assert.Equal(5, x);
        Assert.Equal(["step", "complete"], log);
    }

    [Fact]
    public void A_sequence_places_its_parts()
    {
        float y = 0, z = 0;
        // Join starts with the part appended before it, at 0, and Interval leaves 1 to 2 empty, so
        // "late" falls on 2, where the whole ends too. Insert places by absolute time: z runs from
        // 0.5 to 1.5 and stands at 0.25 when the time is 0.75.
        new TweenSequence()
            .Append(Move(0, 1, 1))
            .Join(Tweens.FromTo(0f, 1f, 0.5f, v => y = v).Ease(Ease.Linear))
            .Interval(1)
            .Call(() => log.Add("late"))
            .Insert(0.5f, Tweens.FromTo(0f, 1f, 1f, v => z = v).Ease(Ease.Linear))
            .InsertCall(0.25f, () => log.Add("early"))
            .OnComplete(() => log.Add("end"));
        Run(0.75f, 0.25f);
        Assert.Equal((0.75f, 1f, 0.25f), (x, y, z));
        Assert.Equal(["early"], log);
        Run(1.25f, 0.25f);
        Assert.Equal((1f, 1f, 1f), (x, y, z));
        Assert.Equal(["early", "late", "end"], log);
    }

    [Fact]
    public void An_ease_on_a_nested_sequence_bends_the_time_of_its_parts()
    {
        var inner = new TweenSequence()
            .Append(Move(0, 1, 1))
            .Append(Move(1, 2, 1))
            .Ease(new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 0.75f), new CurveKey(1, 1)));
        new TweenSequence().Interval(1).Append(inner);
        // One second of interval and one of the inner sequence, which is then at half of its time.
        // The curve turns 0.5 into 0.75, and 0.75 of two seconds is 1.5, the middle of the second
        // part.
        Run(2, 0.25f);
        Assert.Equal(1.5f, x, 0.001f);
        Run(1, 0.25f);
        Assert.Equal(2f, x);
    }

    /// <summary>
    /// One round lasts 2. At 2.5 a yoyo is on its way back from 2, at 1.5. At 3.5 the incremental
    /// one is in the middle of its second part, at 1.5, plus the 1 by which that part itself
    /// changes, not the 2 of the whole sequence.
    /// </summary>
    [Theory]
    [InlineData(TweenLoop.Restart, 2.5f, 0.5f)]
    [InlineData(TweenLoop.Yoyo, 2.5f, 1.5f)]
    [InlineData(TweenLoop.Incremental, 3.5f, 2.5f)]
    public void A_looping_sequence_moves_one_value_through_all_its_parts(TweenLoop mode, float time, float then)
    {
        new TweenSequence().Append(Move(0, 1, 1)).Append(Move(1, 2, 1)).Loops(Tween.Endless, mode);
        Run(time, 0.25f);
        Assert.Equal(then, x, 0.001f);
    }

    [Fact]
    public async Task Killing_and_completing_resume_whoever_waits_at_once()
    {
        var (killed, completed) = (Move(0, 1, 1).OnComplete(() => log.Add("never")), Move(0, 1, 1).OnComplete(() => log.Add("complete")));
        var part = Move(0, 1, 1);
        var sequence = new TweenSequence().Append(part);
        // Each call runs up to its await at once, so all three are waiting before the first step.
        var waits = new[] { Until(killed, "killed"), Until(completed, "resumed"), Until(part, "part") };
        Run(0.5f);
        killed.Kill();
        Assert.Equal(0.5f, x, 0.001f);
        // Checked without an await in between, so Kill has to resume the waiting method before it
        // returns.
        Assert.Equal(["killed"], log);
        completed.Kill(complete: true);
        Assert.Equal(1f, x);
        // The tween's own callback comes before the code that awaits it.
        Assert.Equal(["killed", "complete", "resumed"], log);
        // Ends the part as well, which resumes the one who waits for the part and not for the
        // sequence.
        sequence.Kill();
        Assert.Equal("part", log[^1]);
        await Task.WhenAll(waits);

        async Task Until(Tween tween, string then)
        {
            await tween;
            log.Add(then);
        }
    }

    [Fact]
    public void Each_pass_and_clock_moves_its_own_tweens()
    {
        float scaled = 0, real = 0, steps = 0, realSteps = 0;
        Clock.Scale = 0.5f;
        Tweens.FromTo(0f, 10f, 10f, v => scaled = v).Ease(Ease.Linear).Pass(TweenPass.Late);
        Tweens.FromTo(0f, 10f, 10f, v => real = v).Ease(Ease.Linear).Unscaled();
        Tweens.FromTo(0f, 10f, 10f, _ => steps++).Pass(TweenPass.Fixed);
        Tweens.FromTo(0f, 10f, 10f, _ => realSteps++).Pass(TweenPass.Fixed).Unscaled();
        for (var i = 0; i < 60; i++)
            world.Step(1f / 60f);
        // After 60 frames a real second has passed but half a scaled one, and the values grow by 1
        // per second.
        Assert.Equal((0.5f, 1f), (MathF.Round(scaled, 3), MathF.Round(real, 3)));
        // The setters count their calls: about 30 fixed steps go into a second, so about 15 into
        // the scaled half. One more or less is allowed for where the steps fall.
        Assert.InRange(steps, 14, 16);
        Assert.InRange(realSteps, 29, 31);
    }

    [Fact]
    public void It_ends_with_its_object_and_a_broken_one_ends_alone()
    {
        var place = new SceneObject("Leaf").Transform;
        var moving = place.MoveTo(Vector3.One, 1);
        var broken = Tweens.FromTo(0f, 1f, 1f, _ => throw new InvalidOperationException("on purpose"));
        // Made after the broken one, so x moves on only if the exception doesn't stop the tweens
        // behind it.
        Move(0, 1, 1);
        using var reports = new Hearing();
        world.Step(0.1f);
        place.Owner.Destroy();
        world.Step(0.5f);
        Assert.Equal((false, false), (moving.IsActive, broken.IsActive));
        // One report over two steps: the tween ends at its first exception and doesn't throw
        // again.
        Assert.Contains("on purpose", Assert.Single(reports));
        Assert.True(x > 0);
    }

    [Fact]
    public void A_part_of_a_sequence_ends_with_its_own_object()
    {
        var (leaf, stone) = (new SceneObject("Leaf").Transform, new SceneObject("Stone").Transform);
        new TweenSequence()
            .Append(leaf.MoveTo(Vector3.One, 1).OnKill(() => log.Add("killed")))
            .Join(stone.MoveTo(Vector3.One, 1))
            .OnComplete(() => log.Add("complete"));
        Run(0.5f);
        var last = leaf.Position;
        leaf.Owner.Destroy();
        Run(0.6f);
        // The leaf keeps the place it had when it was destroyed, while the stone goes on to its
        // end and the sequence still completes.
        Assert.Equal((last, Vector3.One), (leaf.LocalPosition, stone.Position));
        Assert.Equal(["killed", "complete"], log);
    }

    [Theory]
    [InlineData("start", "start killed")]
    [InlineData("step", "start step killed")]
    [InlineData("update", "start step update killed")]
    [InlineData("complete", "start step update complete killed")]
    public void A_tween_that_is_killed_by_its_own_call_makes_no_further_one(string by, string calls)
    {
        // The callbacks capture the variable before it is assigned. That works because the first
        // of them runs in Run, when the tween is already stored.
        Tween tween = null!;
        tween = Move(0, 1, 0.1f)
            .OnStart(() => Hear("start"))
            .OnUpdate(() => Hear("update"))
            .OnStep(() => Hear("step"))
            .OnComplete(() => Hear("complete"))
            .OnKill(() => log.Add("killed"));
        // The first step covers the whole duration of 0.1, so all calls fall into one frame and
        // their order shows: start, step, update, complete. A kill in one of them drops those
        // after it, but not OnKill.
        Run(0.5f);
        Assert.Equal(calls, string.Join(' ', log));
        Assert.False(tween.IsActive);

        void Hear(string call)
        {
            log.Add(call);
            if (call == by)
                tween.Kill();
        }
    }

    [Fact]
    public void A_tween_plays_again_when_it_is_restarted_at_its_end()
    {
        var rounds = 0;
        Tween tween = null!;
        tween = Move(0, 1, 0.1f).OnComplete(() =>
        {
            // Restarts from within its own completion, twice, so the third end is the final one.
            if (++rounds < 3)
                tween.Restart();
        });
        Run(1);
        Assert.Equal((3, false, 1f), (rounds, tween.IsActive, x));
        tween.Restart();
        Assert.Equal((0f, true), (x, tween.IsActive));
    }

    [Fact]
    public void Paths_jumps_and_spins()
    {
        var (walker, jumper, spinner) = (new SceneObject("a").Transform, new SceneObject("b").Transform, new SceneObject("c").Transform);
        // The points lie at uneven distances, so moving from point to point in equal times would
        // change the pace. The largest step may be at most a tenth longer than the smallest.
        walker.FollowPath([new(0, 0, 1), new(0, 0, 2), new(4, 0, 4)], 1, facing: true).Ease(Ease.Linear);
        jumper.JumpTo(new(2, 0, 0), height: 3, jumps: 1, 1).Ease(Ease.Linear);
        spinner.SpinTo(new(0, 720, 0), 1).Ease(Ease.Linear);
        var turner = new SceneObject("d").Transform;
        turner.Euler = new(0, 350, 0);
        // From 350 to 20 degrees the short way is 30 degrees through 0, so halfway it stands at 5.
        turner.TurnTo(Angles.FromEuler(0, 20, 0), 1).Ease(Ease.Linear);
        var last = walker.Position;
        var paces = new List<float>();
        for (var i = 0; i < 8; i++)
        {
            world.Step(0.125f);
            paces.Add(Vector3.Distance(last, walker.Position));
            last = walker.Position;
            // 720 degrees in a second make 90 in the first eighth. Going by the shortest rotation
            // would lose the two full turns.
            if (i == 0)
                Assert.Equal(90f, spinner.LocalEuler.Y, 0.01f);
            if (i == 3)
                Assert.Equal((new Vector3(1, 3, 0), 5f), (jumper.Position, MathF.Round(turner.Euler.Y, 2)));
        }
        Assert.True(paces.Max() < paces.Min() * 1.1f, string.Join(' ', paces));
        Assert.Equal(new Vector3(4, 0, 4), walker.Position);
        Assert.InRange(walker.Euler.Y, 45, 90);
        Assert.Equal(new Vector3(2, 0, 0), jumper.Position);
    }

    [Fact]
    public void A_thousand_run_within_a_millisecond_and_allocate_nothing()
    {
        for (var i = 0; i < 1000; i++)
            new SceneObject("Leaf").Transform.LocalMoveTo(Vector3.One, 100).Loops(Tween.Endless, TweenLoop.Yoyo);
        // Lets the tweens start and run for a while, so that what they set up at first isn't
        // measured.
        Run(3);
        Assert.Equal(0, Timing.BytesOf(100, () => world.Step(0.01f)));
        Timing.AssertWithin(1, () => world.Step(0.01f));
    }
}
