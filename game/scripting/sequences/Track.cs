/*
 * Moves the clips and keys of one track and tells its behaviour which clips are in force. SetTime
 * jumps: it begins and ends clips to fit one moment and fires no keys. Progress plays a span: it
 * fires keys, then ProgressClips runs the clips, and the track hears of a change of clips or of
 * new weights. Both find the first and last running clip as indexes, with -1 for none, and
 * ChangeClip turns these into a blend of at most two. Clips must be sorted by their starts.
 */
using System.Collections;

namespace Vorneth.Sequences;

/// <summary>One thing that a sequence moves: clips over stretches of time, keys at moments.</summary>
[Serializable]
public sealed class Track
{
    [Saved] TrackBehaviour? behaviourTemplate;
    [Saved] Clip[] clips = [];
    [Saved] Key[] keys = [];

    public Track() { }

    /// <param name="clips">By the order of their starts. A clip fades over into the next one where they overlap.</param>
    public Track(TrackBehaviour? behaviour, Clip[] clips, Key[] keys)
        => (behaviourTemplate, this.clips, this.keys) = (behaviour, clips, keys);

    public TrackBehaviour? BehaviourTemplate => behaviourTemplate;
    public Clip[] Clips => clips;
    public Key[] Keys => keys;

    /// <summary>
    /// As in Sequence, a missing behaviour counts as loaded, but the clips and keys are still
    /// asked.
    /// </summary>
    public bool IsLoaded => behaviourTemplate is null or { IsLoaded: true } && Array.TrueForAll(clips, static c => c.IsLoaded)
        && Array.TrueForAll(keys, static k => k.IsLoaded);

    public IEnumerator Load()
    {
        if (behaviourTemplate is { IsLoaded: false })
            yield return behaviourTemplate.OnLoad();
        foreach (var clip in clips)
            if (!clip.IsLoaded)
                yield return clip.Load();
        foreach (var key in keys)
            if (!key.IsLoaded)
                yield return key.Load();
    }

    /// <summary>
    /// The track's own behaviour comes first, then those of clips and keys. OfType drops the nulls
    /// left by parts of another kind.
    /// </summary>
    public IEnumerable<T> GetBehaviours<T>() where T : class
        => clips.Select(static c => c.GetBehaviour<T>()).Concat(keys.Select(static k => k.GetBehaviour<T>()))
            .Prepend(behaviourTemplate as T).OfType<T>();

    public TrackContext CreateContext(IDirector? director, SequenceBehaviour? sequence, float frameRate)
        => new(director, sequence, frameRate, this);

    /// <summary>How far the later of two overlapping clips has come in.</summary>
    static float CalculateWeight(ClipContext previous, ClipContext next, float time)
        => (time - next.StartTime) / (previous.EndTime - next.StartTime);

    public static void SetTime(TrackContext context, float time)
    {
        var clips = context.ClipContexts;
        var (first, last) = (-1, -1);
        for (var i = 0; i < clips.Length; i++)
        {
            var clip = clips[i];
            // The start belongs to the clip and the end does not, so of two clips that meet at 2
            // seconds only the later one runs at 2.
            if (time < clip.StartTime || time >= clip.EndTime)
            {
                Clip.End(clip);
                continue;
            }
            Clip.Begin(clip);
            // Clips count from their own start: at 2.5 seconds, a clip that starts at 2 is set to
            // 0.5.
            Clip.SetTime(clip, time - clip.StartTime);
            (first, last) = (first < 0 ? i : first, i);
        }
        // Without a track behaviour the clips have still been moved; only the track's hooks fall
        // away.
        if (context.Behaviour is not { } track)
            return;
        // Reported on each jump, even when the same clips go on.
        ChangeClip(context, first, last, time);
        Hooks.Call(track, time, static (b, t) => b.OnSetTime(t));
    }

