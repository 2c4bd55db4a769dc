/*
 * Conditions that tell whether a facility's work, or the fishing in one slot, ends within a given
 * number of seconds. Both compare an end time with the server's current Unix time and count a
 * facility that isn't working as ended. The seconds are resolved once in OnInitialize, while the
 * end time and the clock are read at each check.
 */
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Facility;

[UniversalCondition(PathPrefix.Facility + "仕事の終わりが近いかどうか"), Desc("仕事の終わりまで、指定の秒数以内かどうか")]
public sealed class IsFacilityEndTime : FacilityConditionParam
{
    [Slot("Time"), Desc("秒数")] public int time;

    public override IUniversalCondition Derive() => new IsFacilityEndTimeImpl();
}

/// <summary>Idle houses have come to their end.</summary>
public sealed class IsFacilityEndTimeImpl : FacilityCondition<IsFacilityEndTime>
{
    ParameterBinding<int> m_Time = "Time";
    int time;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Kept for all later checks, so a change of the bound value shows only after the next
        // initialization.
        time = m_Time.Resolve(this);
    }

    /// <summary>
    /// With an end at 1000 and 60 seconds, the answer is false at 939 (61 left) and true from 940
    /// on. Past the end the difference is negative, which also gives true for 0 seconds or more.
    /// </summary>
    protected override bool GetCondition()
        => Facility is not { IsWorking: true, Data: { } data } || data.EndAt - ServerDataManager.I.Time.CurrentUnixTime <= time;
}

[UniversalCondition(PathPrefix.Facility + "釣りの終わりが近いかどうか"), Desc("自分のスロットの釣りの終わりまで、指定の秒数以内かどうか")]
public sealed class IsFishingEndTime : FacilityConditionParam
{
    [ConstSlot] public Overridable<int> Slot = Overridable.Const(BlackboardKey.Slot);

    [Slot("Time"), Desc("秒数")] public int time;

    public override IUniversalCondition Derive() => new IsFishingEndTimeImpl();
}

public sealed class IsFishingEndTimeImpl : FacilityCondition<IsFishingEndTime>
{
    ParameterBinding<int> m_Time = "Time";
    BlackboardAccessor<int> m_Slot;
    int time;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The accessor has to be attached before GetCondition reads the slot through it.
        m_Slot.Attach(Param.Slot);
        time = m_Time.Resolve(this);
    }

    protected override bool GetCondition()
    {
        if (Facility is not { IsWorking: true, Data: { } data })
            return true;
        // A working facility with no creation in this slot gives false, unlike an idle one, which
        // has given true above.
        return data.GetCreation(m_Slot.Get(this)) is { } creation
            && creation.CreationEndAt - ServerDataManager.I.Time.CurrentUnixTime <= time;
    }
}
