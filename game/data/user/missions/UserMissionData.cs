using Mewkin2.Net;

namespace Mewkin2;

public class UserMissionData : ServerDataModel<UserMission, string>
{
    /// <summary>An objective mission of this island still has this item to give.</summary>
    public bool IsObjectiveMissionReward(int itemId) => Find(mission => mission is { Category: MissionCategory.Objective, Status: not UserMissionStatus.Received } && mission.IsForArea(PlayerArea.Id)
        && Array.Exists(mission.Rewards ?? [], reward => reward.Type == ItemCategory.Item && reward.Id == itemId)) is not null;

    protected override void OnSaveItem(UserMission mission) => ServiceLocator<IGameHud>.Instance?.ReloadNoticeBar();
}
