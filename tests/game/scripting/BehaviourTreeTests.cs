/*
 * Builds small behaviour trees in code, ticks them by hand and compares what they wrote with an
 * expected text. Work is the leaf: it runs for a set number of ticks and, on ending, writes its
 * name to the static Diary with "+" for success, "-" for failure or "!" when it was cut short.
 * Ticks joins one diary reading per tick with "|" and adds the last state, so "a+|b-|Failure" is a
 * run of two ticks. Run puts a child under a root and hands over the test's own blackboard, so
 * that a test can change keys between ticks.
 */
using Vorneth.BT;
using Vorneth.BT.BlackboardBehaviours;
using Vorneth.BT.CompositeConditionalBehaviours;
using Vorneth.BT.Decorators;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.BT.MethodBehaviours;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using State = Vorneth.BT.State;
using Step = Vorneth.BT.UniversalOperations.UniversalActionParam;

namespace Game.Tests.Scripting;

public sealed class BehaviourTreeTests
{
    readonly World world = new();
    readonly Blackboard blackboard = new();

    /// <summary>
    /// xUnit makes a new instance for each test, so the fields start fresh, but the diary is static
    /// and would carry lines over from an earlier test.
    /// </summary>
    public BehaviourTreeTests() => Diary.Lines.Clear();

    static BehaviourTree Tree(BehaviourParam? child) => new() { Name = "tree", Root = new RootParam { Child = child } };

    static Work Do(string name, int ticks = 0, bool fails = false) => new() { Name = name, Ticks = ticks, Fails = fails };

    /// <summary>
    /// The fixed seed makes shuffled runs repeat exactly.
    /// </summary>
    Evaluator Run(BehaviourParam? child, int seed = 0) => new(Tree(child), new Context(blackboard, new Random(seed)));

    /// <summary>What the nodes wrote in each tick, and how the last one ended.</summary>
    static string Ticks(Evaluator evaluator, int count)
    {
        var text = "";
        var state = State.Invalid;
        for (var i = 0; i < count; i++)
        {
            state = evaluator.Tick();
            // Reading also empties the diary, so each part holds one tick's lines. Lines left from
            // before the call would land in the first part.
            text += $"{Diary.Read()}|";
        }
        return text + state;
    }

    /// <summary>
    /// Runs each row on an evaluator that someone else has already used for one tick. For the
    /// sequence a, b, c that tick finishes a, yet the next user must see a+ again and not b+.
    /// </summary>
    [Theory]
    [MemberData(nameof(Flows))]
    public void What_was_left_midway_begins_anew_for_whoever_runs_it_next(BehaviourParam? child, int ticks, string diary)
    {
        var tree = new CommonRootBehaviourTree { Root = new RootParam { Child = child } };
        var runner = new SceneObject("Mia").Add<AIRunner>();
        var run = runner.Push(tree).BTEvaluator!;
        run.Tick();
        runner.Pop();
        // Throws away what the first tick and the Pop wrote, such as the a! of a nine-tick work
        // that was cut off.
        Diary.Read();
        // The same evaluator comes back for another runner and blackboard. Without this check the
        // test could pass on a new evaluator and prove nothing about leftovers.
        Assert.Same(run, new SceneObject("Neko").Add<AIRunner>().Push(tree, new Blackboard()).BTEvaluator);
        Assert.Equal(diary, Ticks(run, ticks));
    }

    /// <summary>Otherwise it keeps a whole island that the player has left.</summary>
    [Fact]
    public void A_tree_that_is_ended_by_its_own_step_lets_go_of_whom_it_met()
    {
        var note = new Note("leave");
        var run = Run(new Step { Inner = note });
        // Set only now because it needs the evaluator. The note looks it up on each update, so
        // Dispose is called from inside the tick.
        note.Meanwhile = run.Dispose;
        run.Tick();
        Assert.NotSame(blackboard, run.Blackboard);
    }

