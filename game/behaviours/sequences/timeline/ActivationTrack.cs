/*
 * Switches a bound object on and off by keys on a timeline. The track resolves the object in
 * OnCreate and gives it its default state; the keys then act on the track's Target when they fire.
 * TimelineKey<T> joins the two: it keeps the track it was created under and passes it to Fire.
 * Other timeline tracks build their keys on it as well.
 */
using Vorneth.Sequences;

namespace Mewkin2.Sequences.Timeline;

/// <summary>A key with a name for whoever looks at the timeline.</summary>
public abstract class TimelineKeyBase : KeyBehaviour;

/// <summary>A key that belongs to one kind of track; under another one it does nothing.</summary>
public abstract class TimelineKey<T> : TimelineKeyBase where T : TrackBehaviour
{
    protected T? Track { get; private set; }

    /// <summary>
    /// A track of another type becomes null here, which is what OnFire tests. Both methods are
    /// sealed, so a subclass supplies only Fire and can't skip the test.
    /// </summary>
    public sealed override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track)
        => Track = track as T;

    public sealed override void OnFire()
    {
        if (Track is { } track)
            Fire(track);
    }

    protected abstract void Fire(T track);
}

/// <summary>Switches an object on and off.</summary>
[Name("ActivationTrack"), ParentBehaviour(typeof(TimelineSequence))]
[ChildBehaviour(typeof(TimelineActiveKey)), ChildBehaviour(typeof(TimelineDeactiveKey)), ChildBehaviour(typeof(TimelineToggleKey))]
public sealed class TimelineActivationTrack : TrackBehaviour
{
    [Saved, Binding(typeof(SceneObject)), Convert] Binding sceneObjectBinding;
    [Saved] bool defaultValue;

    public Binding SceneObjectBinding { get => sceneObjectBinding; set => sceneObjectBinding = value; }
    public bool DefaultValue { get => defaultValue; set => defaultValue = value; }
    [field: NotSaved] public SceneObject? Target { get; set; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
    {
        Target = resolver.Resolve<SceneObject>(sceneObjectBinding);
        // Applied at creation, so this state holds until the first key fires.
        Target.SetActiveCheck(defaultValue);
    }
}

[Name("Active")]
public sealed class TimelineActiveKey : TimelineKey<TimelineActivationTrack>
{
    protected override void Fire(TimelineActivationTrack track) => track.Target.SetActiveCheck(true);
}

[Name("Deactive")]
public sealed class TimelineDeactiveKey : TimelineKey<TimelineActivationTrack>
{
    protected override void Fire(TimelineActivationTrack track) => track.Target.SetActiveCheck(false);
}

[Name("Toggle")]
public sealed class TimelineToggleKey : TimelineKey<TimelineActivationTrack>
{
    protected override void Fire(TimelineActivationTrack track)
    {
        // Goes by the object's present state, not by the last key: if something else has switched
        // it off, the toggle switches it on. A missing or gone object is left alone.
        if (track.Target is { IsGone: false } target)
            target.SetActive(!target.ActiveSelf);
    }
}
