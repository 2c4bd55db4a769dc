/*
 * Answers who works in a facility or fishing spot by scanning Slots, and serves the IAssignData
 * members from the same record. Nothing is cached here, so a change to a slot's UserCharaId shows
 * at the next call.
 */
namespace Mewkin2.Net;

public partial interface IUserFacility
{
    int IAssignData.AssignCount => Facility.AssignCount;
    Facility.SlotInfo[] IAssignData.GetSlotInfo() => Facility.GetSlotInfo();
    /// <summary>
    /// The slot must implement both interfaces, or the cast throws; null passes through.
    /// UserFacility may add a slot to answer this, so the call can change the record.
    /// </summary>
    IAssignSlotData? IAssignData.GetAssignEmptySlotHead() => (IAssignSlotData?)GetEmptySlotHead();
    bool IAssignData.IsFacilityWorking => IsWorking;

    /// <summary>The slot in which this Mewkin works.</summary>
    IUserFacilitySlot? GetSlot(UserChara? chara)
    {
        if (chara is null)
            return null;
        foreach (var slot in Slots ?? [])
            if (slot is { IsAssignedMewkin: true } && slot.UserCharaId == chara.UserCharaId)
                return slot;
        return null;
    }

    bool IsFullSlot => GetEmptySlotCount() == 0;

    /// <summary>
    /// With three slots of which one is taken, two are empty and this gives 1.
    /// </summary>
    int GetAssignedSlotCount() => (Slots?.Length ?? 0) - GetEmptySlotCount();

    int GetEmptySlotCount()
    {
        var count = 0;
        foreach (var slot in Slots ?? [])
            if (slot is { IsAssignedMewkin: false })
                count++;
        return count;
    }

    /// <summary>The Mewkins of the slots, as far as they are on the field.</summary>
    IPlayerMewkin[] GetWorkers()
    {
        var mewkins = ServiceLocator<IFieldMewkins>.Instance;
        var workers = new List<IPlayerMewkin>();
        foreach (var slot in Slots ?? [])
            if (slot is { IsAssignedMewkin: true } && mewkins?.GetPlayerMewkinById(slot.UserCharaId!) is { } mewkin)
                workers.Add(mewkin);
        return [.. workers];
    }
}
