namespace Mewkin2.Net;

public partial class ShippingDestination : ITripDestination
{
    string ITripDestination.Name => Name;
    int ITripDestination.NeedUserLevel => RequiredUserLevel;

    public string GetIconPath() => $"shipping/icn_dst_{ShippingDestinationId}";

    public List<ShippingReward> Rewards => ServerDataManager.I.ShippingReward.GetAllByList()
        .Where(reward => reward.ShippingDestinationId == ShippingDestinationId)
        .ToList();

    /// <summary>The seconds of a trip of which so many percent are saved, cut off.</summary>
    public int GetCreationTime(int percentSaved) => (int)((100 - percentSaved) * 0.01f * UseTime);
}

public partial class ShippingReward
{
    /// <summary>The first reward of this id, of whatever kind.</summary>
    public static ShippingReward? GetByRewardItemId(int itemId) =>
        ServerDataManager.I.ShippingReward.Find(reward => reward.Reward.Id == itemId);
}
