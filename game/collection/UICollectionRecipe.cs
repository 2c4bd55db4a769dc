using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Something that a house makes, or will make at a level that the island hasn't reached.</summary>
public sealed class UICollectionRecipe : Component
{
    public UIThumbnailBase icon = null!;
    public SceneObject lockRoot = null!;
    public Label lockLvText = null!;

    public void Setup(Recipe recipe)
    {
        icon.SetIcon(recipe.GetCreateItem());
        icon.iconImage.Color = recipe.IsLevelEnoughMake ? Color.White : Color.White.WithAlpha(0.45f);
        lockRoot.SetActive(!recipe.IsLevelEnoughMake);
        lockLvText.Text = $"Lv.{recipe.OpenUserLevel}";
    }
}
