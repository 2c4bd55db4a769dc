/*
 * Sends birth year and month to confirm; the returned purchase limit may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSettingConfirmBirthdayRequest
{
    public int Year;
    public int Month;
}

[Serializable]
public partial class UserSettingConfirmBirthdayResponse : AppResponse
{
    public PurchaseAgeLimitation? PurchaseAgeLimitation;
}
