using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What a product is made of. It pops up anew for each recipe.</summary>
public sealed class UICreationDetailPart : Component
{
    public UIRecipeMaterialList uiMaterial = null!;
    public SceneObject materialRoot = null!;
    public CanvasGroup canvasGroup = null!;
    public float startAlpha, startScale = 0.65f, animTime = 0.2f;
    public Ease scaleEaseType = Ease.OutBack, alphaEaseType = Ease.Linear;

    Recipe? recipe;
    Tween? pop;

    public void Setup(int recipeId)
    {
        recipe = ServerDataManager.I.Recipe.Get(recipeId);
        UpdateMaterialColumn(recipe);
        PlayPopAnimation();
    }

    public void Refresh() => UpdateMaterialColumn(recipe);

    public void UpdateMaterialColumn(Recipe? recipe)
    {
        materialRoot.SetActive(recipe is not null);
        if (recipe is not null)
            uiMaterial.Setup(recipe);
    }

    public void PlayPopAnimation()
    {
        pop?.Kill();
        canvasGroup.Alpha = startAlpha;
        Transform.LocalScale = new Vector3(startScale);
        pop = new TweenSequence()
            .Append(Transform.ScaleTo(1f, animTime).Ease(scaleEaseType))
            .Join(canvasGroup.FadeTo(1f, animTime).Ease(alphaEaseType))
            .EndWith(this);
    }

    public bool HasEnoughMaterial() => uiMaterial.HasEnoughMaterial();
    public int GetNotEnoughCropMaterialId() => uiMaterial.GetNotEnoughCropMaterialId();
    public List<int> GetNotEnoughMaterialIds() => uiMaterial.GetNotEnoughMaterialIds();
}