    /// <summary>
    /// Each row holds the root's child, the number of ticks and the expected text. In
    /// "a-||b+|Success" a fails in tick 1, b uses up the first of its two ticks without writing,
    /// and b ends in tick 3, since a selector or sequence moves on by one child per tick. Both
    /// theories use the rows with different blackboards, so a row must not depend on keys.
    /// </summary>
    public static TheoryData<BehaviourParam?, int, string> Flows => new()
    {
        { null, 2, "||Success" },
        { Do("a", fails: true), 2, "a-|a-|Failure" },
        { new SequenceParam { Children = [Do("a"), Do("b"), Do("c")] }, 3, "a+|b+|c+|Success" },
        { new SequenceParam { Children = [Do("a"), Do("b", fails: true), Do("c")] }, 2, "a+|b-|Failure" },
        { new SequenceParam(), 1, "|Success" },
        { new SelectorParam { Children = [Do("a", fails: true), Do("b", 2), Do("c")] }, 3, "a-||b+|Success" },
        { new SelectorParam { Children = [Do("a", fails: true), Do("b", fails: true)] }, 2, "a-|b-|Failure" },
        { new SelectorParam(), 1, "|Failure" },
        { new ParallelParam { Children = [Do("a"), Do("b")] }, 1, "a+|Success" },
        { new ParallelParam { SuccessPolicy = ParallelPolicy.RequireAll, Children = [Do("a", 2), Do("b")] }, 2, "b+|a+|Success" },
        { new ParallelParam
        {
            // With both policies on RequireAll, one success and one failure decide nothing yet, so
            // the node waits for c in tick 2. Not all have succeeded by then, and it ends in
            // Failure.
            SuccessPolicy = ParallelPolicy.RequireAll,
            FailurePolicy = ParallelPolicy.RequireAll,
            Children = [Do("a"), Do("b", fails: true), Do("c", 2)],
        }, 2, "a+ b-|c+|Failure" },
        {
            new ParallelParam { SuccessPolicy = ParallelPolicy.RequireAll, Children = [Do("a", 9), Do("b", 2, fails: true)] }, 2,
            "|b- a!|Failure" },
        { new RepeatParam { Count = 3, Child = Do("a") }, 3, "a+|a+|a+|Success" },
        { new RepeatParam { Count = 2, Child = Do("a", fails: true) }, 1, "a-|Failure" },
        { new RepeatParam { Count = 1, Child = Do("a", fails: true) }, 1, "a-|Success" },
        { new RepeatParam { Count = -1, Child = Do("a") }, 1, "a+|Success" },
        { new RepeatUntilSuccessParam { Count = 2, Child = Do("a", fails: true) }, 2, "a-|a-|Success" },
        { new SuppressFailureParam { Child = Do("a", fails: true) }, 1, "a-|Success" },
        { new ForceFailureParam { Child = Do("a") }, 1, "a+|Failure" },
        { new ForceFailureParam(), 1, "|Success" },
        { new SuppressFailureParam { Child = new ParallelParam { Children = [Do("a", 9), new AbortParam()] } }, 2, "a!||Abort" },
        { new BoolConditionalParam { Child = Do("a") }, 1, "|Failure" },
        { new BoolConditionalParam { Reverse = true, Child = Do("a") }, 1, "a+|Success" },
        { new IntHasBitFlagConditionalParam { Value1 = 6, Value2 = 3 }, 1, "|Failure" },
        { new FloatNotEqualConditionalParam { Value1 = float.NaN, Value2 = float.NaN }, 1, "|Success" },
        {
            new AndConditionParam { Child = Do("a"), Children = [new BoolConditionalParam { Condition = true }, Do("never")] },
            1, "a+|Success" },
        { new OrConditionParam { Child = Do("a") }, 1, "|Failure" },
        { new Step { Inner = new Note("n") { Ticks = 2 } }, 2, "+n n|n -n|Success" },
    };

    /// <summary>
    /// The same rows on a new evaluator. If a row passes here but not in the theory above, look at
    /// what a used evaluator keeps.
    /// </summary>
    [Theory]
    [MemberData(nameof(Flows))]
    public void Each_kind_of_node_leads_on_in_its_own_way(BehaviourParam? child, int ticks, string diary)
        => Assert.Equal(diary, Ticks(Run(child), ticks));

