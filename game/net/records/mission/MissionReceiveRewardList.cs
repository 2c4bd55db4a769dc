/*
 * Collects mission rewards for a whole category in one area, where MissionReceiveRewards takes a
 * single mission.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class MissionReceiveRewardListRequest
{
    public MissionCategory MissionCategory;
    public int AreaId;
}

[Serializable]
public partial class MissionReceiveRewardListResponse : AppResponse
{
    public MissionGroupProgress? MissionGroupProgress;
}
