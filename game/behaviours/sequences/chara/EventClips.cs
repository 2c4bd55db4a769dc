/*
 * Moves or turns a character step by step over the length of a clip. The track finds a blackboard
 * in OnCreate and takes the character under Self from it; its clips copy that character in their
 * own OnCreate, so the track has to be created first. EventClip then drives its subclasses: Begin
 * notes start and goal, Move gets the share of the way, End settles the result. Clips read their
 * holder from the sequence's own blackboard, even when the character is somebody else. OnRest
 * drops the references in track and clip.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Chara;

/// <summary>Its clips move and turn a character. The kinds of tracks differ in whose character that is.</summary>
public abstract class EventClipTrackBase : TrackBehaviour
{
    [field: NotSaved] public Blackboard? Blackboard { get; set; }
    [field: NotSaved] public CharaBase? TargetChara { get; set; }

    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
    {
        // Needs a CharaSequence whose scripting context is already there. With no blackboard
        // TargetChara stays null, and the clips of this track then do nothing.
        Blackboard = GetBlackboard(((CharaSequence)sequence!).VisualScriptingContext!);
        TargetChara = Blackboard?.Get<CharaBase>(BlackboardKey.Self);
    }

    public override void OnRest() => (Blackboard, TargetChara) = (null, null);

    protected abstract Blackboard? GetBlackboard(Vorneth.VisualScripting.Context context);

    /// <summary>What somebody else's own script knows.</summary>
    protected static Blackboard? BlackboardOf(CharaBase? chara) => chara.OrNull()?.Get<AIRunner>()?.Peek()?.Blackboard;
}

[Name("EventClipTrack"), ParentBehaviour(typeof(CharaSequence)), ChildBehaviour(typeof(EventClip))]
public sealed class SelfEventClipTrack : EventClipTrackBase
{
    protected override Blackboard GetBlackboard(Vorneth.VisualScripting.Context context) => context.Blackboard;
}

[Name("お客/EventClipTrack"), ParentBehaviour(typeof(CharaSequence)), ChildBehaviour(typeof(EventClip))]
public sealed class CustomerEventClipTrack : EventClipTrackBase
{
    /// <summary>
    /// The customer isn't taken straight from the transaction but through the Self of its own
    /// script's blackboard. A customer whose AIRunner has nothing to peek at therefore gives no
    /// target.
    /// </summary>
    protected override Blackboard? GetBlackboard(Vorneth.VisualScripting.Context context)
        => BlackboardOf(context.Blackboard.Get<WorkTransaction>(BlackboardKey.Transaction)?.Customer);
}

[Name("キャラスロット/EventClipTrack"), ParentBehaviour(typeof(CharaSequence)), ChildBehaviour(typeof(EventClip))]
public sealed class SlotCharaEventClipTrack : EventClipTrackBase
{
    [Saved] int slotId;

    public int SlotId { get => slotId; set => slotId = value; }

    protected override Blackboard? GetBlackboard(Vorneth.VisualScripting.Context context)
        => BlackboardOf(context.Blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder)?.GetCharaBySlot(slotId));
}

/// <summary>Moves or turns the track's character. Its settings may come from the blackboard of the sequence.</summary>
public abstract class EventClip : ClipBehaviour, IParameterHolder, IParameterUser
{
    [Saved] OverridableEntry[]? m_Overridables;

    /// <summary>Since the clip began; each step uses the share of the step before.</summary>
    float m_Time;

    /// <summary>
    /// A list that is still null is replaced by an empty one on the first read and kept.
    /// </summary>
    public OverridableEntry[] Overridables { get => m_Overridables ??= []; set => m_Overridables = value; }
    [field: NotSaved] public Blackboard? Blackboard { get; private set; }
    [field: NotSaved] public CharaBase? TargetChara { get; private set; }
    public IParameterHolder Param => this;

    protected IPlayableHolder? Holder => Blackboard?.Get<IPlayableHolder>(BlackboardKey.PlayableHolder);

    float Duration => EndTime - StartTime;

    protected abstract void Begin(CharaBase chara);

    /// <param name="share">Of the way, from 0 to 1.</param>
    protected abstract void Move(CharaBase chara, float share);

    /// <summary>Exactly where it was to get to.</summary>
    protected abstract void End(CharaBase chara);

    /// <summary>
    /// The cast demands an EventClipTrackBase as parent. The character comes from the track, the
    /// blackboard from the sequence, and the two may belong to different characters.
    /// </summary>
    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence, TrackBehaviour? track)
    {
        TargetChara = ((EventClipTrackBase)track!).TargetChara;
        Blackboard = ((CharaSequence)sequence!).VisualScriptingContext!.Blackboard;
    }

    public override void OnRest() => (Blackboard, TargetChara) = (null, null);

    /// <summary>
    /// The time goes back to zero before Begin, so a clip that is played again starts from the
    /// beginning of the way.
    /// </summary>
    public sealed override void OnBegin()
    {
        m_Time = 0f;
        if (TargetChara.IsAlive())
            Begin(TargetChara);
    }

    public sealed override void OnProgress(float fromTime, float toTime)
    {
        // m_Time grows only after the move. A clip of 2 seconds in steps of 0.5 gets the shares 0,
        // 0.25, 0.5 and 0.75; the full way is left to End. A clip without length gets 1 at once,
        // which also avoids dividing by zero.
        if (TargetChara.IsAlive())
            Move(TargetChara, Duration > 0f ? Math.Clamp(m_Time / Duration, 0f, 1f) : 1f);
        m_Time += toTime - fromTime;
    }

    public sealed override void OnEnd()
    {
        if (TargetChara.IsAlive())
            End(TargetChara);
    }
}
