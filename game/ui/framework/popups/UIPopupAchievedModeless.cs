using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>Tells of an achieved mission or of a new entry in the collection book. A tap leads there.</summary>
public sealed class UIPopupAchievedModeless : UIPopupModeless
{
    public enum ShowType
    {
        Mission = 0,
        Collection = 1,
    }

    public sealed class Param : DefaultParam
    {
        public string Message = "";

        /// <summary>Gets the entry's or the mission's id. Without it a tap does nothing.</summary>
        public Func<object?, Task>? OnClick;

        /// <summary>Called when it is about to open: what it tells may be old by then.</summary>
        public Action? OnRefresh;

        public string UserMissionId = "";
        public int ResearchId;
        public ShowType ShowType;

        /// <summary>Whose picture is shown.</summary>
        public int AreaId;

        public Param? NextParam { get; private set; }

        /// <summary>The same banner goes on with it at once.</summary>
        public void RegistNextParam(Param next) => NextParam = next;

        public Param Clone() => (Param)MemberwiseClone();
    }

    /// <summary>What is shown of missions of some kinds, and of no others.</summary>
    [Serializable]
    public struct CategoryData
    {
        public MissionCategory[] Categorys;
        public SceneObject[] DisplayedObjects;
    }

    const string ObjectiveMissionIconName = "UI_Icon_RepairMission_M";

    public Label title = null!, message = null!;
    public Button touchArea = null!;
    public Image bg = null!;
    public Sprite defaultBGSprite = null!, objectiveMissionBGSprite = null!;

    public CategoryData[] categoryDataList = [];

    /// <summary>One below each, in the order of <see cref="ShowType"/>.</summary>
    public Transform iconRoot = null!;

    /// <summary>Pictures of the areas, each named by the area's number.</summary>
    public Transform missionAreaIconRoot = null!, collectionAreaIconRoot = null!;

    /// <summary>In place of the mission's, the area's own for what is to be repaired.</summary>
    public Image objectiveMissionIcon = null!;

    /// <summary>Until the area has its pictures.</summary>
    public SceneObject loadingIcon = null!;

    Param? param;

    /// <summary>Whoever has taken the thanks knows.</summary>
    public override bool CanOpen(DefaultParam param)
    {
        if (param is not Param news)
            return false;
        news.OnRefresh?.Invoke();
        return news.ShowType == ShowType.Collection
            || ServerDataManager.I.UserMission.Get(news.UserMissionId) is { Status: not UserMissionStatus.Received };
    }

    protected override void OnOpen(DefaultParam param)
    {
        base.OnOpen(param);
        this.param = (Param)param;
        UpdateDisplay(this.param);
        SoundEffects.Play(SE_ID.UI_Popup_Achievement);
    }

    void UpdateDisplay(Param news)
    {
        (message.Text, touchArea.Interactable) = (news.Message, news.OnClick is not null);
        var category = news.ShowType == ShowType.Mission ? ServerDataManager.I.UserMission.Get(news.UserMissionId)?.Category : null;
        var isObjective = category == MissionCategory.Objective;
        bg.Sprite = isObjective ? objectiveMissionBGSprite : defaultBGSprite;
        title.Text = news.ShowType == ShowType.Mission ? Text(TextIdGame.Popup_MissionAchieved) : CollectionTitle(news.ResearchId);
        for (var i = 0; i < iconRoot.ChildCount; i++)
            iconRoot.Child(i).Owner.SetActiveCheck(i == (int)news.ShowType);
        foreach (var kind in categoryDataList)
            foreach (var part in kind.DisplayedObjects)
                part.SetActiveCheck(category is { } shown && kind.Categorys.Contains(shown));
        ShowArea(news.ShowType == ShowType.Mission ? missionAreaIconRoot : collectionAreaIconRoot, news.AreaId);
        missionAreaIconRoot.Owner.SetActiveCheck(!isObjective);
        loadingIcon.SetActiveCheck(isObjective);
        objectiveMissionIcon.Enabled = false;
        if (isObjective)
            ShowRepairIcon(news).Forget();
    }

    static void ShowArea(Transform icons, int areaId)
    {
        var name = $"{areaId}";
        for (var i = 0; i < icons.ChildCount; i++)
            icons.Child(i).Owner.SetActiveCheck(icons.Child(i).Owner.Name == name);
    }

    async Task ShowRepairIcon(Param news)
    {
        var pictures = await AreaImageResourceHolder.WaitForCurrent(DestroyToken);
        // By now the banner may tell something else.
        if (param != news || pictures.GetSprite(ObjectiveMissionIconName) is not { } icon)
            return;
        (objectiveMissionIcon.Sprite, objectiveMissionIcon.Enabled) = (icon, true);
        loadingIcon.SetActiveCheck(false);
    }

    static string CollectionTitle(int researchId) => Text(ServerDataManager.I.Research.Get(researchId)?.Category switch
    {
        ResearchCategory.Fish => TextIdGame.Popup_Collection_Title_Fish,
        ResearchCategory.Treasure => TextIdGame.Popup_Collection_Title_Treasure,
        ResearchCategory.Facility => TextIdGame.Popup_Collection_Title_Facility,
        _ => TextIdGame.Popup_Collection_Title_Recipe,
    });

    protected override void OnUpdate()
    {
        if (param?.NextParam is { } next)
            UpdateDisplay(param = next);
    }

    public void OnCLick()
    {
        // It may lie over what a lesson points at.
        if (param?.OnClick is not { } lead || ServiceLocator<ITutorials>.Instance is { IsTutorial: true }
            || UserUnlockedGameFeature.IsLocked(GameFeature.Mission) || !GameManager.I.IsInGameScene)
            return;
        touchArea.Interactable = false;
        CloseNow();
        lead(param.ShowType == ShowType.Collection ? param.ResearchId : param.UserMissionId).Forget();
    }
}
