using Vorneth.BT;
using Vorneth.BT.FoundationBehaviours;
using Vorneth.VisualScripting;

namespace Authoring.Behaviours;

/// <summary>Refuses a behaviour tree that would fail in the game, or do nothing.</summary>
static class TreeCheck
{
    public static void Run(BehaviourTree tree)
    {
        if (tree.Root is not RootParam)
            throw new InvalidOperationException($"the tree '{tree.Name}' has no root");
        if (tree.Others.Length > 0)
            throw new InvalidOperationException($"the tree '{tree.Name}' has nodes that hang on nothing");
        var seen = new HashSet<BehaviourParam>();
        foreach (var node in tree.GetAllNodes())
        {
            if (!seen.Add(node))
                throw Fault(tree, node, "occurs twice");
            if (!tree.Include(node.GetType()))
                throw Fault(tree, node, $"has no place in a {tree.GetType().Name}");
            CheckNode(tree, node);
        }
    }

    static void CheckNode(BehaviourTree tree, BehaviourParam node)
    {
        if (node is UnknownParam)
            throw Fault(tree, node, "is of a kind that nobody knows");
        if (node is CompositeParam { Children: [] } or (RootParam or RepeatBaseParam) and DecoratorParam { Child: null })
            throw Fault(tree, node, "has nothing below it");
        if (node is CompositeParam { Probability: { Length: > 0 } weights, Children: var children } && weights.Length != children.Length)
            throw Fault(tree, node, $"has {children.Length} children and {weights.Length} weights");
        if (SlotAttributeCache.Get(node.GetType()).NameToField.GetValueOrDefault("Method")?.GetValue(node) is MethodHandle { IsValid: false } method)
            throw Fault(tree, node, $"calls {method}, which is not open to trees");
    }

    static InvalidOperationException Fault(BehaviourTree tree, BehaviourParam node, string what)
        => new($"the node '{node.DisplayName}' of '{tree.Name}' {what}");
}
