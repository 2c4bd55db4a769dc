using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Something that a house makes, or will make at a level that the island hasn't reached.</summary>
public sealed class UIFacilityDetail_ListItem : Component
{
    /// <summary>So many have room wherever a house shows all that it makes.</summary>
    public const int Most = 12;

    public UIThumbnailBase itemThumbnail = null!;

    /// <summary>Tells from which level on it can be made.</summary>
    public SceneObject lockRoot = null!;

    public Label lockLvText = null!;

    public void Setup(Recipe recipe)
    {
        itemThumbnail.SetIcon(recipe.GetCreateItem());
        itemThumbnail.iconImage.Color = recipe.IsLevelEnoughMake ? Color.White : Color.White.WithAlpha(0.45f);
        lockRoot.SetActive(!recipe.IsLevelEnoughMake);
        lockLvText.Text = $"Lv.{recipe.OpenUserLevel}";
    }

    /// <summary>All that can be made by now, and the next one.</summary>
    public static void MakeRecipeList(UIFacilityDetail_ListItem[] rows, IEnumerable<Recipe> recipes)
    {
        Recipe[] made = [.. recipes.OrderBy(static recipe => recipe.OpenUserLevel)];
        var shown = Math.Min(made.Length, made.Count(static recipe => recipe.IsLevelEnoughMake) + 1);
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i].Owner.SetActiveCheck(i < shown);
            if (i < shown)
                rows[i].Setup(made[i]);
        }
    }
}
