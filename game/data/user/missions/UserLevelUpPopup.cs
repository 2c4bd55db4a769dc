namespace Mewkin2.Net;

/// <summary>What reaching a level brought.</summary>
[Serializable]
public class UserLevelUpPopup
{
    public int Level;
    public int NextExp;
    public int AreaId;
    public string? TopMessage;
    public Reward[]? Reward;
    public ShopItem[]? OpenShopItems;
    public int[]? OpenShippingRewardIds;
    public int[]? OpenExpeditionIds;

    /// <summary>About the facilities that can now be repaired.</summary>
    public string? RepairableMessage;

    public int[]? RepairableFixedAreaFacilityIds;

    /// <summary>By how much the stores' greatest number of orders grew.</summary>
    public int AddMaxOrderCount;

    public string? AddMaxOrderCountMessage;
    public int[]? OpenFishingLevelIds;
    public string? OpenFishingLevelMessage;
    public string? PuzzleCoinBonusMessage;
}
