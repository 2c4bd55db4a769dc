using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What the player lacks of a recipe's materials.</summary>
static class MaterialCheck
{
    /// <param name="itemId">Of what is to be made.</param>
    public static IEnumerable<RecipeMaterial> GetMissing(int itemId)
        => (Recipe.GetRecipeByItemId(itemId)?.RecipeMaterial ?? []).Where(IsMissing);

    static bool IsMissing(RecipeMaterial material)
        => ServerDataManager.I.UserItem.Get(material.ItemId) is not { } held || held.UsableAmount < material.UseCount;

    /// <summary>A puzzle that the player can begin here and now yields it.</summary>
    public static PuzzlePass? GetPuzzlePass(ItemCategory category, int id)
        => PuzzlePass.GetPuzzlePassByMainReward(category, id, checkUserItem: true);
}
