using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Catches. Each also exists as a hidden recipe of the fishing spot that takes
/// one lure, so that fishing runs like production.
/// </summary>
public class LureRewardData : ServerDataModel<LureReward, int>
{
    protected override void OnSaveItem(LureReward reward)
    {
        var data = ServerDataManager.I;
        var lure = data.Lure.Get(reward.LureId)
            ?? throw new KeyNotFoundException($"Lure {reward.LureId} of lure reward {reward.LureRewardId} is not stored.");
        reward.Recipe = new Recipe
        {
            RecipeId = reward.LureRewardId,
            FacilityId = data.Facility.GetFishingFacility()?.FacilityId ?? 0,
            OpenUserLevel = 1,
            CreateItemCategory = ItemCategory.Item,
            CreateItemId = reward.Reward.Id,
            CreateItemCount = reward.Reward.Amount,
            RecipeMaterial = [new RecipeMaterial(reward.LureId, 1)],
            UseTime = lure.UseTime,
            IsHideResult = true,
        };
        data.Recipe.Save(reward.Recipe, single: true);
    }

    public List<LureReward> GetAllByLureId(int lureId, bool includeSecret) => GetAllByList()
        .Where(reward => reward.LureId == lureId && (includeSecret || !reward.IsSecret))
        .ToList();
}
