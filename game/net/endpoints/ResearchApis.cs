/*
 * Names the two POST endpoints under /api/research, for the list and for receiving, both with
 * authorization and manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class ResearchListApi()
    : Api<ResearchListRequest, ResearchListResponse>(
        HTTPMethods.Post, "/api/research/list", authorize: true, checkAssetBundleManifest: true);

public sealed class ResearchReceiveApi()
    : Api<ResearchReceiveRequest, ResearchReceiveResponse>(
        HTTPMethods.Post, "/api/research/receive", authorize: true, checkAssetBundleManifest: true);
