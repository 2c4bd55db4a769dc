using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.Sequences.Chara;

/// <summary>Steps of the character itself.</summary>
[Name("ActionTrack"), ParentBehaviour(typeof(CharaSequence)), ChildBehaviour(typeof(UniversalActionKey))]
public sealed class UniversalSelfActionTrack : UniversalActionTrackBase;

/// <summary>
/// Steps in the script of somebody else, the one that runs when the sequence is prepared.
/// Where nobody has that part, the rest of the show goes on.
/// </summary>
public abstract class OtherCharaActionTrack : UniversalActionTrackBase
{
    public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence)
    {
        base.OnCreate(resolver, sequence);
        Context = FindChara(Context!.Blackboard).OrNull()?.Get<AIRunner>()?.Peek()?.Context;
    }

    protected abstract CharaBase? FindChara(Blackboard blackboard);
}

[Name("お客/ActionTrack"), ParentBehaviour(typeof(CharaSequence)), ChildBehaviour(typeof(UniversalActionKey))]
public sealed class UniversalCustomerActionTrack : OtherCharaActionTrack
{
    protected override CharaBase? FindChara(Blackboard blackboard) => blackboard.Get<WorkTransaction>(BlackboardKey.Transaction)?.Customer;
}

[Name("キャラスロット/ActionTrack"), ParentBehaviour(typeof(CharaSequence)), ChildBehaviour(typeof(UniversalActionKey))]
public sealed class UniversalSlotCharaActionTrack : OtherCharaActionTrack
{
    [Saved] int slotId;

    public int SlotId { get => slotId; set => slotId = value; }

    protected override CharaBase? FindChara(Blackboard blackboard)
        => blackboard.Get<IPlayableHolder>(BlackboardKey.PlayableHolder)?.GetCharaBySlot(slotId);
}
