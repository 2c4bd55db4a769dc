using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// What the server's answers bring to tell, and where a tap on it leads.
public sealed partial class PopupController
{
    event Action? IActionPopups.OnCloseLevelUpDialog
    {
        add => GameUI.I.Top.UIExp.OnCloseLevelUpDialog += value;
        remove => GameUI.I.Top.UIExp.OnCloseLevelUpDialog -= value;
    }

    void IActionPopups.SetIgnoreMissionPopup(bool isIgnore, Action? onCloseAllDialog)
        => ServiceLocator<IMissions>.Instance?.SetIgnoreMissionPopup(isIgnore, onCloseAllDialog);

    void IActionPopups.UpdateUserMissionPopup(UserMissionPopup popup) => ServiceLocator<IMissions>.Instance?.UpdateUserMissionPopup(popup);

    public void ShowMissionPopUp(UserMissionPopup popup)
    {
        var missions = ServerDataManager.I.UserMission;
        var achieved = new List<UserMission>();
        foreach (var id in popup.AchievedUserMissionIds ?? [])
            if (missions.TryGet(id, out var mission) && mission.Status != UserMissionStatus.NotInProgress)
            {
                if (mission.Status != UserMissionStatus.Received)
                    achieved.Add(mission);
                mission.ClearCast();
            }
        TellOfAchieved(achieved);
        foreach (var progress in popup.UserMissionProgressList ?? [])
            if (missions.TryGet(progress.UserMissionId, out var mission)
                && mission.Status is not (UserMissionStatus.Achieved or UserMissionStatus.Received))
                mission.Count = progress.Count;
        TellOfNew([.. (popup.UnlockedUserMissionIds ?? []).Select(missions.Get).OfType<UserMission>()]);
        ServiceLocator<IMissions>.Instance?.UpdateNotificationIcon();
    }

    /// <summary>
    /// What somebody on another island wishes for is told there. The mayor's list is an event. Of others a banner
    /// tells, unless a whole day has brought its own, or somebody wants to tell of it.
    /// </summary>
    void TellOfNew(UserMission[] unlocked)
    {
        unlocked = Array.FindAll(unlocked, static mission => mission.IsHere);
        if (Array.Find(unlocked, static mission => mission.Category == MissionCategory.Objective) is { } first)
            Regist(PopupLayoutType.MissionOpenBig, new UIPopupMissionModeless.Param(first, isClearCast: false));
        else if (unlocked is [{ Category: MissionCategory.Fixed
            or MissionCategory.Event, Status: not UserMissionStatus.NotInProgress } only])
            Regist(PopupLayoutType.MissionSmall, new UIPopupMissionModeless.Param(only, isClearCast: false));
    }

    /// <summary>
    /// Each achieved mission is told of once, and several of an island together by
    /// one banner. What the mayor collects has its own.
    /// </summary>
    void TellOfAchieved(List<UserMission> achieved)
    {
        achieved.RemoveAll(static mission => mission.IsPlayedAchievedPopup);
        foreach (var mission in achieved)
            mission.IsPlayedAchievedPopup = mission.Status == UserMissionStatus.Achieved;
        foreach (var alike in achieved.GroupBy(
            static mission => (IslandOf(mission), mission.Category == MissionCategory.Objective ? mission.UserMissionId : "")))
            RegistAchieved([.. alike.Select(static mission => mission.UserMissionId)]);
    }

    /// <summary>It names the first of those whose thanks still wait when it opens.</summary>
    void RegistAchieved(string[] ids)
    {
        var news = new UIPopupAchievedModeless.Param { ShowType = UIPopupAchievedModeless.ShowType.Mission };
        news.OnRefresh = Refresh;
        Refresh();
        Regist(PopupLayoutType.MissionAchieved, news);

        void Refresh()
        {
            if (ids.Select(ServerDataManager.I.UserMission.Get).Where(static mission => mission is { Status: not UserMissionStatus.Received })
                .ToArray() is not [{ } first, .. var others])
                return;
            (news.UserMissionId, news.AreaId, news.OnClick) = (first.UserMissionId, IslandOf(first), _ => OpenListOf(first));
            news.Message = first.GetMissionText(isMultiLine: false, " ") + Others(others.Length);
        }
    }

    /// <summary>Where its thanks wait.</summary>
    static int IslandOf(UserMission mission) => mission.IsHere ? PlayerArea.Id : mission.AreaId;

    /// <summary>That of another island is read there.</summary>
    Task OpenListOf(UserMission mission)
        => !mission.IsHere
            ? LeadTo(UIOpen.OpenMapView)
            : mission.Category == MissionCategory.Objective ? OpenObjectiveMission() : LeadTo(UIOpen.OpenMission);

    /// <summary>What one deed brought to light shares a banner.</summary>
    public void ShowCollectionPopUp(UserResearchProgress progress)
    {
        if (progress.Notifications is [var first, ..] found)
            Regist(PopupLayoutType.MissionAchieved, new UIPopupAchievedModeless.Param
            {
                ResearchId = first.ResearchId, Message = first.Message + Others(found.Length - 1),
                ShowType = UIPopupAchievedModeless.ShowType.Collection, AreaId = PlayerArea.Id, OnClick = OpenCollection,
            });
    }

    static string Others(int count) => count == 0 ? "" : Text(TextIdGame.Popup_Others, count);

    // What follows is accepted and not shown: the banners of missions and finds tell the same.

    public void ShowNotification(Notification[] notifications) { }

    /// <param name="current">How far the player has come.</param>
    /// <param name="max">How far there is to go.</param>
    /// <param name="message">What it is about.</param>
    public void ShowProgressNotification(int current, int max, string message) { }

    public void ShowMissionOrderPopup(UserMission mission) { }

    Task OpenObjectiveMission()
        => GameManager.GetScene<MissionUIScene>() is null ? LeadTo(UIOpen.OpenObjectiveMission) : Task.CompletedTask;

    /// <summary>The book of another island isn't at hand.</summary>
    Task OpenCollection(object? researchId)
        => researchId is int id && ServerDataManager.I.Research.TryGet(id, out var research) && !PlayerArea.IsOther(research.AreaId)
            ? LeadTo(() => UIOpen.OpenCollectionByReserchId(id)) : Task.CompletedTask;

    async Task LeadTo(Action open)
    {
        if (!EnablePopupClick)
            return;
        using var quiet = GameManager.KeepPopupsOff();
        await GameManager.I.ForceBackToGameTop();
        open();
    }
}
