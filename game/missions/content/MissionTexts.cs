using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// Parts that tell about a mission in words.

public sealed class UIMissionContentPartMissionText : UIMissionContentPartsBase
{
    public Label m_missionText = null!;

    string text = "";

    public override void SetMissionData(UserMission mission, bool isClearDataCast) => text = mission.GetMissionText(isMultiLine: true);
    public override void UpdateData() => m_missionText.Text = text;
}

/// <summary>How long the mission can still be done.</summary>
public sealed class UIMissionContentPartRemainingTime : UIMissionContentPartsBase
{
    public Label remainingTimeTexts = null!;
    public SceneObject remainingTime = null!;
    public SceneObject? noneLimitLabel;

    DateTime? endAt;
    long shownSecond;

    /// <summary>Lists show other things in the same rows.</summary>
    public override void SetMissionData(UserMission mission, bool isClearDataCast) => (endAt, shownSecond) = (mission.EndAt, -1);

    public void SetupByEndTime(DateTime endAt) => SetMissionData(new UserMission { EndAt = endAt }, isClearDataCast: false);

    public override void UpdateData()
    {
        var left = endAt is { } end && end != Constant.DefaultDate ? Utility.GetRemainText(end) : "";
        remainingTimeTexts.Text = left;
        remainingTime.SetActiveCheck(left != "");
        noneLimitLabel.SetActiveCheck(left == "");
    }

    protected override void OnUpdate()
    {
        var second = (long)Clock.UnscaledNow;
        if (endAt is null || second == shownSecond)
            return;
        shownSecond = second;
        UpdateData();
    }
}

/// <summary>What the first reward means to the player; whatever comes with it is named as well.</summary>
public sealed class UIMissionContentPartRewardDialogText : UIMissionContentPartsBase
{
    public Label rewardText = null!;

    Reward? reward;
    Reward[] others = [];

    public override void SetMissionData(UserMission mission, bool isClearDataCast)
        => (reward, others) = (mission.GetReward(0), [.. (mission.Rewards ?? []).Skip(1)]);

    public static string GetItemText(Reward reward) => reward.GetName() ?? "";

    public override void UpdateData()
    {
        if (reward is null)
            return;
        var text = TextHolder.I.Get(reward.Type switch
        {
            ItemCategory.Facility => TextIdMissionUI.DialogRewardText_AddShop,
            ItemCategory.Recipe => TextIdMissionUI.DialogRewardText_Recipe,
            _ => TextIdMissionUI.DialogRewardText_Item,
        });
        rewardText.Text = string.Format(
            text ?? "{0}", string.Join(Text(TextIdMissionUI.DialogRewardText_And), others.Prepend(reward).Select(GetItemText)));
    }
}
