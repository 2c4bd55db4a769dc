/*
 * Holds a clip's frame range and the behaviour that it plays. Load readies the behaviour,
 * CreateContext turns the frames into seconds for one director, and the static methods pass a
 * director's calls on to the behaviour in that context. Whether a clip has begun is kept in the
 * context and not in the clip.
 */
using System.Collections;

namespace Vorneth.Sequences;

/// <summary>What a track shows from one frame up to another.</summary>
[Serializable]
public sealed class Clip
{
    [Saved] int startFrame;
    [Saved] int endFrame;
    [Saved] ClipBehaviour? behaviourTemplate;

    public Clip() { }

    public Clip(int startFrame, int endFrame, ClipBehaviour? behaviour)
        => (this.startFrame, this.endFrame, behaviourTemplate) = (startFrame, endFrame, behaviour);

    public int StartFrame => startFrame;
    public int EndFrame => endFrame;
    public ClipBehaviour? BehaviourTemplate => behaviourTemplate;
    /// <summary>
    /// A clip without a behaviour has nothing to load and counts as loaded.
    /// </summary>
    public bool IsLoaded => behaviourTemplate is null or { IsLoaded: true };

    public IEnumerator Load()
    {
        // Hands out the behaviour's own enumerator, so whoever runs this one must run the nested
        // one too.
        if (behaviourTemplate is { IsLoaded: false })
            yield return behaviourTemplate.OnLoad();
    }

    public T? GetBehaviour<T>() where T : class => behaviourTemplate as T;

    /// <summary>
    /// At 60 frames a second, frames 30 to 90 become 0.5 to 1.5 seconds. The rate is a float, so
    /// fractions are kept.
    /// </summary>
    public ClipContext CreateContext(IDirector? director, SequenceBehaviour? sequence, TrackBehaviour? track, float frameRate)
        => new(director, sequence, track, startFrame / frameRate, endFrame / frameRate, behaviourTemplate);

    public static void Begin(ClipContext context)
    {
        if (context.IsStarted)
            return;
        // Set before the hook runs, so a Begin called from within OnBegin does nothing.
        context.IsStarted = true;
        Hooks.Call(context.Behaviour, static b => b.OnBegin());
    }

    public static void End(ClipContext context)
    {
        // OnEnd is called only after a Begin, and once for each.
        if (!context.IsStarted)
            return;
        context.IsStarted = false;
        Hooks.Call(context.Behaviour, static b => b.OnEnd());
    }

    /// <param name="time">Seconds since the clip's start.</param>
    public static void SetTime(ClipContext context, float time) => Hooks.Call(context.Behaviour, time, static (b, t) => b.OnSetTime(t));

    /// <summary>
    /// Like SetTime and Progress, it does not look at IsStarted, so the caller keeps the order.
    /// PlayableAnimationClipBase, for one, needs OnBegin before OnSetTime.
    /// </summary>
    public static void SetSpeed(ClipContext context, float speed) => Hooks.Call(context.Behaviour, speed, static (b, s) => b.OnSetSpeed(s));

    /// <summary>
    /// Both times travel in one tuple, because a static lambda can't capture them.
    /// </summary>
    public static void Progress(ClipContext context, float from, float to)
        => Hooks.Call(context.Behaviour, (from, to), static (b, span) => b.OnProgress(span.from, span.to));
}
