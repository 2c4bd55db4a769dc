/*
 * Names the endpoints under /api/lottery, all with authorization: the detail is a GET, the top and
 * the draw are POSTs.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class LotteryDetailApi()
    : Api<LotteryDetailRequest, LotteryDetailResponse>(
        HTTPMethods.Get, "/api/lottery/detail", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Leaves out the manifest check that detail and top ask for.
/// </summary>
public sealed class LotteryDrawApi()
    : Api<LotteryDrawRequest, LotteryDrawResponse>(HTTPMethods.Post, "/api/lottery/draw", authorize: true);

public sealed class LotteryTopApi()
    : Api<LotteryTopRequest, LotteryTopResponse>(HTTPMethods.Post, "/api/lottery/top", authorize: true, checkAssetBundleManifest: true);
