/*
 * Sends assignments for one fishing place; the array allows several at once.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class FishingAssignRequest
{
    public string UserFishingId;
    public FishingAssign[]? FishingAssign;
}

[Serializable]
public partial class FishingAssignResponse : AppResponse;
