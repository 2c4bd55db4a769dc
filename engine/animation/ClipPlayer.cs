namespace Engine.Animation;

/// <summary>
/// Plays single clips on its object, without a controller. It can be added to a live object and taken off again. What a
/// clip moved stays where the clip left it.
/// </summary>
public sealed class ClipPlayer : Component, IAnimationStep
{
    [Saved] List<AnimationClip> clips = [];
    AnimationClip? current, former;
    Pose? pose;
    double time, formerTime;
    double told;
    float fade, faded;

    /// <summary>Plays its first clip whenever its object becomes active.</summary>
    [field: Saved] public bool PlayOnEnable { get; set; } = true;
    [field: Saved] public float Speed { get; set; } = 1f;
    [field: Saved] public bool Unscaled { get; set; }

    /// <summary>The first clip, which plays when none is named.</summary>
    public AnimationClip? Clip
    {
        get => clips.FirstOrDefault();
        set
        {
            if (clips.Count > 0)
                clips.RemoveAt(0);
            if (value is not null)
                clips.Insert(0, value);
        }
    }

    /// <summary>False once a clip that doesn't loop has reached its end.</summary>
    public bool IsPlaying => current is not null;

    /// <summary>What plays now, or played last.</summary>
    public AnimationClip? Playing { get; private set; }

    /// <summary>In seconds since the clip's start.</summary>
    public float Time
    {
        get => (float)time;
        set => (time, told) = (value, value - 1e-6);
    }

    public void Add(AnimationClip clip) => clips.Add(clip);

    public AnimationClip? Find(string name) => clips.Find(clip => clip.Name == name);

    public bool Play() => Play(Clip);

    /// <summary>False when there is no clip of that name.</summary>
    public bool Play(string name) => Play(Find(name));

    public bool Play(AnimationClip? clip) => CrossFade(clip, 0f);

    public bool CrossFade(string name, float seconds = 0.3f) => CrossFade(Find(name), seconds);

    /// <summary>Begins the clip while the former one fades out.</summary>
    public bool CrossFade(AnimationClip? clip, float seconds)
    {
        if (clip is null)
            return false;
        (former, formerTime) = seconds > 0f ? (Playing, time) : (null, 0);
        (fade, faded) = (seconds, 0f);
        (current, Playing, Time) = (clip, clip, 0f);
        return true;
    }

    public void Stop() => (current, former) = (null, null);

    /// <summary>Shows the moment that <see cref="Time"/> says, without waiting for the frame.</summary>
    public void Evaluate(float seconds = 0f)
    {
        if (current is not { } clip || Owner.IsGone)
            return;
        pose ??= new Pose(Owner, new PoseLayout([])) { KeepsLast = true };
        time += seconds * Speed;
        pose.Begin();
        var share = Fade(seconds);
        if (former is not null)
            pose.Add(former, formerTime += seconds * Speed, 1f - share);
        pose.Add(clip, time, share);
        pose.Lay(1f);
        pose.Apply();
        pose.Note(clip, told, time);
        told = time;
        if (!clip.Loops && time >= clip.Length)
            Stop();
        pose.TellEvents();
    }

    float Fade(float seconds)
    {
        faded += seconds;
        if (faded < fade)
            return faded / fade;
        former = null;
        return 1f;
    }

    void IAnimationStep.Step() => Evaluate(Unscaled ? Clock.UnscaledDelta : Clock.Delta);

    protected override void OnEnable()
    {
        World.Current.Animations.Add(this, AnimationRank.Players);
        if (PlayOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        World.Current.Animations.Remove(this, AnimationRank.Players);
        Stop();
    }
}
