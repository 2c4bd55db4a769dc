/*
 * Names one position in an area to dismantle; the answer's level-up popup and rewards may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class WastelandDismantlingRequest
{
    public int AreaId;
    public PositionInfo PositionInfo;
}

[Serializable]
public partial class WastelandDismantlingResponse : AppResponse
{
    public UserLevelUpPopup? UserLevelUpReward;
    public Reward[]? Reward;
    public bool RewardDialogRequired;
}
