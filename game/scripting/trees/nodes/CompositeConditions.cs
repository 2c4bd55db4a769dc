/*
 * Merges several conditions into one that decides over a single running child. The param keeps
 * that child in the decorator's Child and the conditions in its own array, but adding and listing
 * treat them as one row with the child in front. Deriving makes an instance of each condition,
 * which the running node acquires when it starts and releases when it ends. And and Or both rest
 * on AnyAnswers, which stops at the first match.
 */
using Vorneth.VisualScripting;

namespace Vorneth.BT.CompositeConditionalBehaviours;

/// <summary>Several conditions in one. They stand behind the child that runs, and are only asked.</summary>
public abstract class CompositeConditionalParam : ConditionalParam
{
    [Saved] BehaviourParam[] m_Children = [];
    /// <summary>
    /// Remembers that the first place was given away, even if Child is no longer alive; a condition
    /// added without an index then doesn't slip into the child's place.
    /// </summary>
    [Saved] bool m_HasChild;

    public BehaviourParam[] Children { get => m_Children; set => m_Children = value; }

    public override BehaviourTree? Tree
    {
        get => base.Tree;
        set
        {
            foreach (var child in m_Children)
                child.Tree = value;
            base.Tree = value;
        }
    }

    public override bool IsCompositeConditional => true;
    public override bool AcceptsMoreChild => true;

    public override BehaviourInstance DeriveAndSetParam()
    {
        // The base call makes the instance and sets the running child; the conditions follow. The
        // derived instance must be an IComposite, or the cast throws.
        var instance = base.DeriveAndSetParam();
        ((IComposite)instance).SetChildren(m_Children);
        return instance;
    }

    /// <summary>
    /// Links are drawn to the running child only.
    /// </summary>
    public override IEnumerable<BehaviourParam> GetChildrenForDrawLink() => base.GetChildren();
    public override IEnumerable<BehaviourParam> GetChildren() => [.. base.GetChildren(), .. m_Children];
    /// <summary>
    /// The child's place is there even when it is null, so positions agree with the indexes of
    /// AddChild.
    /// </summary>
    public override IEnumerable<BehaviourParam?> GetChildrenWithEmpty() => m_Children.Prepend(Child);

    /// <summary>The first place is the child's that runs.</summary>
    public override void AddChild(BehaviourParam param, int index = -1)
    {
        // On an empty node, adding a makes it the child and adding b makes it the first condition.
        // Adding c at index 1 then puts it before b, since index 1 is place 0 of the array.
        if (index == 0 || index < 0 && m_Children.Length == 0 && !m_HasChild && !Child.IsAlive())
            (Child, m_HasChild) = (param, true);
        else
            m_Children = CompositeParam.Placed(m_Children, param, index < 0 ? index : index - 1);
    }

    public override void RemoveChild(BehaviourParam param)
    {
        // Clearing the flag too opens the first place again: with no conditions left, the next
        // param added without an index becomes the child.
        if (Child == param)
            (Child, m_HasChild) = (null, false);
        else
            m_Children = Array.FindAll(m_Children, child => child != param);
    }

    public override bool RejectNull() => RejectNullFromCollection(ref m_Children);
}

public abstract class CompositeConditional<T> : Conditional<T>, IComposite where T : CompositeConditionalParam
{
    BehaviourInstance[] m_ConditionChildren = [];

    void IComposite.SetChildren(BehaviourParam[] ps)
    {
        m_ConditionChildren = Array.ConvertAll(ps, static param => param.DeriveAndSetParam());
        foreach (var child in m_ConditionChildren)
            child.Parent = this;
    }

    public override IEnumerable<BehaviourInstance> GetChildren() => [.. base.GetChildren(), .. m_ConditionChildren];

    protected override void OnInitializeCondition()
    {
        foreach (var child in m_ConditionChildren)
            (child as IConditional)?.AcquireConditional(fromParent: true);
    }

    protected override void OnTerminateCondition()
    {
        foreach (var child in m_ConditionChildren)
            (child as IConditional)?.ReleaseConditional(fromParent: true);
    }

    /// <summary>Whether one of them answers so; those behind it aren't asked.</summary>
    protected bool AnyAnswers(bool answer)
    {
        // A child that isn't a condition gives null, which equals neither true nor false, so it
        // counts for neither And nor Or.
        foreach (var child in m_ConditionChildren)
            if ((child as IConditional)?.GetFinalCondition() == answer)
                return true;
        return false;
    }
}

[Behaviour("基本/Condition合成/And"), Desc("すべての条件がtrueの場合に子を実行します。")]
public sealed class AndConditionParam : CompositeConditionalParam
{
    public override BehaviourInstance Derive() => new AndCondition();
}

public sealed class AndCondition : CompositeConditional<AndConditionParam>
{
    /// <summary>
    /// True unless one says no; without conditions nothing says no, so the child may run.
    /// </summary>
    protected override bool Condition() => !AnyAnswers(false);
}

[Behaviour("基本/Condition合成/Or"), Desc("いずれかの条件がtrueの場合に子を実行します。")]
public sealed class OrConditionParam : CompositeConditionalParam
{
    public override BehaviourInstance Derive() => new OrCondition();
}

public sealed class OrCondition : CompositeConditional<OrConditionParam>
{
    /// <summary>
    /// Needs at least one yes, so without conditions it is false.
    /// </summary>
    protected override bool Condition() => AnyAnswers(true);
}
