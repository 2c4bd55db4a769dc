/*
 * Lets one slot record serve both the facility code and the assignment code, through two
 * interfaces that read the same fields. The Mewkin is reached through a link that is given
 * UserCharaId at each read. A copy made for planning takes over the ids, place, ability and
 * Mewkin, but not IsWorking, which starts as false.
 */
namespace Mewkin2.Net;

public partial class UserFacilitySlot : IUserFacilitySlot, IAssignSlotData
{
    MewkinLink mewkin;

    public UserFacilitySlot() { }

    public UserFacilitySlot(UserFacility facility, int index)
    {
        UserFacilityId = facility.UserFacilityId;
        FacilitySlotIndex = index;
        // The index must lie within the facility's slot info, which decides the favoured ability.
        // The new slot has neither a server id nor a Mewkin.
        CharaParamCategory = (int)facility.Facility.GetSlotInfo()[index].ParamType;
    }

    /// <summary>A copy to plan with.</summary>
    public UserFacilitySlot(IUserFacilitySlot other)
    {
        (UserFacilityId, UserFacilitySlotId, FacilitySlotIndex) = (other.UserFacilityId, other.UserFacilitySlotId, other.FacilitySlotIndex);
        (UserCharaId, CharaParamCategory) = (other.UserCharaId, other.CharaParamCategory);
    }

    string IUserFacilitySlot.UserFacilityId => UserFacilityId;
    string? IUserFacilitySlot.UserFacilitySlotId => UserFacilitySlotId;
    int IUserFacilitySlot.FacilitySlotIndex => FacilitySlotIndex;
    int IUserFacilitySlot.CharaParamCategory => CharaParamCategory;
    string? IUserFacilitySlot.UserCharaId => UserCharaId;
    bool IUserFacilitySlot.IsWorking => IsWorking;

    string? IAssignSlotData.AssignUserCharaId => UserCharaId;
    int IAssignSlotData.AssignSlotIndex => FacilitySlotIndex;

    public IPlayerMewkin? Mewkin => mewkin.Get(UserCharaId);

    public void ResetMewkinCache() => mewkin.Reset();

    /// <summary>
    /// Changes only the id; the link receives the new one when Mewkin is next read.
    /// </summary>
    public void SetUserCharaId(string? userCharaId) => UserCharaId = userCharaId;

    /// <summary>Slots that the client added have no id yet; those compare by their place.</summary>
    public bool IsEqual(IAssignSlotData? other) => other is UserFacilitySlot slot
        && (!string.IsNullOrEmpty(UserFacilitySlotId) && UserFacilitySlotId == slot.UserFacilitySlotId
            || UserFacilityId == slot.UserFacilityId && FacilitySlotIndex == slot.FacilitySlotIndex);
}
