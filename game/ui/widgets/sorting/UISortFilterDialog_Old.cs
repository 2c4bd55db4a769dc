/*
 * Runs a dialog with two tabs that share one scroll view, one for orders and one for ranks. OnOpen
 * copies the caller's selected entries into selectSortInfo and selectFilterInfo, and clicks change
 * only these copies. ShowTab rebuilds the list for a tab, giving each cell a getter that reads the
 * copies and a click handler that writes them. OK hands both copies to the caller's OnClose, while
 * closing passes no callback, so the caller's own choice stays as it was.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Vorneth.CanvasUIExtension;
using Sort = Mewkin2.SortUserData.Type;

namespace Mewkin2;

/// <summary>Lets the player choose an order and a rank, each on its own tab. The screen below applies them itself.</summary>
public sealed class UISortFilterDialog_Old : AppStackableUIBase<UISortFilterDialog_Old.Param>
{
    /// <summary>Its layout lies beside that of <see cref="UISortFilterDialog"/>, whose path it would else share.</summary>
    public const string AssetPath = UISortFilterDialog.AssetFilterPath + "_Old";

    public enum ViewType
    {
        Chara = 0,
    }

    public enum Tab
    {
        Sort = 0,
        Filter = 1,
    }

    /// <summary>
    /// One entry of either tab. Tab tells which of SortType and FilterType counts; the constructors
    /// put a filler in the other one. A default value has a null Name despite the declared type,
    /// which is why readers of the chosen entry fall back to an empty text.
    /// </summary>
    public readonly record struct SortFilterInfo(
        string Name, Sprite? NameSprite, Sort SortType, FilterUserData.Type FilterType, Tab Tab, int SubType)
    {
        public SortFilterInfo(Sort sortType, int subType = -1)
            : this(
                SortUserData.GetSortName(sortType, 0, UISortFilterDialog.ViewType.Facility), null, sortType,
                FilterUserData.Type.All, Tab.Sort, subType) { }

        public SortFilterInfo(FilterUserData.Type filterType)
            : this(
                FilterUserData.GetFilterName(filterType), FilterUserData.GetFilterNameSprite(filterType), Sort.Get, filterType,
                Tab.Filter, -1) { }

        /// <summary>
        /// Compares only the tab and the type that belongs to it, not names, sprites or SubType.
        /// Two Sort.Rarity entries with SubType -1 and 1 are thus the same choice, while a sort
        /// entry never equals a filter entry, even though each carries a filler for the other's
        /// type.
        /// </summary>
        public bool IsSameChoice(SortFilterInfo other)
            => Tab == other.Tab && (Tab == Tab.Filter ? FilterType == other.FilterType : SortType == other.SortType);
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public SortFilterInfo[] SortInfos { get; set; } = [];
        public SortFilterInfo[] FilterInfos { get; set; } = [];
        public SortFilterInfo SortSelectedInfo { get; set; }
        public SortFilterInfo FilterSelectedInfo { get; set; }
        public Action<SortFilterInfo, SortFilterInfo>? OnClose { get; set; }

        public Param() => (canHideAnimation, canHideCallback) = (false, false);
    }

    public UIWindow window = null!;
    public UITransitionBase m_Transition = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;
    public UITabRoot tabRoot = null!;

    // The filter's tab tells the chosen rank.
    public Label filterTabTitleActiveSelectText = null!;
    public Image filterTabTitleActiveSelectIcon = null!;
    public Label filterTabTitleInactiveSelectText = null!;
    public Image filterTabTitleInactiveSelectIcon = null!;

    /// <summary>
    /// Stands in when OnOpen gets null, so the dialog then opens with two empty lists and no
    /// OnClose.
    /// </summary>
    Param param = new();
    SortFilterInfo selectSortInfo, selectFilterInfo;
    Tab currentTab;

    public override UITransitionBase? GetTransition() => m_Transition;

    /// <summary>
    /// Builds new lists on each call, so a caller may change what it gets. Chara has three orders
    /// and five ranks, with All first; another view type gets two empty lists rather than an
    /// exception.
    /// </summary>
    public static (List<SortFilterInfo> Sorts, List<SortFilterInfo> Filters) GetSortFilterTemplete(ViewType viewType)
        => viewType == ViewType.Chara
            ? ([new(Sort.Get), new(Sort.Name), new(Sort.Rarity)],
                [
                    new(FilterUserData.Type.All),
                    new(FilterUserData.Type.RarityRank4),
                    new(FilterUserData.Type.RarityRank3),
                    new(FilterUserData.Type.RarityRank2),
                    new(FilterUserData.Type.RarityRank1),
                ])
            : ([], []);

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(UISortDialog.Header, null, OnClickOk, OnClickClose);
        (selectSortInfo, selectFilterInfo) = (this.param.SortSelectedInfo, this.param.FilterSelectedInfo);
        // Needed here because the filter's tab names the chosen rank even while the sort tab is
        // open.
        ShowFilterTitle();
        tabRoot.ChangeTab((int)Tab.Sort);
        // Added after ChangeTab, so the handler takes no part in the opening switch; the direct
        // ShowTab call below fills the first list.
        tabRoot.OnClick.Add(OnClickTab);
        ShowTab(Tab.Sort);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
        return null;
    }

    public void OnClickTab(int index)
    {
        // A click on the open tab would only rebuild the same list.
        if (index != (int)currentTab)
            ShowTab((Tab)index);
    }

    void ShowTab(Tab tab)
    {
        currentTab = tab;
        var infos = tab == Tab.Filter ? param.FilterInfos : param.SortInfos;
        // The getter reads the fields when it is called, not when the list is built, so a cell
        // sees later clicks. It goes by the entry's own tab, which keeps it right whatever
        // currentTab is.
        scrollView.Build(infos.Select(info => new UISortFilterDialogListItem.Param(
            info, () => info.Tab == Tab.Filter ? selectFilterInfo : selectSortInfo, OnClickListItem)), listItem.Root);
    }

    void OnClickListItem(SortFilterInfo info)
    {
        if (info.Tab == Tab.Filter)
        {
            selectFilterInfo = info;
            ShowFilterTitle();
        }
        else
            selectSortInfo = info;
        // The cell that lost the choice must change its look as well as the one that gained it, so
        // each cell found asks again. The list isn't rebuilt for this.
        foreach (var cell in scrollView.Owner.FindAll<UISortFilterDialogListItem>())
            cell.UpdateLook();
    }

    void ShowFilterTitle()
    {
        filterTabTitleActiveSelectText.Text = selectFilterInfo.Name ?? "";
        filterTabTitleInactiveSelectText.Text = selectFilterInfo.Name ?? "";
        foreach (var icon in new[] { filterTabTitleActiveSelectIcon, filterTabTitleInactiveSelectIcon })
        {
            icon.Owner.SetActive(selectFilterInfo.NameSprite is not null);
            icon.Sprite = selectFilterInfo.NameSprite;
        }
    }

    public void OnClickOk() => OnEscape(() => param.OnClose?.Invoke(selectSortInfo, selectFilterInfo));
    public void OnClickClose() => OnEscape(null);
}
