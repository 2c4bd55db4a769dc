/*
 * Signs in through an outside provider; LinkSnsId starts at 1, so an unset SnsId names no
 * provider.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthAuthSnsRequest
{
    public LinkSnsId SnsId;

    /// <summary>What the provider's sign-in returned.</summary>
    public string? SnsInfo;
}

[Serializable]
public partial class AccountAuthAuthSnsResponse : AppResponse
{
    public string UserToken;
    public string UserId;
}
