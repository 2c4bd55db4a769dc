using Vorneth.VisualScripting;

namespace Vorneth.BT;

/// <summary>A node with children in order.</summary>
public abstract class CompositeParam : BehaviourParam
{
    [Saved] bool m_Randomize;
    [Saved] float[] m_Probability = [];
    [Saved] BehaviourParam[] m_Children = [];

    /// <summary>In another order each time.</summary>
    [Slot("Randomize"), Desc("順番をランダムにする")] public bool Randomize { get => m_Randomize; set => m_Randomize = value; }

    /// <summary>How likely each child comes early; all alike without it.</summary>
    [Slot("Probability"), Desc("子ごとの重み"), Advanced] public float[] Probability { get => m_Probability; set => m_Probability = value; }

    public BehaviourParam[] Children { get => m_Children; set => m_Children = value; }

    public override bool IsComposite => true;
    public override bool AcceptsMoreChild => true;

    public override BehaviourInstance DeriveAndSetParam()
    {
        var instance = base.DeriveAndSetParam();
        ((IComposite)instance).SetChildren(m_Children);
        return instance;
    }

    public override IEnumerable<BehaviourParam> GetChildren() => m_Children;
    public override void AddChild(BehaviourParam param, int index = -1) => m_Children = Placed(m_Children, param, index);
    public override void RemoveChild(BehaviourParam param) => m_Children = Array.FindAll(m_Children, child => child != param);
    public override bool RejectNull() => RejectNullFromCollection(ref m_Children);

    internal static BehaviourParam[] Placed(BehaviourParam[] children, BehaviourParam param, int index)
    {
        var placed = children.Where(child => child != param).ToList();
        placed.Insert(index < 0 ? placed.Count : index, param);
        return [.. placed];
    }
}

/// <summary>A node around another one.</summary>
public abstract class DecoratorParam : BehaviourParam
{
    [Saved] BehaviourParam? m_Child;

    public BehaviourParam? Child { get => m_Child; set => m_Child = value; }

    public override bool IsDecorator => true;
    public override bool AcceptsMoreChild => !m_Child.IsAlive();

    public override BehaviourInstance DeriveAndSetParam()
    {
        var instance = base.DeriveAndSetParam();
        ((IDecorator)instance).SetChild(m_Child.OrNull());
        return instance;
    }

    public override IEnumerable<BehaviourParam> GetChildren() => m_Child.IsAlive() ? [m_Child] : [];

    public override void AddChild(BehaviourParam param, int index = -1)
    {
        if (m_Child.IsAlive() && m_Child != param)
            throw new InvalidOperationException();
        m_Child = param;
    }

    public override void RemoveChild(BehaviourParam param)
    {
        if (m_Child != param)
            throw new InvalidOperationException("remove invalid child");
        m_Child = null;
    }
}

/// <summary>Runs the node within only while something holds.</summary>
public abstract class ConditionalParam : DecoratorParam
{
    [Saved] bool m_Abortable;
    [Saved] bool m_Preemptive;
    [Saved] bool m_Reverse;

    /// <summary>Asked again in every tick, and left as soon as it doesn't hold any more.</summary>
    [Slot("Abortable"), Desc("実行中も条件を確認し続ける")] public bool Abortable { get => m_Abortable; set => m_Abortable = value; }

    /// <summary>Takes over from the nodes behind it as soon as it holds.</summary>
    [Slot("Preemptive"), Desc("条件を満たすと後ろのノードに割り込む")] public bool Preemptive { get => m_Preemptive; set => m_Preemptive = value; }

    /// <summary>Yes for no.</summary>
    [Slot("Reverse"), Desc("条件を反転する")] public bool Reverse { get => m_Reverse; set => m_Reverse = value; }

    public override bool IsConditional => true;
    public override ConditionalParam? ResolveConditional() => this;
}

/// <summary>A leaf: something to do.</summary>
public abstract class TaskParam : BehaviourParam
{
    public override bool IsTask => true;
}

/// <summary>Heads every tree.</summary>
public class RootParam : DecoratorParam
{
    public override bool IsRoot => true;
    public override BehaviourInstance Derive() => new Root();
    public override ConditionalParam? ResolveConditional() => Child.OrNull()?.ResolveConditional();
}

/// <summary>Keeps the place of a node that nobody knows; it fails when it runs.</summary>
public class UnknownParam : CompositeParam
{
    public override BehaviourInstance Derive() => new Unknown();
}
