/*
 * Names the POST endpoints under /api/wasteland, all with authorization. Dismantling and remove
 * ask for the manifest check too.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class WastelandDismantlingApi()
    : Api<WastelandDismantlingRequest, WastelandDismantlingResponse>(
        HTTPMethods.Post, "/api/wasteland/dismantling", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Leaves checkAssetBundleManifest at its default, unlike its two neighbours.
/// </summary>
public sealed class WastelandPutApi()
    : Api<WastelandPutRequest, WastelandPutResponse>(HTTPMethods.Post, "/api/wasteland/put", authorize: true);

public sealed class WastelandRemoveApi()
    : Api<WastelandRemoveRequest, WastelandRemoveResponse>(
        HTTPMethods.Post, "/api/wasteland/remove", authorize: true, checkAssetBundleManifest: true);
