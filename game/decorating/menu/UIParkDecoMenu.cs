/*
 * Lists the owned decorations that can still be put up, narrowed by a size tab and a category
 * button and put in order by a sort button. Each change of tab, category, sort or direction ends
 * in UpdateList, which makes the entries anew from the user's data and hands them to the scroll
 * view. A click on an entry looks for a free place, returns to the island and starts edit mode
 * there; a long press only shows the name. OnOpen and OnClose belong together, since one sets the
 * tap target layer and the other restores it.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the player could put up now, by size and kind. Whatever is picked is in the player's hand at once.</summary>
public sealed class UIParkDecoMenu : AppStackableUIBase<UIParkDecoMenu.Param>, ISearchableScrollView<int>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? onClose;

        /// <summary>The player left by the button.</summary>
        public Action? onCancel;

        public int parkId;

        // What is chosen at first.
        public int sizeTabId, categoryButtonId;
    }

    public const string AssetPath = "UI/Common/Dialog/Dialog_List_Deco";

    const int DefaultListPool = 20;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public SceneObject cell = null!;
    public SceneObject empty = null!;
    public UIParkDecoInfo info = null!;
    public UIParkDecoMenuFilter filter = null!;
    public UITabRoot sizeTabRoot = null!;
    public UISortButtonOld sortButton = null!;

    /// <summary>Whoever leaves without a choice is back in the main menu.</summary>
    public bool isNeedOpenMenu;

    /// <summary>
    /// Starts as an empty parameter, so that it can be read without a null check even when OnOpen
    /// was given none.
    /// </summary>
    Param param = new();
    bool isSortAscending;
    SortUserData.Type currentSortType;

    /// <summary>What is on show.</summary>
    List<UIParkDecoMenuItem.Data> shown = [];

    /// <summary>What was picked.</summary>
    public Deco? CurrentItemDeco { get; private set; }

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        InputManager.I.TapTargetLayer = 0;
        ChangeTopUI();
        info.Hide(isSkip: false);
        window.Setup(null, OnClickClose);
        SetCurrentItem(null);
        // The filter must know its size and category before InitList, because GetDataList asks it
        // about each decoration.
        filter.Setup(this.param.sizeTabId, this.param.categoryButtonId);
        // Only marks the button: Setup has already taken over the category, and a click here would
        // update a list that InitList has yet to build.
        filter.categoryButtonList.SelectButton(this.param.categoryButtonId, doOnClick: false);
        sizeTabRoot.ChangeTab(this.param.sizeTabId);
        sizeTabRoot.OnClick.Add(OnClickSizeTab);
        // InitSort comes before InitList, which reads the sort type and direction that it sets.
        InitSort();
        InitList();
        return null;
    }

    public void ChangeTopUI() => Hud?.ChangeVisible(TransitionAnchor.None);
    public void SetCurrentItem(Deco? deco) => CurrentItemDeco = deco;

    /// <summary>Every opening begins with what came last.</summary>
    void InitSort()
    {
        // The first entry of the template is the starting choice, so the template must not be
        // empty. Ascending is false, which gives the descending order.
        var sorts = UISortDialog.GetSortTemplete(UISortDialog.ViewType.Deco);
        (currentSortType, isSortAscending) = (sorts[0].Type, false);
        sortButton.Setup(
            Stacker!, new UISortDialog.Param { SortInfos = [.. sorts], SelectedInfo = sorts[0], OnClose = OnCloseSortDialog },
            OnClickSortOrder, isSortAscending);
    }

    void OnCloseSortDialog(UISortDialog.SortInfo sort) => UpdateList(sort.Type);

    void OnClickSortOrder(bool isAscending)
    {
        isSortAscending = isAscending;
        UpdateList(currentSortType);
    }

    void InitList()
    {
        shown = GetDataList(currentSortType);
        empty.SetActiveCheck(shown.Count == 0);
        scrollView.Build(shown, cell, DefaultListPool);
    }

    void UpdateList(SortUserData.Type sortType)
    {
        // Kept so that a later change of tab, category or direction, none of which names a sort
        // type, can use the same one again.
        currentSortType = sortType;
        // The field and the scroll view must get the same list, because GetIndex answers from the
        // field.
        shown = GetDataList(sortType);
        empty.SetActiveCheck(shown.Count == 0);
        scrollView.Rebuild(shown);
    }

    List<UIParkDecoMenuItem.Data> GetDataList(SortUserData.Type sortType)
    {
        // DecoFilter answers true for what is left out, hence the negation. An entry with a
        // UsableAmount of 0 is dropped even if its size and category fit, and one without a Deco
        // is dropped because Data reads from it at once.
        List<UIParkDecoMenuItem.Data> entries = [.. ServerDataManager.I.UserDeco.GetAllWithoutInternal()
            .Where(owned => owned is { UsableAmount: > 0, Deco: { } deco } && !filter.DecoFilter(deco))
            .Select(owned => new UIParkDecoMenuItem.Data(owned)
            {
                OnClick = OnClickListItem,
                OnLongPointerDown = OnLongPointerDown,
                OnPointerUp = OnPointerUp,
            })];
        return new SortUserData().Sort(entries, sortType, 0, isSortAscending);
    }

    public void OnClickSizeTab(int tabId)
    {
        filter.UpdateSizeTab(tabId);
        UpdateList(currentSortType);
    }

    public void OnClickCategoryButton(int btnId)
    {
        filter.UpdateCategoryButton(btnId);
        UpdateList(currentSortType);
    }

    void OnLongPointerDown(UIParkDecoMenuItem cell)
    {
        var deco = cell.CurrentData!.Deco;
        info.Show(deco.Name, cell.Transform.Position, deco.DecoId, ItemCategory.Deco);
    }

    void OnPointerUp(UIParkDecoMenuItem cell) => info.Hide(isSkip: false);

    void OnClickListItem(UIParkDecoMenuItem cell)
    {
        // Cleared before the way back to the island, so that an OnEscape from here on does not
        // open the main menu over the edit mode.
        isNeedOpenMenu = false;
        SetCurrentItem(cell.CurrentData!.Deco);
        OnBuildingDeco(cell.CurrentData.UserDeco).Forget();
    }

    /// <summary>Without a place for it the menu stays open.</summary>
    async Task OnBuildingDeco(UserDeco owned)
    {
        // The place is sought near the middle of the view while the menu is still open, so that a
        // failed search leaves the list in front of the player.
        if (await DecoManager.I.FindPlace(owned.DecoId, CameraManager.I.Control.LookAtPosition) is not { } place)
            return;
        // The dialogs are left first, and edit mode begins only when that has ended.
        await UIFacilityDecoDialog.BackToIsland(Stacker!);
        place.Park.EditParkDeco(owned.DecoId, owned.UserDecoId, place.Cell, new EditModeParam(EditModeFlag.NewPlacement));
    }

    public override IEnumerator? OnHide()
    {
        info.Owner.SetActiveCheck(false);
        return base.OnHide();
    }

    public override IEnumerator? OnClose()
    {
        // The temporary badges are cleared before the HUD badge is worked out again, so the new
        // state counts.
        DecoUtil.ClearTempBadgeList();
        UpdateGameTopDecoButtonNewBadge();
        InputManager.I.TapTargetLayer = InputManager.DefaultTapTargetLayer;
        info.Owner.SetActiveCheck(false);
        // Called at every closing, whereas onCancel is called only from OnClickClose, and there
        // before the closing starts.
        param.onClose?.Invoke();
        return null;
    }

    /// <summary>Something new may not have been in view.</summary>
    static void UpdateGameTopDecoButtonNewBadge() => Hud?.SetDecoBadge(DecoUtil.NeedNoticeTabBadge(DecoTab.All));

    public void OnClickClose()
    {
        param.onCancel?.Invoke();
        OnEscape(null);
    }

    /// <summary>
    /// The flag is read when the callback runs, not when OnEscape is called, so a change in between
    /// still counts. The main menu is opened before the caller's own onComplete.
    /// </summary>
    public override void OnEscape(Action? onComplete) => base.OnEscape(() =>
    {
        if (isNeedOpenMenu)
            Hud?.OpenMenu(isImmediate: true);
        onComplete?.Invoke();
    });

    int ISearchableScrollView<int>.DataListCount => shown.Count;
    bool ISearchableScrollView<int>.IsInitialized => true;
    /// <summary>
    /// The key is a DecoId. The result is -1 when the filter or the amount keeps that decoration
    /// off the list; listId plays no part.
    /// </summary>
    int ISearchableScrollView<int>.GetIndex(int key, int listId) => shown.FindIndex(data => data.Deco.DecoId == key);

    /// <summary>
    /// Searches the cells that exist under the content, not the data, so a listed decoration
    /// without a cell at the moment gives null.
    /// </summary>
    RectTransform? ISearchableScrollView<int>.GetElement(int key, int listId)
        => scrollView.Content!.Owner.FindAll<UIParkDecoMenuItem>().Find(item => item.CurrentData?.Deco.DecoId == key)?.Owner.RectTransform;
}
