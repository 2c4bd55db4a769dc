/*
 * Registers the calls that let customers into a store, serve them, send them away and assign
 * stores, all through a Customers made for the call.
 */
namespace Server;

static class StoreEndpoints
{
    public static void AddStore(this ApiEndpoints api)
    {
        api.Answer(new StoreAddOrdersApi(), (player, request) => new StoreAddOrdersResponse
        {
            UserStoreOrders = new Customers(player).LetIn(request.UserStoreId, request.UserStoreOrderReserveIds),
        });
        api.Answer(new StoreDeliverApi(), (player, request) =>
        {
            // Deliver must run before the response is filled, since User and LevelUps are read
            // from the player afterwards. Only the first level-up is sent, or null without one.
            var next = new Customers(player).Deliver(request.UserStoreId, request.UserStoreOrderId);
            return new StoreDeliverResponse
            {
                UserStoreOrderReserve = next,
                User = player.User,
                UserLevelUpReward = player.LevelUps.FirstOrDefault(),
            };
        });
        api.Answer(new StoreCancelApi(), (player, request) => new StoreCancelResponse
        {
            UserStoreOrderReserve = new Customers(player).SendAway(request.UserStoreId, request.UserStoreOrderId),
        });
        api.Answer(
            new StoreAssignApi(),
            (player, request) => new StoreAssignResponse { UserStores = new Customers(player).Assign(request.UserStoreSlots) });
    }
}
