/*
 * Names the POST endpoints under /api/fishing, all with authorization and the manifest check.
 * Starting, reducing the time and receiving rewards have the same shape as for expeditions and
 * shipping, but each has its own path and data types.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class FishingAssignApi()
    : Api<FishingAssignRequest, FishingAssignResponse>(
        HTTPMethods.Post, "/api/fishing/assign", authorize: true, checkAssetBundleManifest: true);

public sealed class FishingLevelUpApi()
    : Api<FishingLevelUpRequest, FishingLevelUpResponse>(
        HTTPMethods.Post, "/api/fishing/level-up", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Sent again by the same ApiCall, it keeps its Idempotency-Key.
/// </summary>
public sealed class FishingReceiveRewardsApi()
    : Api<FishingReceiveRewardsRequest, FishingReceiveRewardsResponse>(
        HTTPMethods.Post, "/api/fishing/receive-rewards", authorize: true, checkAssetBundleManifest: true);

public sealed class FishingReduceTimeApi()
    : Api<FishingReduceTimeRequest, FishingReduceTimeResponse>(
        HTTPMethods.Post, "/api/fishing/reduce-time", authorize: true, checkAssetBundleManifest: true);

public sealed class FishingStartApi()
    : Api<FishingStartRequest, FishingStartResponse>(
        HTTPMethods.Post, "/api/fishing/start", authorize: true, checkAssetBundleManifest: true);