    [Fact]
    public void A_better_child_takes_over_and_the_other_one_is_told()
    {
        // Tick 1 finds no Bell and fails this child, and tick 2 begins idle. Once Bell is set,
        // tick 3 cuts idle off and begins urgent, whose second tick ends it.
        var urgent = new BoolConditionalParam { Preemptive = true, Child = Do("urgent", 2) };
        urgent.Blackboard("Condition", "Bell");
        var run = Run(new SelectorParam { Children = [urgent, Do("idle", 9)] });
        Assert.Equal("||Continue", Ticks(run, 2));
        blackboard.Set("Bell", true);
        Assert.Equal("idle!|urgent+|Success", Ticks(run, 2));
    }

    [Fact]
    public void What_is_only_done_while_something_holds_stops_with_it()
    {
        var sunny = new BoolConditionalParam { Abortable = true, Child = Do("bathe", 9) };
        sunny.Blackboard("Condition", "Sun");
        blackboard.Set("Sun", true);
        var run = Run(sunny);
        run.Tick();
        // The key must change after the first tick: had it been false from the start, bathe would
        // never have begun and there would be no "bathe!" to see.
        blackboard.Set("Sun", false);
        Assert.Equal("bathe!|Failure", Ticks(run, 1));
    }

    [Fact]
    public void Time_ends_what_takes_too_long_and_holds_back_what_is_done_too_soon()
    {
        var run = Run(new Vorneth.BT.Decorators.TimeoutParam { Duration = 1f, Child = Do("a", 99) });
        Assert.Equal(10, TicksUntilTheEnd(run));
        // Read before the next runs, because b and c write to the same diary.
        Assert.Equal("a!", Diary.Read());
        Assert.Equal(10, TicksUntilTheEnd(Run(new BufferParam { Duration = 1f, Child = Do("b") })));
        // The child's own time counts here, so the second is long over when its 21 ticks are done.
        // Waiting only from the child's end would add about ten more.
        Assert.Equal(21, TicksUntilTheEnd(Run(new BufferParam { Duration = 1f, IncludeChild = true, Child = Do("c", 21) })));
        Assert.Equal(10, TicksUntilTheEnd(Run(new WaitParam { Duration = 1f })));
    }

    /// <summary>
    /// Returns how many time steps passed before the tick that ended the run, so an end in the very
    /// first tick gives 0. It loops for ever if the run never succeeds or fails.
    /// </summary>
    int TicksUntilTheEnd(Evaluator run)
    {
        for (var ticks = 0; ; ticks++)
        {
            if (run.Tick() is State.Success or State.Failure)
                return ticks;
            // Slightly more than a tenth, so that ten steps (1.001) surely pass a duration of 1
            // and nine (0.9009) do not, whatever the rounding.
            world.Step(0.1001f);
        }
    }

    [Fact]
    public void An_event_calls_it_off_as_long_as_it_runs()
    {
        var run = Run(new FailIfEventParam { Event = "rain", Child = Do("picnic", 3) });
        run.Tick();
        // Sent while picnic is running, so the next tick cuts it off. The three ticks after that
        // run undisturbed, which shows that the event is used up.
        run.Events.Emit("rain");
        Assert.Equal("picnic!|Failure", Ticks(run, 1));
        Assert.Equal("||picnic+|Success", Ticks(run, 3));
        // Nothing is running now, so this one goes unheard and the next tick simply begins picnic
        // again.
        run.Events.Emit("rain");
        Assert.Equal("|Continue", Ticks(run, 1));
    }

    [Fact]
    public void Weights_decide_who_comes_first()
    {
        // Only c has any weight, so it must come first in each pass. The order of a and b, both at
        // zero, is still left to chance.
        var run = Run(new SequenceParam { Randomize = true, Probability = [0, 0, 1], Children = [Do("a"), Do("b"), Do("c")] }, seed: 3);
        var first = new HashSet<string>();
        var last = new HashSet<string>();
        for (var i = 0; i < 40; i++)
        {
            run.Tick();
            first.Add(Diary.Read());
            run.Tick();
            run.Tick();
            // Holds the lines of the second and third tick together, so the only possible texts
            // are "a+ b+" and "b+ a+". Forty passes must bring up both.
            last.Add(Diary.Read());
        }
        Assert.Equal(["c+"], first);
        Assert.Equal(2, last.Count);
    }

