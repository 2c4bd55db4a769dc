/*
 * Registers the calls of the item shop and the premium shop, and a product list that is always
 * empty. Buying and using in the premium shop both answer with the shelf.
 */
namespace Server;

/// <summary>What the player buys from the clerk.</summary>
static class ShopEndpoints
{
    public static void AddShop(this ApiEndpoints api)
    {
        api.Answer(
            new ItemShopBuyApi(),
            (player, request) => new Shop(player).Buy(request.Id, request.Amount, request.CharaSkinId, request.CharaName));
        // Nothing is sold for money.
        api.Answer(new PaymentsListApi(), static (_, _) => new PaymentsListResponse { IapProducts = [] });
        api.Answer(
            new PremiumShopListApi(),
            (player, _) => new PremiumShopListResponse { PremiumShopPackages = new PremiumShop(player).Shelf() });
        api.Answer(new PremiumShopBuyApi(), (player, request) =>
        {
            // The purchase comes first, and the shelf is then read through a new PremiumShop, so
            // the answer is drawn up after the change.
            new PremiumShop(player).Buy(request.PremiumShopPackageId, request.Amount);
            return new PremiumShopBuyResponse { PremiumShopPackages = new PremiumShop(player).Shelf() };
        });
        api.Answer(new PremiumShopUseApi(), (player, request) =>
        {
            // Follows the same order as buying: change first, then read the shelf.
            new PremiumShop(player).Use(request.PremiumShopPackageId);
            return new PremiumShopUseResponse { PremiumShopPackages = new PremiumShop(player).Shelf() };
        });
    }
}
