using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class AccountAuthAuthMigrationNumberApi()
    : Api<AccountAuthAuthMigrationNumberRequest, AccountAuthAuthMigrationNumberResponse>(HTTPMethods.Post, "/api/account-auth/auth-migration-number");

public sealed class AccountAuthAuthSnsApi()
    : Api<AccountAuthAuthSnsRequest, AccountAuthAuthSnsResponse>(HTTPMethods.Post, "/api/account-auth/auth-sns");

public sealed class AccountAuthCreateMigrationNumberApi()
    : Api<AccountAuthCreateMigrationNumberRequest, AccountAuthCreateMigrationNumberResponse>(HTTPMethods.Post, "/api/account-auth/create-migration-number", authorize: true);

public sealed class AccountAuthGetSnsIdsApi()
    : Api<AccountAuthGetSnsIdsRequest, AccountAuthGetSnsIdsResponse>(HTTPMethods.Post, "/api/account-auth/get-sns-ids", authorize: true);

public sealed class AccountAuthGetTermsUriApi()
    : Api<AccountAuthGetTermsUriRequest, AccountAuthGetTermsUriResponse>(HTTPMethods.Get, "/api/account-auth/get-terms-uri", authorize: true);

public sealed class AccountAuthRegisterSnsApi()
    : Api<AccountAuthRegisterSnsRequest, AccountAuthRegisterSnsResponse>(HTTPMethods.Post, "/api/account-auth/register-sns", authorize: true);

public sealed class AccountAuthUnregisterSnsApi()
    : Api<AccountAuthUnregisterSnsRequest, AccountAuthUnregisterSnsResponse>(HTTPMethods.Post, "/api/account-auth/unregister-sns", authorize: true);
