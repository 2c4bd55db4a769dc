/*
 * Setup writes the caption and shows or hides the button together with its price, while
 * UpdatePriceText has the price worked out for a package and amount and shows the badge when
 * ShopCounter finds that the player hasn't enough for that many.
 */
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The button that buys, with the price beside it.</summary>
public sealed class UIBtnPurchase : Component
{
    public Label label = null!;
    public UIItemPrice itemPrice = null!;

    /// <summary>The player can't pay so much.</summary>
    public SceneObject notEnoughBadge = null!;

    public void Setup(string text, bool canBuy)
    {
        label.Text = text;
        Owner.SetActiveCheck(canBuy);
        itemPrice.Owner.SetActiveCheck(canBuy);
    }

    public void UpdatePriceText(ShopItemPackage package, int amount)
    {
        itemPrice.Setup(package, amount);
        ChangeNotEnoughtBadgeDisplay(!ShopCounter.PriceOf(package, amount).IsEnough);
    }

    void ChangeNotEnoughtBadgeDisplay(bool isShowNotEnoughBadge) => notEnoughBadge.SetActiveCheck(isShowNotEnoughBadge);
}
