using Vorneth.VisualScripting;

namespace Vorneth.BT;

public interface IComposite
{
    void SetChildren(BehaviourParam[] ps);
}

/// <summary>A node with children. Its kinds decide which of them run, and when.</summary>
public abstract class Composite<T> : BehaviourInstance<T>, IComposite where T : CompositeParam
{
    /// <summary>Shuffles of fewer children need nothing from the heap.</summary>
    const int SmallShuffle = 64;

    ParameterBinding<bool> m_Randomize = "Randomize";
    ParameterBinding<float[]> m_Probability = "Probability";
    int[] m_Indices = [];

    /// <summary>In the order of the asset.</summary>
    protected BehaviourInstance[] Children { get; private set; } = [];

    /// <summary>How far it has come in the order of this run.</summary>
    protected int ActiveChild { get; set; }

    protected BehaviourInstance GetCurrentActive() => Children[m_Indices[ActiveChild]];

    /// <summary>The place of a child in the order of this run, and back.</summary>
    protected int OrderOf(int child) => Array.IndexOf(m_Indices, child);
    protected int ChildAt(int order) => m_Indices[order];

    void IComposite.SetChildren(BehaviourParam[] ps)
    {
        Children = new BehaviourInstance[ps.Length];
        m_Indices = new int[ps.Length];
        for (var i = 0; i < ps.Length; i++)
        {
            Children[i] = ps[i].DeriveAndSetParam();
            Children[i].Parent = this;
        }
    }

    public override IEnumerable<BehaviourInstance> GetChildren() => Children;

    protected internal override void OnInitialize()
    {
        base.OnInitialize();
        ActiveChild = 0;
        for (var i = 0; i < m_Indices.Length; i++)
            m_Indices[i] = i;
        if (m_Randomize.Resolve(this))
        {
            if (m_Probability.Resolve(this) is { } weights && weights.Length == Children.Length)
                RandomizeByTable(weights, Evaluator.Random);
            else
                Randomize(Evaluator.Random);
        }
        AcquirePreemptives();
    }

    /// <summary>Whoever may take over is watched as long as this node runs.</summary>
    void AcquirePreemptives()
    {
        foreach (var child in Children)
            child.ResolveConditional()?.AcquireConditional(fromParent: true);
    }

    void ReleasePreemptives()
    {
        foreach (var child in Children)
            child.ResolveConditional()?.ReleaseConditional(fromParent: true);
    }

    void Randomize(Random random)
    {
        for (var left = m_Indices.Length; left > 1; left--)
        {
            var pick = random.Next(left);
            (m_Indices[left - 1], m_Indices[pick]) = (m_Indices[pick], m_Indices[left - 1]);
        }
    }

    /// <summary>Draws one after the other. Those without any weight come last, by chance.</summary>
    void RandomizeByTable(float[] weights, Random random)
    {
        Span<int> left = weights.Length < SmallShuffle ? stackalloc int[weights.Length] : new int[weights.Length];
        m_Indices.CopyTo(left);
        for (var i = 0; i < m_Indices.Length; i++, left = left[..^1])
        {
            var sum = 0f;
            foreach (var child in left)
                sum += weights[child];
            var (draw, pick) = (random.NextDouble() * sum, random.Next(left.Length));
            var passed = 0f;
            for (var k = 0; k < left.Length; k++)
                if (draw < (passed += weights[left[k]]))
                {
                    pick = k;
                    break;
                }
            m_Indices[i] = left[pick];
            left[(pick + 1)..].CopyTo(left[pick..]);
        }
    }

    protected internal override void OnTerminate(State reason)
    {
        ReleasePreemptives();
        base.OnTerminate(reason);
    }

    protected internal override void Reset()
    {
        foreach (var child in Children)
            child.Reset();
        base.Reset();
    }
}

/// <inheritdoc cref="UnknownParam"/>
public sealed class Unknown : Composite<UnknownParam>;
