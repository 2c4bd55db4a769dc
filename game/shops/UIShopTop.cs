using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The shelf of the item shop, with the clerk beside it.</summary>
public sealed partial class UIShopTop : UICounterTop<UIShopTop.Param>
{
    public const string AssetPath = "UI/Shop/ShopTop";

    public class Param : AppUIStackerDefaultParam
    {
        /// <summary>The tab that is open first.</summary>
        public ShopItemCategory? TopCategory;

        /// <summary>What is looked at closely right away.</summary>
        public int? OpenDetailId;

        public bool IsDecoSeries;
    }

    /// <summary>How a category looks, in the order in which the shelf has them.</summary>
    [Serializable]
    public sealed class CategorySetting
    {
        public ShopItemCategory CategoryId;
        public string Name = "";
        public Color ShelfColor;
        public UITabItem Tab = null!;
    }

    const int CellCount = 8;
    const float FastScroll = 8000f;

    /// <summary>Until then there is more than enough to learn.</summary>
    const int LastLevelOfBeginners = 5;

    public SceneObject cellTemplate = null!;
    public UITabRoot tabRoot = null!;
    public CategorySetting[] categorySettings = [];
    public SceneObject[] newBadges = [];
    public UIShopPopup shopPopup = null!;
    public UIShopTopGetPuzzlePassAnimation getPuzzlePassAnimation = null!;

    /// <summary>Until when the open series is sold.</summary>
    public UIRemainingTimeText remainingTime = null!;

    /// <summary>What the clerk says, in a balloon of its own.</summary>
    public Label clerkText = null!;
    public SimpleTweenSequencePlayer clerkBalloon = null!;

    readonly List<UIShopTopCell.Data> itemPackages = [];

    /// <summary>The first board of each category.</summary>
    readonly Dictionary<ShopItemCategory, int> itemIndexDict = [];

    CategorySetting? selected;

    /// <summary>Where the list stood when its tab was chosen.</summary>
    Vector2? followed;

    /// <summary>A tab leads the list to its goods. At its end there may be too few of them to reach the top.</summary>
    bool isLed;

    /// <summary>The series that the player looks through; none for the whole shelf.</summary>
    int openSeries;

    /// <summary>Where the shelf stood when the player opened the series.</summary>
    Vector2? placeBefore;

