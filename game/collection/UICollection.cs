using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// A book with a page for everything that can be made, caught, found and built; what the player hasn't met yet is a shadow.
/// </summary>
public sealed partial class UICollection : AppStackableUIBase<UICollection.Param>
{
    static readonly TimeSpan DetailOpenDelayByPopup = TimeSpan.FromSeconds(0.2);

    /// <summary>In the order of the categories.</summary>
    public ScrollView[] scrollViews = [];

    public CanvasGroup[] listPages = [];

    /// <summary>Below a short list: where to look for what is still missing.</summary>
    public Label[] listNotes = [];

    public Template listCell = null!, listCellTreasure = null!;
    public UITabRoot tabRoot = null!;
    public SceneObject[] checkBadges = [];
    public UIHeaderFooter headerFooter = null!;

    /// <summary>Behind the title, in the colours of the island.</summary>
    public Image headerBG = null!;

    public UICollectionFooter collectionFooter = null!;
    public UITransitionBase transition = null!;

    readonly Dictionary<ResearchCategory, List<UserResearch>> researchListDict = [];
    readonly HiddenHud hud = new();
    Param param = new();
    int currentTabIndex = -1;
    FrontUIBase? hintWindow;

    public override UITransitionBase? GetTransition() => transition;

    internal static int TabOf(ResearchCategory category) => (int)category - 1;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        hud.Hide();
        InitList();
        InitHeader();
        InitTab();
        headerFooter.ChangeTitleImmidiate(Text(TextIdCollectionUI.Title));
        headerFooter.Show();
        tabRoot.OnClick.Add(OnClickTab);
        if (this.param.ResearchId != CollectionUIScene.Parameter.NoResearch)
            OpenDetailDialog(this.param.ResearchId).Forget();
        return null;
    }

    void InitHeader()
    {
        headerBG.Sprite = param.GetSprite(AssetSpriteType.Header);
        headerBG.Enabled = headerBG.Sprite is not null;
    }

    void InitList()
    {
        foreach (var research in param.UserResearches)
            if (research.Research is { Category: not ResearchCategory.None and var category })
                (researchListDict.TryGetValue(category, out var known) ? known : researchListDict[category] = []).Add(research);
        foreach (var (category, researches) in researchListDict)
        {
            if (researches.TrueForAll(static research => research.Status == UserResearchStatus.Acquired))
                listNotes[TabOf(category)].Text = Text(TextIdCollectionUI.List_Complete);
            scrollViews[TabOf(category)].Build(
                researches.Select(research => new UICollectionListCell.Param(
                    param.GetSprite(AssetSpriteType.IconHeadFrame), research, OnTapUnknown, OnRefresh)),
                (category == ResearchCategory.Treasure ? listCellTreasure : listCell).Root, 24);
        }
    }

    /// <summary>Only what there are pages for has a tab.</summary>
    void InitTab()
    {
        var (shown, count) = (0, tabRoot.tabs.Length);
        for (var i = 0; i < count; i++)
        {
            var (tab, isThere) = (tabRoot.tabs[i].Owner, researchListDict.ContainsKey((ResearchCategory)(i + 1)));
            tab.SetActive(isThere);
            if (!isThere)
                continue;
            tab.RectTransform.AnchorMin = new Vector2((float)shown / count, 0);
            tab.RectTransform.AnchorMax = new Vector2((shown + 1f) / count, 1);
            shown++;
        }
        CheckTabBadge();
        if (researchListDict.Count == 0)
            return;
        var first = TabOf(researchListDict.Keys.First());
        tabRoot.ChangeTab(first);
        OnClickTab(first);
    }

    void CheckTabBadge()
    {
        for (var i = 0; i < checkBadges.Length; i++)
            checkBadges[i].SetActive(
                researchListDict.GetValueOrDefault((ResearchCategory)(i + 1))?.Exists(static research => research.Achieved) == true);
    }

    void OnClickTab(int tab)
    {
        if (tab == currentTabIndex)
            return;
        currentTabIndex = tab;
        for (var i = 0; i < listPages.Length; i++)
            listPages[i].Owner.SetActive(i == tab);
        InitFooter();
    }

    void InitFooter()
    {
        var category = (ResearchCategory)(currentTabIndex + 1);
        if (researchListDict.TryGetValue(category, out var researches))
            collectionFooter.Setup(category, researches);
    }

    void OnTapUnknown(Vector2 at)
    {
        if (hintWindow is not null)
            return;
        var hint = new UIHintWindow.HintParam(Text(TextIdCollectionUI.Unknown_Hint), at, () => hintWindow = null);
        hintWindow = GameUI.I.FrontUI.Open(FrontUIType.HintWindow, hint);
    }

    void OnRefresh()
    {
        if (!this.IsAlive())
            return;
        foreach (var cell in Owner.FindAll<UICollectionListCell>(inactive: true))
            cell.SetReward();
        InitFooter();
        CheckTabBadge();
    }

    async Task OpenDetailDialog(int researchId)
    {
        using var hold = CommonUI.KeepTouchesOff();
        if (Array.Find(param.UserResearches, research => research.ResearchId == researchId) is not { Research: { } page } research)
            return;
        tabRoot.ChangeTab(TabOf(page.Category));
        await Wait.Seconds((float)DetailOpenDelayByPopup.TotalSeconds, DestroyToken);
        await UICollectionDetailDialog.Open(Stacker!, research, OnRefresh);
    }

    public void OnClickBack() => OnEscape(null);

    public override void OnEscape(Action? onComplete)
    {
        GameUI.I.Stacker.Get<UIIslandMenuDialog>()?.UpdateBadge();
        if (CommonUI.I.Shield.IsFilled)
            onComplete?.Invoke();
        else
            Leave(onComplete).Forget();
    }

    async Task Leave(Action? onComplete)
    {
        await this.Leave(base.OnEscape);
        if (AppGameSceneManager.Instance?.GetPeekScene() is CollectionUIScene)
            await AppGameScene.PopToInGameScene();
        onComplete?.Invoke();
    }

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        return null;
    }
}
