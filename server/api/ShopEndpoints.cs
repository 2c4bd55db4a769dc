namespace Server;

/// <summary>What the player buys from the clerk.</summary>
static class ShopEndpoints
{
    public static void AddShop(this ApiEndpoints api)
        => api.Answer(new ItemShopBuyApi(), (player, request) => new Shop(player).Buy(request.Id, request.Amount));
}
