using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What waits for the player in the island's menu.</summary>
static class IslandNews
{
    public static bool HasAny => HasMission(isObjective: false) || HasMission(isObjective: true) || HasCollection;

    public static bool HasCollection => ServerDataManager.I.UserResearchSummary.IsAchievedByCurrentArea;

    /// <summary>Something on this island waits to be repaired or built up.</summary>
    public static bool IsRepairing
    {
        get
        {
            foreach (var mission in ServerDataManager.I.UserMission.GetAllByList())
                if (mission is { ObjectiveMissionAttribute: not null, Status: UserMissionStatus.InProgress
                    or UserMissionStatus.Achieved, IsHere: true })
                    return true;
            return ServerDataManager.I.FixedAreaFacility.Find(static place => place.IsMayorsDream
                && place.AreaId == PlayerArea.Id && place.Record is { Status: FixedAreaFacilityStatus.Broken }) is not null;
        }
    }

    /// <summary>A fulfilled wish whose reward hasn't been taken yet.</summary>
    public static bool HasMission(bool isObjective) => ServiceLocator<IMissions>.Instance?.IsExistAchievedMission(isObjective) is true;
}
