using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Keeps the player's wishes in step with the server, and everything that tells of them up to date.</summary>
public sealed partial class MissionController : IMissions
{
    bool isIgnoreMissionPopup;

    /// <summary>Progress that hasn't been told yet.</summary>
    public UserMissionPopup? UserMissionPopup { get; private set; }

    static ServerDataManager Data => ServerDataManager.I;

    public void ReloadMissionList()
    {
        SetMissionList(Data.UserMission.GetAll());
        ShowIfNeedMissionPopup(null);
        UpdateNotificationIcon();
    }

    /// <summary>What only the client knows of a mission goes over to its new record.</summary>
    public void SetMissionList(UserMission[]? missions)
    {
        if (missions is null)
            return;
        foreach (var mission in missions)
            if (Data.UserMission.TryGet(mission.UserMissionId, out var stored))
                mission.Overwrite(stored);
        UpdateMissionButtonNewIcon();
    }

    /// <summary>For those who ask the server for a reward themselves.</summary>
    public void ReceiveMissionList(UserMission[]? missions)
    {
        SetMissionList(missions);
        ReloadMissionList();
    }

    public UserMission? GetMissionInfo(string id) => Data.UserMission.TryGet(id, out var mission) ? mission : null;

    public UserMission? ClearCastMissionInfo(string id)
    {
        var mission = GetMissionInfo(id);
        mission?.ClearCast();
        return mission;
    }

    public void RemoveUserMission(UserMission? mission)
    {
        if (mission is not null)
            Data.UserMission.Remove(mission.UserMissionId, single: true);
    }

    public bool IsExistAchievedMission(bool isObjective)
    {
        var now = Data.Time.Now;
        var missions = Data.UserMission.GetAllByList();
        for (var i = 0; i < missions.Count; i++)
            if (missions[i] is { Status: UserMissionStatus.Achieved, IsHere: true } mission
                && mission.Category == MissionCategory.Objective == isObjective && !(mission.IsDaily && mission.EndAt < now))
                return true;
        return false;
    }

    public bool IsExistNewMission
        => Data.UserMission.Find(
            static mission => mission is { IsNewAndInProgress: true, Category: not MissionCategory.Objective, IsHere: true }) is not null;

    static int? CurrentAreaId => FieldManager.Here?.AreaId;

    /// <summary>Progress that comes before the last one was told joins it. How far a mission is by now counts.</summary>
    public void UpdateUserMissionPopup(UserMissionPopup popup)
    {
        if (UserMissionPopup is not { } pending)
        {
            UserMissionPopup = popup;
            return;
        }
        pending.UserMissionProgressList = [.. (pending.UserMissionProgressList ?? [])
            .Concat(popup.UserMissionProgressList ?? [])
            .GroupBy(static progress => progress.UserMissionId)
            .Select(static counts => counts.Last())];
        pending.AchievedUserMissionIds = [.. (pending.AchievedUserMissionIds ?? []).Union(popup.AchievedUserMissionIds ?? [])];
        pending.UnlockedUserMissionIds = [.. (pending.UnlockedUserMissionIds ?? []).Union(popup.UnlockedUserMissionIds ?? [])];
    }

    /// <param name="onCloseAllDialog">Called when everything has been told; forgotten if there is nothing to tell.</param>
    public void ShowIfNeedMissionPopup(Action? onCloseAllDialog)
    {
        if (isIgnoreMissionPopup || UserMissionPopup is not { } progress || !GameUI.IsValid
            || GameUI.I.PopupController.OrNull() is not { } popups)
            return;
        UserMissionPopup = null;
        popups.OnCloseAllModal += onCloseAllDialog;
        popups.ShowMissionPopUp(progress);
    }

    public void SetIgnoreMissionPopup(bool isIgnore, Action? onCloseAllDialog = null)
    {
        isIgnoreMissionPopup = isIgnore;
        if (!isIgnore)
            ShowIfNeedMissionPopup(onCloseAllDialog);
    }
}

public static class MissionUtility
{
    /// <summary>Its reward waits.</summary>
    public static bool CanReport(UserMissionStatus status) => status == UserMissionStatus.Achieved;
}
