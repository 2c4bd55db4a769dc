namespace Mewkin2.Net;

[Serializable]
public partial class ExpeditionReduceTimeRequest
{
    public string UserExpeditionGroupId;

    /// <summary>The premium currency that the player holds, not the price.</summary>
    public int GoldAmount;
}

[Serializable]
public partial class ExpeditionReduceTimeResponse : AppResponse;
