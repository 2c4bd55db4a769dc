/*
 * Names the endpoints under /api/account-auth. Each class only hands a method, a path and flags to
 * Api, and ApiCall reads the method and Authorize back to choose its headers. The two auth calls
 * go without authorization, the others with it, and none asks for the manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

/// <summary>
/// Without authorize, ApiCall leaves out X-Rxumea even while a user is loaded.
/// </summary>
public sealed class AccountAuthAuthMigrationNumberApi()
    : Api<AccountAuthAuthMigrationNumberRequest, AccountAuthAuthMigrationNumberResponse>(
        HTTPMethods.Post, "/api/account-auth/auth-migration-number");

/// <summary>
/// Goes without authorization like the migration number above, so the body alone must say who is
/// meant.
/// </summary>
public sealed class AccountAuthAuthSnsApi()
    : Api<AccountAuthAuthSnsRequest, AccountAuthAuthSnsResponse>(HTTPMethods.Post, "/api/account-auth/auth-sns");

/// <summary>
/// Sent again by the same ApiCall, it keeps its first Idempotency-Key.
/// </summary>
public sealed class AccountAuthCreateMigrationNumberApi()
    : Api<AccountAuthCreateMigrationNumberRequest, AccountAuthCreateMigrationNumberResponse>(
        HTTPMethods.Post, "/api/account-auth/create-migration-number", authorize: true);

/// <summary>The island stays after all.</summary>
public sealed class AccountAuthDeleteMigrationNumberApi()
    : Api<AccountAuthDeleteMigrationNumberRequest, AccountAuthDeleteMigrationNumberResponse>(
        HTTPMethods.Post, "/api/account-auth/delete-migration-number", authorize: true)
{
    /// <summary>
    /// Answers any call while the file of the move can't be written: nothing goes on until it can, or the move is given up.
    /// </summary>
    public const int IsInTheWay = 1301;
}

public sealed class AccountAuthGetSnsIdsApi()
    : Api<AccountAuthGetSnsIdsRequest, AccountAuthGetSnsIdsResponse>(HTTPMethods.Post, "/api/account-auth/get-sns-ids", authorize: true);

/// <summary>
/// The only GET here: with no body to hash, ApiCall adds no X-Rxumea although authorize is set.
/// </summary>
public sealed class AccountAuthGetTermsUriApi()
    : Api<AccountAuthGetTermsUriRequest, AccountAuthGetTermsUriResponse>(
        HTTPMethods.Get, "/api/account-auth/get-terms-uri", authorize: true);

public sealed class AccountAuthRegisterSnsApi()
    : Api<AccountAuthRegisterSnsRequest, AccountAuthRegisterSnsResponse>(
        HTTPMethods.Post, "/api/account-auth/register-sns", authorize: true);

public sealed class AccountAuthUnregisterSnsApi()
    : Api<AccountAuthUnregisterSnsRequest, AccountAuthUnregisterSnsResponse>(
        HTTPMethods.Post, "/api/account-auth/unregister-sns", authorize: true);
