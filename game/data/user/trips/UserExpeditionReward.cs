namespace Mewkin2.Net;

/// <summary>How often a limited expedition reward was obtained since its last reset.</summary>
[Serializable]
public partial class UserExpeditionReward : IServerData<int>
{
    public string UserExpeditionRewardId;
    public int ExpeditionRewardId;
    public int Count;

    /// <summary>The next reset; the server spells the name so.</summary>
    public DateTime NextResetdAt;

    public int GetKey() => ExpeditionRewardId;
}
