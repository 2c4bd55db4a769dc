using Mewkin2.Net;

namespace Mewkin2;

public class UserResearchSummaryData : ServerDataModel<UserResearchSummary, int>
{
    /// <summary>The current area has collection-book rewards to receive.</summary>
    public bool IsAchievedByCurrentArea =>
        ServerDataManager.I.User is { } user && Get(user.CurrentAreaId) is { AchievedCount: > 0 };
}
