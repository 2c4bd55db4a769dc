/*
 * Starts fishing at one place, with an array of entries for several starts.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FishingStartRequest
{
    public string UserFishingId;
    public FishingStart[]? FishingStart;
}

[Serializable]
public partial class FishingStartResponse : AppResponse;
