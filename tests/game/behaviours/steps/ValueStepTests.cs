using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Common.Conditinal;
using Vorneth.VisualScripting;

namespace Game.Tests.Scripting;

/// <summary>Steps that compute with the values of a running script.</summary>
public sealed class ValueStepTests
{
    readonly Context context = new();

    public ValueStepTests()
    {
        _ = new World();
        Context.Current = context;
    }

    Vorneth.VisualScripting.Blackboard Values => context.Blackboard;

    static void Run(UniversalActionParam step)
    {
        var action = step.CallDerive();
        action.OnInitialize();
        action.OnUpdate();
        Assert.True(action.Terminated);
    }

    static bool Ask(UniversalConditionParam question)
    {
        var condition = question.CallDerive();
        condition.OnInitialize();
        return condition.GetCondition();
    }

    [Theory]
    [InlineData(7, "/", -2, -3)]
    [InlineData(7, "%", -2, 1)]
    [InlineData(-7, "/", 2, -3)]
    [InlineData(-7, "%", 2, -1)]
    [InlineData(int.MaxValue, "+", 1, int.MinValue)]
    [InlineData(int.MinValue, "/", -1, int.MinValue)]
    [InlineData(int.MinValue, "%", -1, 0)]
    [InlineData(5, "add", 3, 5)]
    [InlineData(5, "/", 0, 42)] // stays as it was
    public void Whole_numbers_wrap_and_nothing_is_divided_by_zero(int a, string operation, int b, int result)
    {
        Values.Set("x", 42);
        Run(new OperationCalcInt { Value1 = a, Operator = operation, Value2 = b, Target = "x" });
        Assert.Equal(result, Values.Get<int>("x"));
    }

    [Theory]
    [InlineData(">", false, true)]
    [InlineData(">=", true, true)]
    [InlineData("==", true, false)]
    [InlineData("<", false, false)]
    [InlineData("!=", false, false)]
    [InlineData(" >", false, false)]
    public void Numbers_compare_by_known_signs_only(string sign, bool same, bool greater)
    {
        Assert.Equal(same, Ask(new CompareInt { Value1 = 3, Value2 = 3, CompareType = sign }));
        Assert.Equal(greater, Ask(new CompareInt { Value1 = 4, Value2 = 3, CompareType = sign }));
    }

    [Fact]
    public void A_weighted_draw_takes_its_lower_end_for_the_first_entry()
    {
        var table = new RandomIntPercent
        {
            Target = "x",
            Table = [new() { Num = 10 }, new() { Num = 20, Percent = 3 }, new() { Num = 30, Percent = 1 }],
        };
        var drawn = new HashSet<int>();
        for (var i = 0; i < 200; i++)
        {
            Run(table);
            drawn.Add(Values.Get<int>("x"));
        }
        Assert.Equal([10, 20], drawn.Order());
    }

    [Fact]
    public void A_snapshot_brings_back_texts_and_keys_but_not_numbers_changed_in_place()
    {
        Values.Set("name", "Mia");
        Values.Set("count", 1);
        for (var i = 0; i < 2; i++)
            Run(new Save { Target = "then" });
        Assert.False(Values.Get<Vorneth.VisualScripting.Blackboard>("then")!.ContainsKey("then"));
        Values.Set("name", "Tom");
        Values.Set("count", 2);
        Values.Set("later", true);
        Run(new Load { Target = "then" });
        Assert.Equal(("Mia", 2, false), (Values.Get<string>("name"), Values.Get<int>("count"), Values.Contains("later")));
        Run(new Load { Target = "then" });
        Assert.Equal("Mia", Values.Get<string>("name"));
    }

    [Fact]
    public void Texts_are_filled_from_the_scripts_own_values()
    {
        context.Blackboard = new Vorneth.VisualScripting.Blackboard(Values);
        Values.Set("own", 3);
        Run(new StringFormat { Text = "{0}/{1}", ArgsKeys = ["own", "missing"], Target = "text" });
        Assert.Equal("3/", Values.Get<string>("text"));
    }

    [Fact]
    public void A_change_is_seen_against_the_first_look()
    {
        var condition = new ValueChangedInt { Targt = "x" }.CallDerive();
        condition.OnInitialize();
        bool See(int value)
        {
            Values.Set("x", value);
            return condition.GetCondition();
        }
        Assert.Equal([false, false, true, true, false], [See(5), See(5), See(6), See(6), See(5)]);
        condition.OnTerminate();
        condition.OnInitialize();
        Assert.False(See(9));
    }
}
