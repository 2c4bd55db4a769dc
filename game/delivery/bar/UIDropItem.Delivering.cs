using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// From the player's touch to the thing that is handed over.
public partial class UIDropItem
{
    public const string SetItemEffectLabel = "SetItem", DropItemEffectLabel = "DropItem", DropEndEffectLabel = "DropEnd";

    const int NoItem = -1;

    public DropAnimationParam dropAnimParam = new();
    public float dropEndPlayDuration = 0.5f, dropEndHideIconDuration = 0.1f;

    /// <summary>The one material that may be dragged now.</summary>
    int currentDragItemId = NoItem;

    FrontUIBase? limitHint;

    /// <summary>Where on the screen the dragged icon was last.</summary>
    protected Vector2 dragPoint;

    /// <summary>The first material that the player still has to hand over.</summary>
    public UIDropItemCell? NextCell => Owner.FindAll<UIDropItemCell>().Find(cell => !IsDelivered(cell));

    bool IsDelivered(UIDropItemCell cell) => param?.IsDeliveried?.Invoke(cell.ItemId) == true;

    /// <summary>One finger drags one material; the others wait.</summary>
    public bool TryDrag(UIDropItemCell cell)
    {
        var id = cell.ItemId;
        if (IsDelivered(cell) || currentDragItemId >= 0 && currentDragItemId != id)
            return false;
        currentDragItemId = id;
        return true;
    }

    /// <summary>The drag has come to nothing before it began.</summary>
    public void ReleaseDrag(UIDropItemCell cell)
    {
        if (currentDragItemId == cell.ItemId)
            currentDragItemId = NoItem;
    }

    public virtual void OnStartDrag(UIDropItemCell cell)
    {
        SetCatching(true);
        StartAiming(cell);
    }

    public void OnDrag(Vector3 position)
    {
        FollowWithEyes(position);
        dragPoint = new Vector2(position.X, position.Y);
    }

    public virtual void OnEndDrag() => ResetDraggingState();

    public virtual void ResetDraggingState()
    {
        SetCatching(false);
        currentDragItemId = NoItem;
        ResetMewkinAim();
    }

    void SetCatching(bool isCatching)
    {
        if (dropTargetImage is not null)
            dropTargetImage.TouchTarget = isCatching;
    }

    /// <summary>Whether a point of the screen is where things must be dropped.</summary>
    bool IsOnTarget(Vector2 screen) => dropTargetRect.WorldRect.Contains(Canvas.FromScreen(dropTargetRect, screen));

    /// <summary>The player wants to hand a material over. Ends when it is there, or when it can't be.</summary>
    public virtual async Task TryPresentItem(UIDropItemCell cell, Vector2 dropPos, bool isClick, CancellationToken token)
    {
        currentDragItemId = NoItem;
        var isOnTarget = isClick || IsOnTarget(dropPos);
        param!.OnTryDropItem?.Invoke(isOnTarget);
        if (!isOnTarget)
            return;
        if (ServerDataManager.I.UserArea.Level < param.UserLevelLimit)
        {
            TellLimit(cell);
            return;
        }
        if (!param.CanDrop(cell, isClick) || cell.ItemId <= 0)
            return;
        // The cell may show something else before the flight is over.
        var id = cell.ItemId;
        await OnDropDirector(cell, isClick, token);
        // News may have closed the screen in this very frame.
        if (this.IsAlive())
            OnSelectItem(id, isClick, token);
    }

    /// <summary>The line above the cells says from which level on; now it can't be overlooked.</summary>
    void TellLimit(UIDropItemCell cell)
    {
        var line = hintText.Rect;
        var place = cell.Transform.Position with { Y = line.TransformPoint(new Vector3(0, line.Rect.Top, 0)).Y };
        if (GameUI.IsValid)
            limitHint ??= GameUI.I.FrontUI.Open(
                FrontUIType.HintWindow,
                new UIHintWindow.HintParam(hintText.Text, Canvas.ToScreen(cell.Transform, place), () => limitHint = null));
    }

    /// <summary>Shows how it gets there.</summary>
    protected virtual async Task OnDropDirector(UIDropItemCell cell, bool isClick, CancellationToken token)
    {
        var trail = GetEffect(DropItemEffectLabel);
        await cell.PlayDropAnimation(dropAnimParam, () =>
        {
            if (trail is { IsPlaying: false })
                trail.Play(cell.EffectHolder);
            OnDrag(new Vector3(Canvas.ToScreen(cell.DragTarget, cell.DragTarget.Position), 0f));
        }, token);
        trail?.Stop();
        await Wait.Seconds(dropEndPlayDuration, token);
        var end = GetEffect(DropEndEffectLabel);
        end?.Play(cell.EffectHolder);
        await Wait.Seconds(dropEndHideIconDuration, token);
        cell.HideItemIcon();
        await Wait.Until(() => end is not { IsPlaying: true }, token);
        end?.Stop();
    }

    public virtual void OnSelectItem(int itemId, bool isClick, CancellationToken token)
        => OnSelectItemImpl(itemId, isClick, token).Forget();

    async Task OnSelectItemImpl(int itemId, bool isClick, CancellationToken token)
    {
        var item = ServerDataManager.I.Item.Get(itemId);
        if (item is null)
            Faults.Report($"no item {itemId}");
        param!.OnSelect?.Invoke(item, isClick);
        if (item is not null)
            await PlayDropItem(item);
        if (lookatSeq is not null)
            PlayAnimation(lookatSeq, isLoop: true);
        token.ThrowIfCancellationRequested();
        param.OnCompleteSelectDirector?.Invoke();
    }

    async Task PlayDropItem(Item item) => itemSprite?.ShowLoaded(await item.LoadIconOrNone(cache: true));

    /// <summary>Leads to where more of it is to be had.</summary>
    public virtual void OnRequestShowLackDialog(int itemId, int needCount)
    {
        if (GameUI.I.Stacker.Peek is UIItemLackDialog || param!.IsDeilivering?.Invoke() == true)
            return;
        param.OnRequestShowLackDialog?.Invoke(itemId, needCount);
        var wish = new UIItemLackDialog.Param
        {
            ItemId = itemId,
            NeedCount = needCount,
            OnClickOK = way => param.OnTapLackExplanationDialogMove?.Invoke(way),
        };
        wish = param.OnCreateItemLaciDialogParam?.Invoke(wish) ?? wish;
        var isPuzzleReward = PuzzlePass.GetPuzzlePassByMainReward(ItemCategory.Item, itemId, checkUserItem: false) is not null;
        // A puzzle without a ticket and a locked shelf lead nowhere: then there is a better way.
        isPuzzleReward &= MaterialCheck.GetPuzzlePass(ItemCategory.Item, itemId) is not null
            || ItemSources.IsOnSale(ShopItemCategory.Material, itemId);
        if (isPuzzleReward && wish.Type is not (UIItemLackDialog.Type.FixedFacility or UIItemLackDialog.Type.MoveArea))
        {
            GameUI.I.Stacker.Push<UIItemLackDialog>(UIItemLackDialog.AssetPath, wish);
            return;
        }
        if (!isPuzzleReward)
            wish.Type = UIItemLackDialog.Type.FixedFacility;
        GameUI.I.Stacker.Push<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), wish);
    }
}