    public override IEnumerator? OnOpen(Param? param)
    {
        if (ServerDataManager.I.User?.Level > LastLevelOfBeginners)
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.BuyDeco);
        ShowHeader(Text(TextIdShopUI.SceneName));
        remainingTime.Setup(null);
        shopPopup.Init((package, amount) => OnCompleteBuy(package, amount).Forget());
        tabRoot.OnClick.Add(OnPushTabButton);
        FillShelf();
        scrollView.Build(itemPackages, cellTemplate, CellCount);
        OnShelfChanged();
        Greet();
        if (param?.TopCategory is { } category)
            OpenAt(category, param.OpenDetailId, param.IsDecoSeries);
        else if (itemPackages is [var top, ..] && Array.TrueForAll(top.Packages, static package => package.IsLevelLocked) && itemPackages.Find(static board => Array.Exists(board.Packages, CanBuy)) is { } open)
            OpenAt(open.Setting.CategoryId, null, isSeries: false);
        return null;
    }

    /// <summary>Beginners see something of this kind first, rather than a board full of locks.</summary>
    static bool CanBuy(ShopItemPackage package) => !package.IsLevelLocked && ShopCounter.PriceOf(package).IsEnough;

    /// <summary>The player comes back from somewhere else, with more or less in the purse.</summary>
    public override IEnumerator? OnShow()
    {
        if (shopPopup.IsOpen)
            shopPopup.UpdatePopupData();
        return null;
    }

    /// <summary>Follows what the player looks at.</summary>
    static ShopMewkinAIController? Clerk => ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(NPCID.SHOP_KEEPER_ID)?.UniqueAI as ShopMewkinAIController;

    void Greet()
    {
        Welcome();
        Clerk?.OpenUI();
    }

    void Welcome() => Say(TextIdShopUI.Clerk_Welcome);

    public void OnClickClerk()
    {
        Welcome();
        Clerk?.Tap();
    }

    void Say(TextIdShopUI id)
    {
        var words = Text(id).Split('|');
        clerkText.Text = words[GlobalRandom.Range(0, words.Length)];
        clerkBalloon.Play(0);
    }

    void FillShelf()
    {
        itemPackages.Clear();
        itemIndexDict.Clear();
        foreach (var setting in categorySettings)
        {
            var goods = ServerDataManager.I.UserShopItemPackages.Get((int)setting.CategoryId)?.ShopItemPackageStructs ?? [];
            foreach (var board in SortShopItemPackages(goods.Where(package => IsShown(package, goods)), setting.CategoryId).GroupBy(TypeOf).OrderBy(static kind => kind.Key == UIShopTopCell.PartsType.DecoSet ? -1 : (int)kind.Key))
                foreach (var row in board.Chunk(UIShopTopCell.CountOn(board.Key)))
                    itemPackages.Add(new UIShopTopCell.Data(row, board.Key, setting, itemIndexDict.TryAdd(setting.CategoryId, itemPackages.Count), OnPushCell));
        }
    }

    UIShopTopCell.PartsType TypeOf(ShopItemPackage package) => !package.IsSetBuy ? UIShopTopCell.PartsType.Default : openSeries == 0 ? UIShopTopCell.PartsType.DecoSeries : UIShopTopCell.PartsType.DecoSet;

    /// <summary>
    /// Of the houses, what the player can have comes first, the new before the old; then what the next levels bring, and last
    /// what stands on another island only. All else lies as the clerk has put it.
    /// </summary>
    public static IEnumerable<ShopItemPackage> SortShopItemPackages(IEnumerable<ShopItemPackage> packages, ShopItemCategory category) => category != ShopItemCategory.Facility ? packages
        : packages.OrderBy(static package => package.ContentFacility is { IsOtherAreaFacility: true })
            .ThenBy(static package => package.SortParam((int)ShopItemCategory.Facility)).ThenBy(static package => package.SortRarity).ThenBy(static package => package.ShopItemPackageId);

    /// <summary>Of a series, only the set lies on the shelf, as long as anything of it is left; its parts are shown with it.</summary>
    bool IsShown(ShopItemPackage package, ShopItemPackage[] goods) => openSeries == 0 && package.SeriesId > 0
        ? package.IsSetBuy && Array.Exists(goods, part => part.SeriesId == package.SeriesId && !part.IsSoldOut)
        : !package.IsSoldOut && package.SeriesId == openSeries;

    /// <param name="series">The set that stands for it; none for the whole shelf.</param>
    void ShowSeries(ShopItemPackage? series)
    {
        var left = openSeries;
        (openSeries, followed, isLed) = (series?.SeriesId ?? 0, null, false);
        headerFooter.ChangeTitle(series?.PackageName ?? Text(TextIdShopUI.SceneName));
        remainingTime.Setup(series?.EndAt);
        FillShelf();
        scrollView.Rebuild(itemPackages, series is null ? placeBefore : null);
        OnShelfChanged();
        // Whoever came to the series from elsewhere hasn't seen yet where it lies.
        if (series is null && placeBefore is null && itemPackages.FindIndex(board => Array.Exists(board.Packages, set => set.SeriesId == left)) is >= 0 and var index)
            scrollView.ScrollTo(index, 0f, FastScroll);
    }

    void OnShelfChanged()
    {
        foreach (var setting in categorySettings)
            setting.Tab.Owner.SetActiveCheck(itemIndexDict.ContainsKey(setting.CategoryId));
        UpdateTabNewBadge();
    }

    void UpdateTabNewBadge()
    {
        for (var i = 0; i < categorySettings.Length; i++)
            newBadges[i].SetActiveCheck(itemPackages.Exists(board => board.Setting == categorySettings[i] && Array.Exists(board.Packages, static package => ShopUtil.IsNewShopItemBadge(package.Category, package.GetContentId()))));
    }

    /// <summary>Something was bought: the player goes on where he was.</summary>
    void ReloadShopData()
    {
        var place = scrollView.NormalizedPosition;
        FillShelf();
        if (openSeries != 0 && itemPackages.Count == 0)
        {
            ShowSeries(null);
            return;
        }
        scrollView.Rebuild(itemPackages, place);
        OnShelfChanged();
    }

    /// <summary>The tab of what is at the top is chosen, as the player moves the list.</summary>
    protected override void OnUpdate()
    {
        var place = scrollView.NormalizedPosition;
        if (itemPackages.Count == 0 || place == followed)
            return;
        followed = place;
        if (isLed)
            isLed = scrollView.IsAutoScrolling;
        else
            ChangeSelectedButton(itemPackages[Math.Clamp(scrollView.FirstInView, 0, itemPackages.Count - 1)].Setting);
    }

    /// <summary>A tab that is chosen can be pressed still: it leads back to its first board.</summary>
    void ChangeSelectedButton(CategorySetting category)
    {
        if (category != selected)
            selected?.Tab.SetTabInteractable(true, false);
        (selected = category).Tab.SetTabInteractable(false, false);
        selected.Tab.button.Interactable = true;
    }

    void OnPushTabButton(int tab)
    {
        ChangeSelectedButton(categorySettings[tab]);
        if (!itemIndexDict.TryGetValue(categorySettings[tab].CategoryId, out var index))
            return;
        scrollView.ScrollTo(index, 0f, FastScroll);
        isLed = scrollView.IsAutoScrolling;
    }

    /// <param name="detailId">What it is about: the content of a package, or the number of a series.</param>
    void OpenAt(ShopItemCategory category, int? detailId, bool isSeries)
    {
        var goods = ServerDataManager.I.UserShopItemPackages.Get((int)category)?.ShopItemPackageStructs ?? [];
        var wanted = Array.Find(goods, package => package.IsSetBuy == isSeries && (isSeries ? package.SeriesId : package.GetContentId()) == detailId);
        if (wanted is { SeriesId: > 0 })
            ShowSeries(Array.Find(goods, package => package.IsSetBuy && package.SeriesId == wanted.SeriesId));
        if (!itemIndexDict.ContainsKey(category))
            return;
        tabRoot.ChangeTab(Array.FindIndex(categorySettings, setting => setting.CategoryId == category));
        if (wanted is not null && !isSeries)
            OnPushCell(wanted);
    }

    void OnPushCell(ShopItemPackage package)
    {
        if (shopPopup.IsOpen || package is { IsSoldOut: true, IsSetBuy: false })
            return;
        if (package.IsSetBuy && openSeries == 0)
        {
            placeBefore = scrollView.NormalizedPosition;
            ShowSeries(package);
            return;
        }
        ShopUtil.SetNewShopItemBadge(package.Category, package.GetContentId(), false);
        UpdateTabNewBadge();
        shopPopup.Open(package);
        Clerk?.SelectItem(shopPopup.CanBuy && ShopCounter.PriceOf(package).IsEnough);
        if (package.IsLevelLocked)
            Say(TextIdShopUI.Clerk_Locked);
        else if (!ShopCounter.PriceOf(package).IsEnough)
            Say(TextIdShopUI.Clerk_TooDear);
        else
            Say(TextIdShopUI.Clerk_Chosen);
    }

    /// <summary>The first way back leads to the shelf.</summary>
    protected override bool TryLeave()
    {
        if (shopPopup.IsOpen)
            shopPopup.Close();
        else if (openSeries != 0)
            ShowSeries(null);
        else
            return base.TryLeave();
        return false;
    }

    public override IEnumerator? OnClose()
    {
        Clerk?.CloseUI();
        shopPopup.ForgetShortage();
        ShopUtil.ClearTempBadgeList();
        if (!itemPackages.Exists(static board => Array.Exists(board.Packages, static package => ShopUtil.IsNewShopItemBadge(package.Category, package.GetContentId()))))
            ServiceLocator<IGameHud>.Instance?.SetShopBadge(false);
        return base.OnClose();
    }
}
