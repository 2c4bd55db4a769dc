/*
 * Lets a decoration's script ask whether it was tapped. DecoCondition finds the decoration, and
 * IsTappedImpl uses a flag on its public blackboard, which it clears at the start and again with
 * each tap that it reports.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Deco;

/// <summary>A question of a decoration's own script.</summary>
public abstract class DecoConditionParam : UniversalConditionParam
{
    [ConstSlot] public Overridable<DecoPlayable> Deco = Overridable.Const(BlackboardKey.PlayableHolder);
}

/// <inheritdoc/>
public abstract class DecoCondition<T> : UniversalCondition<T> where T : DecoConditionParam
{
    BlackboardAccessor<PlayableHolder> m_Deco;

    /// <summary>
    /// Null if the holder is of another kind than DecoPlayable.
    /// </summary>
    protected DecoPlayable? Deco => m_Deco.Get(this) as DecoPlayable;

    protected override void OnInitialize() => m_Deco.Attach(Param.Deco.Path);
}

[UniversalCondition(PathPrefix.Deco + "タップされた"), Desc("タップごとに一度だけtrueになります")]
public sealed class IsTapped : DecoConditionParam
{
    public override IUniversalCondition Derive() => new IsTappedImpl();
}

/// <summary>Taps from before don't count.</summary>
public sealed class IsTappedImpl : DecoCondition<IsTapped>
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        Deco?.PublicBlackboard?.Set(BlackboardKey.Deco_Tap, false);
    }

    protected override bool GetCondition()
    {
        if (Deco?.PublicBlackboard is not { } board || !board.Get<bool>(BlackboardKey.Deco_Tap))
            return false;
        // Reading uses the tap up, so the next call gives false. As it is a flag and not a count,
        // two taps between two calls give one true, and of two conditions on the same board the
        // first to ask gets it.
        board.Set(BlackboardKey.Deco_Tap, false);
        return true;
    }
}
