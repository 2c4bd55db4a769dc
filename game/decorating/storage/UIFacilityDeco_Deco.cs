using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Lets the player sell decorations out of the storage.</summary>
public sealed class UIFacilityDeco_Deco : Component
{
    /// <summary>What a tap on a decoration is good for.</summary>
    public enum ViewMode
    {
        /// <summary>The player wants to know more about it.</summary>
        Detail = 0,

        /// <summary>It is to be sold.</summary>
        Sale = 1,
    }

    public UIDecoShelf shelf = null!;
    public UISaleItemSelect saleItemSelect = null!;
    public Button sellButton = null!;

    /// <summary>Leads to a list by size and kind, out of which things are in the player's hand at once.</summary>
    public Button searchButton = null!;

    /// <summary>What lies below the list while nothing is sold.</summary>
    public SceneObject restingBar = null!;

    public Button saleOKButton = null!;

    /// <summary>Can't be left for the houses meanwhile.</summary>
    public Button facilityTab = null!;

    /// <summary>Where the coins fly off.</summary>
    public RectTransform saleCoinRoot = null!;

    Func<UserDeco, UIParkDecoMenuItem.Data> makeDetail = null!;
    UIParkDecoMenuItem? currentSaleSelectedCell;

    public ViewMode CurrentViewMode { get; private set; }

    /// <param name="makeDetail">The cells of the list while nothing is sold.</param>
    public void Setup(Func<UserDeco, UIParkDecoMenuItem.Data> makeDetail)
    {
        this.makeDetail = makeDetail;
        shelf.Setup(makeDetail);
        saleItemSelect.OnReset = OnChangeSaleItemAmount;
        saleItemSelect.Owner.SetActiveCheck(false);
        // Whoever rearranges the island has come for other things.
        var isArranging = GameUI.I.Stacker.IsStacked<UIMultipleEditModeTop>();
        sellButton.Owner.SetActiveCheck(!isArranging);
        searchButton.Owner.SetActiveCheck(!isArranging);
        sellButton.Interactable = !shelf.IsEmpty;
    }

    public void OnClickSell() => OnChangeViewMode(ViewMode.Sale);
    public void OnClickSearch() => UIOpen.OpenParkDecoMenu();

    void OnChangeViewMode(ViewMode mode)
    {
        var isSale = mode == ViewMode.Sale;
        (CurrentViewMode, currentSaleSelectedCell) = (mode, null);
        facilityTab.Interactable = !isSale;
        restingBar.SetActiveCheck(!isSale);
        saleItemSelect.Owner.SetActiveCheck(isSale);
        saleItemSelect.OnClickReset();
        shelf.ChangeCells(isSale
            ? owned => new UIParkDecoMenuItem.Data(owned)
            {
                OnClick = OnClickListItem,
                CheckSelectable = saleItemSelect.IsSelectable,
                OnSaleCountChanged = OnSaleCountChanged,
            }
            : makeDetail);
        shelf.UpdateShelf(staysInPlace: true);
        sellButton.Interactable = !shelf.IsEmpty;
    }

    /// <summary>A second tap means that the number is right.</summary>
    void OnClickListItem(UIParkDecoMenuItem cell)
    {
        var isChosen = cell.quantity.Owner.Active;
        currentSaleSelectedCell?.SaleAmountSelectEnd();
        currentSaleSelectedCell = !isChosen && cell.CurrentData!.UserDeco is { UsableAmount: > 0 } owned
            && saleItemSelect.IsSelectable(owned)
            ? cell
            : null;
        currentSaleSelectedCell?.SaleAmountSelect();
    }

    void OnSaleCountChanged(UserDeco owned)
    {
        saleItemSelect.UpdateItem(owned);
        OnChangeSaleItemAmount();
    }

    void OnChangeSaleItemAmount()
    {
        saleOKButton.Interactable = saleItemSelect.DataList.Count > 0;
        foreach (var cell in shelf.scrollView.Content!.Owner.FindAll<UIParkDecoMenuItem>())
            cell.UpdateSale();
    }

    public void OnClickSaleOK()
    {
        currentSaleSelectedCell?.SaleAmountSelectEnd();
        currentSaleSelectedCell = null;
        if (saleItemSelect.DataList.Count > 0)
            GameUI.I.Stacker.Open<UISaleConfirmDialog>(
                UISaleConfirmDialog.AssetPath, new UISaleConfirmDialog.Param(saleItemSelect, OnSell)).Forget();
    }

    /// <summary>The player wants to go back to the list.</summary>
    public async Task OnSaleCancel()
    {
        if (saleItemSelect.DataList.Count == 0
            || await CommonUI.I.OpenDialogAsync(
                UIDialog.Type.YesNoNegative, "かくにん", "<color=#ff8400>うる</color>のが　完了していないよ！\nうらないで　もどりますか？",
                "もどる") == UIDialog.Result.YES)
            SaleEnd();
    }

    void SaleEnd() => OnChangeViewMode(ViewMode.Detail);

    /// <summary>They are gone, and the coins fly to where they are counted.</summary>
    void OnSell(int coins)
    {
        OnChangeViewMode(ViewMode.Sale);
        var top = GameUI.I.Top;
        if (coins == 0)
        {
            top.Header.IsDisableUpdateCoinAmount = false;
            return;
        }
        var before = top.Visible;
        top.ChangeVisible(TransitionAnchor.Header);
        // Whoever came through the menu still has its counters.
        top.Header.ShowForNow(UIGameTopHeader.ViewType.Coin);
        top.Header.ShowCollectCoinIcon(saleCoinRoot.Position, isScreenPos: true, () => Count(top, before).Forget());
    }

    static async Task Count(UIGameTop top, TransitionAnchor before)
    {
        const float time = 0.3f;
        top.Header.IsDisableUpdateCoinAmount = false;
        top.Header.UpdateCoinNum(isAnimation: true, time);
        await Wait.Seconds(2f * time);
        if (!top.IsAlive())
            return;
        top.Header.ShowUsual();
        if (top.Visible == TransitionAnchor.Header)
            top.ChangeVisible(before);
    }
}
