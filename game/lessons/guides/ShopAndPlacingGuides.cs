/*
 * Holds four arrow guides: buying a shop item, placing a decoration, putting down what is held,
 * and opening and closing the inventory of a facility screen. Each pairs a settings class, whose
 * Derive creates the worker, with an Impl class that resolves the slots in OnInitialize. In the
 * Impl classes, IsOver tells when the goal is reached and Follow picks the arrow from what is on
 * screen now, so a player who strays is led on from there. The decoration and placement guides
 * share PlacingReady for the moment of putting down.
 */
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;
using static Mewkin2.MarkerName;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "案内/おかいもの"), Desc("お店で何かをかうまで案内します。")]
public sealed class FollowArrowBuyItem : FollowArrowBase
{
    /// <summary>
    /// The numbers serve as keys of the data entries and as steps for the arrows. They have a gap
    /// at 2, so do not count on them being consecutive.
    /// </summary>
    public enum Type
    {
        None = 0,
        ShopIcon = 1,
        SelectItem = 3,
        DecideButton = 4,
        ReturnButton = 5,
        CharaDialog = 6,
        PlacementField = 7,
    }

    [Serializable]
    public sealed class FollowArrowBuyItemData : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("ShopItemId")] public int shopItemId;
    [Slot("ItemCategory")] public ShopItemCategory itemCategory;
    [Slot("DataList")] public FollowArrowBuyItemData[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowBuyItemImpl();
}

public sealed class FollowArrowBuyItemImpl : FollowArrowImplBase<FollowArrowBuyItem, FollowArrowBuyItem.FollowArrowBuyItemData>
{
    /// <summary>Seconds after a look at something for which the arrow on the island waits.</summary>
    const float DelayAfterPopup = 1;

    ParameterBinding<int> m_ShopItemId = "ShopItemId";
    ParameterBinding<ShopItemCategory> m_ItemCategory = "ItemCategory";
    int shopItemId;
    /// <summary>
    /// completeBuy stays set once the item is bought. isShelfShown remembers that the shelf has
    /// been shown, so that it is scrolled for the player at most once.
    /// </summary>
    bool completeBuy, isShelfShown;

    static bool IsInShop => AppGameSceneManager.Instance?.GetPeekScene() is ShopUIScene;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (shopItemId, completeBuy, isShelfShown) = (m_ShopItemId.Resolve(this), false, false);
        // OnTerminate must remove this again, or purchases would still reach a guide that has
        // ended.
        ShopCounter.Bought += OnBought;
    }

    /// <summary>
    /// Purchases of other items leave the flag as it is, and a later one cannot clear it.
    /// </summary>
    void OnBought(ShopItemPackage package) => completeBuy |= UIShopTop.IsAbout(package, shopItemId);

    /// <summary>
    /// The purchase alone is not enough: the guide stays on to lead the player back out of the
    /// shop.
    /// </summary>
    protected override bool IsOver() => completeBuy && !IsInShop;

    protected override bool Follow()
    {
        // The checks go from the most specific place outwards: shop, then holding the bought
        // thing, then the island with its shop button.
        if (TopScreen is UIShopTop shopTop)
            return completeBuy ? Point(Shop_Button_Back, (int)FollowArrowBuyItem.Type.ReturnButton) : FollowInShop(shopTop);
        if (GameUI.I.editButtons is { IsShow: true, EditModeParam: { } placing } && placing.IsTarget(shopItemId))
            return Point(EditObject_Put, (int)FollowArrowBuyItem.Type.PlacementField);
        return CanVisibleInGameArrow && arrowVisibleDelay < 0 && Point(MainUI_Button_Shop, (int)FollowArrowBuyItem.Type.ShopIcon);
    }

    bool FollowInShop(UIShopTop shopTop)
    {
        if (shopTop.shopPopup is { IsOpen: true } popup)
        {
            // Set again on every call while the popup is open, so the wait starts to run only once
            // it has closed.
            arrowVisibleDelay = DelayAfterPopup;
            // A popup about another item gets no arrow. For the right one the OK button is tried
            // first, and the decide button if that cannot be pointed at.
            return popup.Package is { } package && UIShopTop.IsAbout(package, shopItemId)
                && (Point(MewkinShop_Popup_OK, (int)FollowArrowBuyItem.Type.CharaDialog)
                    || Point(Shop_Popup_Decide, (int)FollowArrowBuyItem.Type.DecideButton));
        }
        const int step = (int)FollowArrowBuyItem.Type.SelectItem;
        // The scroll view is prepared only on entering the step. Its last argument asks for
        // scrolling: true on the first visit for anything but a facility, false for facilities and
        // on later visits.
        if (IsFading
            || currentType != step
                && !InitializeScrollView(
                    Shop_Top_ScrollView, shopItemId, !isShelfShown && m_ItemCategory.Resolve(this) != ShopItemCategory.Facility))
            return false;
        // From now on the player may look at all that there is.
        isShelfShown = true;
        return ShowScrollViewArrow(ChildMarkerName.ShopListItem_Button, shopItemId, step, useOnButton: false);
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        ShopCounter.Bought -= OnBought;
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内/かざり"), Desc("かざりを置くまで案内します。")]
public sealed class FollowArrowDeco : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        MenuIcon = 1,
        DecoIcon = 2,
        DecoListItem = 3,
        PlacementButton = 4,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("DecoContentId")] public int decoContentId;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowDecoImpl();
}

