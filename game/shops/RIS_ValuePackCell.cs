using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>A package with all that is in it.</summary>
public sealed class RIS_ValuePackCell : RIS_CellBase
{
    public UIThumbnailBase icon = null!;
    public RIS_ContentsAmount[] contentsAmounts = [];
    public Label remainingPurchasesText = null!;
    public UIRemainingTimeText remainingTime = null!;

    /// <summary>Leads to the page of the package, where there is one.</summary>
    public Button infoButton = null!;

    protected override void UpdateUI(PremiumShopPackage package)
    {
        icon.SetIcon(package);
        infoButton.Owner.SetActiveCheck(!string.IsNullOrEmpty(package.WebViewUrl));
        for (var i = 0; i < contentsAmounts.Length; i++)
            contentsAmounts[i].Setup(package.Contents.ElementAtOrDefault(i));
        purchasesBtn.Interactable = package.InfinityPurchase || package.RemainingStock > 0;
        remainingPurchasesText.Owner.SetActiveCheck(package is { InfinityPurchase: false, RemainingStock: > 0 });
        remainingPurchasesText.Text = Text(TextIdRubyItemShop.RemainingPurchases_Label, package.RemainingStock);
        remainingTime.Setup(package.EndAt, () => purchasesBtn.Interactable = false, Text(TextIdRubyItemShop.RemainingTime_Label), Text(TextIdRubyItemShop.RemainingTime_Finish));
    }

    public void OnClickInfo()
    {
        if (data?.Package.WebViewUrl is { Length: > 0 } page)
            GameUI.I.Stacker.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(page, Text(TextIdRubyItemShop.Info_Dialog_Title), UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false });
    }
}
