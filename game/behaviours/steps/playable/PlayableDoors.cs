/*
 * A condition that tells whether a facility's door is open, and a step that opens or closes one.
 * Both reach the doors through the facility of a FacilityPlayable, and other holders, or
 * facilities without a door control, are passed over.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable.Object.Door;

[UniversalCondition(PathPrefix.Playable + "ドア/開いているかどうか"), Desc("施設のドアが開ききっているかどうか")]
public sealed class IsOpened : PlayableConditionParam
{
    [Slot("Index"), Desc("ドアの番号")] public int Index;

    public override IUniversalCondition Derive() => new IsOpenedImpl();
}

public sealed class IsOpenedImpl : PlayableCondition<IsOpened>
{
    ParameterBinding<int> m_Index = "Index";

    /// <summary>
    /// Without a door control the answer is false, the same as for a closed door.
    /// </summary>
    protected override bool GetCondition()
        => Holder is FacilityPlayable { Facility.m_doorControl: { } doors } && doors.IsOpened(m_Index.Resolve(this));
}

[UniversalAction(PathPrefix.Playable + "ドア/開閉"), Desc("施設のドアを開け閉めします。")]
public sealed class OpenClose : PlayableActionParam
{
    [Slot("Index"), Desc("ドアの番号")] public int Index;
    [Slot("IsOpen"), Desc("開ける")] public bool IsOpen;
    [Slot("IsReverse"), Desc("逆にする"), Advanced] public bool IsReverse;

    /// <summary>
    /// Shows the outcome after the reversal, not the two flags: with both set, it reads False.
    /// </summary>
    public override string GetReadableString() => $"{Index}: {IsOpen ^ IsReverse}";
    public override IUniversalAction Derive() => new OpenCloseImpl();
}

public sealed class OpenCloseImpl : InstantPlayableAction<OpenClose>
{
    ParameterBinding<int> m_Index = "Index";
    ParameterBinding<bool> m_IsOpen = "IsOpen";
    ParameterBinding<bool> m_IsReverse = "IsReverse";

    protected override void Act(IPlayableHolder holder)
    {
        if (holder is not FacilityPlayable { Facility: { m_doorControl: { } doors } facility })
            return;
        // Exclusive or: IsReverse flips IsOpen. Open with reverse closes the door, and neither
        // flag set closes it too; just one of them opens it.
        if (m_IsOpen.Resolve(this) ^ m_IsReverse.Resolve(this))
            doors.Open(m_Index.Resolve(this), null);
        else
            doors.Close(m_Index.Resolve(this), null);
        // Called after the door has been told to move, in both directions, so the facility works
        // from the new order.
        facility.OnUpdateOpenRate();
    }
}
