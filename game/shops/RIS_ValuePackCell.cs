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

    protected override void UpdateUI(PremiumShopPackage package)
    {
        icon.SetIcon(package);
        for (var i = 0; i < contentsAmounts.Length; i++)
            contentsAmounts[i].Setup(package.Contents.ElementAtOrDefault(i));
        purchasesBtn.Interactable = package.InfinityPurchase || package.RemainingStock > 0;
        remainingPurchasesText.Owner.SetActiveCheck(package is { InfinityPurchase: false, RemainingStock: > 0 });
        remainingPurchasesText.Text = Text(TextIdRubyItemShop.RemainingPurchases_Label, package.RemainingStock);
        remainingTimeText.Setup(
            package.EndAt, () => purchasesBtn.Interactable = false, Text(TextIdRubyItemShop.RemainingTime_Label),
            Text(TextIdRubyItemShop.RemainingTime_Finish));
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
