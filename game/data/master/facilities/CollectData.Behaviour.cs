/*
 * Sums up what a facility's creation runs have made, following each run to its recipe and the item
 * it creates.
 */
namespace Mewkin2.Net;

public partial class CollectData
{
    public bool HasData => !string.IsNullOrEmpty(UserFacilityId) && UserFacilityCreationIds is { Length: > 0 };

    /// <summary>How many of each item the runs have made, by item id.</summary>
    public Dictionary<int, int> GetCollectItemData()
    {
        var data = ServerDataManager.I;
        var counts = new Dictionary<int, int>();
        // Runs without a record or recipe are skipped. Two runs of 3 and 2 for one item add up to
        // 5.
        foreach (var id in UserFacilityCreationIds ?? [])
            if (data.UserFacilityCreation.Get(id) is { } creation && data.Recipe.Get(creation.RecipeId) is { } recipe)
                counts[recipe.CreateItemId] = counts.GetValueOrDefault(recipe.CreateItemId) + creation.CreationCount;
        return counts;
    }
}
