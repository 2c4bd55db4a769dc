/*
 * Names the POST endpoints under /api/area. All want authorization and the manifest check, so
 * ApiCall adds X-Rxumea from the body once a user is loaded.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class AreaRemoveObjectApi()
    : Api<AreaRemoveObjectRequest, AreaRemoveObjectResponse>(
        HTTPMethods.Post, "/api/area/remove-object", authorize: true, checkAssetBundleManifest: true);

public sealed class AreaSetupApi()
    : Api<AreaSetupRequest, AreaSetupResponse>(HTTPMethods.Post, "/api/area/setup", authorize: true, checkAssetBundleManifest: true);

public sealed class AreaTopApi()
    : Api<AreaTopRequest, AreaTopResponse>(HTTPMethods.Post, "/api/area/top", authorize: true, checkAssetBundleManifest: true);
