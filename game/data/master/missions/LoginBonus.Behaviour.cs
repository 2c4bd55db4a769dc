namespace Mewkin2.Net;

public partial class LoginBonus
{
    public UserLoginBonus? UserLoginBonus => ServerDataManager.I.UserLoginBonus.Get(LoginBonusId);

    /// <summary>It goes on day by day, without an end.</summary>
    public bool IsDaily => EndAt == DateTime.MinValue;

    /// <summary>The template of its art, once a screen has loaded it.</summary>
    public Template? Resouces { get; set; }
}
