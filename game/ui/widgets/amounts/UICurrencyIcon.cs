/*
 * Switches between two icon objects so that one is active and the other is not, then has the
 * active one choose its picture.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Coins or rubies, as a price says.</summary>
public sealed class UICurrencyIcon : Component
{
    public UIGoldIcon goldIcon = null!;
    public UICoinIcon coinIcon = null!;

    public void ChangeIcon(ItemCategory type)
    {
        var isCoin = type == ItemCategory.Coin;
        coinIcon.Owner.SetActive(isCoin);
        goldIcon.Owner.SetActive(!isCoin);
        // Whatever category is not Coin gets the Paid icon.
        if (isCoin)
            coinIcon.UpdateIcon();
        else
            goldIcon.SetIcon(UIGoldIcon.Type.Paid);
    }

    public void ChangeGoldIcon(UIGoldIcon.Type type)
    {
        coinIcon.Owner.SetActive(false);
        goldIcon.Owner.SetActive(true);
        goldIcon.SetIcon(type);
    }
}
