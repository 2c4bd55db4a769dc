/*
 * Sends the parental password to confirm; ApiLogger.Secrets lists its name.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSettingConfirmParentalPasswordRequest
{
    public string? Password;
}

[Serializable]
public partial class UserSettingConfirmParentalPasswordResponse : AppResponse;
