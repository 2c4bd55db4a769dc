/*
 * Collects the rewards of one shipping, named by the player's own id.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ShippingReceiveRewardsRequest
{
    public string UserShippingId;
}

[Serializable]
public partial class ShippingReceiveRewardsResponse : AppResponse;