    [Fact]
    public void A_tree_within_another_one_leaves_the_outer_run_alone()
    {
        // Each outer tick moves the inner tree on by one step as well. The x comes after a in the
        // diary although its step is listed first.
        var inner = Tree(new SequenceParam { Children = [Do("x"), Do("y")] });
        var run = Run(new ParallelParam
        {
            SuccessPolicy = ParallelPolicy.RequireAll,
            Children =
            [
                new Step { Inner = new ExecuteBehaviourTreeParam { Tree = inner } },
                new SequenceParam { Children = [Do("a"), Do("b")] },
            ],
        });
        Assert.Equal("a+ x+|b+ y+|Success", Ticks(run, 2));
    }

    [Fact]
    public void A_tree_that_contains_itself_fails_there()
    {
        var tree = Tree(null);
        // The tree has to exist before it can be put inside itself. Tick 1 writes the outer a,
        // tick 2 the a of the nested tree, and in tick 3 the tree inside that one is refused,
        // which fails the whole run.
        var within = new SubBehaviourTreeParam { BehaviourTree = tree };
        ((RootParam)tree.Root!).Child = new SequenceParam { Children = [Do("a"), within] };
        Assert.Equal("a+|a+||Failure", Ticks(new Evaluator(tree), 3));
    }

    [Fact]
    public void A_tree_that_the_blackboard_names_is_another_one_in_the_next_run()
    {
        // The subtree comes from the key Plan, which differs in each runner's turn. A plan kept
        // from the first push would give "fish+ fish+".
        var within = new SubBehaviourTreeParam();
        within.Blackboard("BehaviourTree", "Plan");
        var tree = new CommonRootBehaviourTree { Root = new RootParam { Child = within } };
        var runner = new SceneObject("Mia").Add<AIRunner>();
        foreach (var plan in (string[])["fish", "nap"])
        {
            var day = new Blackboard();
            day.Set("Plan", Tree(Do(plan)));
            runner.Push(tree, day);
            runner.Tick();
            runner.Pop();
        }
        Assert.Equal("fish+ nap+", Diary.Read());
    }

    [Fact]
    public void Branches_may_have_keys_and_blackboards_of_their_own()
    {
        // Has no parent, so the 4 can be found here only if it was written here.
        var child = new Blackboard();
        blackboard.Set("Left", child);
        Ticks(Run(new SequenceParam
        {
            Children =
            [
                new BlackboardKeyPrefixParam
                {
                    Prefix = "a.",
                    Child = new BlackboardKeyPrefixParam { Prefix = "b.", Child = new WriteIntTaskParam { Target = "Count", Value = 3 } },
                },
                new BlackboardPushChildParam { Key = "Left", Child = new WriteIntTaskParam { Target = "Count", Value = 4 } },
            ],
        }), 2);
        // The nested prefixes join from the outside in to "a.b.Count". The plain "Count" must be
        // missing from the outer blackboard, or one of the branches wrote past its own scope.
        Assert.Equal((3, 4, false), (blackboard.Get<int>("a.b.Count"), child.Get<int>("Count"), blackboard.ContainsKey("Count")));
    }

    [Fact]
    public void What_one_key_holds_can_be_handed_on_under_another()
    {
        var lamp = new SceneObject("lamp");
        blackboard.Set("Found", lamp);
        var write = new WriteEngineObjectTaskParam { Target = "Target" };
        write.Blackboard("Value", "Found");
        Run(write).Tick();
        Assert.Same(lamp, blackboard.Get<SceneObject>("Target"));
    }

    [Fact]
    public void Trees_call_only_what_was_opened_to_them()
    {
        // The type is given apart from the receiver, so a call can be described even when there is
        // no object to make it on.
        BehaviourParam Call(string name, object? on)
            => new MethodTaskParam { Receiver = on, Method = new MethodHandle(typeof(Bell), name) };
        var bell = new Bell();
        Assert.Equal("|Success", Ticks(Run(Call(nameof(Bell.Ring), bell)), 1));
        Assert.Equal("|Failure", Ticks(Run(Call(nameof(Bell.Ring), null)), 1));
        Assert.Equal("|Failure", Ticks(Run(Call(nameof(Bell.Melt), bell)), 1));
        Assert.Equal("|Failure", Ticks(Run(Call(nameof(Bell.Break), bell)), 1));
        Assert.Equal("a+|Success", Ticks(Run(new MethodConditionalParam
        {
            Receiver = bell,
            Method = new MethodHandle(typeof(Bell), nameof(Bell.HasRung)),
            Child = Do("a"),
        }), 1));
        // Only the first call may have counted. Melt, which lacks ScriptCallable, would have left
        // 100 here.
        Assert.Equal(1, bell.Rings);
    }

