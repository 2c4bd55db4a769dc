/*
 * Carries three flags of the player and a purchase limitation, which may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSetting
{
    public bool IsBirthday;
    public bool IsParentPassword;
    public bool IsStopper;
    public PurchaseLimitation? PurchaseLimitation;
}
