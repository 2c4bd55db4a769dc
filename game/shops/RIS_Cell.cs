/*
 * Fills one list cell from a premium package and passes the player's wish to buy it to whoever
 * made the list. UpdateData keeps the Data it gets and sets the widgets from it; OnClick and
 * OnClickInfo read that same field later, so they act on the package shown last. Paying and asking
 * are left to the OnBuy callback.
 */
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A package with all that is in it.</summary>
public sealed class RIS_Cell : ScrollViewItemBase<RIS_Cell.Data>
{
    public sealed record Data(PremiumShopPackage Package, Action<PremiumShopPackage> OnBuy);

    public UIThumbnailBase icon = null!;
    public Label titleText = null!;
    public Label infoText = null!;
    public RIS_ContentsAmount[] contentsAmounts = [];
    public Label remainingPurchasesText = null!;
    public UIRemainingTimeText remainingTime = null!;
    public Button buyButton = null!;
    public Label priceText = null!;

    /// <summary>Leads to the page of the package, where there is one.</summary>
    public Button infoButton = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        // Stored even when null, so that taps on an emptied cell do nothing. The widgets then keep
        // what they showed before.
        if ((this.data = data) is not { Package: var package })
            return false;
        (titleText.Text, infoText.Text) = (package.Name, package.Description);
        icon.SetIcon(package);
        infoButton.Owner.SetActiveCheck(!string.IsNullOrEmpty(package.WebViewUrl));
        // With 4 slots and 2 contents, slots 2 and 3 get null and hide themselves. Contents beyond
        // the last slot are not shown.
        for (var i = 0; i < contentsAmounts.Length; i++)
            contentsAmounts[i].Setup(package.Contents.ElementAtOrDefault(i));
        buyButton.Interactable = package.InfinityPurchase || package.RemainingStock > 0;
        remainingPurchasesText.Owner.SetActiveCheck(package is { InfinityPurchase: false, RemainingStock: > 0 });
        remainingPurchasesText.Text = Text(TextIdRubyItemShop.RemainingPurchases_Label, package.RemainingStock);
        // The callback only switches the button off. A cell that is filled again gets its state
        // from the stock check above.
        remainingTime.Setup(package.EndAt, () => buyButton.Interactable = false, Text(TextIdRubyItemShop.RemainingTime_Label), Text(TextIdRubyItemShop.RemainingTime_Finish));
        priceText.Text = Utility.FormatNumber(package.Costs[0].Amount);
        return false;
    }

    public void OnClickInfo()
    {
        if (data?.Package.WebViewUrl is { Length: > 0 } page)
            GameUI.I.Stacker.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(page, Text(TextIdRubyItemShop.Info_Dialog_Title), UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false });
    }

    public void OnClick()
    {
        if (data is { } chosen)
            chosen.OnBuy(chosen.Package);
    }
}