    [Fact]
    public void After_an_abort_it_rests_until_it_is_begun_anew()
    {
        blackboard.Set("Key", 1);
        var run = Run(new SequenceParam { Children = [Do("a"), Do("b", 2), new AbortParam()] });
        // Tick 1 ends a, ticks 2 and 3 run b, and tick 4 reaches the abort.
        Assert.Equal("a+||b+||Abort", Ticks(run, 4));
        run.Restart();
        Assert.Equal("a+||Continue", Ticks(run, 2));
        // After the restart b has done one of its two ticks, so it is cut off with "b!" and not
        // finished.
        run.Reset(null, null, null);
        Assert.Equal("b!", Diary.Read());
        Assert.False(blackboard.ContainsKey("Key"));
        // The first tick after this writes nothing and a runs in the second, unlike after Restart,
        // where a runs at once.
        run.ResetHard();
        Assert.Equal("|a+|Continue", Ticks(run, 2));
        run.Dispose();
        Assert.Equal("|Abort", Ticks(run, 1));
    }

    [Fact]
    public void Whoever_changes_a_tree_finds_everything_in_its_place()
    {
        var (a, b, c) = (Do("a"), Do("b"), Do("c"));
        var both = new SequenceParam { Name = "both", Children = [a, c, b] };
        var tree = Tree(both);
        // Adding a child that is already there moves it: [a, c, b] becomes [a, b, c], and the next
        // line makes it [b, a, c].
        both.AddChild(c);
        both.AddChild(b, 0);
        Assert.Equal([b, a, c], both.GetChildren());
        // The children are not lost with their parent but go to the tree's loose nodes in the same
        // order.
        tree.Delete(both, manipulateChildren: true);
        Assert.Equal([b, a, c], tree.Others);
        Assert.Empty(both.GetChildren());
        var all = new AndConditionParam();
        tree.Root!.AddChild(all);
        all.AddChild(a);
        all.AddChild(b);
        // The index counts Child as 0, so 1 is the first place in Children and c lands before b.
        all.AddChild(c, 1);
        Assert.Equal((a, tree.Root), (all.Child, tree.GetParent(all)));
        Assert.Equal([c, b], all.Children);
        Assert.Throws<InvalidOperationException>(() => tree.Root.AddChild(both));
        Assert.Equal("+ RootParam\n  + And\n    + a\n    + c\n    + b\n", tree.Dump());
        Assert.False(tree.InitializeRoot());
    }
}

sealed class Work : TaskParam
{
    /// <summary>
    /// At 0 the work ends while it is being initialized; at 2 it ends in its second tick.
    /// </summary>
    [Slot("Ticks")] public int Ticks;
    [Slot("Fails")] public bool Fails;

    public override BehaviourInstance Derive() => new WorkImpl();
}

sealed class WorkImpl : ContinuousTask<Work>
{
    /// <summary>
    /// Ticks still to go. It is above zero only while the work is unfinished, which is how
    /// TerminateTask recognizes an end that came from outside.
    /// </summary>
    int left;

    protected override void InitializeTask()
    {
        left = GetParam().Ticks;
        if (left == 0)
            End();
    }

    protected override void DoTask()
    {
        // Counts down before it compares, so the tick in which the work begins counts too.
        if (--left <= 0)
            End();
    }

    void End() => Terminate(GetParam().Fails ? State.Failure : State.Success);

    /// <summary>
    /// What is left is checked before the reason, so a work that is cut off gets "!" whatever state
    /// it is ended with.
    /// </summary>
    protected override void TerminateTask(State reason)
        => Diary.Lines.Add(GetParam().Name + (left > 0 ? "!" : reason == State.Success ? "+" : "-"));
}

public sealed class Bell : DataAsset
{
    [NotSaved] public int Rings;

    [ScriptCallable] public void Ring() => Rings++;
    [ScriptCallable] public bool HasRung() => Rings > 0;
    [ScriptCallable] public void Break() => throw new InvalidOperationException("it is broken");
    public void Melt() => Rings = 100;
}
