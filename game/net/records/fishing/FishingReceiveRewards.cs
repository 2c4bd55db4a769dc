/*
 * Collects the catch of chosen spots, so one call can cover several.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FishingReceiveRewardsRequest
{
    public string UserFishingId;
    public int[]? SpotNo;
}

[Serializable]
public partial class FishingReceiveRewardsResponse : AppResponse;
