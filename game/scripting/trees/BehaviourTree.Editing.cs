using System.Text;

namespace Vorneth.BT;

// For whoever draws a tree, or changes one.
public partial class BehaviourTree
{
    /// <summary>The handle at the corner of a drawn node.</summary>
    public const int KnobSize = 10;

    public bool UpgradeVersion() => ChangeVersion(0, NewestVersion);
    public bool DowngradeVersion() => ChangeVersion(NewestVersion, 0);

    bool ChangeVersion(int from, int to)
    {
        if (m_Version != from)
            return false;
        m_Version = to;
        return true;
    }

    /// <summary>False when it has a root already.</summary>
    public bool InitializeRoot()
    {
        if (m_Root.IsAlive())
            return false;
        m_Root = new RootParam { Tree = this };
        return true;
    }

    /// <summary>Drops what doesn't exist any more, everywhere; true when there was something.</summary>
    public bool RejectNull()
    {
        var isChanged = false;
        foreach (var node in GetAllNodes().ToList())
            isChanged |= node.RejectNull();
        var others = Array.FindAll(m_Others, static node => node.IsAlive());
        isChanged |= others.Length < m_Others.Length;
        m_Others = others;
        return isChanged;
    }

    /// <summary>From the root downwards, then those that hang on nothing.</summary>
    public IEnumerable<BehaviourParam> GetAllNodes()
        => Heads.SelectMany(static head => Expand(head, includeClosed: true, expandSubTree: false));

    /// <summary>Only what can run, and the trees within it too.</summary>
    public IEnumerable<BehaviourParam> GetExpandedAllNodes() => Expand(m_Root, includeClosed: true, expandSubTree: true);

    /// <summary>Only what a drawing shows.</summary>
    public IEnumerable<BehaviourParam> GetOpenedNodes()
        => Heads.SelectMany(static head => Expand(head, includeClosed: false, expandSubTree: false));

    IEnumerable<BehaviourParam?> Heads => m_Others.Prepend(m_Root);

    static IEnumerable<BehaviourParam> Expand(BehaviourParam? root, bool includeClosed, bool expandSubTree)
    {
        if (!root.IsAlive())
            yield break;
        yield return root;
        if (root.Closed && !includeClosed)
            yield break;
        var children = root.IsCompositeConditional && !includeClosed ? root.GetChildrenForDrawLink() : root.GetChildrenWithEmpty();
        if (expandSubTree && root is FoundationBehaviours.SubBehaviourTreeBaseParam sub && sub.GetRawBehaviourTree() is { } tree)
            children = children.Append(tree.Root);
        foreach (var child in children)
            foreach (var node in Expand(child, includeClosed, expandSubTree))
                yield return node;
    }

    /// <summary>Moves it to the end of those that hang on nothing.</summary>
    public void Add(BehaviourParam param) => m_Others = [.. m_Others.Where(other => other != param), param];

    /// <summary>It hangs on something now.</summary>
    public void OthersMerged(BehaviourParam param) => m_Others = Array.FindAll(m_Others, other => other != param);

    /// <param name="param">What goes.</param>
    /// <param name="manipulateChildren">Its children stay, and hang on nothing.</param>
    public void Delete(BehaviourParam param, bool manipulateChildren)
    {
        if (GetParent(param) is { } parent)
            parent.RemoveChild(param);
        else
            OthersMerged(param);
        foreach (var child in manipulateChildren ? param.GetChildren().ToList() : [])
        {
            param.RemoveChild(child);
            Add(child);
        }
    }

    public BehaviourParam? GetParent(BehaviourParam param)
        => GetAllNodes().FirstOrDefault(node => node.GetChildrenWithEmpty().Contains(param));

    /// <summary>The nearest first.</summary>
    public IEnumerable<BehaviourParam> GetParents(BehaviourParam current, bool includeSelf)
    {
        if (includeSelf)
            yield return current;
        for (var parent = GetParent(current); parent is not null; parent = GetParent(parent))
            yield return parent;
    }

    public static Rect GetLocalWindowKnobRect(BehaviourParam param)
        => new(param.Rect.Width - KnobSize, param.Rect.Height - KnobSize, KnobSize, KnobSize);

    public static Rect GetWindowKnobRect(BehaviourParam param)
    {
        var knob = GetLocalWindowKnobRect(param);
        return new Rect(param.Rect.X + knob.X, param.Rect.Y + knob.Y, KnobSize, KnobSize);
    }

    /// <summary>The tree as text, a node a line.</summary>
    public string Dump()
    {
        var text = new StringBuilder();
        if (m_Root.IsAlive())
            Dump(m_Root, 0);
        return text.ToString();

        void Dump(BehaviourParam node, int depth)
        {
            text.Append(' ', depth * 2).Append("+ ").Append(node.DisplayName).Append('\n');
            foreach (var child in node.GetChildren())
                Dump(child, depth + 1);
        }
    }
}
