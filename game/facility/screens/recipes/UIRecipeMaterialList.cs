using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The materials of a recipe, and whether there is enough of them.</summary>
public sealed class UIRecipeMaterialList : Component
{
    const int MaxProduction = 100;

    /// <summary>As many as the recipe with the most materials needs.</summary>
    public UIRecipeMaterialListItem[] items = [];

    /// <summary>In their place, where nothing is needed.</summary>
    public SceneObject emptyNote = null!;

    RecipeMaterial[] materials = [];

    IEnumerable<UIRecipeMaterialListItem> Filled => items.Where(static item => item.ItemId >= 0);

    public bool IsMaterialBlank => materials.Length == 0;

    public void Setup(Recipe? recipe) => Setup(recipe?.RecipeMaterial ?? []);

    public void Setup(RecipeMaterial[] materials)
    {
        this.materials = materials;
        emptyNote.SetActive(IsMaterialBlank);
        for (var i = 0; i < items.Length; i++)
        {
            items[i].SetVisible(i < materials.Length);
            if (i < materials.Length)
                items[i].Setup(materials[i]);
        }
    }

    public void SetProductionCount(int count)
    {
        foreach (var item in Filled)
            item.SetProductionCount(count);
    }

    public bool HasEnoughMaterial() => Filled.All(static item => item.HasEnoughMaterial);

    public List<int> GetNotEnoughMaterialIds()
        => [.. Filled.Where(static item => !item.HasEnoughMaterial).Select(static item => item.ItemId).Distinct()];

    /// <summary>
    /// A crop whose last piece would go into the product while no field grows it:
    /// there would be nothing left to sow. -1 without one.
    /// </summary>
    public int GetNotEnoughCropMaterialId()
    {
        var crop = Filled.FirstOrDefault(static item => item.ItemType == (int)ItemType.PrimaryProduct && !item.HasRemainderMaterial);
        return crop is null || IsGrowing(crop.ItemId) ? -1 : crop.ItemId;
    }

    /// <summary>Whether anybody could sow it, and whether somebody has.</summary>
    public static bool IsGrowing(int itemId)
    {
        var data = ServerDataManager.I;
        var sowing = data.Recipe.GetAllByList().Where(
            recipe => recipe.CreateItemId == itemId && recipe.IsContainMaterialId(itemId)).ToArray();
        return sowing.Length == 0
            || data.UserFacilityCreation.GetAllByList().Any(
                creation => Array.Exists(sowing, recipe => recipe.RecipeId == creation.RecipeId));
    }

    /// <summary>How often the recipe can be made from what is there.</summary>
    public int GetMaxProductionCount()
        => Math.Min(MaxProduction, Filled.Select(static item => item.GetMaxProductionCount()).DefaultIfEmpty(MaxProduction).Min());
}
