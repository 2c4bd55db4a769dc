/*
 * Presents the fishing spot as a facility, so that code written for facilities can show it, staff
 * it and collect from it. Most values come from the linked Facility, while the slots are the
 * record's own UserCharaAssignment array.
 */
namespace Mewkin2.Net;

public partial class UserFishing : FacilityRecord, IUserFacility
{
    public const int DummyMFacilityId = 9991;

    public string UserFacilityId => UserFishingId;
    public int FacilityId => FishingId;
    public int AreaId => Facility.AreaId;
    public int SkinId => 0;
    public IUserFacilitySlot[]? Slots => UserCharaAssignment;
    IAssignSlotData[]? IAssignData.AssignSlots => UserCharaAssignment;
    /// <summary>
    /// The level adds to the base count: a base of 2 at level 3 gives 5.
    /// </summary>
    public int CreationCount => Facility.CreationCount + Level;
    int IUserFacility.Level => Level;
    public TypeOfIFacility TypeOfIFacility => TypeOfIFacility.Fishing;
    public int AssetPrefixId => Facility.AssetPrefixId;

    public override string GetKey() => UserFishingId;

    /// <summary>
    /// The first free slot in array order. Null means that none is free or that there are no slots.
    /// </summary>
    public IUserFacilitySlot? GetEmptySlotHead() =>
        Array.Find(UserCharaAssignment ?? [], slot => string.IsNullOrEmpty(slot.UserCharaId));

    /// <summary>
    /// Builds new slot objects at each call, so that assigning a Mewkin to a copy leaves the
    /// record's array as it is. A missing array stays null and doesn't become an empty one.
    /// </summary>
    public IUserFacilitySlot[]? GetCopyUserFacilitySlots() => UserCharaAssignment is null
        ? null
        : Array.ConvertAll(UserCharaAssignment, slot => new UserCharaAssignment(this, slot));

    /// <summary>Each place catches for itself.</summary>
    public bool IsParallelCreation => true;

    /// <summary>Catches count as ready even while they are being collected.</summary>
    public List<IUserFacilityCreation> FindCollectableCreation(List<string>? ignoredIds) =>
        [.. Creation.Where(creation => creation.IsCreationEnd && ignoredIds?.Contains(creation.UserFacilityCreationId) != true)];

    public string GetTemplatePath() => UserFacility.GetTemplatePath(AssetPrefixId, 0);

    public string GetManagerTemplatePath() => UserFacility.GetTemplatePath(AssetPrefixId, 0) + "_manager";

    /// <summary>
    /// Built from the fixed id, not from this spot's own prefix.
    /// </summary>
    public string GetDummyTemplatePath() => UserFacility.GetTemplatePath(DummyMFacilityId, 0);

    /// <summary>A catch can't be cancelled.</summary>
    public void CancelOperation(Action<int>? onSuccess, Action? onError, IUserFacilityCreation? creation) { }
}
