namespace Mewkin2.Net;

/// <summary>A place where a Mewkin works, in a facility or at a fishing spot.</summary>
public interface IUserFacilitySlot
{
    string UserFacilityId { get; }
    string? UserFacilitySlotId { get; }
    int FacilitySlotIndex { get; }
    int CharaParamCategory { get; }
    string? UserCharaId { get; }
    bool IsWorking { get; }
    bool IsAssignedMewkin => !string.IsNullOrEmpty(UserCharaId);
    void ResetMewkinCache();
}
