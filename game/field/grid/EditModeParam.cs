using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What an edit of a placed object starts with.</summary>
public sealed class EditModeParam(EditModeFlag flag, ShopItemPackage? package = null)
{
    public EditModeFlag Flag = flag;

    /// <summary>What is being bought, if anything is.</summary>
    public ShopItemPackage? ShopItemPackage = package;

    public Action<ItemShopBuyRequest>? OnDecideBuy;
    public bool IsFromShop;

    /// <summary>Whether the purchase is about this item.</summary>
    public bool IsTarget(int shopItemId) => ShopItemPackage?.Content is [var first, ..] && first.ShopItemId == shopItemId;
}
