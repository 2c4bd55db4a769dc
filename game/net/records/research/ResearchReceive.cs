/*
 * Receives one research's results by numeric id; rewards may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ResearchReceiveRequest
{
    public int ResearchId;
}

[Serializable]
public partial class ResearchReceiveResponse : AppResponse
{
    public Reward[]? Rewards;
}
