namespace Mewkin2.Net;

[Serializable]
public partial class ShippingReduceTimeRequest
{
    public string UserShippingId;

    /// <summary>The premium currency that the player holds, not the price.</summary>
    public int GoldAmount;
}

[Serializable]
public partial class ShippingReduceTimeResponse : AppResponse;
