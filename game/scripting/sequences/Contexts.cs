/*
 * Holds the playing state of a sequence as a tree: a SequenceContext with its tracks and groups of
 * tracks, each track with its clips and keys, and each part with its own clone of a behaviour.
 * SequenceContext makes the tree from the outside in, without a director. Bind then hands one down
 * in the same direction, and may do so again after Rest. Rest and Destroy reach the inner parts
 * before the behaviour around them. Time is not moved here: the static methods of Sequence, Track,
 * Clip and Key do that with these contexts.
 */
namespace Vorneth.Sequences;

/// <summary>
/// What one director needs to play one part of a sequence: its own clone of the behaviour, and times in seconds. The
/// behaviours find what they act on when the whole sequence is bound, each after the one around it.
/// </summary>
public abstract class PartContext<T> where T : PartBehaviour
{
    /// <param name="director">None for what is made ahead, or rests.</param>
    /// <param name="template">The asset's behaviour.</param>
    protected PartContext(IDirector? director, T? template)
    {
        Director = director;
        // A part without a template gets no behaviour. Its hooks are then skipped by Hooks.Call,
        // while its times still count.
        Behaviour = template?.Cloned();
    }

    protected IDirector? Director { get; set; }
    public T? Behaviour { get; }
    /// <summary>
    /// Null for as long as there is no director, as in a context made ahead and not yet bound.
    /// </summary>
    public object? UserData => Director?.UserData;

    protected void RestBehaviour()
    {
        // Must come before the director is let go, so that OnRest can still read UserData.
        Hooks.Call(Behaviour, static b => b.OnRest());
        // Whoever played it may be gone long before the next one comes.
        Director = null;
    }

    protected void DestroyBehaviour() => Hooks.Call(Behaviour, static b => b.Destroy());
}

public sealed class SequenceContext : PartContext<SequenceBehaviour>
{
    internal SequenceContext(SequenceBehaviour? template, int frames, float frameRate, Track[] tracks, Group[] groups)
        : base(null, template)
    {
        // A whole number over a float, so nothing is cut off: 45 frames at 30 a second last 1.5
        // seconds.
        Duration = frames / frameRate;
        // Duration and Context are set before OnMake so that the hook can read them. TrackContexts
        // and GroupContexts are still null at that point.
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, static b => b.OnMake(null));
        TrackContexts = Array.ConvertAll(tracks, track => track.CreateContext(null, Behaviour, frameRate));
        GroupContexts = Array.ConvertAll(groups, group => group.CreateContext(null, Behaviour, frameRate));
        // One flat list lets Bind, Rest and the methods of Sequence reach grouped tracks without
        // knowing of groups.
        AllTracks = [.. TrackContexts, .. GroupContexts.SelectMany(static group => group.TrackContexts)];
    }

    public float Duration { get; }
    public TrackContext[] TrackContexts { get; }
    public GroupContext[] GroupContexts { get; }

    /// <summary>Those in groups come last.</summary>
    internal TrackContext[] AllTracks { get; }

    /// <summary>Whether it may <see cref="Rest"/> in place of being destroyed.</summary>
    internal bool CanRest => Behaviour is { CanRest: true };

    /// <summary>
    /// Before the first play and after each rest: whoever plays it, and whatever
    /// the behaviours act on, may be another by then.
    /// </summary>
    internal void Bind(IDirector director)
    {
        // Set before the hooks run, so that OnCreate can already reach UserData.
        Director = director;
        Hooks.Call(Behaviour, director.BindingResolver, static (b, resolver) => b.OnCreate(resolver));
        foreach (var track in AllTracks)
            track.Bind(director);
    }

    /// <summary>Ends as if it were destroyed, but keeps its parts for the next time.</summary>
    internal void Rest()
    {
        // The tracks rest while the sequence's behaviour is still awake, the reverse of Bind.
        foreach (var track in AllTracks)
            track.Rest();
        RestBehaviour();
    }

    public void Destroy()
    {
        // Goes by group and not by AllTracks; the loop after it takes just the tracks outside
        // groups, so no track is destroyed twice.
        foreach (var group in GroupContexts)
            group.Destroy();
        foreach (var track in TrackContexts)
            track.Destroy();
        DestroyBehaviour();
    }
}

