using Mewkin2.Net;
using Multilingual;
using Server;
using Vorneth;

namespace App.Shows;

/// <summary>The player's wishes, in all states at once.</summary>
static class MissionShows
{
    [Show("missions")]
    static void Missions() => Open(UIOpen.OpenMission);

    [Show("missions-daily")]
    static void Daily() => OpenTab(UIMissionList.GroupType.Daily);

    [Show("missions-feast")]
    static void Feast() => OpenTab(UIMissionList.GroupType.Event);

    static void OpenTab(UIMissionList.GroupType type)
    {
        Open(UIOpen.OpenMission);
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false });
        GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.ChangeTab(type);
    }

    /// <summary>Several kinds below each other.</summary>
    [Show("missions-grouped")]
    static void Grouped()
    {
        Open(UIOpen.OpenMission);
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIMissionTop, IsProcessing: false });
        var missions = ServerDataManager.I.UserMission.GetAllByList();
        UIMissionCategoryGroup.Param Group(UIMissionList.GroupType type, MissionCategory category) => new(type, [
            .. missions.Where(mission => mission.Category == category && mission.Status != UserMissionStatus.Received).Take(3),
        ]);
        GameUI.I.Stacker.Get<UIMissionTop>()!.m_missionList.scrollViewWithPaging.Build(
            [
                Group(UIMissionList.GroupType.Daily, MissionCategory.Daily),
                Group(UIMissionList.GroupType.Event, MissionCategory.Event),
                Group(UIMissionList.GroupType.Main, MissionCategory.Fixed),
            ], Assets.Load<Template>(UIMissionCategoryGroup.AssetPath).Root);
    }

    [Show("mission-hint")]
    static void Hint()
        => Open(static () => Push<UIDialogMissionHint>(UIDialogMissionHint.AssetPath, new UIDialogMissionHint.Param(Find("1"))));

    [Show("mission-reward")]
    static void Reward()
        => Open(static () => Push<UIMissionRewardDialog>(UIMissionRewardDialog.AssetPath, new UIMissionRewardDialog.Param(Find("1"))));

    [Show("mission-rewards")]
    static void Rewards() => Open(static () => Push<UIMissionRewardMultiDialog>(
        UIMissionRewardMultiDialog.AssetPath,
        new UIMissionRewardMultiDialog.Param([.. ServerDataManager.I.UserMission.GetAllByList().Take(12)])));

    [Show("mission-history")]
    static void History() => Open(static () => Push<UIMissionHistoryDialog>(
        UIMissionHistoryDialog.AssetPath, new AppUIStackerDefaultParam { enableFader = true }));

    [Show("mission-area")]
    static void Area() => Open(static () => Push<UIAreaMissionDetailDialog>(
        UIAreaMissionDetailDialog.AssetPath,
        new UIAreaMissionDetailDialog.Param(UIAreaMissionProgress.GetFixedCompleteMission()!)));

    [Show("mayor-list")]
    static void Mayor()
    {
        Open(static () => { });
        SampleIsland.AwaitKeeper(NPCID.Village_Mayor_ID);
        UIOpen.OpenObjectiveMission();
    }

    [Show("mayor-wish")]
    static void MayorWish() => Open(static () => Push<UIRepairMissionDetailDialog>(
        UIRepairMissionDetailDialog.AssetPath, new UIRepairMissionDetailDialog.Param(Find("202"))));

    [Show("mayor-history")]
    static void MayorHistory() => Open(static () => Push<UIRepairMissionHistoryDialog>(
        UIRepairMissionHistoryDialog.AssetPath, new AppUIStackerDefaultParam { enableFader = true }));

    [Show("mission-new")]
    static void New() => Open(static () => GameUI.I.PopupController.Regist(
        PopupController.PopupLayoutType.MissionSmall, new UIPopupMissionModeless.Param(Find("1"), isClearCast: false)));

    [Show("mission-open")]
    static void Begin() => Open(static () => GameUI.I.PopupController.Regist(
        PopupController.PopupLayoutType.MissionOpenBig, new UIPopupMissionModeless.Param(Find("201"), isClearCast: false)));

    /// <summary>While a wish is open, its own little script runs: somebody on the island waves at the player.</summary>
    [Show("mission-script")]
    static void Remind()
    {
        HudShows.Open(static () =>
        {
            FillRecords();
            SampleIsland.Invite(new GameTables());
        });
        Remind(ServiceLocator<ICharaManager>.Instance).Forget();
    }

    static async Task Remind(ICharaManager characters)
    {
        await GameManager.I.MissionController.PlayTutorialStateMachine("remind", Find("1"));
        await Wait.Until(() => characters.GetUniqueNPCById(NPCID.SHOP_KEEPER_ID) is { IsCalled: true });
        _ = CameraManager.I.Control.MoveLookAtAndDistance(
            characters.GetUniqueNPCById(NPCID.SHOP_KEEPER_ID)!.CachedTransform.Position, 12f, 0.1f, autoXRotation: true);
    }

    static UserMission Find(string id) => ServerDataManager.I.UserMission.Get(id)!;

    static void Push<T>(string path, AppUIStackerDefaultParam param) where T : class => GameUI.I.Stacker.Open<T>(path, param);

    public static void Open(Action way)
    {
        HudShows.Open(FillRecords);
        TextHolder.I.Load([Category.MissionUI, Category.Common], way);
    }

    /// <summary>Some done, some half, some not begun, as the server tells of them.</summary>
    static void FillRecords()
    {
        using var database = new Database(":memory:");
        var player = new Players(database, new Island(new GameTables(), new GameClock(), new Random(1))).Register("モチ").Player;
        player.Area(player.User.CurrentAreaId).Level = 9;
        player.MissionBoard.Rise(player.User.CurrentAreaId, 9);
        player.MissionBoard.StartDay();
        foreach (var (i, state) in player.Missions.Index())
            (state.Status, state.Count) = i % 5 == 1
                ? (UserMissionStatus.Achieved, player.Tables.Mission(state.MissionId).Count)
                : i % 5 == 3 ? (UserMissionStatus.Received, player.Tables.Mission(state.MissionId).Count) : (state.Status, i % 3);
        SampleIsland.Invite(player.Tables);
        var (data, all) = (ServerDataManager.I, player.Everything());
        data.Time.SetServerTime(DateTime.UtcNow);
        data.UserMission.Save(all.UserMission);
        data.UserUnlockedGameFeature.Save(all.UserUnlockedGameFeature);
        data.UserDailyMissionSummary = all.UserDailyMissionSummary;
    }
}
