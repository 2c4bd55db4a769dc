namespace Mewkin2.Net;

[Serializable]
public partial class FishingReduceTimeRequest
{
    public string UserFishingId;
    public int[]? SpotNo;

    /// <summary>The premium currency that the player holds, not the price.</summary>
    public int GoldAmount;
}

[Serializable]
public partial class FishingReduceTimeResponse : AppResponse;
