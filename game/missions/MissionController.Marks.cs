using Mewkin2.Net;

namespace Mewkin2;

// What tells the player on the island that something waits: badges, and the mayor.
public sealed partial class MissionController
{
    /// <summary>The mayor, who tells of what there is to repair.</summary>
    public const int RepairMissionNotificationUniqueNPCID = NPCID.Village_Mayor_ID;

    UICharaBalloonBase? missionIcon;

    /// <summary>The mayor's balloon stays although nothing waits any more, until the player has left the screens.</summary>
    public bool IsOpenUntilTheCloseMissionScene { get; set; }

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    public static UniqueNPC? StandMewkinForRepairMission
        => ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(RepairMissionNotificationUniqueNPCID);

    /// <summary>He follows how far the player is.</summary>
    public static MissionMewkinAIController? StandMewkinAI => StandMewkinForRepairMission?.UniqueAI as MissionMewkinAIController;

    public void OnCloseScreens()
    {
        IsOpenUntilTheCloseMissionScene = false;
        UpdateNotificationIcon();
    }

    public void UpdateNotificationIcon()
    {
        UpdateMissionButtonNewIcon();
        UpdateStandMewkinAIMissionStatus();
        UpdateObjectiveMissionNotification();
        DecoManager.GetInstance()?.BBS.OrNull()?.UpdateMissionNotification();
    }

    public void UpdateMissionButtonNewIcon()
    {
        if (!GameUI.IsValid || GameUI.I.Top.OrNull() is not { } top)
            return;
        top.SetEnableBadge(UIGameTop.BadgeType.MissionCheck, IsExistAchievedMission(isObjective: false));
        top.SetEnableBadge(UIGameTop.BadgeType.ObjectiveMissionCheck, IsExistAchievedMission(isObjective: true));
    }

    /// <summary>The shop has something new for the player who gets it.</summary>
    public static void UpdateMainUIBadge(UserMission? mission)
    {
        if (Array.Exists(mission?.Rewards ?? [], static reward => reward.Type is ItemCategory.Facility or ItemCategory.OpenShopItem))
            Hud?.SetShopBadge(true);
    }

    void UpdateStandMewkinAIMissionStatus() => StandMewkinAI?.UpdateAchieved(IsExistAchievedMission(isObjective: true));

    public void UpdateObjectiveMissionNotification()
    {
        if (missionIcon is { } open && !open.Target.IsAlive())
            ReturnMissionIcon();
        else if (IsExistAchievedMission(isObjective: true))
            OpenMissionCompleteIcon();
        else if (!IsOpenUntilTheCloseMissionScene)
            ReturnMissionIcon();
    }

    public void OpenMissionCompleteIcon()
    {
        if (missionIcon is UIMissionCompleteIcon)
            return;
        ReturnMissionIcon();
        if (StandMewkinForRepairMission is { } mayor && GameUI.IsValid && GameUI.I.WorldSpaceUI.OrNull() is { } markers)
            missionIcon = markers.Open(
                WorldSpaceUIType.MissionComplete,
                new UIMissionCompleteIcon.Param(mayor, UIOpen.OpenObjectiveMission)) as UICharaBalloonBase;
    }

    public void ReturnMissionIcon()
    {
        if (missionIcon.IsAlive() && GameUI.IsValid)
            GameUI.I.WorldSpaceUI.Return(missionIcon);
        missionIcon = null;
    }
}
