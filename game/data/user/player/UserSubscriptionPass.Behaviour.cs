/*
 * Joins a pass with its master to tell its texts, its term and whether it runs now, by the time of
 * ServerDataManager.
 */
namespace Mewkin2.Net;

public partial class UserSubscriptionPass
{
    const int SecondsPerDay = 86400;

    /// <summary>
    /// The master must exist: the properties built on it read its members without a null check.
    /// </summary>
    public SubscriptionPass MasterData => ServerDataManager.I.SubscriptionPass.Get(SubscriptionPassId)!;
    public SubscriptionPassType PassType => MasterData.Type;
    public string Name => MasterData.Name;
    public string Description => MasterData.Description;

    public DateTime ExpireAt => ActivatedAt.AddDays(MasterData.ValidTerm);

    /// <summary>The days left, the last one counted whole.</summary>
    public int RemainDays
    {
        get
        {
            var seconds = (int)ServerDataManager.I.Time.GetRemainingTime(ExpireAt).TotalSeconds;
            // Rounds up to whole days: 86400 seconds give 1, 86401 give 2, and 0 gives 0.
            return (seconds + SecondsPerDay - 1) / SecondsPerDay;
        }
    }

    public bool IsActive
    {
        get
        {
            var now = ServerDataManager.I.Time.Now;
            // The start belongs to the term, the moment of expiry doesn't.
            return now >= ActivatedAt && now < ExpireAt;
        }
    }
}
