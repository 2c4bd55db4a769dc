/*
 * Links a learned recipe to its data, looked up at first read.
 */
namespace Mewkin2.Net;

public partial class UserRecipe
{
    public Recipe? Recipe => field ??= ServerDataManager.I.Recipe.Get(RecipeId);
}
