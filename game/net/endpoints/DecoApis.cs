/*
 * Names the POST endpoints under /api/deco. All want authorization, and all but the reward want
 * the manifest check too.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class DecoMoveApi()
    : Api<DecoMoveRequest, DecoMoveResponse>(HTTPMethods.Post, "/api/deco/move", authorize: true, checkAssetBundleManifest: true);

public sealed class DecoPutApi()
    : Api<DecoPutRequest, DecoPutResponse>(HTTPMethods.Post, "/api/deco/put", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Leaves checkAssetBundleManifest at its default, unlike move, put and sell.
/// </summary>
public sealed class DecoRewardApi()
    : Api<DecoRewardRequest, DecoRewardResponse>(HTTPMethods.Post, "/api/deco/reward", authorize: true);

public sealed class DecoSellApi()
    : Api<DecoSellRequest, DecoSellResponse>(HTTPMethods.Post, "/api/deco/sell", authorize: true, checkAssetBundleManifest: true);
