namespace Mewkin2.Net;

/// <summary>One order to produce.</summary>
[Serializable]
public class CreateData
{
    public int RecipeId;
    public int? AnimalNo; // the animal's slot, on an animal farm
    public string? UserAreaPositionId; // the plot, on farmland

    public CreateData() { }

    public CreateData(int recipeId) => RecipeId = recipeId;

    public CreateData(int recipeId, string userAreaPositionId) : this(recipeId) => UserAreaPositionId = userAreaPositionId;

    public CreateData(int recipeId, int animalNo) : this(recipeId) => AnimalNo = animalNo;
}
