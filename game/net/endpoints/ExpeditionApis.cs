/*
 * Names the three POST endpoints under /api/expedition: start, reduce the time, receive the
 * rewards. All want authorization and the manifest check; nothing here keeps them in that order,
 * so callers have to.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class ExpeditionReceiveRewardsApi()
    : Api<ExpeditionReceiveRewardsRequest, ExpeditionReceiveRewardsResponse>(
        HTTPMethods.Post, "/api/expedition/receive-rewards", authorize: true, checkAssetBundleManifest: true);

public sealed class ExpeditionReduceTimeApi()
    : Api<ExpeditionReduceTimeRequest, ExpeditionReduceTimeResponse>(
        HTTPMethods.Post, "/api/expedition/reduce-time", authorize: true, checkAssetBundleManifest: true);

public sealed class ExpeditionStartApi()
    : Api<ExpeditionStartRequest, ExpeditionStartResponse>(
        HTTPMethods.Post, "/api/expedition/start", authorize: true, checkAssetBundleManifest: true);
