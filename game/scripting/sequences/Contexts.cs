namespace Vorneth.Sequences;

/// <summary>What one director needs to play one part of a sequence: its own clone of the behaviour, and times in seconds.</summary>
public abstract class PartContext<T> where T : PartBehaviour
{
    protected PartContext(IDirector director, T? template)
    {
        Director = director;
        Behaviour = template?.Cloned();
    }

    protected IDirector Director { get; }
    public T? Behaviour { get; }
    public object? UserData => Director.UserData;

    protected void DestroyBehaviour() => Hooks.Call(Behaviour, static b => b.Destroy());
}

public sealed class SequenceContext : PartContext<SequenceBehaviour>
{
    internal SequenceContext(IDirector director, SequenceBehaviour? template, int frames, float frameRate, Track[] tracks, Group[] groups)
        : base(director, template)
    {
        Duration = frames / frameRate;
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, director.BindingResolver, static (b, resolver) => b.OnCreate(resolver));
        TrackContexts = Array.ConvertAll(tracks, track => track.CreateContext(director, Behaviour, frameRate));
        GroupContexts = Array.ConvertAll(groups, group => group.CreateContext(director, Behaviour, frameRate));
        AllTracks = [.. TrackContexts, .. GroupContexts.SelectMany(static group => group.TrackContexts)];
    }

    public float Duration { get; }
    public TrackContext[] TrackContexts { get; }
    public GroupContext[] GroupContexts { get; }

    /// <summary>Those in groups come last.</summary>
    internal TrackContext[] AllTracks { get; }

    public void Destroy()
    {
        foreach (var group in GroupContexts)
            group.Destroy();
        foreach (var track in TrackContexts)
            track.Destroy();
        DestroyBehaviour();
    }
}

public sealed class GroupContext
{
    internal GroupContext(IDirector director, SequenceBehaviour? sequence, float frameRate, Track[] tracks)
        => TrackContexts = Array.ConvertAll(tracks, track => track.CreateContext(director, sequence, frameRate));

    public TrackContext[] TrackContexts { get; }

    public void Destroy()
    {
        foreach (var track in TrackContexts)
            track.Destroy();
    }
}

public sealed class TrackContext : PartContext<TrackBehaviour>
{
    internal TrackContext(IDirector director, SequenceBehaviour? sequence, float frameRate, Track track)
        : base(director, track.BehaviourTemplate)
    {
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, (director.BindingResolver, sequence), static (b, around) => b.OnCreate(around.BindingResolver, around.sequence));
        ClipContexts = Array.ConvertAll(track.Clips, clip => clip.CreateContext(director, sequence, Behaviour, frameRate));
        KeyContexts = Array.ConvertAll(track.Keys, key => key.CreateContext(director, sequence, Behaviour, frameRate));
    }

    public ClipContext[] ClipContexts { get; }
    public KeyContext[] KeyContexts { get; }

    public void Destroy()
    {
        foreach (var clip in ClipContexts)
            clip.Destroy();
        foreach (var key in KeyContexts)
            key.Destroy();
        DestroyBehaviour();
    }
}

public sealed class ClipContext : PartContext<ClipBehaviour>
{
    internal ClipContext(IDirector director, SequenceBehaviour? sequence, TrackBehaviour? track, float startTime, float endTime, ClipBehaviour? template)
        : base(director, template)
    {
        (StartTime, EndTime) = (startTime, endTime);
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, (director.BindingResolver, sequence, track), static (b, around) => b.OnCreate(around.BindingResolver, around.sequence, around.track));
    }

    public float StartTime { get; }
    public float EndTime { get; }
    internal bool IsStarted { get; set; }

    public void Destroy()
    {
        if (IsStarted)
            Hooks.Call(Behaviour, static b => b.OnEnd());
        DestroyBehaviour();
    }
}

public sealed class KeyContext : PartContext<KeyBehaviour>
{
    internal KeyContext(IDirector director, SequenceBehaviour? sequence, TrackBehaviour? track, float time, KeyBehaviour? template)
        : base(director, template)
    {
        Time = time;
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, (director.BindingResolver, sequence, track), static (b, around) => b.OnCreate(around.BindingResolver, around.sequence, around.track));
    }

    public float Time { get; }

    public void Destroy() => DestroyBehaviour();
}
