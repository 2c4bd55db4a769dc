namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthGetSnsIdsRequest;

[Serializable]
public partial class AccountAuthGetSnsIdsResponse : AppResponse
{
    /// <summary>The providers that the account is linked to.</summary>
    public LinkSnsId[]? SnsIds;
}
