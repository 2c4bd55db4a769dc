namespace Engine.Animation;

/// <summary>A state while it plays. Its clips are chosen when it begins, so exchanging one doesn't disturb it.</summary>
sealed class StatePlay
{
    readonly List<AnimationClip?> clips = new(4);
    double told;

    public ControllerState? State { get; private set; }

    /// <summary>How often it has been through.</summary>
    public double Time { get; private set; }

    /// <summary>Where the last step began.</summary>
    public double Before { get; private set; }

    public float Length { get; private set; }
    public bool Loops => clips is [{ Loops: true }, ..];

    /// <summary>Somebody may wait for what its clips tell on the way.</summary>
    public bool HasEvents { get; private set; }

    public void Begin(ControllerState? state, double time, AnimationController controller)
    {
        State = state;
        Time = time;
        Before = time;
        told = time - 1e-6;
        HasEvents = false;
        clips.Clear();
        foreach (var motion in state?.Motions ?? [])
        {
            var clip = controller.ClipOf(state!, motion.Clip);
            clips.Add(clip);
            HasEvents |= clip is { Events.Count: > 0 };
        }
        Length = clips is [{ } first, ..] ? first.Length : 1f;
    }

    /// <summary>Moves on, and notes the events on the way.</summary>
    public void Advance(float seconds, AnimatorParameters parameters, Pose pose)
    {
        if (State is null)
            return;
        Length = BlendedLength(parameters);
        var speed = State.Speed * (State.SpeedBy.Length > 0 ? parameters.Get(State.SpeedBy, 1f) : 1f);
        Before = Time;
        Time += seconds * speed / Math.Max(Length, 1e-4f);
        for (var i = 0; i < clips.Count; i++)
            if (clips[i] is { } clip && WeightOf(i, parameters) > 0f)
                pose.Note(clip, told * clip.Length, Time * clip.Length);
        told = Time;
    }

    float BlendedLength(AnimatorParameters parameters)
    {
        if (clips.Count == 1)
            return clips[0]?.Length ?? 1f;
        var length = 0f;
        for (var i = 0; i < clips.Count; i++)
            length += WeightOf(i, parameters) * (clips[i]?.Length ?? 1f);
        return length > 0f ? length : 1f;
    }

    public void AddTo(Pose pose, float weight, AnimatorParameters parameters, bool additive)
    {
        for (var i = 0; i < clips.Count; i++)
            if (clips[i] is { } clip)
                pose.Add(clip, Time * clip.Length, weight * WeightOf(i, parameters), additive);
    }

    /// <summary>Motions stand in the order of their places; between two of them both show.</summary>
    float WeightOf(int index, AnimatorParameters parameters)
    {
        if (clips.Count == 1)
            return 1f;
        var motions = State!.Motions;
        var at = Math.Clamp(parameters.Get(State.BlendBy), motions[0].At, motions[^1].At);
        var own = motions[index].At;
        if (at == own)
            return 1f;
        var neighbour = at < own ? index - 1 : index + 1;
        if (neighbour < 0 || neighbour >= motions.Length)
            return 0f;
        return Math.Max(0f, 1f - (at - own) / (motions[neighbour].At - own));
    }
}
