using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>A package with what is in it, how many are left of it, and until when.</summary>
public abstract class RIS_PackCell : RIS_CellBase
{
    public UIThumbnailBase icon = null!;
    public RIS_ContentsAmount[] contentsAmounts = [];
    public Label remainingPurchasesText = null!;
    public UIRemainingTimeText remainingTimeText = null!;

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
        remainingTimeText.Setup(
            package.EndAt, () => purchasesBtn.Interactable = false, Text(TextIdRubyItemShop.RemainingTime_Label),
            Text(TextIdRubyItemShop.RemainingTime_Finish));
    }

    public void OnClickInfo()
    {
        if (data?.package.WebViewUrl is { Length: > 0 } page)
            GameUI.I.Stacker.Push<UIDialogWebView>(UIDialogWebView.AssetPath, new UIDialogWebView.Param(
                page, Text(TextIdRubyItemShop.Info_Dialog_Title),
                UIDialogWebView.ButtonType.Close) { enableFader = true, canHideAnimation = false });
    }
}

/// <summary>Several things at once: the player is reminded of them before paying.</summary>
public sealed class RIS_ValuePackCell : RIS_PackCell
{
    protected override Task<bool> OpenConfirmDialog(PremiumShopPackage package)
        => ShopCounter.Agree(PriceOf(package) with { Bundle = package }, static () => Task.CompletedTask);
}

/// <summary>Helpers for the puzzle.</summary>
public sealed class RIS_PuzzleSkillCell : RIS_PackCell;

/// <summary>Tickets for the ship.</summary>
public sealed class RIS_TokenCell : RIS_PackCell;
