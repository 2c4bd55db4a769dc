/*
 * Starts a shipping to one destination with the chosen rewards and Mewkins, both lists nullable.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class ShippingStartRequest
{
    public int ShippingDestinationId;
    public int[]? ShippingRewardIds;
    public string[]? UserCharaIds;
}

[Serializable]
public partial class ShippingStartResponse : AppResponse;
