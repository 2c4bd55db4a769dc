using Mewkin2.Net;

namespace Mewkin2;

[Flags]
public enum EditModeFlag
{
    None = 0,
    NewPlacement = 1,
    Buy = 2,
    FirstBuyFacility = 4,
    DisableStock = 8,
    DisableRotation = 16,
    PlacedFromStock = 32,
    ContinuousArrangement = 64,
    PlacedFromShelf = 128,
}

/// <summary>What an edit of a placed object starts with.</summary>
public partial class EditModeParam(EditModeFlag flag, ShopItemPackage? package = null)
{
    public EditModeFlag Flag = flag;

    /// <summary>What is being bought, if anything is.</summary>
    public ShopItemPackage? ShopItemPackage = package;

    public IGridObject? Target;
    public Action<ItemShopBuyRequest>? OnDecideBuy;
    public bool IsFromShop;

    /// <summary>Whether the purchase is about this item.</summary>
    public bool IsTarget(int shopItemId) => ShopItemPackage?.Content is [var first, ..] && first.ShopItemId == shopItemId;
}
