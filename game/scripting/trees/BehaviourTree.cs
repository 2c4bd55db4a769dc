using Vorneth.Logging;
using Vorneth.VisualScripting;

namespace Vorneth.BT;

/// <summary>A behaviour as a tree: what is nearer to the root decides what is tried, and the leaves do it.</summary>
public partial class BehaviourTree : DataAsset, ISaveHooks
{
    internal static readonly LogContext Log = LibraryLogs.Context.CreateContext("behaviour-tree", LogForwardMode.Mixed);

    /// <summary>The newest form of these assets.</summary>
    const int NewestVersion = 1;

    [Saved] BehaviourParam? m_Root;
    [Saved] BehaviourParam[] m_Others = [];
    [Saved] int m_Version = NewestVersion;

    /// <summary>A <see cref="RootParam"/>.</summary>
    public BehaviourParam? Root { get => m_Root; set => m_Root = value; }

    /// <summary>Nodes that hang on nothing so far; they never run.</summary>
    public BehaviourParam[] Others { get => m_Others; set => m_Others = value; }

    public int Version => m_Version;

    /// <summary>For whoever runs it next.</summary>
    internal Reserve<Evaluator> Reserve { get; }

    public BehaviourTree() => Reserve = new(() => Evaluator.Ahead(this));

    /// <summary>Whether a node of that class has a place in this kind of tree.</summary>
    public virtual bool Include(Type node) => true;

    void ISaveHooks.AfterLoad() => Reserve.Prepare();
}

/// <summary>One node of a tree as it is authored: its settings, and which of them come from the blackboard.</summary>
public abstract class BehaviourParam : DataAsset, IParameterHolder, ISaveHooks
{
    [Saved] OverridableEntry[] m_Overridables = [];
    [Saved] BehaviourTree? m_Tree;
    [Saved] Rect m_Rect = new(0, 0, 100, 100);
    [Saved] bool m_Closed;

    public OverridableEntry[] Overridables { get => m_Overridables; set => m_Overridables = value; }

    /// <summary>The tree that it belongs to.</summary>
    public virtual BehaviourTree? Tree { get => m_Tree; set => m_Tree = value; }

    /// <summary>Its place in a drawing of the tree.</summary>
    public Rect Rect { get => m_Rect; set => m_Rect = value; }

    /// <summary>The drawing leaves out what is below it.</summary>
    public bool Closed { get => m_Closed; set => m_Closed = value; }

    /// <summary>What it is called in a drawing, or where it fails.</summary>
    public virtual string DisplayName => IsNamed ? Name : BehavioursCache.GetDefaultName(this);

    /// <summary>Somebody gave it a name of its own.</summary>
    protected bool IsNamed => Name.Length > 0 && Name != GetType().Name;

    public virtual bool IsDecorator => false;
    public virtual bool IsComposite => false;
    public virtual bool IsTask => false;
    public virtual bool IsConditional => false;
    public virtual bool IsRoot => false;
    public virtual bool IsCompositeConditional => false;
    public virtual bool AcceptsMoreChild => false;

    void ISaveHooks.AfterLoad() => SlotAttributeCache.Prepare(this);

    /// <summary>A new running half.</summary>
    public abstract BehaviourInstance Derive();

    /// <summary>A running half with its settings, and those of all nodes below.</summary>
    public virtual BehaviourInstance DeriveAndSetParam()
    {
        var instance = Derive();
        instance.Param = this;
        instance.CallOnPrepare();
        return instance;
    }

    public virtual IEnumerable<BehaviourParam> GetChildren() => [];

    /// <summary>With the places that are still empty.</summary>
    public virtual IEnumerable<BehaviourParam?> GetChildrenWithEmpty() => GetChildren();

    /// <summary>Those that a drawing of a closed node still shows.</summary>
    public virtual IEnumerable<BehaviourParam> GetChildrenForDrawLink() => GetChildren();

    /// <param name="param">Moves there if it is a child already.</param>
    /// <param name="index">Its place; the last one, if it is negative.</param>
    public virtual void AddChild(BehaviourParam param, int index = -1) => throw new InvalidOperationException();

    public virtual void RemoveChild(BehaviourParam param) => throw new InvalidOperationException();

    /// <summary>Drops children that don't exist any more; true when there were some.</summary>
    public virtual bool RejectNull() => false;

    /// <summary>The condition that speaks for this node when it wants to take over from another one.</summary>
    public virtual ConditionalParam? ResolveConditional() => null;

    protected static bool RejectNullFromCollection(ref BehaviourParam[] children)
    {
        var count = children.Length;
        children = Array.FindAll(children, static child => child.IsAlive());
        return children.Length < count;
    }

    /// <summary>Lets a slot read a key of the blackboard.</summary>
    public void Blackboard(string slotName, string path) => m_Overridables = [.. m_Overridables, new OverridableEntry(slotName, path)];
}
