namespace Mewkin2.Net;

/// <summary>What the records of facilities and fishing spots remember beside their fields.</summary>
public abstract class FacilityRecord
{
    public abstract string GetKey();

    public IFacility Facility { get; set; }

    public IUserFacilityCreation[] Creation
    {
        get => field ??= FindCreations();
        private set;
    }

    public void ReloadUserCreations() => Creation = FindCreations();

    public Recipe[]? UserRecipes
    {
        get => field ??= SelectRecipes();
        private set;
    }

    public void ClearUserRecipesCache() => UserRecipes = null;

    public void UpdateUserRecipesCache() => UserRecipes = SelectRecipes();

    IUserFacilityCreation[] FindCreations() => ServerDataManager.I.UserFacilityCreation.GetByUserFacilityId(GetKey());

    /// <summary>The recipes up to the next one that the player will unlock.</summary>
    Recipe[]? SelectRecipes()
    {
        if (Facility.Recipes is not { } recipes)
            return null;
        var level = PlayerArea.Level;
        var next = Array.FindIndex(recipes, recipe => recipe.OpenUserLevel > level);
        return
        [
            .. recipes.Take(next < 0 ? recipes.Length : next + 1).OrderBy(recipe => recipe.OpenUserLevel).ThenBy(recipe => recipe.RecipeId),
        ];
    }
}
