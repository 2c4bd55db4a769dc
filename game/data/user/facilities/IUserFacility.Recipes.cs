namespace Mewkin2.Net;

public partial interface IUserFacility
{
    /// <summary>The recipes up to the next one that the player will unlock; null when the facility makes nothing.</summary>
    Recipe[]? UserRecipes { get; }

    void ClearUserRecipesCache();
    void UpdateUserRecipesCache();

    /// <summary>The items that the player can make here.</summary>
    int[]? UnlockRecipeIds
    {
        get
        {
            var isAllShown = ServiceLocator<IFacilityManager>.Instance?.IsViewAllCreationWithFarmland ?? false;
            var level = PlayerArea.Level;
            return UserRecipes?
                .Where(recipe => isAllShown || recipe.OpenUserLevel <= level)
                .Select(recipe => recipe.CreateItemId)
                .ToArray();
        }
    }
}
