/*
 * Claims what a decoration yields, given the park, the spot and the Mewkins there; rewards may be
 * null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class DecoRewardRequest
{
    public int ParkId;
    public string? UserAreaPositionId;

    /// <summary>The Mewkins at the decoration.</summary>
    public string[]? UserCharaIds;
}

[Serializable]
public partial class DecoRewardResponse : AppResponse
{
    public Reward[]? Rewards;
}
