namespace Journeys.Tests;

/// <summary>What a player does at the clerk's.</summary>
static class Clerk
{
    public static int PriceOf(ShopItemCategory category, int id)
        => ServerDataManager.I.UserShopItemPackages.Get((int)category)!.ShopItemPackageStructs
            .First(package => package.GetContentId() == id).price;

    public static void Visit(PlayedGame game)
    {
        game.Journey.Until(static () => GameManager.I.IsGameTop && !CameraManager.I.Control.IsControlStop, "the island is free");
        game.Journey.Tap("Left/Shop");
        Await(game);
    }

    public static void Await(PlayedGame game)
    {
        game.Journey.Until(static () => GameUI.I.Stacker is { Peek: UIShopTop, IsProcessing: false }, "the shop is open");
        var until = Clock.Now + 1.5f;
        game.Journey.Until(() => Clock.Now > until, "the camera is there");
    }

    /// <summary>Goes to its board, and taps it there.</summary>
    public static void Show(PlayedGame game, ShopItemCategory category, int id)
    {
        var (journey, shop) = (game.Journey, World.Current.Find<UIShopTop>()!);
        journey.Tap(shop.tabButtons.First(tab => tab.ShopItemCategory == category).Owner);
        journey.Until(() => !shop.scrollView.IsAutoScrolling, "the shelf has moved");
        journey.Tap(World.Current.FindAll<UIShopTopCellParts>().First(
            part => part.Package is { IsSetBuy: false } package && package.Category == category && package.GetContentId() == id).Owner);
        journey.Until(() => shop.shopPopup.IsOpen, "it is looked at");
    }

    /// <summary>Takes something to the island that is paid when it stands.</summary>
    public static void Sell(PlayedGame game, ShopItemCategory category, int id)
    {
        Show(game, category, id);
        game.TakePicture("looked-at");
        game.Journey.Tap("Window/Buy");
        game.Journey.Until(static () => GameUI.I.editButtons.HasTargettingObj, "it is in the player's hand");
    }
}
