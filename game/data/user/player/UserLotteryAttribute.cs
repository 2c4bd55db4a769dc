namespace Mewkin2.Net;

[Serializable]
public partial class UserLotteryAttribute
{
    /// <summary>Issued by the server; lottery requests send it back.</summary>
    public string? Token;
}
