using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One thing that a house can make. The chosen one stands out; one that is still to come wears a lock.</summary>
public sealed class UICreateListItem : Component
{
    const float SelectTime = 0.2f;

    /// <summary>What grows and leans when it is chosen.</summary>
    public RectTransform contentRoot = null!;

    public SceneObject selectedRoot = null!;
    public UIThumbnailBase itemThumbnail = null!;
    public Button btn = null!;
    public SceneObject amountRoot = null!;
    public Label amountText = null!;
    public SceneObject lockRoot = null!;
    public Label lockLvText = null!;

    /// <summary>Somebody at the store wishes for it.</summary>
    public UIStoreBadge storeBadge = null!;
    public float SelectedScale = 1.5f, SelectedRotationZ = 10f;

    float tempScale = 1f;
    double selectedAt;
    TweenSequence? sequence;

    public Recipe? CreationRecipe { get; private set; }
    public int RecipeId => CreationRecipe?.RecipeId ?? 0;
    public Item? TargetItem => CreationRecipe?.GetCreateItem();
    public bool IsSelected { get; private set; }

    float ShownScale => IsSelected ? tempScale * SelectedScale : tempScale;
    RectTransform Icon => itemThumbnail.IconImage.Rect;
    public Vector3 IconPosition => Icon.Position;
    public Vector2 IconSize => Icon.Size;

    /// <summary>Without a recipe the place stays empty.</summary>
    public void Setup(Recipe? recipe)
    {
        CreationRecipe = recipe;
        Owner.SetActive(recipe is not null);
        if (recipe is null)
            return;
        amountText.Text = $"<size=26>×</size>{recipe.CreateItemCount}";
        itemThumbnail.SetIconByItemID(recipe.CreateItemId);
        SetupLock(recipe.OpenUserLevel);
        storeBadge.Setup(recipe.CreateItemCategory == ItemCategory.Item ? recipe.CreateItemId : -1);
    }

    public void SetupLock(int level)
    {
        var isLocked = PlayerArea.Level < level;
        lockRoot.SetActive(isLocked);
        lockLvText.Text = $"{level}";
        amountRoot.SetActive(!isLocked && CreationRecipe is { CreateItemCount: > 1 });
        btn.Interactable = !isLocked;
    }

    public void SetScale(float scale)
    {
        tempScale = scale;
        contentRoot.LocalScale = new Vector3(ShownScale, ShownScale, 1f);
    }

    public void SetSelectedFlag(bool isSelected)
    {
        var wasSelected = IsSelected;
        IsSelected = isSelected;
        if (!wasSelected)
            selectedAt = Clock.Now;
        selectedRoot.SetActive(isSelected);
        if (RecipeId < 1 || !isSelected && !wasSelected)
            return;
        var (scale, angle) = (ShownScale, isSelected ? SelectedRotationZ : 0f);
        sequence?.Kill();
        sequence = new TweenSequence()
            .Append(contentRoot.ScaleTo(new Vector3(scale, scale, 1f), SelectTime).Ease(isSelected ? Ease.OutBounce : Ease.OutQuad))
            .Join(contentRoot.SpinTo(new Vector3(0f, 0f, angle), SelectTime).Ease(Ease.OutQuad))
            .EndWith(this);
    }

    /// <summary>The product has flown into the queue; another one grows in its place.</summary>
    public void OnReserve()
    {
        Icon.LocalScale = Vector3.Zero;
        Icon.ScaleTo(1f, 0.3f).Delay(0.5f);
    }

    /// <summary>A tap on the chosen one puts it back, but not the second of two that chose it.</summary>
    public void OnTapThumbnail()
    {
        if (IsSelected && Clock.Now - selectedAt < QuickTaps.TwiceTime)
            return;
        SoundEffects.Play(SE_ID.Facility_TapRecipe);
        GameUI.I.Stacker.Dispatch(UIAssign.Event.SelectRecipe, RecipeId);
    }
}
