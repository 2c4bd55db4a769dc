/*
 * Lets a Mewkin eat the food of the decoration it plays with. OnPrepare attaches the accessor that
 * OnBegin then uses to go from the play state to the EatableObject and its EatSequence.
 */
using Mewkin2.VisualScripting.Chara;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.PlayDeco;

[UniversalAction(PathPrefix.PlayDeco + "食べる"), Desc("デコの食べ物を、その食べ方で食べます。")]
public sealed class EatDeco : CharaActionParam
{
    [ConstSlot] public Overridable<StatePlayDeco> StatePlayDecoParts = Overridable.Const(BlackboardKey.StatePlayDecoParts);

    public override IUniversalAction Derive() => new EatDecoImpl();
}

/// <summary>Where there is nothing to eat, it is over at once.</summary>
public sealed class EatDecoImpl : SequenceAction<EatDeco>
{
    BlackboardAccessor<StatePlayDeco> m_StatePlayDecoParts;

    protected override void OnPrepare(MewkinBase mewkin) => m_StatePlayDecoParts.Attach(Param.StatePlayDecoParts);

    protected override void OnBegin(MewkinBase mewkin)
    {
        // A missing link anywhere in the chain hands Play a null sequence. Play's result picks the
        // ending: true leaves it to WaitForEnd, false has to terminate here.
        if (Play(m_StatePlayDecoParts.Get(this)?.Playable.Owner.Find<EatableObject>()?.EatSequence, isLoop: false, clear: true))
            WaitForEnd();
        else
            Terminate();
    }
}
