using Mewkin2.Net;

namespace Mewkin2;

public class UserMissionData : ServerDataModel<UserMission, string>
{
    /// <summary>An objective mission rewards this item.</summary>
    public bool IsObjectiveMissionReward(int itemId) => Find(mission => mission.Category == MissionCategory.Objective
        && Array.Exists(mission.Rewards ?? [], reward => reward.Type == ItemCategory.Item && reward.Id == itemId)) is not null;

    protected override void OnSaveItem(UserMission mission) => ServiceLocator<IGameHud>.Instance?.ReloadNoticeBar();
}
