namespace Engine.Animation;

/// <summary>Where a graph reaches an animator: 0 leaves the animator's own pose, 1 covers it as far as clips play.</summary>
public sealed class GraphOutput
{
    readonly MixGraph graph;

    internal GraphOutput(MixGraph graph, string name, Animator? target)
    {
        (this.graph, Name, Target) = (graph, name, target);
        target?.Attach(this);
    }

    public string Name { get; }
    public Animator? Target { get; }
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
