/*
 * Names the POST endpoints under /api/user-setting, for the birthday, the parental password and
 * the stopper. All want authorization and none asks for the manifest check. What they send is
 * settled by their request types alone, and nothing of it is kept here.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class UserSettingConfirmBirthdayApi()
    : Api<UserSettingConfirmBirthdayRequest, UserSettingConfirmBirthdayResponse>(
        HTTPMethods.Post, "/api/user-setting/confirm-birthday", authorize: true);

public sealed class UserSettingRegisterBirthdayApi()
    : Api<UserSettingRegisterBirthdayRequest, UserSettingRegisterBirthdayResponse>(
        HTTPMethods.Post, "/api/user-setting/register-birthday", authorize: true);

/// <summary>
/// Takes other data than set-parental-password, so the two can't be swapped.
/// </summary>
public sealed class UserSettingResetParentalPasswordApi()
    : Api<UserSettingResetParentalPasswordRequest, UserSettingResetParentalPasswordResponse>(
        HTTPMethods.Post, "/api/user-setting/reset-parental-password", authorize: true);

/// <summary>A grown-up agrees to what is bought next.</summary>
public sealed class UserSettingConfirmParentalPasswordApi()
    : Api<UserSettingConfirmParentalPasswordRequest, UserSettingConfirmParentalPasswordResponse>(
        HTTPMethods.Post, "/api/user-setting/confirm-parental-password", authorize: true);

/// <summary>
/// Setting the password and confirming it are separate calls, each with its own answer.
/// </summary>
public sealed class UserSettingSetParentalPasswordApi()
    : Api<UserSettingSetParentalPasswordRequest, UserSettingSetParentalPasswordResponse>(
        HTTPMethods.Post, "/api/user-setting/set-parental-password", authorize: true);

public sealed class UserSettingSetStopperApi()
    : Api<UserSettingSetStopperRequest, UserSettingSetStopperResponse>(HTTPMethods.Post, "/api/user-setting/set-stopper", authorize: true);
