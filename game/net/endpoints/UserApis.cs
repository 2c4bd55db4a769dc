/*
 * Names the endpoints under /api/user. Registering and validating a name go without authorization,
 * the others with it; profile and profile-icon-list are GETs, the rest POSTs.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class UserChangeNameApi()
    : Api<UserChangeNameRequest, UserChangeNameResponse>(
        HTTPMethods.Post, "/api/user/change-name", authorize: true, checkAssetBundleManifest: true);

public sealed class UserChangeProfileIconApi()
    : Api<UserChangeProfileIconRequest, UserChangeProfileIconResponse>(
        HTTPMethods.Post, "/api/user/change-profile-icon", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Leaves out the manifest check, unlike the other authorized calls here.
/// </summary>
public sealed class UserDeleteUserApi()
    : Api<UserDeleteUserRequest, UserDeleteUserResponse>(HTTPMethods.Post, "/api/user/delete-user", authorize: true);

public sealed class UserProfileApi()
    : Api<UserProfileRequest, UserProfileResponse>(HTTPMethods.Get, "/api/user/profile", authorize: true, checkAssetBundleManifest: true);

public sealed class UserProfileIconListApi()
    : Api<UserProfileIconListRequest, UserProfileIconListResponse>(
        HTTPMethods.Get, "/api/user/profile-icon-list", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Goes without authorization, so ApiCall adds no X-Rxumea, but as a POST it still carries an
/// Idempotency-Key.
/// </summary>
public sealed class UserRegisterApi()
    : Api<UserRegisterRequest, UserRegisterResponse>(HTTPMethods.Post, "/api/user/register");

public sealed class UserTopApi()
    : Api<UserTopRequest, UserTopResponse>(HTTPMethods.Post, "/api/user/top", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// Needs no authorization, so a name can be checked before there is a user.
/// </summary>
public sealed class UserValidateNameApi()
    : Api<UserValidateNameRequest, UserValidateNameResponse>(HTTPMethods.Post, "/api/user/validate-name");
