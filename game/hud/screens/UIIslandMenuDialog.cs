using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Everything about this island: its wishes, its repairs, and what has been found here.</summary>
public sealed class UIIslandMenuDialog : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public static readonly string AssetPath = "UI/IslandMenu";

    public UIHeaderFooter headerFooter = null!;
    public UITransitionBase transition = null!;
    public Label islandNameText = null!;

    /// <summary>How many wishes have come true here.</summary>
    public Label wishesText = null!;

    /// <summary>The island lies behind it, out of focus.</summary>
    public Image blurImage = null!;

    public SceneObject missionBadge = null!;
    public SceneObject objectiveMissionBadge = null!;
    public SceneObject collectionBadge = null!;

    public override UITransitionBase? GetTransition() => transition;

    public static void Open() => GameUI.I.Stacker.Push<UIIslandMenuDialog>(AssetPath, new AppUIStackerDefaultParam
    {
        canHideAnimation = false, canHideCallback = false, isForegroundTopUI = true,
    });

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        GameUI.I.Top.ChangeVisible(TransitionAnchor.Header);
        GameUI.I.Top.Header.ChangeVisible(UIGameTopHeader.ViewType.Coin);
        islandNameText.Text = ServerDataManager.I.Area.Get(ServerDataManager.I.User!.CurrentAreaId)?.Name ?? "";
        headerFooter.ChangeTitle(Text(TextIdGame.Dialog_IslandMenu_Title));
        headerFooter.Show();
        UpdateBadge();
        return null;
    }

    /// <summary>The screens of missions and of the collection change it.</summary>
    public void UpdateBadge()
    {
        missionBadge.SetActive(IslandNews.HasMission(isObjective: false));
        objectiveMissionBadge.SetActive(IslandNews.HasMission(isObjective: true));
        collectionBadge.SetActive(IslandNews.HasCollection);
        wishesText.Text = ServerDataManager.I.AreaMissionSummary is { MissionTotalCount: > 0 and var all } island
            ? Text(TextIdGame.IslandMenu_Wishes, CountFulfilled(island.AreaId), all) : "";
    }

    /// <summary>As the list of wishes has it: the wish that wants all others counts them.</summary>
    static int CountFulfilled(int areaId)
        => ServerDataManager.I.UserMission.Find(
            mission => mission.Category == MissionCategory.FixedComplete && mission.AreaId == areaId)?.Count
            ?? 0;

    /// <summary>Whatever shows the island above the menu needs it sharp.</summary>
    public void SetEnableBGBlur(bool isEnabled) => blurImage.Enabled = isEnabled;

    public void ChangeVisibleHeader(bool isVisible) => headerFooter.ChangeVisible(isVisible);

    public override void OnEscape(Action? onComplete)
    {
        headerFooter.Hide();
        base.OnEscape(onComplete);
    }
}
