using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The chosen recipe: its product, how long it takes, and what goes into it.</summary>
public sealed partial class UICreateDetail : Component
{
    public Label nameText = null!;
    public Label timeText = null!;

    /// <summary>Shown with a recipe; the other one asks the player to choose.</summary>
    public SceneObject enableRoot = null!, emptyRoot = null!;

    public UICreationDetailPart productParts = null!;
    public SceneObject itemInfoBtnRoot = null!;
    public CanvasGroup canvasGroup = null!;
    public string creationNameFormat = "{0} <size=30>×</size>{1}";

    IUserFacility? facility;
    int recipeId = -1;

    /// <summary>What a lesson points at when it speaks of the time.</summary>
    public SceneObject timeTextRoot = null!;

    public SceneObject TimeTextRoot => timeTextRoot;

    protected override void OnCreate() => SetEmpty(true);

    /// <param name="facility">The house that makes it.</param>
    /// <param name="recipeId">Below 1 for none.</param>
    public void Setup(IUserFacility facility, int recipeId)
    {
        (this.facility, this.recipeId) = (facility, recipeId);
        if (ServerDataManager.I.Recipe.Get(recipeId) is { } recipe)
            Show(facility, recipe);
        SetEmpty(recipeId < 1);
    }

    void SetEmpty(bool isEmpty)
    {
        canvasGroup.Interactable = !isEmpty;
        enableRoot.SetActive(!isEmpty);
        emptyRoot.SetActive(isEmpty);
    }

    void Show(IUserFacility facility, Recipe recipe)
    {
        productParts.Setup(recipe.RecipeId);
        var product = recipe.GetCreateItem();
        nameText.Text = recipe.CreateItemCount < 2
            ? product?.Name ?? ""
            : string.Format(creationNameFormat, product?.Name, recipe.CreateItemCount);
        timeText.Text = Utility.GetTimeTextWithSecondMarkOffColon(recipe.GetCreationTime(facility));
        itemInfoBtnRoot.SetActive(product is { ItemType: (int)ItemType.Lure });
    }

    /// <summary>Looks anew how much there is of the materials.</summary>
    public void Refresh()
    {
        if (facility is not null && recipeId > 0)
            productParts.Refresh();
    }

    public bool HasEnoughMaterial() => recipeId < 1 || productParts.HasEnoughMaterial();
    public int GetNotEnoughCropMaterialId() => recipeId < 1 ? -1 : productParts.GetNotEnoughCropMaterialId();
    public List<int> GetNotEnoughMaterialIds() => recipeId < 1 ? [] : productParts.GetNotEnoughMaterialIds();

    public void OnClickItemInfo()
    {
        if (ServerDataManager.I.Recipe.Get(recipeId)?.GetCreateItem() is { } item)
            GameUI.I.Stacker.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
    }
}
