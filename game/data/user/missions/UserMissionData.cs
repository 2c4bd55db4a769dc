using Mewkin2.Net;

namespace Mewkin2;

public class UserMissionData : ServerDataModel<UserMission, string>
{
    /// <summary>An objective mission of this island still has this item to give.</summary>
    public bool IsObjectiveMissionReward(int itemId)
        => Find(mission => mission is { Category: MissionCategory.Objective, Status: not UserMissionStatus.Received, IsHere: true }
            && Array.Exists(mission.Rewards ?? [], reward => reward.Type == ItemCategory.Item && reward.Id == itemId)) is not null;

    /// <summary>The server has told of all that there are: the others are over.</summary>
    public void ForgetAllBut(UserMission[] known)
    {
        var ids = known.Select(static mission => mission.UserMissionId).ToHashSet();
        foreach (var mission in GetAll())
            if (!ids.Contains(mission.UserMissionId))
                Remove(mission.UserMissionId, single: false);
    }

    protected override void OnSaveItem(UserMission mission) => ServiceLocator<IGameHud>.Instance?.ReloadNoticeBar();
}
