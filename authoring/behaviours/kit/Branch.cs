using Vorneth.BT;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours;

/// <summary>
/// Puts a behaviour tree together. Meant for `using static`:
/// <code>Tree&lt;CommonRootBehaviourTree&gt;("nap", InOrder(Do(lieDown), While(When.True("Sun"), Do(sleep))))</code>
/// It refuses a tree that could not run.
/// </summary>
static class Branch
{
    public static T Tree<T>(string name, BehaviourParam first) where T : BehaviourTree, new()
    {
        var tree = new T { Name = name, Root = new RootParam { Child = first } };
        foreach (var node in tree.GetAllNodes())
            node.Tree = tree;
        TreeCheck.Run(tree);
        return tree;
    }

    public static BehaviourParam Do(UniversalActionParam step)
        => new Vorneth.BT.UniversalOperations.UniversalActionParam { Name = step.Name, Inner = step };

    /// <summary>One after the other, until one of them fails.</summary>
    public static BehaviourParam InOrder(params BehaviourParam[] steps) => new SequenceParam { Children = steps };

    /// <summary>Side by side, until all have ended.</summary>
    public static BehaviourParam AtOnce(params BehaviourParam[] steps)
        => new ParallelParam { SuccessPolicy = ParallelPolicy.RequireAll, FailurePolicy = ParallelPolicy.RequireAll, Children = steps };

    /// <summary>What isn't done by then is dropped, and that is all right.</summary>
    public static BehaviourParam AtMost(float seconds, BehaviourParam what)
        => new SuppressFailureParam { Child = new Vorneth.BT.Decorators.TimeoutParam { Duration = seconds, Child = what } };

    /// <summary>Any of them that works out.</summary>
    public static BehaviourParam AnyOf(params BehaviourParam[] tries) => new SelectorParam { Randomize = true, Children = tries };

    /// <summary>The first one that works out, in this order.</summary>
    public static BehaviourParam First(params BehaviourParam[] tries) => new SelectorParam { Children = tries };

    public static BehaviourParam If(ConditionalParam condition, BehaviourParam then)
    {
        condition.Child = then;
        return condition;
    }

    /// <summary>Where the condition doesn't hold, the tree goes on without it.</summary>
    public static BehaviourParam Perhaps(ConditionalParam condition, BehaviourParam then)
        => new Vorneth.BT.Decorators.ForceSuccessParam { Child = If(condition, then) };

    public static ConditionalParam Ask(UniversalConditionParam question)
        => new Vorneth.BT.UniversalOperations.UniversalConditionParam { Name = question.Name, Inner = question };

    /// <summary>Lets a slot read a key of the blackboard.</summary>
    public static T Reads<T>(T node, string slot, string key) where T : BehaviourParam
    {
        node.Blackboard(slot, key);
        return node;
    }

    /// <summary>Without a number, until somebody ends it.</summary>
    public static BehaviourParam Again(BehaviourParam what, int times = 0) => new RepeatParam { Count = times, Child = what };
}
