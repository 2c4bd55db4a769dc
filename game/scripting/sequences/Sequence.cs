/*
 * Describes a show as saved data and passes playing calls on to its parts. CreateContext builds a
 * SequenceContext from the templates, either bound for a director or unbound for the reserve. The
 * static methods take such a context and not the asset, so several directors can play one sequence
 * at once. In each of them the tracks are told first, those in groups last, and then the
 * sequence's own behaviour, which thus finds its tracks already up to date.
 */
using System.Collections;

namespace Vorneth.Sequences;

/// <summary>
/// A short show for a character, an object or a scene, timed in frames. Its behaviours do all the work: each director
/// that plays it clones them, the asset itself never changes.
/// </summary>
public sealed class Sequence : DataAsset, ISaveHooks
{
    [Saved] int duration = 30;
    [Saved] float frameRate = 30f;
    [Saved] SequenceBehaviour? behaviourTemplate;
    [Saved] Track[] tracks = [];
    [Saved] Group[] groups = [];

    /// <summary>
    /// Hands over the method and not a finished context, because the saved fields still hold their
    /// initial values here.
    /// </summary>
    public Sequence() => Reserve = new(CreateContext);

    /// <param name="duration">In frames.</param>
    public Sequence(int duration, SequenceBehaviour? behaviour, params Track[] tracks)
        : this() => (this.duration, behaviourTemplate, this.tracks) = (duration, behaviour, tracks);

    /// <summary>In seconds.</summary>
    public float Duration => duration / frameRate;

    public int Frames => duration;
    public SequenceBehaviour? BehaviourTemplate => behaviourTemplate;
    public Track[] Tracks => tracks;
    public Group[] Groups => groups;

    /// <summary>
    /// The pattern ends before the first &amp;&amp;: a sequence without a behaviour still has to
    /// wait for its tracks and groups.
    /// </summary>
    public bool IsLoaded => behaviourTemplate is null or { IsLoaded: true } && Array.TrueForAll(tracks, static t => t.IsLoaded)
        && Array.TrueForAll(groups, static g => g.IsLoaded);

    /// <summary>Makes everything ready that its behaviours need; ends at once when all is there.</summary>
    public IEnumerator Load()
    {
        // Parts that are loaded already are passed over, here and below, so a second call only
        // waits for what is missing.
        if (behaviourTemplate is { IsLoaded: false })
            yield return behaviourTemplate.OnLoad();
        foreach (var track in tracks)
            if (!track.IsLoaded)
                yield return track.Load();
        foreach (var group in groups)
            if (!group.IsLoaded)
                yield return group.Load();
    }

    /// <summary>The templates of one kind.</summary>
    public IEnumerable<T> GetBehaviours<T>() where T : class
        => (behaviourTemplate is T own ? [own] : Enumerable.Empty<T>())
            .Concat(tracks.SelectMany(static t => t.GetBehaviours<T>()))
            .Concat(groups.SelectMany(static g => g.GetBehaviours<T>()));

    /// <summary>For whoever plays it next.</summary>
    internal Reserve<SequenceContext> Reserve { get; }

    /// <summary>
    /// By now the tracks and templates are filled in, so contexts can be made ahead from them.
    /// </summary>
    void ISaveHooks.AfterLoad() => Reserve.Prepare();

    public SequenceContext CreateContext(IDirector director)
    {
        var context = CreateContext();
        context.Bind(director);
        return context;
    }

    /// <summary>
    /// Makes an unbound context: OnMake has run in it, OnCreate has not. The reserve uses it as it
    /// is, and the overload above binds it.
    /// </summary>
    SequenceContext CreateContext() => new(behaviourTemplate, duration, frameRate, tracks, groups);

    public static void SetTime(SequenceContext context, float time)
    {
        // Goes through Track because clips must begin or end to fit the new time.
        foreach (var track in context.AllTracks)
            Track.SetTime(track, time);
        Hooks.Call(context.Behaviour, time, static (b, t) => b.OnSetTime(t));
    }

    public static void SetSpeed(SequenceContext context, float speed)
    {
        foreach (var track in context.AllTracks)
            Track.SetSpeed(track, speed);
        Hooks.Call(context.Behaviour, speed, static (b, s) => b.OnSetSpeed(s));
    }

    public static void Play(SequenceContext context)
    {
        // Clips and keys are not told of a play, a pause or a resume; only tracks and the sequence
        // have hooks for these.
        foreach (var track in context.AllTracks)
            Hooks.Call(track.Behaviour, static b => b.OnPlay());
        Hooks.Call(context.Behaviour, static b => b.OnPlay());
    }

    public static void Stop(SequenceContext context)
    {
        // Goes through Track, which also ends the clips that still run.
        foreach (var track in context.AllTracks)
            Track.Stop(track);
        Hooks.Call(context.Behaviour, static b => b.OnStop());
    }

    public static void Pause(SequenceContext context)
    {
        foreach (var track in context.AllTracks)
            Hooks.Call(track.Behaviour, static b => b.OnPause());
        Hooks.Call(context.Behaviour, static b => b.OnPause());
    }

    public static void Resume(SequenceContext context)
    {
        foreach (var track in context.AllTracks)
            Hooks.Call(track.Behaviour, static b => b.OnResume());
        Hooks.Call(context.Behaviour, static b => b.OnResume());
    }

    /// <summary>
    /// Covers the span from fromTime up to toTime. It does not look at the sequence's duration;
    /// Player cuts the span beforehand.
    /// </summary>
    public static void Progress(SequenceContext context, float fromTime, float toTime)
    {
        foreach (var track in context.AllTracks)
            Track.Progress(track, fromTime, toTime);
        Hooks.Call(context.Behaviour, (fromTime, toTime), static (b, span) => b.OnProgress(span.fromTime, span.toTime));
    }
}
