namespace Mewkin2.Net;

[Serializable]
public partial class UserSubscriptionPass
{
    public string UserSubscriptionPassId;
    public int SubscriptionPassId;
    public int Amount;
    public DateTime ActivatedAt;
    public DateTime LastObtainedAt;
}
