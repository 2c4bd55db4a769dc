using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>A place on the shelf: what stands there, what it costs, and whether it can be had.</summary>
public sealed class UIShopTopCellParts : Component
{
    // What may stand there: each place has those that can come to it.
    public UIShopTopCellParts_Item? item;
    public UIShopTopCellParts_Animal? animal;
    public UIShopTopCellParts_Mewkin? mewkin;
    public UIShopTopCellParts_DecoSeries? decoSeries;
    public UIShopTopCellParts_DecoSet? decoSet;

    public UIItemPrice itemPrice = null!;
    public SceneObject newIcon = null!;
    public SceneObject soldoutLabelRoot = null!;

    /// <summary>The player's level isn't high enough.</summary>
    public SceneObject lockRoot = null!;
    public Label limitedLvText = null!;

    /// <summary>The island on which alone it can stand, and be bought.</summary>
    public Label? elsewhere;

    /// <summary>How many are left, of things that there are few of.</summary>
    public Label? itemCountBadge;

    /// <summary>Mewkins play with it.</summary>
    public SceneObject? motionDecoIcon;

    /// <summary>
    /// Of what is sold for some days only. A series tells it once for all its
    /// parts: on the shelf, and beside the title of its page.
    /// </summary>
    public UIRemainingTimeText? remainingTimeText;

    Action<ShopItemPackage>? onPush;
    UIShopTopCellParts_Base? shown;

    public ShopItemPackage? Package { get; private set; }

    public void Setup(ShopItemPackage? package, Action<ShopItemPackage> onPush)
    {
        (Package, this.onPush) = (package, onPush);
        Owner.SetActiveCheck(package is not null);
        if (package is null)
            return;
        var isLocked = package.IsLevelLocked;
        var isForSale = package is { IsSoldOut: false, IsLevelLocked: false };
        var otherArea = package.OtherArea;
        var canBuy = isForSale && otherArea is null;
        ShowItself(package, canBuy);
        itemPrice.Owner.SetActiveCheck(canBuy);
        if (canBuy)
            itemPrice.Setup(package);
        remainingTimeText?.Setup(canBuy && (package.SeriesId == 0 || package.IsSetBuy) ? package.EndAt : null);
        soldoutLabelRoot.SetActiveCheck(package.IsSoldOut);
        lockRoot.SetActiveCheck(isLocked && !package.IsSoldOut);
        if (isLocked)
            limitedLvText.Text = $"Lv.{package.PurchaseLimitLevel}";
        elsewhere?.Transform.Parent!.Owner.SetActiveCheck(isForSale && !canBuy);
        elsewhere?.Text = otherArea?.Name ?? "";
        newIcon.SetActiveCheck(isForSale && ShopUtil.See(package.Category, package.GetContentId()));
        var isCounted = canBuy && package.IsShowRemainCount && package.Category != ShopItemCategory.Chara;
        itemCountBadge?.Transform.Parent!.Owner.SetActiveCheck(isCounted);
        if (isCounted)
            itemCountBadge?.Text = Text(TextIdShopUI.RemainCount, package.RemainGroupPurchaseCount);
        motionDecoIcon?.SetActiveCheck(
            package is { Category: ShopItemCategory.Deco, IsSetBuy: false }
                && ServerDataManager.I.Deco.Get(package.GetContentId())?.HasMotion == true);
    }

    void ShowItself(ShopItemPackage package, bool canBuy)
    {
        shown = decoSet
            ?? decoSeries ?? (UIShopTopCellParts_Base?)(package.Category == ShopItemCategory.Chara
                ? mewkin
                : package.IsFacilityAnimal && canBuy ? animal : item);
        foreach (var kind in (ReadOnlySpan<UIShopTopCellParts_Base?>)[item, animal, mewkin])
            kind?.Owner.SetActiveCheck(kind == shown);
        shown?.Setup(package, canBuy);
    }

    public Image? GetImage() => shown?.iconImage?.IconImage;

    public void OnPush()
    {
        newIcon.SetActiveCheck(false);
        if (Package is { } package)
            onPush?.Invoke(package);
    }
}
