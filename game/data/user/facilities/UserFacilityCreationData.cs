using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The production runs of all facilities and the catches of all fishing spots.</summary>
public class UserFacilityCreationData : ServerDataModel<IUserFacilityCreation, string>
{
    public IUserFacilityCreation[] GetByUserFacilityId(string userFacilityId) =>
        [.. GetAllByList().Where(creation => creation.UserFacilityId == userFacilityId)];

    /// <summary>The facilities that have runs, each once.</summary>
    public List<string> GetAllUserFacilityId() => [.. GetAllByList().Select(creation => creation.UserFacilityId).Distinct()];

    protected override void OnSaveItem(IUserFacilityCreation creation)
    {
        var owner = creation.Owner
            ?? throw new KeyNotFoundException($"The run {creation.UserFacilityCreationId} belongs to no facility of the player.");
        owner.ReloadUserCreations();
    }
}
