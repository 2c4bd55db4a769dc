namespace Mewkin2.Net;

/// <summary>A catch in progress.</summary>
[Serializable]
public partial class UserFishingActivity
{
    public string UserFishingId;
    public string UserFishingActivityId;
    public int SlotNo;

    /// <summary>What the catch will be.</summary>
    public int LureRewardId;

    public DateTime BeginAt;
    public DateTime FinishAt;
}
