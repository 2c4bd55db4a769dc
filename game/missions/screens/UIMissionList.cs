using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The missions by their groups, a tab each. The day's missions lie open above their own track; the others scroll.</summary>
public sealed partial class UIMissionList : Component, ISearchableScrollView<string>
{
    public enum GroupType
    {
        Main = 0,
        Daily = 1,
        Event = 2,
        History = 3,
        Objective = 4,
        None = 5,
    }

    [Serializable]
    public sealed class GroupData
    {
        public GroupType Type;
        public Sprite? IconImage;
        public TextIdMissionUI TitleId;

        /// <summary>Something new, and something whose reward waits.</summary>
        public SceneObject NoticeBadge = null!, CheckBadge = null!;
    }

    public sealed record MissionProgressParam(MissionGroupProgress? Progress, GroupType Type);

    const int Cells = 10;
    static readonly Vector2 StartPosition = new(0, 2);

    public RectTransform mainMissionRoot = null!;
    public Image? mainMissionBG;
    public RectTransform dailyMissionListRoot = null!;
    public UIMissionListItem[] dailyMissionListItems = [];
    public VerticalLayout dailyMissionListLayoutGroup = null!;
    public UIMissionDailyComplete dailyComplete = null!;
    public ScrollView scrollViewWithPaging = null!;
    public SceneObject emptyObj = null!, emptyEventObj = null!;
    public RectTransform effectRoot = null!, followObjectRoot = null!;
    public UIMissionListItem rowTemplate = null!;
    public CanvasGroup listCanvasGroup = null!;
    public GroupData[] groupDataList = [];
    public UIMissionContentPartRemainingTime[] remainingTimes = [];
    public Button buttonAllReceive = null!;
    public UIAreaMissionProgress areaMissionProgress = null!;
    public SceneObject areaMissionCompleteObject = null!;
    public Image areaPicture = null!;
    public UIAreaMissionCompleteStamp areaMissionCompleteStamp = null!;
    public UIMissionTabButton[] tabButtons = [];

    readonly SortUserData sortSystem = new();
    readonly List<UIMissionListItem.Param> dataList = [];

    /// <summary>By their ids. Once read they aren't new any more, but stay where the player has seen them.</summary>
    readonly HashSet<string> newOnes = [];

    GroupType currentType = GroupType.None;
    UIMissionListItem[] cells = [];

    static MissionController Missions => GameManager.I.MissionController;
    static UserDailyMissionSummary? Summary => ServerDataManager.I.UserDailyMissionSummary;

    public bool IsEmpty => dataList.Count == 0;

    public IEnumerator Init()
    {
        foreach (var tab in tabButtons)
            tab.Setup(OnClickTab, isSelected: false);
        foreach (var group in groupDataList)
            UpdateBadges(group.Type);
        ChangeTab(FirstTab());
        ShowRemainingTime();
        areaMissionProgress.UpdateData(isImmediate: true);
        FieldManager.Here?.Area?.LoadIcon(areaPicture.ShowLoaded);
        // The cells find their sizes first.
        listCanvasGroup.Alpha = 0f;
        yield return null;
        listCanvasGroup.Alpha = 1f;
    }

    void ShowRemainingTime()
    {
        foreach (var time in remainingTimes)
        {
            time.SetupByEndTime(Summary?.EndAt ?? Constant.DefaultDate);
            time.UpdateData();
        }
    }

    /// <summary>Where a reward waits, the story first.</summary>
    static GroupType FirstTab()
        => HasAchieved(GroupType.Main)
            || UIAreaMissionProgress.GetFixedCompleteMission() is { Status: UserMissionStatus.Achieved }
            || !HasAchieved(GroupType.Daily)
            ? GroupType.Main
            : GroupType.Daily;

    public void OnClickTab(GroupType type, int speed)
    {
        if (Missions.IsDayOver)
            StartDay(type).Forget();
        else
            ChangeTab(type);
    }

    /// <summary>The list was open when the day changed: its wishes have ended.</summary>
    async Task StartDay(GroupType type)
    {
        await Missions.StartDay();
        if (!this.IsAlive())
            return;
        ShowRemainingTime();
        UpdateBadges(GroupType.Daily);
        ChangeTab(type);
    }

