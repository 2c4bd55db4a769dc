/*
 * Collects the rewards of a single mission and returns the group's progress, null when there is
 * none.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class MissionReceiveRewardsRequest
{
    public string UserMissionId;
    public bool DailyFlg;
}

[Serializable]
public partial class MissionReceiveRewardsResponse : AppResponse
{
    public MissionGroupProgress? MissionGroupProgress;
}
