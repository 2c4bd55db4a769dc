/*
 * Sends birth year and month to register; the returned purchase limit may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSettingRegisterBirthdayRequest
{
    public int Year;
    public int Month;
}

[Serializable]
public partial class UserSettingRegisterBirthdayResponse : AppResponse
{
    public PurchaseAgeLimitation? PurchaseAgeLimitation;
}
