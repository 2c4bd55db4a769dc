/*
 * Registers the calls for shipping, expeditions and fishing, which go to Port, Expeditions and
 * Bridge in turn. All three can be started, hurried and emptied of their rewards; shipping and
 * fishing can also be raised a level. AddTrips is the way in and adds the fishing calls last.
 */
namespace Server;

static class TripEndpoints
{
    public static void AddTrips(this ApiEndpoints api)
    {
        api.Do(
            new ShippingStartApi(),
            (player, request) => new Port(player).Depart(request.ShippingDestinationId, request.ShippingRewardIds, request.UserCharaIds));
        api.Do(new ShippingReceiveRewardsApi(), (player, request) => new Port(player).Unload(request.UserShippingId));
        api.Do(new ShippingReduceTimeApi(), (player, request) => new Port(player).Hurry(request.UserShippingId));
        api.Do(new ShippingLevelUpApi(), (player, request) => new Port(player).Raise(request.UserShippingId, request.Level));
        // Starting an expedition answers with its group, and the later calls name that group by
        // its own id, not by ExpeditionId.
        api.Answer(new ExpeditionStartApi(), (player, request) => new ExpeditionStartResponse
        {
            UserExpeditionGroup = new Expeditions(player).Start(request.ExpeditionId, request.UserCharaIds),
        });
        api.Do(new ExpeditionReceiveRewardsApi(), (player, request) => new Expeditions(player).Receive(request.UserExpeditionGroupId));
        api.Do(new ExpeditionReduceTimeApi(), (player, request) => new Expeditions(player).Hurry(request.UserExpeditionGroupId));
        api.AddFishing();
    }

    static void AddFishing(this ApiEndpoints api)
    {
        api.Do(new FishingStartApi(), (player, request) => new Bridge(player).Start(request.UserFishingId, request.FishingStart));
        api.Do(new FishingAssignApi(), (player, request) => new Bridge(player).Assign(request.UserFishingId, request.FishingAssign));
        // Rewards and hurrying concern one spot, so SpotNo goes along with the fishing id; raising
        // the level takes the id alone.
        api.Do(new FishingReceiveRewardsApi(), (player, request) => new Bridge(player).Receive(request.UserFishingId, request.SpotNo));
        api.Do(new FishingReduceTimeApi(), (player, request) => new Bridge(player).Hurry(request.UserFishingId, request.SpotNo));
        api.Do(new FishingLevelUpApi(), (player, request) => new Bridge(player).Raise(request.UserFishingId, request.Level));
    }
}
