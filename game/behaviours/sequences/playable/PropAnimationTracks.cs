/*
 * Animates things around the character of a sequence: a farm animal, a partner in a talk, a held
 * object or a part of the facility. The base class hands the sequence's blackboard to
 * FindAnimator, and each track walks from there to one animator by its saved number or joint.
 * Where that walk ends in null, the track has no animator. The clip types add nothing to their
 * base; each track names its own one as an allowed child.
 */
using Engine.Animation;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Playable;

/// <summary>Animates something that the character of the sequence has to do with.</summary>
public abstract class PropAnimationTrack : PlayableAnimationTrackBase
{
    /// <summary>
    /// Works only under a CharaSequence whose scripting context is set. Unlike the character
    /// tracks, it keeps no target beside the animator.
    /// </summary>
    protected sealed override Animator? InitAndGetAnimator()
        => FindAnimator(((CharaSequence)PlayableSequence).VisualScriptingContext!.Blackboard);

    protected abstract Animator? FindAnimator(Blackboard blackboard);
}

[Name("クリップ再生")]
public sealed class AnimalAnimationClip : PlayableAnimationClipBase;

[Name("動物/AnimationTrack"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(AnimalAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class AnimalAnimationTrack : PropAnimationTrack
{
    [Saved] int slotId;

    public int SlotId { get => slotId; set => slotId = value; }

    /// <summary>
    /// A facility that isn't an AnimalFarm fails the cast and ends in null, as does a slot without
    /// an animal. The animator is searched for from the animal's owner.
    /// </summary>
    protected override Animator? FindAnimator(Blackboard blackboard)
        => (blackboard.Get<FacilityPlayable>(BlackboardKey.PlayableHolder)?.Facility as AnimalFarm)?.GetAnimal(slotId)?.Owner.Find<Animator>();
}

[Name("クリップ再生")]
public sealed class CommunicationAnimationClip : PlayableAnimationClipBase;

/// <summary>Somebody whom the character talks with.</summary>
[Name("コミュニケーション/AnimationTrack"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(CommunicationAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class CommunicationAnimationTrack : PropAnimationTrack
{
    [field: Saved] public int Slot { get; set; }

    /// <summary>
    /// The slot is counted in the deco where the talk takes place, not in the holder of the
    /// sequence. A character that isn't a MewkinBase, or has no talk going on, gives null.
    /// </summary>
    protected override Animator? FindAnimator(Blackboard blackboard)
        => (blackboard.Get<CharaBase>(BlackboardKey.Self) as MewkinBase)?.StateCommunication?.Deco?.Playable?.GetCharaBySlot(Slot)?.Animator;
}

[Name("クリップ再生")]
public sealed class HoldObjectAnimationClip : PlayableAnimationClipBase;

[Name("持ち物/AnimationTrack"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(HoldObjectAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class HoldObjectAnimationTrack : PropAnimationTrack
{
    [Saved] CharaBase.JointType jointType;

    public CharaBase.JointType JointType { get => jointType; set => jointType = value; }

    /// <summary>
    /// Self has to be on the blackboard, while an empty joint just gives null. Inactive animators
    /// are searched too, so a held object that is switched off can still be found.
    /// </summary>
    protected override Animator? FindAnimator(Blackboard blackboard)
        => blackboard.Get<CharaBase>(BlackboardKey.Self)!.FindHoldingObject(jointType)?.Owner.Find<Animator>(inactive: true);
}

[Name("クリップ再生")]
public sealed class PlayableTargetAnimationClip : PlayableAnimationClipBase;

[Name("施設・デコ/AnimationTrack"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(PlayableTargetAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class PlayableTargetAnimationTrack : PropAnimationTrack
{
    [Saved] int targetId;

    public int TargetId { get => targetId; set => targetId = value; }

    /// <summary>
    /// The holder is required here as well; the saved number tells it which of its animators is
    /// meant.
    /// </summary>
    protected override Animator? FindAnimator(Blackboard blackboard)
        => blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder)!.GetAnimator(targetId);
}
