/*
 * Presents the stored fields of a built facility as an IUserFacility and manages its free slots.
 * FacilityRecord supplies the cached runs and recipes, looked up by GetKey.
 */
namespace Mewkin2.Net;

public partial class UserFacility : FacilityRecord, IUserFacility
{
    string IUserFacility.UserFacilityId => UserFacilityId;
    int IUserFacility.FacilityId => FacilityId;
    int IUserFacility.AreaId => AreaId;
    /// <summary>
    /// The skin comes from the linked master, not from this record's own SkinId field.
    /// </summary>
    int IUserFacility.SkinId => Facility.SkinId;
    IUserFacilitySlot[]? IUserFacility.Slots => Slots;
    IAssignSlotData[]? IAssignData.AssignSlots => Slots;
    int IUserFacility.CreationCount => CreationCount;
    int IUserFacility.Level => Level;
    public TypeOfIFacility TypeOfIFacility => TypeOfIFacility.Facility;

    public override string GetKey() => UserFacilityId;

    /// <summary>The first free slot. While the facility has fewer slots than it offers, a new one is added.</summary>
    public IUserFacilitySlot? GetEmptySlotHead()
    {
        var slots = Slots ?? [];
        foreach (var slot in slots)
            if (slot is not null && string.IsNullOrEmpty(slot.UserCharaId))
                return slot;
        if (slots.Length >= Facility.AssignCount)
            return null;
        // The next index is the array's length, which relies on the slots standing in order from
        // 0. With two taken slots and an AssignCount of 3, the new one gets index 2.
        var added = new UserFacilitySlot(this, slots.Length);
        Slots = [.. slots, added];
        return added;
    }

    public IUserFacilitySlot[]? GetCopyUserFacilitySlots() => Slots is null ? null : Array.ConvertAll(Slots, slot => new UserFacilitySlot
    {
        UserFacilityId = UserFacilityId,
        UserFacilitySlotId = slot.UserFacilitySlotId,
        FacilitySlotIndex = slot.FacilitySlotIndex,
        UserCharaId = slot.UserCharaId,
        CharaParamCategory = slot.CharaParamCategory,
    });

    /// <summary>
    /// Decides how EndAt is reckoned: unfinished runs of 60 and 100 seconds started together end
    /// after 100 side by side, but after 160 in a row.
    /// </summary>
    public bool IsParallelCreation => (FacilityType)Facility.FacilityType is FacilityType.Farmland or FacilityType.AnimalFarm;
}
