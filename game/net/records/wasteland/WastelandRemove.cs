/*
 * Names one position in an area to remove; the answer's popup and rewards may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class WastelandRemoveRequest
{
    public int AreaId;
    public PositionInfo PositionInfo;
}

[Serializable]
public partial class WastelandRemoveResponse : AppResponse
{
    public UserLevelUpPopup? UserLevelUpReward;
    public Reward[]? Reward;
    public bool RewardDialogRequired;
}
