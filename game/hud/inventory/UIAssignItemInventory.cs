using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player's things at the left edge of the screen: first those that matter to what the player is doing.</summary>
public sealed partial class UIAssignItemInventory : Component
{
    public enum SortType
    {
        SelectedId = 0,
        ItemType = 1,
    }

    const int NoType = -1;

    public ScrollView scrollView = null!;
    public UIAssignItemInventoryItem cell = null!;
    public UITransitionSlide transition = null!;
    public Button openButton = null!;

    /// <summary>Others leave things alone while it is set.</summary>
    public bool TransitionLock { get; set; }

    IReadOnlyList<UIAssignItemInventoryItem.Data> content = [];

    /// <summary>Fills it when the player pulls it out, where nobody else does.</summary>
    [NotSaved] public Action? OnPullOut;

    /// <summary>Tells how many of an item are left, where some are spoken for already.</summary>
    [NotSaved] public Func<int, int>? StockOf;

    public UITransitionState CurrentTransitionState => transition.CurrentState;
    public bool IsShow => CurrentTransitionState is UITransitionState.Show or UITransitionState.Showing;
    public bool CanHide => IsShow;
    public bool CanShow => !IsShow;

    /// <summary>For a house: what the chosen recipe takes, what the house makes, and what could be made of that.</summary>
    public void Setup(IUserFacility? facility, Recipe? recipe, bool show)
    {
        var related = (facility?.UnlockRecipeIds ?? []).ToList();
        if (recipe is not null && related.Remove(recipe.CreateItemId))
            related.Insert(0, recipe.CreateItemId);
        Setup(recipe?.RecipeMaterial, related, recipe?.GetCreateItem()?.GetCreatableItemIds(isAll: false) ?? [], show);
    }

    /// <param name="materials">Needed now.</param>
    /// <param name="relationIds">Of interest, too.</param>
    /// <param name="creatableIds">Of interest after those.</param>
    /// <param name="show">Slides the panel in.</param>
    /// <param name="sortType">How the rest is sorted.</param>
    /// <param name="itemType">Comes first of the rest.</param>
    /// <param name="isFilter">Only that type is shown.</param>
    public void Setup(RecipeMaterial[]? materials, IReadOnlyList<int> relationIds, IReadOnlyList<int> creatableIds, bool show,
        SortType sortType = SortType.SelectedId, int itemType = NoType, bool isFilter = false)
    {
        var materialIds = Array.ConvertAll(materials ?? [], static material => material.ItemId);
        var items = ServerDataManager.I.UserItem.GetAllForInventory().ToList();
        AddMaterialInItemList(items, [.. relationIds, .. materialIds, .. creatableIds]);
        if (isFilter && itemType != NoType)
            items.RemoveAll(item => item.Item?.ItemType != itemType);
        Fill(
            InventoryOrder.SortItemList(items, [materialIds, relationIds, creatableIds], sortType == SortType.ItemType ? itemType : NoType),
            materials);
        if (show)
            Show();
    }

    public void SetupByType(SortType sortType, int itemType, bool isFilter, bool show)
        => Setup(null, [], [], show, sortType, itemType, isFilter);

    /// <summary>Materials, and whatever the puzzles of the player's tickets can bring.</summary>
    public void SetupByPuzzle(RecipeMaterial[]? materials, IEnumerable<PuzzlePass> passes, bool show)
    {
        var wonIds = passes.Select(static pass => pass.GetMainPuzzlePiece())
            .Where(static piece => piece is { RewardType: ItemCategory.Item }).Select(static piece => piece!.RewardId).ToArray();
        var materialIds = Array.ConvertAll(materials ?? [], static material => material.ItemId);
        var items = ServerDataManager.I.UserItem.GetAllForInventory().ToList();
        AddMaterialInItemList(items, [.. wonIds, .. materialIds]);
        items.RemoveAll(item => item.Item?.ItemType != (int)ItemType.Materials && !wonIds.Contains(item.ItemId));
        Fill(InventoryOrder.SortItemList(items, [materialIds], (int)ItemType.Materials), materials);
        if (show)
            Show();
    }

    /// <summary>What the player has none of is listed all the same, unless it belongs to another island.</summary>
    static void AddMaterialInItemList(List<UserItem> items, IEnumerable<int> ids)
    {
        foreach (var id in ids)
            if (!items.Exists(item => item.ItemId == id) && UserItem.Create(id, onlyCurrentArea: true) is { } none)
                items.Add(none);
    }

    void Fill(List<UserItem?> items, RecipeMaterial[]? materials)
    {
        content = items.ConvertAll(item => Array.Find(materials ?? [], material => material.ItemId == item?.ItemId) is { } material
            ? new UIAssignItemInventoryItem.Data(item, material.UseCount, isNeedItem: true, StockOf)
            : new UIAssignItemInventoryItem.Data(item, 0, isNeedItem: false, StockOf));
        scrollView.Build(content, cell.Owner, startPosition: ScrollView.DefaultScrollPosition);
    }

    /// <summary>The amounts have changed.</summary>
    public void ListUpdate() => scrollView.Build(content, cell.Owner, startPosition: scrollView.NormalizedPosition);

    public void ResetScroll() => scrollView.ScrollTo(0, 0f);

    public void Show()
    {
        if (!CanShow || UserUnlockedGameFeature.IsLocked(GameFeature.TopUI))
            return;
        OnPullOut?.Invoke();
        transition.Show();
        SoundEffects.Play(SE_ID.UI_ItemInventory_Move);
    }

    public void Hide(bool isPlayCloseSE = false, bool isImmediate = false)
    {
        if (isImmediate)
            transition.HideImmidiate();
        else
        {
            transition.Hide();
            SoundEffects.Play(SE_ID.UI_ItemInventory_Move);
        }
        if (isPlayCloseSE)
            SoundEffects.Play(SE_ID.UI_Cancel);
    }

    public void Close(bool isPlayCloseSE = false)
    {
        if (CanHide)
            Hide(isPlayCloseSE);
    }

    public void HideImmidiate() => Hide(isImmediate: true);

    public void OnClickButton()
    {
        if (CanShow)
            Show();
        else
            Hide();
    }

    /// <summary>A touch beside the panel closes it.</summary>
    public void OnTapDownScreen(Vector2 position, SceneObject? touched)
    {
        if (touched.OrNull()?.FindInParents<UIAssignItemInventory>(inactive: true) is null)
            Close();
    }
}
