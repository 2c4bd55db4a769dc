namespace Mewkin2.Net;

/// <summary>One entry of an expedition's reward table.</summary>
[Serializable]
public partial class ExpeditionReward : IServerData<int>, IFixedData
{
    public int ExpeditionRewardId;
    public int ExpeditionId;
    public ExpeditionRewardRarity Rarity;
    public bool IsRecommended;
    public bool IsSecret; // left out of the preview
    public ItemCategory RewardType;
    public int RewardId;
    public LimitationType LimitationType;
    public int LimitationCount;

    public int GetKey() => ExpeditionRewardId;
}

/// <summary>One thing that a run brought back.</summary>
[Serializable]
public class ExpeditionRewardData
{
    public Reward Reward;
    public ExpeditionRewardRarity Rarity;
}

public enum ExpeditionRewardRarity
{
    Normal = 1,
    Rare = 2,
}

/// <summary>How often a reward can be won.</summary>
public enum LimitationType
{
    None = 0,
    TotalCount = 1,
    CountPerDay = 2,
}
