using Mewkin2.Net;

namespace Mewkin2;

// Rewards are taken: all at once, and the big one for an area whose missions are all done.
public sealed partial class UIMissionList
{
    static UserMission? AreaMission => UIAreaMissionProgress.GetFixedCompleteMission();

    bool HasOpen => dataList.Exists(static row => row.Mission.Status != UserMissionStatus.Received);

    void UpdateAllReceive()
    {
        buttonAllReceive.Owner.SetActiveCheck(HasOpen);
        buttonAllReceive.Interactable = HasAchieved(currentType);
    }

    /// <summary>Also of a day that has ended while the player looked at its list.</summary>
    public void OnClickAllReceive()
    {
        if (dataList.Exists(static row => row.Mission.Status == UserMissionStatus.Achieved) && CategoryOf(currentType) is { } category)
            Missions.RequestMissionAllAchieveApi(category, (received, progress) => ShowReceived(received, progress).Forget()).Forget();
    }

    async Task ShowReceived(UserMission[] received, MissionGroupProgress? progress)
    {
        if (received.Length == 0)
        {
            // There is no room, or somebody else was faster, such as the end of the day.
            RebuildList();
            UIMissionListItem.TellOverflow(
                dataList.Select(static row => row.Mission).Where(static mission => mission.Status == UserMissionStatus.Achieved));
            return;
        }
        if (currentType == GroupType.Daily)
            await StampDaily(received);
        else
            RebuildList();
        await UpdateDailyProgress(new MissionProgressParam(progress, currentType));
        var stacker = GameUI.I.Stacker;
        if (received is [var only])
            await stacker.OpenAndWait<UIMissionRewardDialog>(UIMissionRewardDialog.AssetPath, new UIMissionRewardDialog.Param(only));
        else
            await stacker.OpenAndWait<UIMissionRewardMultiDialog>(
                UIMissionRewardMultiDialog.AssetPath, new UIMissionRewardMultiDialog.Param(received));
        if (!this.IsAlive())
            return;
        if (currentType == GroupType.Daily)
            RebuildList();
        await UpdateProgress();
    }

    Task StampDaily(UserMission[] received)
    {
        var stamps = new List<Task>();
        foreach (var cell in dailyMissionListItems)
            if (cell.Owner.ActiveSelf && cell.MissionParam is { } row
                && Array.Find(received, mission => mission.UserMissionId == row.Mission.UserMissionId) is { } done)
            {
                row.Mission = done;
                stamps.Add(cell.ClearDirection());
            }
        return Task.WhenAll(stamps);
    }

    /// <summary>The day's track moves on, if this was one of its missions.</summary>
    public async Task UpdateDailyProgress(MissionProgressParam param)
    {
        if (param is not { Type: GroupType.Daily, Progress: { } progress } || progress.BeforeReceivedCount == progress.AfterReceivedCount)
            return;
        using var hold = CommonUI.KeepTouchesOff();
        await dailyComplete.UpdateProgress(progress.AfterReceivedCount);
    }

    public async Task UpdateProgress()
    {
        areaMissionProgress.UpdateData(isImmediate: false);
        await CheckAreaCompletion();
        if (currentType == GroupType.Daily)
            await dailyComplete.CompleteCheck();
    }

    async Task CheckAreaCompletion()
    {
        if (AreaMission is not { } mission)
        {
            ShowEmpty(IsEmpty);
            return;
        }
        ShowAreaComplete(isImmediate: true);
        if (mission.Status != UserMissionStatus.Achieved || isReceivingArea)
            return;
        isReceivingArea = true;
        try
        {
            await Missions.RequestMissionAchieveApi(mission);
            await CommonUI.I.Stacker.Show<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, new UITreasureBoxRewardDialog.Param
            {
                IsDialog = true, rewards = mission.Rewards ?? [],
            });
            ShowAreaComplete(isImmediate: false);
            areaMissionProgress.UpdateData(isImmediate: true);
        }
        finally
        {
            isReceivingArea = false;
        }
    }

    /// <summary>Both a tab and a reward ask for it; the box opens once.</summary>
    bool isReceivingArea;

    void ShowAreaComplete(bool isImmediate)
    {
        // Somebody may still wish for something.
        var isComplete = currentType == GroupType.Main && AreaMission is { Status: UserMissionStatus.Received } && !HasOpen;
        areaMissionCompleteObject.SetActiveCheck(isComplete);
        areaMissionCompleteStamp.SetActive(isComplete, isPlayStampAnimation: !isImmediate);
        scrollViewWithPaging.Owner.SetActiveCheck(!isComplete);
        ShowEmpty(!isComplete && IsEmpty);
    }

    void ShowEmpty(bool isEmpty)
    {
        emptyObj.SetActiveCheck(isEmpty && currentType != GroupType.Event);
        emptyEventObj.SetActiveCheck(isEmpty && currentType == GroupType.Event);
    }
}
