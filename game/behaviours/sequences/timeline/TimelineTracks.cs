/*
 * Sets up two kinds of timeline track: one runs steps against a scene object, the other plays
 * animation clips on an animator. Both store bindings instead of objects, and a resolver turns
 * these into live objects when a track is set up. The step track does this in OnCreate, where it
 * finds its target, fills a new blackboard and wraps that in the track's Context; TargetObject is
 * null until then.
 */
using Engine.Animation;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Timeline;

/// <summary>Steps on an object of the scene, in a context of their own.</summary>
[Name("ActionTrack"), ParentBehaviour(typeof(TimelineSequence)), ChildBehaviour(typeof(UniversalActionKey))]
public sealed class UniversalTimelineActionTrack : UniversalActionTrackBase
{
    /// <summary>An object that the steps find under a key.</summary>
    [Serializable]
    public sealed class ObjectData
    {
        public string Key = "";
        [Binding(typeof(SceneObject))] public Binding Target;
    }

    [Saved, Binding(typeof(SceneObject)), Convert] Binding sceneObjectBinding;
    [Saved] ObjectData[] objectData = [];

    public Binding SceneObjectBinding { get => sceneObjectBinding; set => sceneObjectBinding = value; }
    public ObjectData[] Objects { get => objectData; set => objectData = value; }

    [field: NotSaved] public SceneObject? TargetObject { get; private set; }

    /// <summary>
    /// Builds a new blackboard on each call, so nothing that steps wrote in an earlier context is
    /// carried over.
    /// </summary>
    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
    {
        TargetObject = resolver.Resolve<SceneObject>(sceneObjectBinding);
        var blackboard = new Blackboard();
        // The holder's key is set only when the target was found and has a BindingHolder.
        if (TargetObject?.Get<BindingHolder>() is { } holder)
            blackboard.Set(BlackboardKey.BindingHolder, holder);
        // These keys are set whatever Resolve gives, with no check in between.
        foreach (var data in objectData)
            blackboard.Set(data.Key, resolver.Resolve<SceneObject>(data.Target));
        Context = new Context(blackboard);
    }
}

[Name("AnimationTrack"), ParentBehaviour(typeof(TimelineSequence))]
[ChildBehaviour(typeof(TimelineAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class TimelineAnimationTrack : PlayableAnimationTrackBase
{
    [Saved, Binding(typeof(Animator)), Convert] Binding animatorBinding;

    public Binding AnimatorBinding { get => animatorBinding; set => animatorBinding = value; }

    /// <summary>
    /// The binding is resolved anew on each call, so a changed AnimatorBinding counts from the next
    /// call on.
    /// </summary>
    protected override Animator? InitAndGetAnimator() => BindingResolver.Resolve<Animator>(animatorBinding);
}

[Name("クリップ再生")]
public sealed class TimelineAnimationClip : PlayableAnimationClipBase;
