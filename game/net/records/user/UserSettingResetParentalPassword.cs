/*
 * Sends the password for a parental password reset; ApiLogger.Secrets lists its name.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSettingResetParentalPasswordRequest
{
    public string? Password;
}

[Serializable]
public partial class UserSettingResetParentalPasswordResponse : AppResponse;
