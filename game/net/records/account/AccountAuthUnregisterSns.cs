namespace Mewkin2.Net;

[Serializable]
public partial class AccountAuthUnregisterSnsRequest
{
    public LinkSnsId SnsId;
}

[Serializable]
public partial class AccountAuthUnregisterSnsResponse : AppResponse
{
    public bool Result;

    /// <summary>Why the link stays.</summary>
    public string? NgReason;

    public string? DebugMsg;
}
