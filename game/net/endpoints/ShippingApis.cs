/*
 * Names the POST endpoints under /api/shipping, all with authorization and the manifest check. The
 * classes don't know of each other: whether a shipment can be started, shortened or received isn't
 * looked at here.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class ShippingLevelUpApi()
    : Api<ShippingLevelUpRequest, ShippingLevelUpResponse>(
        HTTPMethods.Post, "/api/shipping/level-up", authorize: true, checkAssetBundleManifest: true);

public sealed class ShippingReceiveRewardsApi()
    : Api<ShippingReceiveRewardsRequest, ShippingReceiveRewardsResponse>(
        HTTPMethods.Post, "/api/shipping/receive-rewards", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Has its own data types, though expeditions, facilities and fishing have a reduce-time too.
/// </summary>
public sealed class ShippingReduceTimeApi()
    : Api<ShippingReduceTimeRequest, ShippingReduceTimeResponse>(
        HTTPMethods.Post, "/api/shipping/reduce-time", authorize: true, checkAssetBundleManifest: true);

public sealed class ShippingStartApi()
    : Api<ShippingStartRequest, ShippingStartResponse>(
        HTTPMethods.Post, "/api/shipping/start", authorize: true, checkAssetBundleManifest: true);
