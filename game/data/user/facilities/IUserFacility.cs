namespace Mewkin2.Net;

/// <summary>
/// What the player's facilities and fishing spots have in common. The rules that hold for both stand here,
/// for the work slots, the production runs and the recipes.
/// </summary>
public partial interface IUserFacility : IServerData<string>, IAssignData
{
    string UserFacilityId { get; }
    int FacilityId { get; }
    int AreaId { get; }
    int SkinId { get; }
    IUserFacilitySlot[]? Slots { get; }
    int CreationCount { get; }
    int Level { get; }
    TypeOfIFacility TypeOfIFacility { get; }
    int AssetPrefixId { get; }

    /// <summary>The master, linked when the record is stored.</summary>
    IFacility Facility { get; set; }

    /// <summary>The first free slot, or null when there is none.</summary>
    IUserFacilitySlot? GetEmptySlotHead();

    /// <summary>Copies to plan with, in which nobody works yet.</summary>
    IUserFacilitySlot[]? GetCopyUserFacilitySlots();

    /// <summary>Tells the server that everybody has left; the caller has emptied the slots.</summary>
    Task RequestEmptySlotAllApi();

    /// <summary>Cancels the given run, or the facility's only one.</summary>
    /// <param name="onSuccess">Told how often the player may still cancel today.</param>
    void CancelOperation(Action<int>? onSuccess, Action? onError, IUserFacilityCreation? creation);

    string GetTemplatePath();
    string GetManagerTemplatePath();
    string GetDummyTemplatePath();
}
