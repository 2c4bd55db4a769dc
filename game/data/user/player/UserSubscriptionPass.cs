/*
 * Holds one pass, keyed by its own id and not by SubscriptionPassId; its term counts from
 * ActivatedAt.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSubscriptionPass : IServerData<string>
{
    public string UserSubscriptionPassId;
    public int SubscriptionPassId;
    public int Amount;
    public DateTime ActivatedAt;
    public DateTime LastObtainedAt;

    public string GetKey() => UserSubscriptionPassId;
}
