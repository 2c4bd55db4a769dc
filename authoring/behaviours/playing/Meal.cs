using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Playable.PublicBlackboard;
using Vorneth.BT;
using Vorneth.BT.BlackboardBehaviours;
using Vorneth.BT.CompositeConditionalBehaviours;
using Vorneth.BT.Decorators;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.BT.StateMachineBehaviours;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalActions;
using static Authoring.Behaviours.Branch;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours.Playing;

/// <summary>
/// What a guest does with what the host has brought: it eats, gets heavy eyes,
/// dozes off, and is wide awake as soon as the host gets up.
/// </summary>
static class Meal
{
    /// <summary>The host tells everybody who sits there.</summary>
    const string IsOver = "IsMealOver";

    const string bites = "Bites", sleepy = "Sleepy", call = "MealIsOver";

    /// <summary>From here on the eyes fall shut.</summary>
    const float Heavy = 0.8f;

    public static UniversalActionParam Tell(bool isOver)
        => new WriteBool { Name = isOver ? "that was it" : "help yourselves", Target = IsOver, Value = isOver };

    public static BehaviourParam Eat(params string[] words)
    {
        var chat = InOrder(Do(Say(words)), Do(Wait(2.5f, 1.5f)));
        return Note("as long as the host sits there", InOrder(
            new WriteIntTaskParam { Target = bites, Value = 4 }, new WriteFloatTaskParam { Target = sleepy, Value = 0 },
            AtOnce(
                new RepeatUntilSuccessParam
                {
                    Child = new BufferParam
                    {
                        Duration = 0.4f,
                        Child = If(
                            Ask(new ConditionBool { Name = "is it over?", Key = IsOver, Value = true }),
                            Do(new EventActionParam { Name = "over", Event = call })),
                    },
                },
                AtMost(24, new FailIfEventParam
                {
                    Event = call,
                    Child = Again(First(
                        If(new AndConditionParam { Children =
                        [
                            Reads(new IntGreaterThanConditionalParam { Name = "something left" }, "Value1", bites),
                            Reads(new FloatLessThanOrEqualConditionalParam { Name = "awake", Value2 = Heavy }, "Value1", sleepy),
                        ] }, Bite(chat)),
                        If(
                            Reads(new FloatGreaterThanConditionalParam { Name = "heavy eyes", Value2 = Heavy }, "Value1", sleepy),
                            new SubBehaviourTreeParam { Name = "doze", BehaviourTree = Doze() }),
                        chat)),
                })),
            new ExecuteStateMachineParam { Name = "thank you", StateMachine = Thank() }));
    }

    static BehaviourParam Note(string text, BehaviourParam about) => new Mewkin2.BT.Comment { Name = text, Child = about };

    /// <param name="chat">One talks with one's mouth full.</param>
    static BehaviourParam Bite(BehaviourParam chat) => InOrder(
        new Mewkin2.BT.Chara.PlaySequence { Name = "a bite", Sequence = Acts.Seated("seq_meal_bite", "nibble", 2) },
        Do(new OperationCalcInt { Name = "one less", Target = bites, Operator = "-", Value2 = 1 }.Reads(static p => p.Value1, bites)),
        Do(new OperationCalcFloat { Name = "heavier eyes", Target = sleepy, Operator = "+", Value2 = 0.3f }
            .Reads(static p => p.Value1, sleepy)),
        First(
            If(Reads(new IntLessThanConditionalParam { Name = "the last one", Value2 = 1 }, "Value1", bites), Do(Say("さいごの ひとくちニャ…"))),
            new InFileSubBehaviourTreeParam { Name = "talk", SubBehaviourParam = chat }));

    static Mewkin2.SubBehaviourTree Doze() => Tree<Mewkin2.SubBehaviourTree>("doze off at the table", InOrder(
        Do(Say("おなか いっぱい…すぅ")),
        new Mewkin2.BT.Chara.StartAndLoopSequence
        {
            Name = "nod off",
            Start = Acts.Seated("seq_meal_heavy", "nod"),
            Loop = Acts.Seated("seq_meal_doze", "nod", 2),
        },
        Do(Surround(EffectId.Sleeping)),
        new WaitParam { Duration = 4, Error = 2 },
        new Mewkin2.BT.Chara.StopSequence { Name = "awake" },
        Do(CalmDown()),
        Do(Say("ニャッ！？ かんでたニャ")),
        new WriteFloatTaskParam { Target = sleepy, Value = 0.4f }));

    static CommonRootStateMachine Thank()
    {
        var thank = new Machine<CommonRootStateMachine>("thank the host");
        var calm = thank.Start("Wide awake", new Mewkin2.VisualScripting.Chara.StopSequence { Name = "up" }, CalmDown());
        var say = thank.State("Thank you", Say("ごちそうさまニャ！"), Play(Acts.Seated("seq_meal_thanks", "clap", 2)));
        calm.To(say, When.Done);
        say.To(thank.Exit("Full"), When.Done);
        return thank;
    }
}
