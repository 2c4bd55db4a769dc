namespace Mewkin2.Net;

/// <summary>What a customer in the store asks for and gives.</summary>
[Serializable]
public partial class UserStoreOrder
{
    public string UserStoreOrderId;
    public Reward[]? Rewards;
    public int OriginRewardCoin;

    /// <summary>A bonus, shown when above 0.</summary>
    public int RewardAddAmount;

    public int Count;
    public DeliverItem[]? DeliverItems;
    public Reward[]? ExtraRewards;

    /// <summary>The customer's skin.</summary>
    public int SkinId;

    public NpcType NpcType;

    /// <summary>When the customer comes. Whoever follows closely is let in together with another one, before their time.</summary>
    public DateTime ComesAt;

    /// <summary>Nobody counts them as there yet.</summary>
    public bool IsToCome => ServerDataManager.I.Time.GetRemainingTime(ComesAt) > TimeSpan.Zero;
}

public enum NpcType
{
    Normal = 1,
    Vip = 2,
}
