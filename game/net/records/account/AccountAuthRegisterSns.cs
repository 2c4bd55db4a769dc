namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthRegisterSnsRequest
{
    public LinkSnsId SnsId;

    /// <summary>What the provider's sign-in returned.</summary>
    public string? SnsInfo;
}

[Serializable]
public partial class AccountAuthRegisterSnsResponse : AppResponse
{
    public bool Result;

    /// <summary>Why the account was not linked.</summary>
    public string? NgReason;

    public string? DebugMsg;
}
