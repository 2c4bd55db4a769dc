/*
 * Answers questions about a recipe by joining its fields with the stores of ServerDataManager: its
 * product, its materials, whether the player has it and how long a run takes. GetMaterials starts
 * from MaterialIds, and the sort name from GetCreateItem, which keeps the item once found. The
 * static methods search the whole recipe store by product, facility or recipe id.
 */
using System.Globalization;

namespace Mewkin2.Net;

public partial class Recipe : ISortableData
{
    /// <summary>A running job shows its first material, not its product: so fishing shows the lure.</summary>
    public bool IsHideResult { get; set; }

    Item? CreateItem { get; set; }

    public int SortId => RecipeId;
    public string SortName => GetCreateItem()?.Name ?? "";
    public int SortNum => OpenUserLevel;
    /// <summary>
    /// A recipe has no date of its own, so this moves with the clock and can't give a lasting
    /// order.
    /// </summary>
    public DateTime SortDate => ServerDataManager.I.Time.Now;
    public int SortRarity => 0;
    public int SortParamTotal => 0;
    public int SortParam(int id) => 0;

    /// <summary>The player has learned it.</summary>
    public bool IsHaving => ServerDataManager.I.UserHaveRecipe.HasRecipe(RecipeId);

    public bool IsLevelEnoughMake => PlayerArea.Level >= OpenUserLevel;

    /// <summary>
    /// Builds a new array at each read; a recipe without materials gives an empty one.
    /// </summary>
    public int[] MaterialIds => Array.ConvertAll(RecipeMaterial ?? [], material => material.ItemId);

    public int[] GetRecipeMaterialIds() => MaterialIds;

    public int[] GetMaterialItemIds() => MaterialIds;

    /// <summary>The items of the materials, in order; a missing one leaves its place empty.</summary>
    public Item?[] GetMaterials() => Array.ConvertAll(MaterialIds, id => ServerDataManager.I.Item.Get(id));

    public Item?[] GetForecasts() => [GetCreateItem(), GetCreateItem()];

    /// <summary>
    /// Only a found item is kept: after a null result the next call looks it up again.
    /// </summary>
    public Item? GetCreateItem() => CreateItem ??= ServerDataManager.I.Item.Get(CreateItemId);

    public bool IsContainMaterialId(int itemId) => Array.Exists(RecipeMaterial ?? [], material => material.ItemId == itemId);

    /// <summary>
    /// Null or text that is not a whole number gives 0, the same as a written 0.
    /// </summary>
    public int GetAttributeByInt() =>
        int.TryParse(Attribute, NumberStyles.Integer, CultureInfo.InvariantCulture, out var attribute) ? attribute : 0;

    /// <summary>The seconds of a run in the player's facility, with what its levels save.</summary>
    public int GetCreationTime(IUserFacility facility) => GetCreationTime(ServerDataManager.I.FacilityLevel
        .GetCreationTimeValue(facility.TypeOfIFacility, facility.FacilityId, facility.Level, RecipeId));

    /// <summary>
    /// Rounds to the nearest second: 20 percent off 99 seconds leaves 79.2, which gives 79. With
    /// nothing saved, UseTime is returned without going through floating point.
    /// </summary>
    public int GetCreationTime(int percentSaved) =>
        percentSaved == 0 ? UseTime : (int)MathF.Round((100 - percentSaved) * 0.01f * UseTime);

    public static Recipe? GetRecipeByItemId(int itemId) =>
        ServerDataManager.I.Recipe.Find(recipe => recipe.CreateItemId == itemId);

    public static List<int> GetRecipeIdsFromFacilityId(int facilityId) => ServerDataManager.I.Recipe.GetAllByList()
        .Where(recipe => recipe.FacilityId == facilityId)
        .Select(recipe => recipe.RecipeId)
        .ToList();

    /// <summary>
    /// The facilities come in the order of the recipe store, not of the ids passed in, and each
    /// appears once.
    /// </summary>
    public static int[] GetFacilityIdsFromRecipes(IEnumerable<int> recipeIds)
    {
        var ids = recipeIds.ToHashSet();
        return ServerDataManager.I.Recipe.GetAllByList()
            .Where(recipe => ids.Contains(recipe.RecipeId))
            .Select(recipe => recipe.FacilityId)
            .Distinct()
            .ToArray();
    }
}

/// <summary>
/// Recipes of equal level are ordered by id, so the result doesn't depend on the order they came
/// in.
/// </summary>
static class RecipeExtensions
{
    /// <summary>Those of low levels first.</summary>
    public static Recipe[] InDisplayOrder(this IEnumerable<Recipe> recipes) =>
        recipes.OrderBy(recipe => recipe.OpenUserLevel).ThenBy(recipe => recipe.RecipeId).ToArray();
}
