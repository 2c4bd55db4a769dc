namespace Engine.Animation;

/// <summary>A part of a mixing graph. One that was destroyed adds nothing any more.</summary>
public abstract class GraphNode : IMortal
{
    public bool IsGone { get; private set; }
    public float Speed { get; set; } = 1f;

    public void Destroy() => IsGone = true;

    internal abstract void Advance(float seconds);
    internal abstract void AddTo(Pose pose, float weight);
}

public sealed class ClipNode : GraphNode
{
    double time, told = -1e-6;

    internal ClipNode(AnimationClip clip) => Clip = clip;

    public AnimationClip Clip { get; }

    /// <summary>In seconds since the clip's start. Setting it passes over the events in between.</summary>
    public double Time
    {
        get => time;
        set => (time, told) = (value, value - 1e-6);
    }

    /// <summary>Plays a stretch at once, with the events on the way.</summary>
    internal void Play(double from, double to) => (told, time) = (from, to);

    internal override void Advance(float seconds) => time += seconds * Speed;

    internal override void AddTo(Pose pose, float weight)
    {
        if (IsGone)
            return;
        pose.Add(Clip, time, weight);
        if (weight > 0f)
            pose.Note(Clip, told, time);
        told = time;
    }
}

public sealed class MixerNode : GraphNode
{
    readonly (GraphNode? Node, float Weight)[] inputs;

    internal MixerNode(int inputs) => this.inputs = new (GraphNode?, float)[inputs];

    public void Connect(int input, GraphNode node, float weight = 1f) => inputs[input] = (node, weight);
    public void Disconnect(int input) => inputs[input] = default;
    public void SetWeight(int input, float weight) => inputs[input].Weight = weight;

    internal override void Advance(float seconds)
    {
        foreach (var (node, _) in inputs)
            node?.Advance(seconds * Speed);
    }

    internal override void AddTo(Pose pose, float weight)
    {
        if (IsGone)
            return;
        foreach (var (node, share) in inputs)
            node?.AddTo(pose, weight * share);
    }
}
