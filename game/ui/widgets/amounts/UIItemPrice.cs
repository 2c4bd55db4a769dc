using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a package of the shop costs, in its own currency.</summary>
public sealed class UIItemPrice : UIItemAmount
{
    public UICurrencyIcon? currencyIcon;

    /// <param name="needAmount">The price turns red below it.</param>
    public void UpdateData(ShopItemPackage package, int needAmount, float animationDuration)
    {
        UpdateData(package.price, needAmount, animationDuration);
        currencyIcon?.ChangeIcon(package.priceItemCategory);
    }

    /// <summary>So many packages together. The price is red for whoever has less.</summary>
    public void Setup(ShopItemPackage package, int amount = 1)
    {
        var price = package.price * amount;
        UpdateData(price, package.GetCurrentCurrencyAmount() >= price ? 0 : int.MaxValue, 0f);
        currencyIcon?.ChangeIcon(package.priceItemCategory);
    }
}
