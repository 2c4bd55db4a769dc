namespace Mewkin2.Net;

/// <summary>The premium currency, shown as star rubies.</summary>
[Serializable]
public partial class UserGold
{
    public string UserId;
    public int PaidGold;
    public int FreeGold;
}
