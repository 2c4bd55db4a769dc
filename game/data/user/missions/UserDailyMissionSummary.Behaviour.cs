/*
 * Treats the day as complete once ReceivedCount equals CompleteCount exactly.
 */
namespace Mewkin2.Net;

public partial class UserDailyMissionSummary
{
    public bool IsComplete => ReceivedCount == CompleteCount;
}
