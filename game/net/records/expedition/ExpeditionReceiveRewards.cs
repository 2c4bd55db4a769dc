/*
 * Collects the rewards of one expedition group; they are not listed in a field here.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ExpeditionReceiveRewardsRequest
{
    public string UserExpeditionGroupId;
}

[Serializable]
public partial class ExpeditionReceiveRewardsResponse : AppResponse;
