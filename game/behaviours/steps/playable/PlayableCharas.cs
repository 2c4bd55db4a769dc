/*
 * Steps and conditions about a placed object and the characters in its slots.
 * InstantPlayableAction is the base for steps that act once on the holder and end in the same
 * update; door, prop and visibility steps build on it too. The character steps pass their result
 * on through the blackboard, where later steps read it. The conditions ask the holder, and give
 * false when it is missing or of another kind.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable;

/// <summary>Something at once with a placed object, also at a moment of a sequence.</summary>
public abstract class InstantPlayableAction<T> : PlayableAction<T>, ISequenceAction where T : PlayableActionParam
{
    void ISequenceAction.OnFire() => OnUpdate();

    /// <summary>
    /// Sealed, so that Act is the only thing a subclass decides.
    /// </summary>
    protected sealed override void OnUpdate()
    {
        // Without a holder the act is skipped but the step still ends, so a graph never stops
        // here. PlayableAnimatorAction keeps waiting in that case.
        if (Holder is { } holder)
            Act(holder);
        Terminate();
    }

    protected abstract void Act(IPlayableHolder holder);
}

[UniversalAction(PathPrefix.Playable + "キャラ/スロットのキャラを取得"), Desc("スロットのキャラを書き込みます。")]
public sealed class GetSlotChara : PlayableActionParam
{
    [Slot("Slot"), Desc("スロットの番号")] public int Slot;
    /// <summary>
    /// Read straight from Param by the Impl, not through a binding, since it names the place to
    /// write to and not a value.
    /// </summary>
    [Slot("Target"), Desc("書き込むキー"), BlackboardKey] public string Target = "";

    public override IUniversalAction Derive() => new GetSlotCharaImpl();
}

public sealed class GetSlotCharaImpl : InstantPlayableAction<GetSlotChara>
{
    ParameterBinding<int> m_Slot = "Slot";

    protected override void Act(IPlayableHolder holder)
    {
        // An empty slot removes the key, so that a character written by an earlier run isn't taken
        // for the present one.
        if (holder.GetCharaBySlot(m_Slot.Resolve(this)) is { } chara)
            Blackboard.Set(Param.Target, chara);
        else
            Blackboard.Remove(Param.Target);
    }
}

[UniversalAction(PathPrefix.Playable + "キャラ/スロットのキャラに切り替え"), Desc("以降のキャラのアクションが、スロットのキャラを動かします。")]
public sealed class Transfer : PlayableActionParam
{
    [Slot("Slot"), Desc("スロットの番号")] public int Slot;

    public override IUniversalAction Derive() => new TransferImpl();
}

public sealed class TransferImpl : InstantPlayableAction<Transfer>
{
    ParameterBinding<int> m_Slot = "Slot";

    /// <summary>
    /// Replaces the Self entry of the blackboard, so steps that look there afterwards get the
    /// slot's character. Nothing here puts the former entry back.
    /// </summary>
    protected override void Act(IPlayableHolder holder) => Blackboard.Set(BlackboardKey.Self, holder.GetCharaBySlot(m_Slot.Resolve(this)));
}

[UniversalAction(PathPrefix.Playable + "持ち物/時間が経ったら戻す"), Desc("指定の秒数の後、物を元の場所に戻します。")]
public sealed class RestoreNotHoldHoldingObject : PlayableActionParam
{
    [Slot("ObjectNo"), Desc("物の番号")] public int ObjectNo;
    [Slot("LifeTime"), Desc("秒数")] public float LifeTime;

    public override IUniversalAction Derive() => new RestoreNotHoldHoldingObjectImpl();
}

public sealed class RestoreNotHoldHoldingObjectImpl : InstantPlayableAction<RestoreNotHoldHoldingObject>
{
    ParameterBinding<int> m_ObjectNo = "ObjectNo";
    ParameterBinding<float> m_LifeTime = "LifeTime";

    /// <summary>
    /// Only sets the life time on the object and ends at once, without waiting for the seconds to
    /// pass. If there is no such object, nothing happens.
    /// </summary>
    protected override void Act(IPlayableHolder holder)
        => holder.GetHoldObject(m_ObjectNo.Resolve(this))?.SetLifeTime(m_LifeTime.Resolve(this));
}

[UniversalCondition(PathPrefix.Playable + "動作中かどうか"), Desc("デコ施設が動作中かどうか")]
public sealed class IsPlayable : PlayableConditionParam
{
    public override IUniversalCondition Derive() => new IsPlayableImpl();
}

public sealed class IsPlayableImpl : PlayableCondition<IsPlayable>
{
    /// <summary>
    /// IsPlayable is asked of PlayableHolder, not of the interface, so any other holder gives
    /// false.
    /// </summary>
    protected override bool GetCondition() => Holder is PlayableHolder { IsPlayable: true };
}

[UniversalCondition(PathPrefix.Playable + "パスのポイントが使用中かどうか"), Desc("パスのポイントを誰かが使っているかどうか")]
public sealed class ConditionMovePointUsedParam : PlayableConditionParam
{
    [Slot("PathId"), Desc("パスの番号")] public int PathId;
    [Slot("Point"), Desc("ポイント名")] public string Point = "";

    public override IUniversalCondition Derive() => new ConditionMovePointUsedImpl();
}

public sealed class ConditionMovePointUsedImpl : PlayableCondition<ConditionMovePointUsedParam>
{
    ParameterBinding<int> m_PathId = "PathId";
    ParameterBinding<string> m_Point = "Point";

    /// <summary>
    /// False without a path or without a point of that name. The "is var name" part always matches
    /// and is there to resolve the name once instead of for each point. If several points share the
    /// name, only the first one counts.
    /// </summary>
    protected override bool GetCondition()
        => (Holder as PlayableHolder)?.GetMovePath(m_PathId.Resolve(this)) is { } path && m_Point.Resolve(this) is var name
            && Array.Find(path.Points, point => point.LocatorName == name) is { IsUsed: true };
}

[UniversalCondition(PathPrefix.Playable + "屋根が見えているかどうか"), Desc("施設の屋根が閉じているかどうか")]
public sealed class IsDisplayedUpperNow : PlayableConditionParam
{
    public override IUniversalCondition Derive() => new IsDisplayedUpperNowImpl();
}

public sealed class IsDisplayedUpperNowImpl : PlayableCondition<IsDisplayedUpperNow>
{
    /// <summary>
    /// Only a FacilityPlayable has a roof to ask about; other holders give false.
    /// </summary>
    protected override bool GetCondition() => Holder is FacilityPlayable { Facility.WhetherDisplayUpperNow: true };
}
