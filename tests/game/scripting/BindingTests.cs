/*
 * Derives single steps and conditions from their params, without a tree, and checks where their
 * slots get their values. A slot can have a value written in the param or be tied to a blackboard
 * key by an entry in Overridables. The steps are handed no context, so the constructor makes the
 * test's own the current one. Prefixes and resolvers count while a step is being derived, so they
 * are pushed between Begin and End, before CallDerive.
 */
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Scripting;

public sealed class BindingTests
{
    readonly Context context = new();

    public BindingTests() => Context.Current = context;

    [Fact]
    public void A_slot_is_read_from_the_first_key_that_is_named_for_it_below_the_steps_prefix()
    {
        DerivingContext.Begin();
        DerivingContext.PushBlackboardPrefix("left");
        DerivingContext.PushBlackboardPrefix("_");
        var write = new WriteIntActionParam
        {
            Target = "sum",
            Value = 1,
            Overridables = [new("Other", "no"), new("Value", "hand"), new("Value", "foot")],
        };
        // The prefixes are taken in here: "left", "_" and "hand" make "left_hand", and the target
        // becomes "left_sum". Of the two entries for Value the first wins, and the one for Other
        // matches no slot.
        var step = write.CallDerive();
        DerivingContext.PopBlackboardPrefix();
        DerivingContext.End();
        context.Blackboard.Set("left_hand", 3);
        step.OnInitialize();
        step.OnUpdate();
        Assert.True(step.Terminated);
        Assert.Equal(3, context.Blackboard.Get<int>("left_sum"));
        // A slot with a key is read again on each update, so the second one must pick up the 4.
        context.Blackboard.Set("left_hand", 4);
        step.OnUpdate();
        Assert.Equal(4, context.Blackboard.Get<int>("left_sum"));
    }

    [Fact]
    public void A_slot_without_a_key_keeps_the_value_of_its_first_use()
    {
        var write = new WriteStringActionParam { Target = "name", Value = "Mia" };
        var step = write.CallDerive();
        step.OnUpdate();
        // Comes too late: the first update has already fixed the value.
        write.Value = "Leo";
        step.OnUpdate();
        Assert.Equal("Mia", context.Blackboard.Get<string>("name"));
    }

    [Fact]
    public void Resolvers_lead_from_the_outermost_blackboard_inwards()
    {
        var (middle, inner) = (new Blackboard(), new Blackboard());
        context.Blackboard.Set("shop", middle);
        middle.Set("till", inner);
        DerivingContext.Begin();
        // Pushed from the outside in: "shop" is looked up in the context's blackboard, and "till"
        // in the one found there.
        DerivingContext.PushBlackboardResolver("shop");
        DerivingContext.PushBlackboardResolver("till");
        Assert.Same(inner, DerivingContext.CurrentResolver!.Resolve(context.Blackboard));
        DerivingContext.End();
    }

    /// <summary>
    /// NaN differs even from itself and is never greater or equal. In the row with the key
    /// "nothing", the missing key takes the place of the written 1 and reads as 0, which equals the
    /// unset Value2.
    /// </summary>
    public static readonly TheoryData<UniversalConditionParam, bool> Questions = new()
    {
        { new IntLessThanOrEqualConditionParam { Value1 = 2, Value2 = 2 }, true },
        { new IntLessThanConditionParam { Value1 = 2, Value2 = 2 }, false },
        { new IntLessThanConditionParam { Value1 = 2, Value2 = 2, Reverse = true }, true },
        { new FloatNotEqualConditionParam { Value1 = float.NaN, Value2 = float.NaN }, true },
        { new FloatGreaterThanOrEqualConditionParam { Value1 = float.NaN, Value2 = 1f }, false },
        { new IntEqualConditionParam { Value1 = 1, Overridables = [new("Value1", "nothing")] }, true },
        { new ExistsKeyConditionParam { Key = "there" }, true },
        { new ExistsKeyConditionParam { Key = "not there" }, false },
    };

    [Theory]
    [MemberData(nameof(Questions), DisableDiscoveryEnumeration = true)]
    public void Questions_are_answered(UniversalConditionParam param, bool answer)
    {
        // Zero is the default of its type, so this shows that the key itself counts and not its
        // value.
        context.Blackboard.Set("there", 0);
        var question = param.CallDerive();
        question.OnInitialize();
        Assert.Equal(answer, question.GetCondition());
    }
}
