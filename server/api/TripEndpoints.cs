namespace Server;

static class TripEndpoints
{
    public static void AddTrips(this ApiEndpoints api)
    {
        api.Do(new ShippingStartApi(), (player, request) => new Port(player).Depart(request.ShippingDestinationId, request.ShippingRewardIds, request.UserCharaIds));
        api.Do(new ShippingReceiveRewardsApi(), (player, request) => new Port(player).Unload(request.UserShippingId));
        api.Do(new ShippingReduceTimeApi(), (player, request) => new Port(player).Hurry(request.UserShippingId));
        api.Do(new ShippingLevelUpApi(), (player, request) => new Port(player).Raise(request.UserShippingId, request.Level));
    }
}