public sealed class FollowArrowDecoImpl : FollowArrowImplBase<FollowArrowDeco, FollowArrowDeco.Data>
{
    ParameterBinding<int> m_DecoContentId = "DecoContentId";
    /// <summary>
    /// The decoration last seen in the player's hand. It is set by Follow and judged by IsOver.
    /// </summary>
    DecoControl? placementDeco;
    int decoContentId;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (decoContentId, placementDeco) = (m_DecoContentId.Resolve(this), null);
    }

    /// <summary>
    /// A null placementDeco fails the pattern, so decorations that already stood there do not end
    /// the guide. The one seen in hand must have left edit mode, still exist and have a position
    /// id.
    /// </summary>
    protected override bool IsOver() => placementDeco is { IsGone: false, IsEditMode: false, PositionInfo.UserAreaPositionId: not null };

    protected override bool Follow()
    {
        // Holding some other decoration does not count; the guide then goes on to the checks
        // below.
        if (PlacingReady.Is && GameUI.I.editButtons.TargetObj is DecoControl deco && deco.Id == decoContentId)
        {
            placementDeco = deco;
            return Point(EditObject_Put, (int)FollowArrowDeco.Type.PlacementButton);
        }
        if (TopScreen is UIFacilityDecoDialog)
        {
            const int step = (int)FollowArrowDeco.Type.DecoListItem;
            // Preparing the list is skipped once the arrow is on this step.
            return (currentType == step || InitializeScrollView(Deco_ScrollView, decoContentId, isNeedScroll: false))
                && ShowScrollViewArrow(ChildMarkerName.DecoListItem_Button, decoContentId, step, useOnButton: false);
        }
        // The arrow of the same step moves on to the button.
        if (TopScreen is UIDecoDetailDialog)
            return !IsFading && Point(Deco_Button_Confirm_OK, (int)FollowArrowDeco.Type.DecoListItem);
        if (IsFading)
            return false;
        // An open menu already shows the decoration button; otherwise the menu has to be opened
        // first.
        if (GameUI.I.Top.Menu.IsOpen)
            return Point(MainUI_Button_Deco, (int)FollowArrowDeco.Type.DecoIcon);
        return CanVisibleInGameArrow && Point(MainUI_Button_Menu, (int)FollowArrowDeco.Type.MenuIcon);
    }
}

static class PlacingReady
{
    /// <summary>What the player holds can be put down right here.</summary>
    public static bool Is => GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty && !GameUI.I.Top.Menu.IsOpen
        && GameUI.I.editButtons is { IsShow: true, IsAvailableMovePos: true };
}

[UniversalAction(PathPrefix.Tutorial + "案内/置く"), Desc("手に持ったものを置くまで案内します。")]
public sealed class FollowArrowPlacement : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        PlacementButton = 1,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowPlacementImpl();
}

public sealed class FollowArrowPlacementImpl : FollowArrowImplBase<FollowArrowPlacement, FollowArrowPlacement.Data>
{
    /// <summary>
    /// Only asks whether anything is still held. It does not matter how it left the hand, and with
    /// nothing held at the start the guide is over at once.
    /// </summary>
    protected override bool IsOver() => !GameUI.I.editButtons.HasTargettingObj;

    /// <summary>
    /// No arrow while the thing is over a spot where it cannot be put down.
    /// </summary>
    protected override bool Follow() => PlacingReady.Is && Point(EditObject_Put, (int)FollowArrowPlacement.Type.PlacementButton);
}

[UniversalAction(PathPrefix.Tutorial + "案内/もちもの"), Desc("施設の画面のもちものを開いて閉じるまで案内します。")]
public sealed class FollowArrowInventory : FollowArrowBase
{
    public enum Type
    {
        None = 0,
        OpenInventoryIcon = 1,
        CloseInventoryIcon = 2,
    }

    [Serializable]
    public sealed class Data : FollowArrowData
    {
        public Type State;

        public override int Key => (int)State;
    }

    [Slot("CloseDelay"), Desc("閉じる矢印が出るまでの秒数")] public float closeDelay;
    [Slot("DataList")] public Data[] dataList = [];

    public override IUniversalAction Derive() => new FollowArrowInventoryImpl();
}

public sealed class FollowArrowInventoryImpl : FollowArrowImplBase<FollowArrowInventory, FollowArrowInventory.Data>
{
    ParameterBinding<float> m_CloseDelay = "CloseDelay";
    /// <summary>
    /// The panel's state at the latest IsOver call. Comparing it with the present one reveals a
    /// finished transition.
    /// </summary>
    UITransitionState seen;
    bool isOver;

    static UIAssignItemInventory? Inventory => Manager?.GetMarker(AssignItemInventory_Object)?.Get<UIAssignItemInventory>();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (seen, isOver) = (UITransitionState.None, false);
    }

    protected override bool IsOver()
    {
        // Without a panel the old state is kept, so its absence does not look like a transition.
        var state = Inventory?.CurrentTransitionState ?? seen;
        // Only the change from Hiding to Hide ends the guide; a panel that is hidden from the
        // start does not. A full run is Showing, Show, Hiding, Hide.
        isOver |= seen == UITransitionState.Hiding && state == UITransitionState.Hide;
        // Starts the wait for the closing arrow at the moment the panel is fully open, giving the
        // player time to look.
        if (seen == UITransitionState.Showing && state == UITransitionState.Show)
            arrowVisibleDelay = m_CloseDelay.Resolve(this);
        // Must come after both comparisons, which need the previous state.
        seen = state;
        return isOver;
    }

    /// <summary>
    /// Opening and closing use the same handle but different steps, so each can have its own entry.
    /// While the panel moves there is no arrow.
    /// </summary>
    protected override bool Follow() => seen switch
    {
        UITransitionState.Hide
            or UITransitionState.None => Point(AssignItemInventory_Pullout, (int)FollowArrowInventory.Type.OpenInventoryIcon),
        UITransitionState.Show when arrowVisibleDelay < 0 => Point(
            AssignItemInventory_Pullout, (int)FollowArrowInventory.Type.CloseInventoryIcon),
        _ => false,
    };
}
