namespace Engine.Animation;

public enum TimelineEnd
{
    /// <summary>Everything goes back to where it was.</summary>
    Stop,

    /// <summary>The last moment stays until <see cref="TimelineDirector.Stop"/>.</summary>
    Hold,
    Loop,
}

/// <summary>Plays a timeline on the objects that are bound to its tracks.</summary>
public sealed class TimelineDirector : Component, IAnimationStep
{
    [Saved] Timeline? timeline;
    [Saved] List<TimelineBinding> bindings = [];
    (TimelineTrack Track, TrackMixer Mixer)[] mixers = [];
    bool prepared, showing;
    float time;

    /// <summary>What lies after this has not been played yet.</summary>
    float played = -1f;

    [field: Saved] public TimelineEnd AtEnd { get; set; }
    [field: Saved] public bool PlayOnStart { get; set; }
    [field: Saved] public float Speed { get; set; } = 1f;
    [field: Saved] public bool Unscaled { get; set; }

    /// <summary>Another timeline stops the one that plays.</summary>
    public Timeline? Timeline
    {
        get => timeline;
        set
        {
            Stop();
            (timeline, prepared) = (value, false);
        }
    }

    /// <summary>False while paused, and once the end is reached.</summary>
    public bool IsPlaying { get; private set; }

    public float Length => timeline?.Length ?? 0f;

    /// <summary>
    /// In seconds. A new time shows with the next frame, or with <see cref="Evaluate"/>; events in between are passed over.
    /// </summary>
    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0f, Length);
            played = MathF.BitDecrement(time);
        }
    }

    /// <summary>What a track acts on; null when nothing is bound, or the thing is gone.</summary>
    public object? GetBinding(string track)
    {
        foreach (var binding in bindings)
            if (binding.Track == track)
                return binding.Target.OrNull();
        return null;
    }

    /// <summary>An object or component. A track that wants a component finds it on a bound object.</summary>
    public void SetBinding(string track, object? target)
    {
        bindings.RemoveAll(b => b.Track == track);
        if (target is not null)
            bindings.Add(new TimelineBinding(track, target));
    }

    /// <summary>Does the work of the first frame before it counts.</summary>
    public void Prepare()
    {
        if (prepared || timeline is null)
            return;
        prepared = true;
        mixers = [.. timeline.Tracks.Select(static track => (track, track.CreateMixer()))];
        foreach (var (track, mixer) in mixers)
            mixer.Prepare(track);
    }

    /// <summary>From where it stands, or from the start when it stands at the end.</summary>
    public void Play()
    {
        if (timeline is null || IsPlaying)
            return;
        if (time >= Length)
            Time = 0f;
        Begin();
        IsPlaying = true;
    }

    public void Pause() => IsPlaying = false;

    public void Stop()
    {
        IsPlaying = false;
        Time = 0f;
        if (!showing)
            return;
        showing = false;
        foreach (var (_, mixer) in mixers)
            mixer.Stop();
    }

    /// <summary>Shows the moment that <see cref="Time"/> says, whether it plays or not.</summary>
    public void Evaluate()
    {
        Begin();
        Show(time);
        foreach (var (track, _) in mixers)
            (BoundTo(track) as Animator)?.Evaluate(0f);
    }

    void Begin()
    {
        Prepare();
        if (showing)
            return;
        showing = true;
        foreach (var (track, mixer) in mixers)
            mixer.Start(BoundTo(track));
    }

    /// <param name="from">Events after this moment are due, up to and including the present one.</param>
    void Show(float from)
    {
        foreach (var (track, mixer) in mixers)
        {
            try
            {
                mixer.Show(BoundTo(track), from, time, Length);
            }
            catch (Exception error)
            {
                Faults.Report(error, this, $"track {track.Name}");
            }
            // An event may have stopped it.
            if (!showing)
                return;
        }
    }

    object? BoundTo(TimelineTrack track)
    {
        var target = GetBinding(track.Name);
        return target is SceneObject owner && track.BindingType != typeof(SceneObject) ? owner.Get(track.BindingType) : target;
    }

    void IAnimationStep.Step()
    {
        if (!IsPlaying)
            return;
        time += (Unscaled ? Clock.UnscaledDelta : Clock.Delta) * Speed;
        var over = time - Length;
        time = Math.Clamp(time, 0f, Length);
        Advance();
        if (over < 0f || !IsPlaying)
            return;
        if (AtEnd == TimelineEnd.Stop)
            Stop();
        else if (AtEnd == TimelineEnd.Hold || Length <= 0f)
            IsPlaying = false;
        else
        {
            (time, played) = (over % Length, -1f);
            Advance();
        }
    }

    void Advance()
    {
        var from = played;
        played = time;
        Show(from);
    }

    protected override void OnEnable() => World.Current.Animations.Add(this, AnimationRank.Timelines);

    protected override void OnStart()
    {
        if (PlayOnStart)
            Play();
    }

    protected override void OnDisable()
    {
        World.Current.Animations.Remove(this, AnimationRank.Timelines);
        Stop();
    }
}

[Serializable]
sealed class TimelineBinding
{
    [Saved] readonly SceneObject? owner;
    [Saved] readonly Component? component;

    TimelineBinding() { }

    public TimelineBinding(string track, object target)
    {
        (Track, owner, component) = (track, target as SceneObject, target as Component);
        if (owner is null && component is null)
            throw new ArgumentException($"a {target.GetType().Name} can't be bound to track {track}: objects and components can");
    }

    [field: Saved] public string Track { get; private set; } = "";

    public object? Target => owner ?? (object?)component;
}
