/*
 * Names the POST endpoints under /api/facility, from building to collecting. All want
 * authorization, and all but cancel-operation want the manifest check. The classes only describe a
 * call: the sending is left to Api and its handler, while ApiCall adds the headers and keeps the
 * answer or the failure.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

/// <summary>
/// Adds to a stock, so a second attempt should go through the same ApiCall, which repeats the
/// Idempotency-Key instead of taking a new one.
/// </summary>
public sealed class FacilityAddCreateStockApi()
    : Api<FacilityAddCreateStockRequest, FacilityAddCreateStockResponse>(
        HTTPMethods.Post, "/api/facility/add-create-stock", authorize: true, checkAssetBundleManifest: true);

public sealed class FacilityAssignApi()
    : Api<FacilityAssignRequest, FacilityAssignResponse>(
        HTTPMethods.Post, "/api/facility/assign", authorize: true, checkAssetBundleManifest: true);

public sealed class FacilityBuildApi()
    : Api<FacilityBuildRequest, FacilityBuildResponse>(
        HTTPMethods.Post, "/api/facility/build", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// The one call of a facility that leaves out the manifest check; a flag copied from its neighbours
/// would change that.
/// </summary>
public sealed class FacilityCancelOperationApi()
    : Api<FacilityCancelOperationRequest, FacilityCancelOperationResponse>(
        HTTPMethods.Post, "/api/facility/cancel-operation", authorize: true);

public sealed class FacilityCollectApi()
    : Api<FacilityCollectRequest, FacilityCollectResponse>(
        HTTPMethods.Post, "/api/facility/collect", authorize: true, checkAssetBundleManifest: true);

public sealed class FacilityLevelUpApi()
    : Api<FacilityLevelUpRequest, FacilityLevelUpResponse>(
        HTTPMethods.Post, "/api/facility/level-up", authorize: true, checkAssetBundleManifest: true);

public sealed class FacilityRebuildApi()
    : Api<FacilityRebuildRequest, FacilityRebuildResponse>(
        HTTPMethods.Post, "/api/facility/rebuild", authorize: true, checkAssetBundleManifest: true);

public sealed class FacilityReduceTimeApi()
    : Api<FacilityReduceTimeRequest, FacilityReduceTimeResponse>(
        HTTPMethods.Post, "/api/facility/reduce-time", authorize: true, checkAssetBundleManifest: true);

public sealed class FacilityUsePlanItemApi()
    : Api<FacilityUsePlanItemRequest, FacilityUsePlanItemResponse>(
        HTTPMethods.Post, "/api/facility/use-plan-item", authorize: true, checkAssetBundleManifest: true);
