using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Decorations that belong together have a wider place on the shelf, with their name: the way to the series or, within it, the whole set at once.</summary>
public sealed class UIShopTopSeriesParts : Component
{
    public ShopItemPackage.SeriesIconType iconType;
    public UIThumbnailBase item = null!;
    public Label nameText = null!;
    public UIItemPrice itemPrice = null!;

    /// <summary>On the shelf; the page of a series tells it beside its title.</summary>
    public UIRemainingTimeText? remainingTime;

    public SceneObject newIcon = null!, soldoutLabelRoot = null!, lockRoot = null!;
    public Label limitedLvText = null!;

    /// <summary>What the parts of a set cost one by one.</summary>
    public Label? beforeDiscountPriceText;

    Action<ShopItemPackage>? onPush;

    public ShopItemPackage? Package { get; private set; }

    public void Setup(ShopItemPackage? package, Action<ShopItemPackage> onPush)
    {
        (Package, this.onPush) = (package, onPush);
        Owner.SetActiveCheck(package is not null);
        if (package is null)
            return;
        var canBuy = package is { IsSoldOut: false, IsLevelLocked: false };
        item.SetIcon(package.SeriesPicture(iconType));
        nameText.Text = package.PackageName;
        itemPrice.Owner.SetActiveCheck(canBuy);
        itemPrice.Setup(package);
        beforeDiscountPriceText?.Text = Utility.FormatNumber(UIShopTopInlineDecoSeries.GetBeforeDiscountPrice(package));
        remainingTime?.Setup(canBuy ? package.EndAt : null);
        soldoutLabelRoot.SetActiveCheck(package.IsSoldOut);
        lockRoot.SetActiveCheck(package is { IsLevelLocked: true, IsSoldOut: false });
        limitedLvText.Text = $"Lv.{package.PurchaseLimitLevel}";
        newIcon.SetActiveCheck(canBuy && ShopUtil.See(package.Category, package.GetContentId()));
    }

    public void OnPush()
    {
        newIcon.SetActiveCheck(false);
        if (Package is { } chosen)
            onPush?.Invoke(chosen);
    }
}
