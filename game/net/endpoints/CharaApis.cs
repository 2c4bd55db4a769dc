/*
 * Names the POST endpoints under /api/chara, all with authorization and the manifest check. They
 * keep no state: the type arguments settle which data goes out and comes back, and the constructor
 * passes the rest to Api.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class CharaChangeSkinApi()
    : Api<CharaChangeSkinRequest, CharaChangeSkinResponse>(
        HTTPMethods.Post, "/api/chara/change-skin", authorize: true, checkAssetBundleManifest: true);

public sealed class CharaChangeNameApi()
    : Api<CharaChangeNameRequest, CharaChangeNameResponse>(
        HTTPMethods.Post, "/api/chara/change-name", authorize: true, checkAssetBundleManifest: true);

/// <summary>Nobody says farewell to a locked one by mistake.</summary>
public sealed class CharaChangeLockApi()
    : Api<CharaChangeLockRequest, CharaChangeLockResponse>(
        HTTPMethods.Post, "/api/chara/change-lock", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// The path has to match the server's word for word, since it isn't derived from the class name.
/// </summary>
public sealed class CharaEquipApi()
    : Api<CharaEquipRequest, CharaEquipResponse>(HTTPMethods.Post, "/api/chara/equip", authorize: true, checkAssetBundleManifest: true);

/// <summary>Says farewell for good.</summary>
public sealed class CharaReleaseApi()
    : Api<CharaReleaseRequest, CharaReleaseResponse>(
        HTTPMethods.Post, "/api/chara/release", authorize: true, checkAssetBundleManifest: true);
