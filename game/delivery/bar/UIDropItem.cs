/*
 * Fills, shows and hides a row of slots, each with one cell for a material that can be handed over
 * and one for a material that is lacking. Init comes once and wires the cells to the bar's drag
 * and drop methods; Setup then takes the screen's Param, fills the slots and loads the animations;
 * ShowAllCell makes them visible. From then on touches come back through those delegates, and
 * TryPresentItem asks the screen through param. Hiding is counted, so that a new Setup doesn't
 * refill cells that are still disappearing.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>
/// The bar from which the player hands materials over, by a tap or by a drag. It knows nothing of what they are for: whether
/// something may go, and what follows, is for the screen to say.
/// </summary>
public partial class UIDropItem : Component
{
    /// <summary>
    /// The first cell starts at once, the third after 2 * 0.1 = 0.2 seconds.
    /// </summary>
    const float CellInterval = 0.1f, SelectTime = 0.2f;

    public UITransitionBase? selectTransition;
    public CellItem[] cellItems = [];

    /// <summary>Above the cells: what the player does here.</summary>
    public Label hintText = null!;
    public SceneObject? dropRoot;

    /// <summary>Shows what was handed over last.</summary>
    public Image? itemSprite;

    /// <summary>Holds a dragged icon.</summary>
    public Transform? droppingItemRoot;

    /// <summary>Where things must be dropped.</summary>
    public RectTransform dropTargetRect = null!;
    public Image? dropTargetImage;
    public Vector2 dragOffset = new(0, 60);
    public float dragScale = 1.8f;
    public Effect[] effects = [];

    /// <summary>
    /// Null until Setup. Filling a slot and dropping both rely on it without a check.
    /// </summary>
    protected Param? param;
    protected CanvasGroup canvasGroup = null!;
    /// <summary>
    /// Set by LoadSequence; null means that there is no such animation.
    /// </summary>
    Sequence? lookatStartSeq, lookatSeq, lookatEndSeq, aimingSeq;
    /// <summary>
    /// How many HideAllCell calls are running. A count and not a flag, because they can overlap.
    /// </summary>
    int hiding;

    public bool IsInited { get; private set; }
    public CellItem[] CellItems => cellItems;
    public Transform CachedTransform => Transform;

    protected override void OnCreate()
    {
        dropRoot.SetActiveCheck(false);
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
    }

    /// <summary>Once, before the first set-up.</summary>
    public virtual async Task Init()
    {
        for (var i = 0; i < cellItems.Length; i++)
        {
            var slot = cellItems[i];
            // The two cells of a slot stay neighbours: slot 0 takes 0 and 1, slot 1 takes 2 and 3.
            // Whichever is shown then keeps its place in the row.
            slot.EnableCellObj.Transform.SiblingIndex = 2 * i;
            slot.DisableCellObj.Transform.SiblingIndex = 2 * i + 1;
            // Only this kind of cell can be dragged. The delegates reach overrides in derived bars
            // too.
            if (slot.EnableCell is UIDropItemCell cell)
                cell.Init(new UIDropItemCell.CellParam
                {
                    Owner = this, OnSelectItem = OnSelectItem, OnStartDrag = OnStartDrag, OnEndDrag = OnEndDrag, OnDrag = OnDrag,
                    OnDrop = TryPresentItem,
                    OnTryDrag = TryDrag, CalcDroppableCount = CalcDroppableCount, DraggedTargetHolder = droppingItemRoot,
                });
            slot.AllHide();
        }
        // The target catches touches only during a drag; OnStartDrag turns this on.
        SetCatching(false);
        currentDragItemId = NoItem;
        await LoadEffects();
        IsInited = true;
    }

    /// <summary>Takes the materials of a screen. What is disappearing still is gone first.</summary>
    public virtual async Task Setup(Param param, CancellationToken token = default)
    {
        // Stored first, because Reload and LoadSequence read it.
        this.param = param;
        // Filling a slot can change which of its cells is the current one, so it waits for the old
        // ones to disappear.
        await WaitForHiding(token);
        Reload(isUpdate: false);
        await LoadSequence(token);
        if (selectTransition is { CanShow: true } selection)
            selection.Show();
        // The start sequence is played only when there is a loop to follow it.
        if (lookatSeq is not null)
            PlayAnimation(lookatStartSeq, lookatSeq);
    }

    async Task WaitForHiding(CancellationToken token)
    {
        while (hiding > 0)
            await Wait.NextFrame(token);
    }

    /// <param name="isUpdate">The numbers count to their new values.</param>
    public void Reload(bool isUpdate) => Setup(param?.DropItems, isUpdate);

    /// <summary>
    /// Slots beyond the list are hidden and emptied: with 5 slots and 3 items, the last two. A null
    /// entry inside the list leaves its slot as it was, and items beyond the last slot are ignored.
    /// </summary>
    public void Setup(IDroppableItem?[]? items, bool isUpdate)
    {
        for (var i = 0; i < cellItems.Length; i++)
            if (items is null || i >= items.Length)
            {
                cellItems[i].AllHide();
                cellItems[i].DroppableItem = null;
            }
            else if (items[i] is { } item)
                Fill(cellItems[i], item, isUpdate);
    }

    void Fill(CellItem slot, IDroppableItem item, bool isUpdate)
    {
        (slot.DroppableItem, slot.CalcDroppableCount) = (item, CalcDroppableCount);
        // Only after the item and the count function are set, since CurrentCell asks both. A count
        // of 0 picks the cell for lacking material.
        var cell = slot.CurrentCell;
        item.NeedAmount = param!.GetNeedDeliverCount(item.DropItemId);
        var wish = cell.GetParam();
        (wish.Item, wish.DragOffset, wish.DragScale, wish.NeedUserLevel, wish.OnRequestShowLackDialog) =
            (item, dragOffset, dragScale, param.UserLevelLimit, OnRequestShowLackDialog);
        // The screen's CustomParameter comes last, so it can overrule what the bar has just filled
        // in.
        cell.Setup(param.CustomParameter?.Invoke(wish) ?? wish, isUpdate);
        if (cell is UIDropItemCell draggable)
            draggable.ShowItemIcon();
        else if (cell is UIDropItemCellNothing lacking)
            lacking.ChangeLackBadgeVisible(param.IsDeliveried?.Invoke(item.DropItemId) != true);
    }

    /// <summary>
    /// Evaluated anew at each use. The index in the staggered show and hide counts only the slots
    /// that pass the filter, so an empty slot causes no pause.
    /// </summary>
    IEnumerable<CellItem> UsedSlots => cellItems.Where(static slot => slot.DroppableItem is not null);

    /// <summary>One after the other, from the left.</summary>
    public virtual Task ShowAllCell(CancellationToken token = default)
    {
        // Filling doesn't make a cell active; this does it for all slots before the first
        // animation starts.
        foreach (var slot in UsedSlots)
            slot.ShowCurrent();
        return Task.WhenAll(UsedSlots.Select((slot, i) => slot.CurrentCell.Show(i * CellInterval, token)).ToArray());
    }

    public void ShowAllCellImmidate()
    {
        foreach (var slot in UsedSlots)
        {
            slot.ShowCurrent();
            slot.CurrentCell.ShowImmidiate();
        }
    }

    /// <summary>A new set-up waits until they are gone, or until somebody gives this up.</summary>
    public virtual async Task HideAllCell(bool needClearItems, CancellationToken token = default)
    {
        hiding++;
        try
        {
            // Only visible cells take part, so hidden ones neither animate nor delay the rest.
            await Task.WhenAll(UsedSlots.Where(static slot => slot.CurrentCell.Owner.Active)
                .Select((slot, i) => slot.CurrentCell.Hide(i * CellInterval, token)).ToArray());
        }
        finally
        {
            // Also after a cancellation or an error; otherwise WaitForHiding would keep the next
            // Setup waiting.
            hiding--;
        }
    }

    /// <summary>
    /// At once and without animation. Items that aren't cleared can be brought back by ShowAllCell
    /// without a new set-up.
    /// </summary>
    public void HiddenAllItems(bool needClearItems)
    {
        foreach (var slot in cellItems)
        {
            slot.AllHide();
            if (needClearItems)
                slot.DroppableItem = null;
        }
    }

    public virtual void OnStartShow() => ResetAllCellPosition();

    public void ResetAllCellPosition()
    {
        // Only cells that can be dragged have an icon to put back.
        foreach (var slot in cellItems)
            (slot.EnableCell as UIDropItemCell)?.ResetItemPosition();
    }

    public void SetTouchEnabled(bool enabled)
    {
        foreach (var slot in cellItems)
            slot.SetTouchEnabled(enabled);
    }

    /// <summary>
    /// Changes only the opacity; the cells stay active and keep their state.
    /// </summary>
    public void SetVisible(bool visible) => canvasGroup.Alpha = visible ? 1f : 0f;

    public async Task ShowSelect(CancellationToken token = default)
    {
        if (selectTransition is { CanShow: true } selection)
            selection.Show();
        // The wait is the same when there is no transition to show, so callers keep their rhythm.
        await Wait.Seconds(SelectTime, token);
    }

    public async Task HideSelect(CancellationToken token = default)
    {
        if (selectTransition is { CanHide: true } selection)
            selection.Hide();
        await Wait.Seconds(SelectTime, token);
    }

    /// <summary>As much of it as can be handed over.</summary>
    public virtual int CalcDroppableCount(IDroppableItem? item) => item?.DroppableAmount ?? 0;

    /// <summary>A tap on a slot from outside.</summary>
    public void OnPushCell(int index)
    {
        // An index outside the row, or a slot without enough material, is ignored.
        if (index >= 0 && index < cellItems.Length && cellItems[index] is { IsEnough: true, EnableCell: UIDropItemCell cell })
            cell.OnClick();
    }

    protected override void OnDestroy()
    {
        // The aim target hangs under the character manager or at the top of the scene, not under
        // this bar, so it wouldn't disappear with it.
        aimTargetTrans.OrNull()?.Owner.Destroy();
        AllEffectsDispose();
    }
}
