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
    }

    const int CellCount = 8;

    /// <summary>Until then there is more than enough to learn.</summary>
    const int LastLevelOfBeginners = 5;

    public SceneObject cellTemplate = null!;
    public CategorySetting[] categorySettings = [];
    public UIShopPopup shopPopup = null!;
    public UIShopTopGetPuzzlePassAnimation puzzlePassAnimation = null!;

    /// <summary>In place of the shelf while the player looks through a series.</summary>
    public UIShopDecoSeriesTop uiShopDecoSeriesTop = null!;

    /// <summary>Until when the open series is sold.</summary>
    public UIRemainingTimeText remainingTimeText = null!;

    /// <summary>What the clerk says, in a balloon of its own.</summary>
    public Label clerkText = null!;
    public SimpleTweenSequencePlayer clerkBalloon = null!;

    readonly List<UIShopTopCell.Data> itemPackages = [];

    /// <summary>The first board of each category.</summary>
    readonly Dictionary<ShopItemCategory, int> itemIndexDict = [];

    public override IEnumerator? OnOpen(Param? param)
    {
        if (ServerDataManager.I.User?.Level > LastLevelOfBeginners)
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.BuyDeco);
        ShowHeader(Text(TextIdShopUI.SceneName));
        remainingTimeText.Setup(null);
        shopPopup.Init((package, amount) => Buy(package, amount).Forget());
        foreach (var tab in tabButtons)
            tab.Setup(OnPushTabButton);
        FillShelf();
        scrollView.Build(itemPackages, cellTemplate, CellCount);
        scrollView.Moved.Add(OnScroll);
        OnPushTabReturnTop();
        Greet();
        if (param?.TopCategory is { } category)
        {
            SetScrollViewInitialPosition(category);
            if (param.OpenDetailId is { } id)
                OpenDetailById(category, id, param.IsDecoSeries);
        }
        else if (itemPackages is [var top, ..] && Array.TrueForAll(top.Packages, static package => package.IsLevelLocked)
            && itemPackages.Find(static board => Array.Exists(board.Packages, CanBuy)) is { } open)
            SetScrollViewInitialPosition(open.Setting.CategoryId);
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

    /// <summary>Keeps the shop.</summary>
    static UniqueNPC? standMewkin => ServiceLocator<ICharaManager>.Instance?.GetUniqueNPCById(NPCID.SHOP_KEEPER_ID);

    /// <summary>Follows what the player looks at.</summary>
    static ShopMewkinAIController? standMewkinAI => standMewkin?.UniqueAI as ShopMewkinAIController;

    void Greet()
    {
        Welcome();
        standMewkinAI?.OpenUI();
    }

    void Welcome() => Say(TextIdShopUI.Clerk_Welcome);

    public void OnClickClerk()
    {
        Welcome();
        standMewkinAI?.Tap();
    }

    void Say(TextIdShopUI id)
    {
        var words = Text(id).Split('|');
        clerkText.Text = words[GlobalRandom.Range(0, words.Length)];
        clerkBalloon.Play(0);
    }

    public CategorySetting? GetCategorySetting(ShopItemCategory categoryId)
        => Array.Find(categorySettings, setting => setting.CategoryId == categoryId);

    static ShopItemPackage[] GoodsOf(ShopItemCategory category)
        => ServerDataManager.I.UserShopItemPackages.Get((int)category)?.ShopItemPackageStructs ?? [];

    void FillShelf()
    {
        itemPackages.Clear();
        itemIndexDict.Clear();
        foreach (var setting in categorySettings)
        {
            var goods = GoodsOf(setting.CategoryId);
            // Of a series, only the set lies on the shelf; its parts are shown with it.
            var shown = goods.Where(package => !IsSoldOut(package, goods) && (package.SeriesId == 0 || package.IsSetBuy));
            foreach (var board in SortShopItemPackages(shown, setting.CategoryId)
                .GroupBy(static package => package.IsSetBuy ? UIShopTopCell.PartsType.DecoSeries : UIShopTopCell.PartsType.Default)
                .OrderBy(static kind => kind.Key))
                foreach (var row in board.Chunk(UIShopTopCell.CountOn(board.Key)))
                    itemPackages.Add(new UIShopTopCell.Data(
                        row, board.Key, setting, itemIndexDict.TryAdd(setting.CategoryId, itemPackages.Count), OnPushCell));
            SetVisibleTabButton(setting.CategoryId, itemIndexDict.ContainsKey(setting.CategoryId));
        }
        SetVisibleTabButton(UIShopTopTabButton.Top, true);
        UpdateTabNewBadge();
    }

    /// <summary>A set is there as long as anything of its series is left.</summary>
    static bool IsSoldOut(ShopItemPackage package, ShopItemPackage[] goods)
        => package.IsSetBuy ? Array.TrueForAll(goods, part => part.SeriesId != package.SeriesId || part.IsSoldOut) : package.IsSoldOut;

    /// <summary>
    /// Of the houses, what the player can have comes first, the new before the old; then what the next levels bring, and last
    /// what stands on another island only. All else lies as the clerk has put it.
    /// </summary>
    public static IEnumerable<ShopItemPackage> SortShopItemPackages(IEnumerable<ShopItemPackage> packages, ShopItemCategory category)
        => category != ShopItemCategory.Facility ? packages
            : SortByArea(packages)
                .ThenBy(static package => package.SortParam((int)ShopItemCategory.Facility))
                .ThenBy(static package => package.SortRarity)
                .ThenBy(static package => package.ShopItemPackageId);

    static IOrderedEnumerable<ShopItemPackage> SortByArea(IEnumerable<ShopItemPackage> packages)
        => packages.OrderBy(static package => package.ContentFacility is { IsOtherAreaFacility: true });

    /// <summary>Something was bought: the player goes on where he was.</summary>
    void ReloadShopData()
    {
        if (uiShopDecoSeriesTop.IsShow)
        {
            uiShopDecoSeriesTop.ReloadShopData();
            return;
        }
        var place = scrollView.NormalizedPosition;
        FillShelf();
        scrollView.Rebuild(itemPackages, place);
    }

    void UpdateTabNewBadge()
    {
        foreach (var tab in tabButtons)
            tab.SetEnableBadge(itemPackages.Exists(board => board.Setting.CategoryId == tab.ShopItemCategory && HasNew(board)));
    }

    static bool HasNew(UIShopTopCell.Data board)
        => Array.Exists(
            board.Packages,
            static package => package is { IsSoldOut: false, IsLevelLocked: false }
                && ShopUtil.IsNewShopItemBadge(package.Category, package.GetContentId()));

    void DisableShopButtonBadgeIfNeed()
    {
        if (!itemPackages.Exists(HasNew))
            ServiceLocator<IGameHud>.Instance?.SetShopBadge(false);
    }

    /// <param name="id">What it is about: the content of a package, or the number of a series.</param>
    void OpenDetailById(ShopItemCategory category, int id, bool isDecoSeries)
    {
        var goods = GoodsOf(category);
        if (Array.Find(goods, package => package.IsSetBuy == isDecoSeries
            && (isDecoSeries ? package.SeriesId == id : package.Sells(id))) is not { } wanted)
            return;
        if (wanted.SeriesId > 0 && Array.Find(goods, package => package.IsSetBuy && package.SeriesId == wanted.SeriesId) is { } set)
            OpenDecoSeries(set, isOnShelf: false);
        if (!isDecoSeries)
            OnPushCell(wanted);
    }

    internal void OnPushCell(ShopItemPackage package)
    {
        if (shopPopup.IsOpen || package is { IsSoldOut: true, IsSetBuy: false })
            return;
        if (package.IsSetBuy && !uiShopDecoSeriesTop.IsShow)
        {
            OpenDecoSeries(package, isOnShelf: true);
            return;
        }
        ShopUtil.SetNewShopItemBadge(package.Category, package.GetContentId(), false);
        UpdateTabNewBadge();
        shopPopup.Open(package);
        standMewkinAI?.SelectItem(shopPopup.CanBuy && ShopCounter.PriceOf(package).IsEnough);
        if (package.IsLevelLocked)
            Say(TextIdShopUI.Clerk_Locked);
        else if (!ShopCounter.PriceOf(package).IsEnough)
            Say(TextIdShopUI.Clerk_TooDear);
        else
            Say(TextIdShopUI.Clerk_Chosen);
    }

    /// <param name="isOnShelf">The player has seen where it lies.</param>
    void OpenDecoSeries(ShopItemPackage set, bool isOnShelf)
    {
        scrollView.Owner.SetActive(false);
        foreach (var tab in tabButtons)
            tab.Owner.SetActiveCheck(tab.ShopItemCategory == set.Category);
        ChangeSelectedButton(set.Category);
        headerFooter.ChangeTitle(set.PackageName);
        remainingTimeText.Setup(set.EndAt);
        uiShopDecoSeriesTop.Show(new UIShopDecoSeriesTop.Param(this, set.SeriesId, GetCategorySetting(set.Category)!, OnClose));

        void OnClose()
        {
            headerFooter.ChangeTitle(Text(TextIdShopUI.SceneName));
            remainingTimeText.Setup(null);
            scrollView.Owner.SetActive(true);
            ReloadShopData();
            if (!isOnShelf
                && itemPackages.FindIndex(board => Array.Exists(board.Packages, other => other.SeriesId == set.SeriesId)) is >= 0
                    and var index)
                scrollView.ScrollTo(index, 0f, scrollToSpeed);
        }
    }

    /// <summary>The first way back leads to the shelf.</summary>
    protected override bool TryLeave()
    {
        if (shopPopup.IsOpen)
            shopPopup.Close();
        else if (uiShopDecoSeriesTop.IsShow)
            uiShopDecoSeriesTop.Hide();
        else
            return base.TryLeave();
        return false;
    }

    public override IEnumerator? OnClose()
    {
        scrollView.Moved.Remove(OnScroll);
        standMewkinAI?.CloseUI();
        shopPopup.ForgetShortage();
        ShopUtil.ClearTempBadgeList();
        DisableShopButtonBadgeIfNeed();
        return base.OnClose();
    }
}
