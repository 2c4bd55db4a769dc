namespace Engine.Animation;

/// <summary>Whether a graph moves on with the game's time or only when it is evaluated.</summary>
public enum GraphClock { Game, Manual }

/// <summary>
/// Clips mixed by code and laid over what an animator's controller shows. Several graphs may drive one animator; the
/// later output lies on top.
/// </summary>
public sealed class MixGraph(string name) : IMortal, IAnimationStep
{
    readonly List<GraphOutput> outputs = [];

    public string Name { get; } = name;
    public bool IsGone { get; private set; }
    public GraphClock Clock { get; set; }
    public bool IsPlaying { get; private set; }

    internal bool Shows { get; private set; }

    public GraphOutput AddOutput(string name, Animator? target)
    {
        var output = new GraphOutput(this, name, target);
        outputs.Add(output);
        return output;
    }

    /// <summary>A player of one clip, from its start.</summary>
    public ClipNode AddClip(AnimationClip clip) => new(clip);

    public MixerNode AddMixer(int inputs) => new(inputs);

    public void Play()
    {
        if (IsPlaying || IsGone)
            return;
        IsPlaying = Shows = true;
        World.Current.Animations.Add(this, AnimationRank.Graphs);
    }

    /// <summary>The animators show their own pose again.</summary>
    public void Stop()
    {
        Shows = false;
        if (!IsPlaying)
            return;
        IsPlaying = false;
        World.Current.Animations.Remove(this, AnimationRank.Graphs);
    }

    /// <summary>Moves on by some time and shows it at once; 0 shows times and weights that were just set.</summary>
    public void Evaluate(float seconds = 0f)
    {
        Advance(seconds);
        Shows = true;
        foreach (var output in outputs)
            if (output.Target.IsAlive())
                output.Target.Evaluate(0f);
        Shows = IsPlaying;
    }

    void Advance(float seconds)
    {
        foreach (var output in outputs)
            output.Source?.Advance(seconds);
    }

    /// <summary>As it was when it was made, but with its outputs, which may be given to other animators now.</summary>
    public void Reset()
    {
        Stop();
        Clock = GraphClock.Game;
        foreach (var output in outputs)
            (output.Target, output.Weight) = (null, 1f);
    }

    public void Destroy()
    {
        Reset();
        IsGone = true;
        outputs.Clear();
    }

    void IAnimationStep.Step()
    {
        if (Clock == GraphClock.Game)
            Advance(Engine.Clock.Delta);
    }
}
