/*
 * Carries a login bonus and a day number for the pop-up.
 */
namespace Mewkin2.Net;

[Serializable]
public class UserLoginBonusPopup
{
    public int Day;
    public LoginBonus LoginBonus;
}
