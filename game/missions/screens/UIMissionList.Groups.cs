using Mewkin2.Net;

namespace Mewkin2;

// Which missions each tab lists, and in what order.
public sealed partial class UIMissionList
{
    static int AreaId => FieldManager.Here?.AreaId ?? 0;

    static bool HasAchieved(GroupType type) => GetMissions(type).Exists(static mission => mission.Status == UserMissionStatus.Achieved);

    static List<UserMission> GetMissions(GroupType type)
    {
        var (area, now) = (AreaId, ServerDataManager.I.Time.Now);
        return [.. ServerDataManager.I.UserMission.GetAllByList().Where(mission => type switch
        {
            GroupType.Main => mission.Category == MissionCategory.Fixed && mission.AreaId == area && IsOpen(mission),
            GroupType.Daily => mission.IsDaily && mission.Status != UserMissionStatus.NotInProgress && mission.EndAt > now,
            GroupType.Event => mission.Category == MissionCategory.Event && IsOpen(mission),
            GroupType.History => mission is { Category: MissionCategory.Fixed, Status: UserMissionStatus.Received },
            GroupType.Objective => mission.Category == MissionCategory.Objective && mission.AreaId == area && IsOpen(mission),
            _ => false,
        })];
    }

    static bool IsOpen(UserMission mission) => mission.Status is UserMissionStatus.InProgress or UserMissionStatus.Achieved;

    static MissionCategory? CategoryOf(GroupType type) => type switch
    {
        GroupType.Main or GroupType.History => MissionCategory.Fixed,
        GroupType.Daily => MissionCategory.Daily,
        GroupType.Event => MissionCategory.Event,
        GroupType.Objective => MissionCategory.Objective,
        _ => null,
    };

    /// <summary>What is done comes first, then what is new; the history begins with the latest.</summary>
    List<UserMission> Sort(GroupType type, List<UserMission> missions) => type == GroupType.History
        ? sortSystem.Sort(missions, new SortUserData.Param(SortUserData.Type.Get, IsAscending: false))
        : [.. missions.OrderByDescending(static mission => mission.SortNum)
            .ThenByDescending(mission => newOnes.Contains(mission.UserMissionId))
            .ThenByDescending(static mission => mission.SortRarity)
            .ThenBy(static mission => mission.UserMissionId, StringComparer.Ordinal)];
}
