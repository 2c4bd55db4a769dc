using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What waits for the player in the island's menu.</summary>
static class IslandNews
{
    public static bool HasAny => HasMission(isObjective: false) || HasMission(isObjective: true) || HasCollection;

    public static bool HasCollection => ServerDataManager.I.UserResearchSummary.IsAchievedByCurrentArea;

    /// <summary>A fulfilled wish whose reward hasn't been taken yet.</summary>
    public static bool HasMission(bool isObjective)
    {
        var area = PlayerArea.Id;
        foreach (var mission in ServerDataManager.I.UserMission.GetAllByList())
            if (mission.Status == UserMissionStatus.Achieved && (mission.AreaId == 0 || mission.AreaId == area) && (mission.ObjectiveMissionAttribute is not null) == isObjective)
                return true;
        return false;
    }
}
