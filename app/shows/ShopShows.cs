/*
 * Opens the shop, and on request the popup of one package in it. OpenShop sets up the player,
 * waits for the shop's texts, saves the shelves and only then opens the screen. OpenPopup goes on
 * from there.
 */
using Engine;
using Mewkin2;
using Mewkin2.Net;
using Multilingual;
using Server;

namespace App.Shows;

/// <summary>What the player can buy.</summary>
static class ShopShows
{
    [Show("shop")]
    static void OpenShop()
    {
        SamplePlayer.Open();
        TextHolder.I.LoadAwaitable([Category.ShopUI]).Forget();
        // The load above isn't awaited, so the world is stepped until the texts are there.
        SampleIsland.WaitFor(static () => TextHolder.I.IsLoaded(Category.ShopUI));
        (ServerDataManager.I.User!.MaxAreaLevel, ServerDataManager.I.User.CurrentAreaId) = (6, 101);
        ServerDataManager.I.UserShopItemPackages.Save(Shop.Shelves(new GameTables(), static _ => 0, areaId: 0));
        GameUI.I.Stacker.Open<UIShopTop>(UIShopTop.AssetPath, new UIShopTop.Param());
    }

    /// <summary>Flour by the basket.</summary>
    [Show("shop-popup")]
    static void OpenPopup()
    {
        OpenShop();
        // The popup belongs to the shop screen, so that has to be on top and the stacker at rest
        // before it is looked up.
        SampleIsland.WaitFor(static () => GameUI.I.Stacker is { Peek: UIShopTop, IsProcessing: false });
        World.Current.Find<UIShopTop>()!.shopPopup.Open(ServerDataManager.I.UserShopItemPackages.Get((int)ShopItemCategory.Material)!.ShopItemPackageStructs[0]);
    }
}
