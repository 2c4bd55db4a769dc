/*
 * Sends a parental password and its confirmation; ApiLogger.Secrets lists both names in camelCase.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSettingSetParentalPasswordRequest
{
    public string? Password;
    public string? ConfirmPassword;
}

[Serializable]
public partial class UserSettingSetParentalPasswordResponse : AppResponse;
