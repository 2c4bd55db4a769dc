/*
 * Names the POST endpoints under /api/mission, all with authorization. The list and the two calls
 * for rewards ask for the manifest check; deliver, order and read-new don't.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class MissionDeliverApi()
    : Api<MissionDeliverRequest, MissionDeliverResponse>(HTTPMethods.Post, "/api/mission/deliver", authorize: true);

/// <summary>
/// A POST although it asks for a list, so ApiCall hashes its body into X-Rxumea once a user is
/// loaded.
/// </summary>
public sealed class MissionListApi()
    : Api<MissionListRequest, MissionListResponse>(HTTPMethods.Post, "/api/mission/list", authorize: true, checkAssetBundleManifest: true);

public sealed class MissionOrderApi()
    : Api<MissionOrderRequest, MissionOrderResponse>(HTTPMethods.Post, "/api/mission/order", authorize: true);

public sealed class MissionReadNewApi()
    : Api<MissionReadNewRequest, MissionReadNewResponse>(HTTPMethods.Post, "/api/mission/read-new", authorize: true);

/// <summary>
/// One word apart from receive-rewards below: path and data types differ, so they can't stand in
/// for each other.
/// </summary>
public sealed class MissionReceiveRewardListApi()
    : Api<MissionReceiveRewardListRequest, MissionReceiveRewardListResponse>(
        HTTPMethods.Post, "/api/mission/receive-reward-list", authorize: true, checkAssetBundleManifest: true);

public sealed class MissionReceiveRewardsApi()
    : Api<MissionReceiveRewardsRequest, MissionReceiveRewardsResponse>(
        HTTPMethods.Post, "/api/mission/receive-rewards", authorize: true, checkAssetBundleManifest: true);
