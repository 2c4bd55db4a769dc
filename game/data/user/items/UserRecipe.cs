namespace Mewkin2.Net;

/// <summary>A recipe that the player has learned.</summary>
[Serializable]
public partial class UserRecipe : IServerData<string>
{
    public string UserRecipeId;
    public int RecipeId;
    public int CreateAmount;
    public bool IsReceivedReward;

    public string GetKey() => UserRecipeId;
}
