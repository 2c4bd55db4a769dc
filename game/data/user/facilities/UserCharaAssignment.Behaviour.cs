/*
 * Lets a fishing place serve as a work slot and as an assignment slot, both views reading the same
 * fields. The Mewkin itself is found through a MewkinLink by the current UserCharaId.
 */
namespace Mewkin2.Net;

public partial class UserCharaAssignment : IUserFacilitySlot, IAssignSlotData
{
    /// <summary>
    /// Must not be readonly: Get stores what it found in this struct, and a readonly field would
    /// have it write to a copy.
    /// </summary>
    MewkinLink mewkin;

    public UserCharaAssignment() { }

    public UserCharaAssignment(IUserFacility spot, int index)
    {
        UserAssignmentObjectId = spot.UserFacilityId;
        SlotIndex = index;
    }

    /// <summary>A copy to plan with, in which nobody works yet.</summary>
    public UserCharaAssignment(IUserFacility spot, IUserFacilitySlot? slot)
    {
        if (slot is null)
            return;
        // UserCharaId is carried over but IsWorking is not, so the copy keeps its Mewkin and
        // counts as idle.
        UserAssignmentObjectId = spot.UserFacilityId;
        UserCharaAssignmentId = slot.UserFacilitySlotId;
        SlotIndex = slot.FacilitySlotIndex;
        UserCharaId = slot.UserCharaId;
    }

    string IUserFacilitySlot.UserFacilityId => UserAssignmentObjectId;
    string? IUserFacilitySlot.UserFacilitySlotId => UserCharaAssignmentId;
    int IUserFacilitySlot.FacilitySlotIndex => SlotIndex;
    int IUserFacilitySlot.CharaParamCategory => (int)CharaParam.COOK;
    string? IUserFacilitySlot.UserCharaId => UserCharaId;
    bool IUserFacilitySlot.IsWorking => IsWorking;

    string? IAssignSlotData.AssignUserCharaId => UserCharaId;
    int IAssignSlotData.AssignSlotIndex => SlotIndex;

    public IPlayerMewkin? Mewkin => mewkin.Get(UserCharaId);

    public void ResetMewkinCache() => mewkin.Reset();

    /// <summary>
    /// The link needs no reset here, since Get compares the remembered Mewkin's id with the new
    /// one.
    /// </summary>
    public void SetUserCharaId(string? userCharaId) => UserCharaId = userCharaId;

    /// <summary>Places that the client added have no id yet; those compare by their number.</summary>
    public bool IsEqual(IAssignSlotData? other) => other is UserCharaAssignment slot
        && (!string.IsNullOrEmpty(UserCharaAssignmentId) && UserCharaAssignmentId == slot.UserCharaAssignmentId
            || UserAssignmentObjectId == slot.UserAssignmentObjectId && SlotIndex == slot.SlotIndex);
}
