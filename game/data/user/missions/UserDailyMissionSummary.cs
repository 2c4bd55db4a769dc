namespace Mewkin2.Net;

/// <summary>The day's missions as a whole.</summary>
[Serializable]
public partial class UserDailyMissionSummary
{
    public UserMissionStatus Status;
    public Reward[]? Rewards;
    public DateTime EndAt;
    public int ReceivedCount;
    public int CompleteCount;
}
