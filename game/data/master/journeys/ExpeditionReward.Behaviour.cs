/*
 * Turns entries of the reward table into Reward objects, and finds the entries of one expedition
 * with or without the secret ones.
 */
namespace Mewkin2.Net;

public partial class ExpeditionReward
{
    /// <summary>
    /// Calling GetReward with usedCache false also replaces this with the newly built object.
    /// </summary>
    Reward? CachedReward { get; set; }

    /// <summary>The thing given, without an amount.</summary>
    public Reward GetReward(bool usedCache = true) =>
        usedCache && CachedReward is { } reward ? reward : CachedReward = new Reward(RewardType, RewardId, 0);
}

public static class ExpeditionRewardExtentions
{
    /// <summary>
    /// A null store gives null, while an expedition without entries gives an empty list.
    /// </summary>
    public static List<ExpeditionReward>? GetByExpeditionId(this ServerDataModel<ExpeditionReward, int>? store, int expeditionId) =>
        store?.GetAllByList().Where(reward => reward.ExpeditionId == expeditionId).ToList();

    public static List<ExpeditionReward>? GetByExpeditionIdExclusionSecret(
        this ServerDataModel<ExpeditionReward, int>? store, int expeditionId) =>
            store?.GetAllByList().Where(reward => reward.ExpeditionId == expeditionId && !reward.IsSecret).ToList();
}
