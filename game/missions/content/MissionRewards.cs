using Mewkin2.Net;

namespace Mewkin2;

// Parts that show what a mission brings.

/// <summary>The first reward; there is room for one.</summary>
public sealed class UIMissionContentPartReward : UIMissionContentPartsBase
{
    public UIMissionItem[] rewards = [];

    Reward? reward;
    UserMissionStatus status;

    public override void SetMissionData(UserMission mission, bool isClearDataCast)
        => (reward, status) = (mission.GetReward(0), mission.Status);

    public override void UpdateData()
    {
        if (reward is null || rewards is not [var icon, ..])
            return;
        icon.Owner.SetActive(true);
        icon.Setup(reward, status);
        icon.UpdateIconScele(1f);
    }
}

/// <summary>What the mission brings besides, as far as there is room.</summary>
public sealed class UIMissionContentPartOtherRewards : UIMissionContentPartsBase
{
    public UIMissionItem[] rewards = [];

    Reward[] others = [];

    public override void SetMissionData(UserMission mission, bool isClearDataCast) => others = [.. (mission.Rewards ?? []).Skip(1)];

    public override void UpdateData()
    {
        for (var i = 0; i < rewards.Length; i++)
        {
            rewards[i].Owner.SetActive(i < others.Length);
            if (i < others.Length)
                rewards[i].Setup(others[i]);
        }
    }
}

/// <summary>Has a place in layouts, and shows nothing.</summary>
public sealed class UIMissionContentPartTargetData : UIMissionContentPartsBase
{
    public UIMissionItem? targetMisisonItem;

    public override void SetMissionData(UserMission mission, bool isClearDataCast) { }
    public override void UpdateData() { }
}
