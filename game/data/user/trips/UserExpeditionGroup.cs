namespace Mewkin2.Net;

/// <summary>The running or last expedition of an expedition base.</summary>
[Serializable]
public partial class UserExpeditionGroup : IServerData<string>
{
    public string UserExpeditionGroupId;
    public int ExpeditionGroupId;
    public int ExpeditionId;
    public DateTime FinishAt;
    public string[]? UserCharaIds;

    /// <summary>What the expedition brought, until it is received.</summary>
    public ExpeditionRewardData[]? Rewards;

    public string GetKey() => UserExpeditionGroupId;
}