    public static void SetSpeed(TrackContext context, float speed)
    {
        // Here the track hears first and its clips after it, unlike in SetTime and Stop.
        Hooks.Call(context.Behaviour, speed, static (b, s) => b.OnSetSpeed(s));
        foreach (var clip in context.ClipContexts)
            Clip.SetSpeed(clip, speed);
    }

    public static void Stop(TrackContext context)
    {
        foreach (var clip in context.ClipContexts)
            Clip.End(clip);
        Hooks.Call(context.Behaviour, static b => b.OnStop());
    }

    public static void Progress(TrackContext context, float from, float to)
    {
        foreach (var key in context.KeyContexts)
            if (from <= key.Time && key.Time < to)
                Key.Fire(key);
        var changed = ProgressClips(context.ClipContexts, from, to, out var first, out var last);
        if (context.Behaviour is not { } track)
            return;
        // A change already carries the weights. While the same two clips overlap, the track only
        // needs the new ones.
        if (changed)
            ChangeClip(context, first, last, to);
        else if (first >= 0 && last != first)
            Hooks.Call(
                track, CalculateWeight(context.ClipContexts[last - 1], context.ClipContexts[last], to),
                static (b, w) => b.OnChangeWeight(1f - w, w));
        Hooks.Call(track, (from, to), static (b, span) => b.OnProgress(span.from, span.to));
    }

    /// <summary>Whether a clip began or ended.</summary>
    /// <param name="first">Of the clips that go on after the step; -1 when none does.</param>
    /// <param name="last">Of the same.</param>
    static bool ProgressClips(ClipContext[] clips, float from, float to, out int first, out int last)
    {
        (first, last) = (-1, -1);
        var changed = false;
        // Stops at the first clip that starts at or after the end of the step, which is right only
        // because clips are sorted by start.
        for (var i = 0; i < clips.Length && clips[i].StartTime < to; i++)
        {
            var clip = clips[i];
            if (clip.EndTime < from)
                continue;
            // Starts within this step. A clip already under way was begun by an earlier step or by
            // SetTime.
            if (from <= clip.StartTime)
            {
                Clip.Begin(clip);
                changed = true;
            }
            // Cuts the step to the clip and counts from its start: for a clip from 1 to 2, a step
            // from 0.9 to 1.1 becomes 0 to 0.1.
            Clip.Progress(clip, Math.Max(clip.StartTime, from) - clip.StartTime, Math.Min(clip.EndTime, to) - clip.StartTime);
            // A clip shorter than the step begins, moves and ends within one pass. It is not among
            // those that go on, but still counts as a change.
            if (to >= clip.EndTime)
            {
                Clip.End(clip);
                changed = true;
                continue;
            }
            (first, last) = (first < 0 ? i : first, i);
        }
        return changed;
    }

    static void ChangeClip(TrackContext context, int first, int last, float time)
    {
        var clips = context.ClipContexts;
        // Stays empty when no clip runs, which tells the track that nothing is in force: no
        // behaviours, and weights of zero.
        var change = new ClipChange();
        if (last >= 0 && last == first)
        {
            change = new ClipChange(clips[last].Behaviour, 1f, null, 0f);
        }
        else if (last >= 0)
        {
            // Blends the last clip with the one before it in the array. If that ends at 2, the
            // last starts at 1 and the time is 1.25, the weights are 0.75 and 0.25.
            var weight = CalculateWeight(clips[last - 1], clips[last], time);
            change = new ClipChange(clips[last - 1].Behaviour, 1f - weight, clips[last].Behaviour, weight);
        }
        Hooks.Call(context.Behaviour, change, static (b, c) => b.OnChangeClip(c.From, c.FromWeight, c.To, c.ToWeight));
    }

    /// <summary>
    /// Bundles four values into the single argument that Hooks.Call can pass. A behaviour in it may
    /// be null although its clip runs, when that clip has no template.
    /// </summary>
    readonly record struct ClipChange(ClipBehaviour? From, float FromWeight, ClipBehaviour? To, float ToWeight);
}
