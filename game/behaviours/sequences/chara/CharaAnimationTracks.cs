/*
 * Plays animation clips on a character that the sequence's blackboard leads to: its own, the
 * customer of a transaction, or the one in a numbered slot. The base track looks the character up
 * when its animator is asked for and keeps it in TargetChara until OnRest. While the track
 * progresses it tells the character's model whether a blend is under way, and OnStop takes that
 * back. A clip reads TargetChara from its track when it ends, to hand the animated movement over
 * to the character.
 */
using Engine.Animation;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Chara;

/// <summary>Animates a whole character, and keeps its face from acting on its own meanwhile.</summary>
public abstract class PlayableCharaAnimationTrackBase : PlayableAnimationTrackBase
{
    [field: NotSaved] public CharaBase? TargetChara { get; set; }
    protected CharaSequence CharaSequence => (CharaSequence)PlayableSequence;

    /// <summary>
    /// Stores the character first and takes the animator from it, so the two belong together. A
    /// null or gone character gives a null animator.
    /// </summary>
    protected sealed override Animator? InitAndGetAnimator()
    {
        TargetChara = GetChara(CharaSequence.VisualScriptingContext!.Blackboard);
        return TargetChara.OrNull()?.Animator;
    }

    /// <summary>None when nobody has that part; the rest of the show goes on.</summary>
    protected abstract CharaBase? GetChara(Blackboard blackboard);

    public override void OnRest()
    {
        base.OnRest();
        TargetChara = null;
    }

    public override void OnProgress(float fromTime, float toTime)
    {
        base.OnProgress(fromTime, toTime);
        // A weight of 0.5 counts as blending; a weight of 0 or 1 doesn't, unless two clips are
        // blending into each other. The flag is worked out anew at each step.
        if (TargetChara.IsAlive())
            TargetChara.Model.IsSequenceBlend = CurrentWeight is > 0.001f and < 0.999f || IsClipBlending;
    }

    /// <summary>
    /// A stop in the middle of a blend would otherwise leave the flag at true, as no further
    /// OnProgress comes to work it out.
    /// </summary>
    public override void OnStop()
    {
        base.OnStop();
        if (TargetChara.IsAlive())
            TargetChara.Model.IsSequenceBlend = false;
    }
}

/// <summary>May leave the character where the animation has taken it.</summary>
[Name("クリップ再生")]
public sealed class PlayableCharaAnimationClip : PlayableAnimationClipBase
{
    [Saved] bool isApplyMove;
    [Saved] bool isStayHoldObjects;
    PlayableCharaAnimationTrackBase? charaAnimationTrack;

    public bool IsApplyMove { get => isApplyMove; set => isApplyMove = value; }

    /// <summary>What it holds doesn't move along then.</summary>
    public bool IsStayHoldObjects { get => isStayHoldObjects; set => isStayHoldObjects = value; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track)
    {
        base.OnCreate(resolver, sequence, track);
        // Null under another kind of track; OnEnd then moves nobody.
        charaAnimationTrack = track as PlayableCharaAnimationTrackBase;
    }

    public override void OnEnd()
    {
        // Done ahead of base.OnEnd, before the base class closes the clip. TargetChara is read
        // only now, because the track may not have found its character yet when the clip was
        // created.
        if (isApplyMove && charaAnimationTrack?.TargetChara is { } chara && chara.IsAlive())
            chara.ApplyAnimationMoveValue(isStayHoldObjects);
        base.OnEnd();
    }
}

[Name("AnimationTrack"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(PlayableCharaAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class PlayableSelfAnimationTrack : PlayableCharaAnimationTrackBase
{
    protected override CharaBase? GetChara(Blackboard blackboard) => blackboard.Get<CharaBase>(BlackboardKey.Self);
}

[Name("お客/Animation"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(PlayableCharaAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class PlayableCustomerAnimationTrack : PlayableCharaAnimationTrackBase
{
    protected override CharaBase? GetChara(Blackboard blackboard) => blackboard.Get<WorkTransaction>(BlackboardKey.Transaction)?.Customer;
}

[Name("キャラスロット/Animation"), ParentBehaviour(typeof(CharaSequence))]
[ChildBehaviour(typeof(PlayableCharaAnimationClip)), ChildBehaviour(typeof(PlayableAnimatorBlendClip))]
public sealed class PlayableSlotCharaAnimationTrack : PlayableCharaAnimationTrackBase
{
    [Saved] int slotId;

    public int SlotId { get => slotId; set => slotId = value; }

    protected override CharaBase? GetChara(Blackboard blackboard)
        => blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder)?.GetCharaBySlot(slotId);
}
