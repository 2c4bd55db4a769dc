/*
 * Builds the level-up request for a facility, a bridge or a port and hands back the server's
 * answer as it comes. Nothing is changed in the player's records here; that is left to the caller.
 */
namespace Mewkin2.Net;

/// <summary>The requests by which level records raise what they belong to.</summary>
static class LevelUpRequests
{
    /// <summary>
    /// Looked up for each request, so no network manager is held on to.
    /// </summary>
    static INetworkManager Network => ServiceLocator<INetworkManager>.Instance;

    public static async Task<AppResponse> OfFacility(string userFacilityId, int level) =>
        await Network.RequestAwaitable(
            new FacilityLevelUpApi { Param = { UserFacilityId = userFacilityId, Level = level } }, isSheild: true);

    public static async Task<AppResponse> OfBridge(string userFishingId, int level) =>
        await Network.RequestAwaitable(new FishingLevelUpApi { Param = { UserFishingId = userFishingId, Level = level } }, isSheild: true);

    public static async Task<AppResponse> OfPort(string userShippingId, int level) =>
        await Network.RequestAwaitable(
            new ShippingLevelUpApi { Param = { UserShippingId = userShippingId, Level = level } }, isSheild: true);
}
