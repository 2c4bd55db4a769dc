/*
 * Runs action steps and animation clips for a sequence that belongs to an object instead of a
 * character. The animation track asks the playable holder on the sequence's blackboard for the
 * animator with the saved number, and remembers the animator's owner as its target until OnRest.
 */
using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2.Sequences.Object;

/// <summary>Steps of the object itself.</summary>
[Name("ActionTrack"), ParentBehaviour(typeof(ObjectSequence)), ChildBehaviour(typeof(UniversalActionKey))]
public sealed class UniversalSelfActionTrack : UniversalActionTrackBase;

public abstract class ObjectAnimationTrackBase : PlayableAnimationTrackBase
{
    [field: NotSaved] public SceneObject? TargetObject { get; set; }
    protected ObjectSequence ObjectSequence => (ObjectSequence)PlayableSequence;

    /// <summary>
    /// The target is derived from the animator, so without an animator there is no target either.
    /// </summary>
    protected sealed override Animator? InitAndGetAnimator()
    {
        var animator = GetAnimator();
        TargetObject = animator?.Owner;
        return animator;
    }

    protected abstract Animator? GetAnimator();

    public override void OnRest()
    {
        base.OnRest();
        TargetObject = null;
    }
}

[Name("AnimationTrack"), ParentBehaviour(typeof(ObjectSequence))]
[ChildBehaviour(typeof(ObjectAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class ObjectSelfAnimationTrack : ObjectAnimationTrackBase
{
    [field: Saved] public int TargetId { get; set; }

    /// <summary>
    /// The holder has to be on the blackboard by now; a missing one throws here.
    /// </summary>
    protected override Animator? GetAnimator()
        => ObjectSequence.VisualScriptingContext!.Blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder)!.GetAnimator(TargetId);
}

[Name("クリップ再生")]
public sealed class ObjectAnimationClip : PlayableAnimationClipBase;