/// <summary>
/// A group has no behaviour of its own. Bind and Rest pass it by through AllTracks, and only
/// Destroy goes through it.
/// </summary>
public sealed class GroupContext
{
    internal GroupContext(IDirector? director, SequenceBehaviour? sequence, float frameRate, Track[] tracks)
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
    /// <summary>
    /// Kept because OnCreate needs it at every Bind, long after the constructor has ended.
    /// </summary>
    readonly SequenceBehaviour? sequence;

    internal TrackContext(IDirector? director, SequenceBehaviour? sequence, float frameRate, Track track)
        : base(director, track.BehaviourTemplate)
    {
        this.sequence = sequence;
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, sequence, static (b, around) => b.OnMake(around));
        // Clips and keys are handed this track's clone, and their OnMake runs after the track's
        // own.
        ClipContexts = Array.ConvertAll(track.Clips, clip => clip.CreateContext(director, sequence, Behaviour, frameRate));
        KeyContexts = Array.ConvertAll(track.Keys, key => key.CreateContext(director, sequence, Behaviour, frameRate));
    }

    public ClipContext[] ClipContexts { get; }
    public KeyContext[] KeyContexts { get; }

    internal void Bind(IDirector director)
    {
        Director = director;
        // What the hook needs travels in a tuple, so the lambda can stay static and captures
        // nothing.
        Hooks.Call(
            Behaviour, (director.BindingResolver, sequence),
            static (b, around) => b.OnCreate(around.BindingResolver, around.sequence));
        foreach (var clip in ClipContexts)
            clip.Bind(director);
        foreach (var key in KeyContexts)
            key.Bind(director);
    }

    internal void Rest()
    {
        foreach (var clip in ClipContexts)
            clip.Rest();
        foreach (var key in KeyContexts)
            key.Rest();
        RestBehaviour();
    }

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
    readonly SequenceBehaviour? sequence;
    readonly TrackBehaviour? track;

    internal ClipContext(
        IDirector? director, SequenceBehaviour? sequence, TrackBehaviour? track, float startTime, float endTime,
        ClipBehaviour? template)
        : base(director, template)
    {
        (this.sequence, this.track, StartTime, EndTime) = (sequence, track, startTime, endTime);
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, sequence, static (b, around) => b.OnMake(around));
    }

    public float StartTime { get; }
    public float EndTime { get; }
    /// <summary>
    /// Tells Destroy whether OnEnd is still owed.
    /// </summary>
    internal bool IsStarted { get; set; }

    internal void Bind(IDirector director)
    {
        Director = director;
        Hooks.Call(
            Behaviour, (director.BindingResolver, sequence, track),
            static (b, around) => b.OnCreate(around.BindingResolver, around.sequence, around.track));
    }

    internal void Rest()
    {
        // Ends the clip while the director is still set; RestBehaviour takes it away.
        Clip.End(this);
        RestBehaviour();
    }

    public void Destroy()
    {
        // A clip destroyed while it runs still gets its OnEnd, and before Destroy. One that is not
        // running gets none.
        if (IsStarted)
            Hooks.Call(Behaviour, static b => b.OnEnd());
        DestroyBehaviour();
    }
}

public sealed class KeyContext : PartContext<KeyBehaviour>
{
    readonly SequenceBehaviour? sequence;
    readonly TrackBehaviour? track;

    internal KeyContext(IDirector? director, SequenceBehaviour? sequence, TrackBehaviour? track, float time, KeyBehaviour? template)
        : base(director, template)
    {
        (this.sequence, this.track, Time) = (sequence, track, time);
        Behaviour?.Context = this;
        Hooks.Call(Behaviour, sequence, static (b, around) => b.OnMake(around));
    }

    /// <summary>
    /// In seconds; Track.Progress compares it with the bounds of each step.
    /// </summary>
    public float Time { get; }

    internal void Bind(IDirector director)
    {
        Director = director;
        Hooks.Call(
            Behaviour, (director.BindingResolver, sequence, track),
            static (b, around) => b.OnCreate(around.BindingResolver, around.sequence, around.track));
    }

    /// <summary>
    /// A key is over as soon as it has fired, so there is nothing to end first.
    /// </summary>
    internal void Rest() => RestBehaviour();
    public void Destroy() => DestroyBehaviour();
}