    public void OnClickBackTab() => ChangeTab(GroupType.Main);

    public void ChangeTab(GroupType type)
    {
        UpdateBadges(currentType);
        currentType = type;
        foreach (var tab in tabButtons)
            tab.SetSelected(tab.Type == type);
        FillDataList();
        if (type == GroupType.Daily)
            ShowDailyCells();
        else
            ShowScrollList();
        MarkAsRead();
        UpdateAllReceive();
        foreach (var time in remainingTimes)
            time.Owner.SetActiveCheck(Summary is { IsComplete: false } summary && summary.EndAt != Constant.DefaultDate);
        areaMissionProgress.Owner.SetActiveCheck(type != GroupType.Objective);
        CheckAreaCompletion().Forget();
    }

    public void RebuildList()
    {
        var type = currentType;
        currentType = GroupType.None;
        ChangeTab(type);
    }

    void FillDataList()
    {
        dataList.Clear();
        var missions = GetMissions(currentType);
        newOnes.UnionWith(missions.Where(static mission => mission.New).Select(static mission => mission.UserMissionId));
        foreach (var mission in Sort(currentType, missions))
            dataList.Add(new UIMissionListItem.Param(
                currentType, mission, RebuildList, static () => { }, UpdateDailyProgress, UpdateProgress, effectRoot,
                currentType == GroupType.Main ? followObjectRoot : null));
        if (dataList.Count > 0)
            (dataList[0].IsFirstItem, dataList[^1].IsLastItem) = (true, true);
        UpdateBadges(currentType);
    }

    void UpdateBadges(GroupType type)
    {
        if (Array.Find(groupDataList, group => group.Type == type) is not { } group)
            return;
        group.CheckBadge.SetActiveCheck(HasAchieved(type));
        group.NoticeBadge.SetActiveCheck(false);
    }

    void ShowDailyCells()
    {
        ShowRoot(isDaily: true);
        cells = dailyMissionListItems;
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i].Owner.SetActive(i < dataList.Count);
            if (i < dataList.Count)
                cells[i].UpdateData(dataList[i]);
        }
        Layout.RebuildNow(dailyMissionListLayoutGroup.Owner.RectTransform);
    }

    void ShowScrollList()
    {
        ShowRoot(isDaily: false);
        if (scrollViewWithPaging.IsInitialized)
            scrollViewWithPaging.Rebuild(dataList);
        else
            scrollViewWithPaging.Build(dataList, rowTemplate.Owner, Cells, StartPosition);
        cells = [.. scrollViewWithPaging.Content!.Owner.FindAll<UIMissionListItem>(inactive: true)];
        foreach (var cell in cells)
            cell.OnBuildScrollView();
        if (!IsEmpty)
            scrollViewWithPaging.ScrollTo(0, 0f);
    }

    void ShowRoot(bool isDaily)
    {
        mainMissionRoot.Owner.SetActive(!isDaily);
        dailyMissionListRoot.Owner.SetActive(isDaily);
    }

    /// <summary>The marks of what is new stay until the rows are made again.</summary>
    void MarkAsRead()
    {
        if (CategoryOf(currentType) is { } category && currentType != GroupType.History
            && dataList.Exists(static row => row.Mission.IsNewAndInProgress))
            Missions.RequestMissionReadNewApi(category).Forget();
    }

    protected override void OnLateUpdate()
    {
        foreach (var cell in cells)
            if (cell.IsAlive())
                cell.UpdateFollowObject();
    }

    public void OnClickHistoryButton()
        => GameUI.I.Stacker.Push<UIMissionHistoryDialog>(
            UIMissionHistoryDialog.AssetPath, new AppUIStackerDefaultParam { IsDialog = true });

    int ISearchableScrollView<string>.DataListCount => dataList.Count;
    bool ISearchableScrollView<string>.IsInitialized => currentType != GroupType.None;
    int ISearchableScrollView<string>.GetIndex(string key, int listId) => dataList.FindIndex(row => row.Mission.UserMissionId == key);
    RectTransform? ISearchableScrollView<string>.GetElement(string key, int listId)
        => Array.Find(cells, cell => cell.Owner.Active && cell.MissionParam?.Mission.UserMissionId == key)?.RectTransform;
}
