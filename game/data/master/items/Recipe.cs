namespace Mewkin2.Net;

/// <summary>What a facility makes, from which materials and in how many seconds.</summary>
[Serializable]
public partial class Recipe : IServerData<int>, IFixedData
{
    public int RecipeId;
    public int FacilityId;
    public int OpenUserLevel; // the level of the current area from which it can be made
    public ItemCategory CreateItemCategory;
    public int CreateItemId;
    public int CreateItemCount;
    public RecipeMaterial[] RecipeMaterial;
    public int UseTime;
    public string Attribute; // a whole number, as text

    public int GetKey() => RecipeId;
}

[Serializable]
public class RecipeMaterial
{
    public int ItemId;
    public int UseCount;

    public RecipeMaterial() { }

    public RecipeMaterial(int itemId, int useCount)
    {
        ItemId = itemId;
        UseCount = useCount;
    }
}
