/*
 * Stores a moment as a frame with a behaviour template, and turns it into a KeyContext timed in
 * seconds, which Track.Progress hands back to Fire when a step passes over it.
 */
using System.Collections;

namespace Vorneth.Sequences;

/// <summary>Something that happens at one frame.</summary>
[Serializable]
public sealed class Key
{
    [Saved] int frame;
    [Saved] KeyBehaviour? behaviourTemplate;

    public Key() { }

    public Key(int frame, KeyBehaviour? behaviour) => (this.frame, behaviourTemplate) = (frame, behaviour);

    public int Frame => frame;
    public KeyBehaviour? BehaviourTemplate => behaviourTemplate;
    public bool IsLoaded => behaviourTemplate is null or { IsLoaded: true };

    public IEnumerator Load()
    {
        if (behaviourTemplate is { IsLoaded: false })
            yield return behaviourTemplate.OnLoad();
    }

    public T? GetBehaviour<T>() where T : class => behaviourTemplate as T;

    /// <summary>
    /// Frame 15 at 30 frames a second gives a time of 0.5 seconds.
    /// </summary>
    public KeyContext CreateContext(IDirector? director, SequenceBehaviour? sequence, TrackBehaviour? track, float frameRate)
        => new(director, sequence, track, frame / frameRate, behaviourTemplate);

    public static void Fire(KeyContext context) => Hooks.Call(context.Behaviour, static b => b.OnFire());
}
