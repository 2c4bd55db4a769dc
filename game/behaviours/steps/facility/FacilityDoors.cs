/*
 * Opens and closes the doors of a house from a script, and asks whether one is in use. DoorAction
 * does the work for the three actions, which differ in what their IsOpen answers. It passes the
 * door's index and Self on to the house's door control and ends within the same call. In a
 * sequence OnFire takes the same way through OnUpdate.
 */
using Mewkin2.VisualScripting.PlayableChara;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.FacilityChara.Object.Door;

/// <summary>Something with a door of the house, which remembers for whom it was opened.</summary>
public abstract class DoorParam : FacilityCharaActionParam, IDoorStep
{
    [Slot("Index"), Desc("ドアの番号")] public int Index;

    public override string GetReadableString() => $"{Index}";
}

public abstract class DoorAction<T> : FacilityCharaAction<T> where T : DoorParam
{
    ParameterBinding<int> m_Index = "Index";

    protected abstract bool IsOpen { get; }

    protected sealed override void OnUpdate()
    {
        if (Facility is { m_doorControl: { } doors } facility)
        {
            // Self goes along in both cases, so the door control can tell for whom the door is
            // opened or closed.
            if (IsOpen)
                doors.Open(m_Index.Resolve(this), Self);
            else
                doors.Close(m_Index.Resolve(this), Self);
            // Called right after the change, so the house takes it in without waiting for another
            // update.
            facility.OnUpdateOpenRate();
        }
        // Also reached without a house or door control; the script then goes on with nothing done.
        Terminate();
    }
}

[UniversalAction(PathPrefix.FacilityChara + "ドア/開ける"), Desc("施設のドアを開けます。")]
public sealed class Open : DoorParam
{
    public override IUniversalAction Derive() => new OpenImpl();
}

public sealed class OpenImpl : DoorAction<Open>
{
    protected override bool IsOpen => true;
}

[UniversalAction(PathPrefix.FacilityChara + "ドア/閉める"), Desc("施設のドアを閉めます。")]
public sealed class Close : DoorParam
{
    public override IUniversalAction Derive() => new CloseImpl();
}

public sealed class CloseImpl : DoorAction<Close>
{
    protected override bool IsOpen => false;
}

[UniversalAction(PathPrefix.FacilityChara + "ドア/開閉"), Desc("施設のドアを開け閉めします。")]
public sealed class OpenClose : DoorParam
{
    [Slot("IsOpen"), Desc("開ける")] public bool IsOpen;
    [Slot("IsReverse"), Desc("逆にする"), Advanced] public bool IsReverse;

    public override IUniversalAction Derive() => new OpenCloseImpl();
}

public sealed class OpenCloseImpl : DoorAction<OpenClose>
{
    ParameterBinding<bool> m_IsOpen = "IsOpen";
    ParameterBinding<bool> m_IsReverse = "IsReverse";

    /// <summary>
    /// One of the two must be true, but not both: true and false opens, true and true closes, false
    /// and true opens. With IsReverse one value can so open one door and close another.
    /// </summary>
    protected override bool IsOpen => m_IsOpen.Resolve(this) ^ m_IsReverse.Resolve(this);
}

[UniversalCondition(PathPrefix.FacilityChara + "ドア/使用中かどうか"), Desc("施設のドアを他のキャラが使っているかどうか")]
public sealed class IsInUse : FacilityCharaConditionParam
{
    [Slot("Index"), Desc("ドアの番号")] public int Index;

    public override IUniversalCondition Derive() => new IsInUseImpl();
}

public sealed class IsInUseImpl : FacilityCharaCondition<IsInUse>
{
    ParameterBinding<int> m_Index = "Index";

    /// <summary>
    /// Self is passed along so that its own use can be told from that of others. Without a house or
    /// door control the result is null, which counts as not in use.
    /// </summary>
    protected override bool GetCondition() => Facility?.m_doorControl?.IsInUse(m_Index.Resolve(this), Self) == true;
}
