/*
 * Registers the calls that run production in facilities and those that build, move, finish, raise
 * and repair them. AddFacility is the way in and hands over to the two private groups. Each
 * handler makes a new Production, Construction or Repairs around the player. Build, Move and
 * Finish return a facility, which PositionOf turns into the position sent to the client.
 */
namespace Server;

static class FacilityEndpoints
{
    public static void AddFacility(this ApiEndpoints api)
    {
        api.AddProduction();
        api.AddConstruction();
    }

    static void AddProduction(this ApiEndpoints api)
    {
        api.Do(new FacilityAddCreateStockApi(), (player, request) =>
        {
            // The Mewkin is optional, and a null or empty id skips the lookup. The result is
            // dropped: the lookup stands before the order so that a throw from it leaves nothing
            // ordered.
            if (!string.IsNullOrEmpty(request.UserCharaId))
                player.Mewkins.Get(request.UserCharaId);
            new Production(player).Order(request.UserFacilityId, request.CreateData);
        });
        api.Do(new ItemGrantUseUpApi(), (player, request) => new Production(player).GrantSeed(request.ItemId));
        api.Do(new FacilityCollectApi(), (player, request) => new Production(player).Collect(request.CollectData));
        api.Do(
            new FacilityReduceTimeApi(),
            (player, request) => new Production(player).Hurry(request.UserFacilityId, request.UserFacilityCreationIds));
        api.Answer(new FacilityCancelOperationApi(), (player, request) =>
        {
            // Cancel runs first and returns the allowance from which the remainder is counted: a
            // maximum of 5 with 2 used gives a CanCancelCount of 3.
            var allowance = new Production(player).Cancel(request.UserFacilityId, request.UserAreaPositionId);
            return new FacilityCancelOperationResponse
            {
                UserFacilityCancel = allowance,
                CanCancelCount = allowance.MaxCancelCount - allowance.CancelCount,
            };
        });
        api.Do(new FacilityAssignApi(), (player, request) => new Construction(player).Assign(request.AreaId, request.UserFacilitySlots));
    }

    static void AddConstruction(this ApiEndpoints api)
    {
        api.Answer(new FacilityBuildApi(), (player, request) => new FacilityBuildResponse
        {
            UserFacilityPositions =
            [
                PositionOf(player, new Construction(player).Build(request.FacilityId, request.AreaId, request.PositionInfo)),
            ],
        });
        // Construction.Move takes the new position before the old one, while Decorations.Move
        // takes the old one first.
        api.Answer(new FacilityRebuildApi(), (player, request) => new FacilityRebuildResponse
        {
            UserFacilityPositions =
            [
                PositionOf(player, new Construction(player).Move(request.UserFacilityId, request.PositionInfo, request.PositionInfoFrom)),
            ],
        });
        api.Answer(new FacilityUsePlanItemApi(), (player, request) => new FacilityUsePlanItemResponse
        {
            UserFacilityPositions = [PositionOf(player, new Construction(player).Finish(request.UserFacilityId))],
        });
        api.Do(new FixedAreaFacilityRepairApi(), (player, request) => new Repairs(player).Repair(request.UserFixedAreaFacilityId));
        api.Do(new FacilityLevelUpApi(), (player, request) => new Construction(player).LevelUp(request.UserFacilityId, request.Level));
    }

    /// <summary>
    /// The facility argument is worked out before Places is made, so Places starts from the player
    /// as the change left it.
    /// </summary>
    static UserFacilityPosition PositionOf(Player player, UserFacility facility) => new Places(player).PositionOf(facility);
}
