/*
 * Names the POST endpoints under /api/store, all with authorization. Cancel and deliver also ask
 * for the manifest check; add-orders and assign don't.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

/// <summary>
/// Sent again by the same ApiCall, it keeps its Idempotency-Key.
/// </summary>
public sealed class StoreAddOrdersApi()
    : Api<StoreAddOrdersRequest, StoreAddOrdersResponse>(HTTPMethods.Post, "/api/store/add-orders", authorize: true);

public sealed class StoreAssignApi()
    : Api<StoreAssignRequest, StoreAssignResponse>(HTTPMethods.Post, "/api/store/assign", authorize: true);

public sealed class StoreCancelApi()
    : Api<StoreCancelRequest, StoreCancelResponse>(HTTPMethods.Post, "/api/store/cancel", authorize: true, checkAssetBundleManifest: true);

public sealed class StoreDeliverApi()
    : Api<StoreDeliverRequest, StoreDeliverResponse>(
        HTTPMethods.Post, "/api/store/deliver", authorize: true, checkAssetBundleManifest: true);
