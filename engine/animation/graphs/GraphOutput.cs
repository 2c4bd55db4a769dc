namespace Engine.Animation;

/// <summary>Where a graph reaches an animator: 0 leaves the animator's own pose, 1 covers it as far as clips play.</summary>
public sealed class GraphOutput
{
    readonly MixGraph graph;

    internal GraphOutput(MixGraph graph, string name, Animator? target)
    {
        (this.graph, Name) = (graph, name);
        Target = target;
    }

    public string Name { get; }

    /// <summary>Lies on top of all other outputs of the animator that it is given to.</summary>
    public Animator? Target
    {
        get;
        set
        {
            field?.Detach(this);
            field = value;
            value?.Attach(this);
        }
    }

    public GraphNode? Source { get; set; }
    public float Weight { get; set; } = 1f;

    internal void AddTo(Pose pose)
    {
        if (!graph.Shows || Weight <= 0f || Source is null)
            return;
        Source.AddTo(pose, 1f);
        pose.Lay(Math.Min(Weight, 1f));
    }
}
