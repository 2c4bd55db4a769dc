/*
 * Names the endpoints under /api/present, all with authorization: history and list are GETs with
 * the manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class PresentHistoryApi()
    : Api<PresentHistoryRequest, PresentHistoryResponse>(
        HTTPMethods.Get, "/api/present/history", authorize: true, checkAssetBundleManifest: true);

public sealed class PresentListApi()
    : Api<PresentListRequest, PresentListResponse>(HTTPMethods.Get, "/api/present/list", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// The only POST here, and the only one without the manifest check.
/// </summary>
public sealed class PresentReceiveApi()
    : Api<PresentReceiveRequest, PresentReceiveResponse>(HTTPMethods.Post, "/api/present/receive", authorize: true);
