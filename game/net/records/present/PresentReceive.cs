namespace Mewkin2.Net;

[Serializable]
public partial class PresentReceiveRequest
{
    public int Page;
    public string[]? UserPresentIds;
}

[Serializable]
public partial class PresentReceiveResponse : AppResponse
{
    public Reward[]? ReceivedRewards;

    /// <summary>Chosen, but not received: the player has no room for them.</summary>
    public UserPresent[]? UnreceivedUserPresents;

    public UserPresent[]? UserPresents;
    public int PageCount;
    public int Page;
}
