/*
 * Tells which recipes the player knows, and makes the facilities drop what they cached when the
 * records change.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The recipes that the player has learned.</summary>
public class UserHaveRecipeData : ServerDataModel<UserRecipe, string>
{
    /// <summary>
    /// Null for a recipe not learned, but also for a learned one without data; HasRecipe tells the
    /// two apart.
    /// </summary>
    public Recipe? GetRecipeByRecipeId(int recipeId) => Find(record => record.RecipeId == recipeId)?.Recipe;

    public bool HasRecipe(int recipeId) => Find(record => record.RecipeId == recipeId) is not null;

    protected override void OnUpdated()
    {
        foreach (var facility in ServerDataManager.I.UserFacility.GetAllByList())
            facility.ClearUserRecipesCache();
    }
}
