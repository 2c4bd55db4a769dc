/*
 * Runs a material cell through its two ways of handing over, a drag and a tap. OnBeginDrag moves
 * dragTarget into DraggedTargetHolder, Follow keeps it by the finger, and OnEndDrag ends in
 * DecideItem; a tap goes through OnClick and ThrowItemByClick to the same DecideItem. That method
 * awaits the OnDrop callback and then puts the icon back, unless the drop was cancelled. Init has
 * to come before Setup, which asks CellParam for the count to show. OnCreate must have stored the
 * icon's home before anything calls ResetItemPosition.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A material that the player has: a tap throws it, and a drag carries its icon to where it is needed.</summary>
public class UIDropItemCell : UIDropItemCellBase, IBeginDrag, IDrag, IEndDrag, IPointerClick
{
    /// <summary>Decides on a drop and carries it out.</summary>
    public delegate Task DropItemCellOnDrop(UIDropItemCell cell, Vector2 dropPos, bool isClick, CancellationToken token);

    /// <summary>What the cell asks its bar.</summary>
    public sealed class CellParam
    {
        public UIDropItem Owner { get; init; } = null!;
        public Action<int, bool, CancellationToken>? OnSelectItem { get; init; }
        public Action<UIDropItemCell>? OnStartDrag { get; init; }
        /// <summary>
        /// Comes after a tap as well as a drag, once the drop is decided, but not after a cancelled
        /// one.
        /// </summary>
        public Action? OnEndDrag { get; init; }

        /// <summary>Gets the icon's place on the screen.</summary>
        public Action<Vector3>? OnDrag { get; init; }
        public DropItemCellOnDrop? OnDrop { get; init; }
        /// <summary>
        /// Asked when a drag begins and again on each move; with no handler the cell can be tapped
        /// but not dragged.
        /// </summary>
        public Func<UIDropItemCell, bool>? OnTryDrag { get; init; }
        public Func<IDroppableItem?, int>? CalcDroppableCount { get; init; }

        /// <summary>Holds the icon while it is dragged, above all cells.</summary>
        public Transform? DraggedTargetHolder { get; init; }
    }

    public UIThumbnail uiThumbnail = null!;
    public Image iconImage = null!;

    /// <summary>Moves with the finger; the icon is in it.</summary>
    public RectTransform dragTarget = null!;
    public Transform effectHolder = null!;
    public float textAmountAnimationDuration = 0.3f;
    public SceneObject? noEnoghLabel;

    CellParam? cellParam;
    Item? item;
    Transform? dragTargetDefaultParent;
    Vector2 dragTargetDefaultIcnPos;
    Vector3 defaultIconImageScale = Vector3.One;
    CancellationTokenSource? dropCancellation;
    /// <summary>
    /// isEnableClick is off from the start of a drag until its drop is decided, so a click that
    /// follows a real drag meanwhile throws nothing. isCarried tells such a drag from a tap that
    /// slipped.
    /// </summary>
    bool isTouchEnabled = true, isEnableClick = true, isDragging, isCarried;

    /// <summary>
    /// True even for too small an amount, which IsShowLackDialog reports; a cell with nothing left
    /// is switched off in Setup.
    /// </summary>
    public override bool IsEnough => true;
    public Image IconImage => iconImage;
    public RectTransform DragTarget => dragTarget;
    public Transform EffectHolder => effectHolder;

    /// <summary>Where on the screen the icon was when the player took it.</summary>
    public Vector2 DefaultPosition { get; private set; }

    /// <summary>While the player can't hand over anything, or is about to hand over something else.</summary>
    bool CanDrag => isTouchEnabled && cellParam?.OnTryDrag?.Invoke(this) == true;

    protected override void OnCreate()
    {
        base.OnCreate();
        (dragTargetDefaultParent, dragTargetDefaultIcnPos) = (dragTarget.Parent, dragTarget.AnchoredPosition);
        defaultIconImageScale = iconImage.Transform.LocalScale;
        noEnoghLabel.SetActiveCheck(false);
    }

    public void Init(CellParam cellParam) => this.cellParam = cellParam;

    public override void Setup(Param param, bool isUpdate)
    {
        base.Setup(param, isUpdate);
        if (param.Item is not { } dropItem)
            return;
        // No entry and an amount of zero are treated alike: the cell is switched off before its
        // icon and count are touched.
        if (ServerDataManager.I.UserItem.Get(dropItem.DropItemId) is not { Amount: > 0 } userItem)
        {
            Owner.SetActive(false);
            return;
        }
        userItem.NeedAmount = dropItem.NeedAmount;
        item = userItem.Item;
        if (uiThumbnail.LoadingImage is { } loading)
            loading.LoadItemIcon(item);
        else
            item.LoadIconOrNone(cache: true).HandTo(uiThumbnail.SetIcon);
        // Without CalcDroppableCount the item's own DroppableAmount is shown. A first setup gives
        // the text a duration of 0, an update counts over textAmountAnimationDuration.
        uiThumbnail.SetParam(new UIThumbnail.Param
        {
            amount = cellParam?.CalcDroppableCount?.Invoke(dropItem) ?? dropItem.DroppableAmount,
            needAmount = dropItem.NeedAmount, textAnimationDuration = isUpdate ? textAmountAnimationDuration : 0f,
        });
        noEnoghLabel.SetActiveCheck(userItem.Amount < dropItem.NeedAmount);
    }

    public override void SetTouchEnabled(bool enabled) => isTouchEnabled = enabled;

    public void ShowItemIcon() => SetItemIconAlpha(1f);
    public void HideItemIcon() => SetItemIconAlpha(0f);

    public void SetItemIconAlpha(float alpha)
    {
        if (!iconImage.IsAlive())
            return;
        iconImage.Color = iconImage.Color.WithAlpha(Math.Clamp(alpha, 0f, 1f));
        if (alpha > 0f)
            iconImage.Owner.SetActive(true);
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (!CanDrag)
            return;
        if (IsShowLackDialog)
        {
            // Nothing is being dragged: other materials can be taken at once.
            cellParam!.Owner.ReleaseDrag(this);
            ShowLackDialog();
            return;
        }
        (isDragging, isCarried) = (true, false);
        // Before SetParent, since DefaultPosition must hold the place in the cell and not the one
        // under the holder.
        TakeUp();
        dragTarget.SetParent(cellParam!.DraggedTargetHolder, keepWorld: false);
        dragTarget.LocalPosition = Vector3.Zero;
        iconImage.Transform.LocalScale = new Vector3(param!.DragScale);
        cellParam.OnStartDrag?.Invoke(this);
        isEnableClick = false;
        Follow(e.Position);
    }

    public void OnDrag(PointerEvent e)
    {
        // Once carried it stays carried, even if the finger returns to where it pressed.
        isCarried |= !InputManager.IsSamePlace(e.Position, e.PressPosition);
        // If CanDrag turns false on the way, the icon stops following, but OnEndDrag still decides
        // the drop.
        if (isDragging && CanDrag)
            Follow(e.Position);
    }

    void Follow(Vector2 finger)
    {
        // With a scale of 2, a DragOffset of (0, 60) and an icon 80 high, offset is 120 and half
        // is 80: dragTarget stands 40 from the finger's point in Y, while the OnDrag callback
        // hears 120.
        var offset = param!.DragOffset * Canvas.ScaleAt(Transform);
        var half = new Vector2(0f, iconImage.Owner.RectTransform.Size.Y / 2f * Canvas.ScaleAt(Transform));
        dragTarget.Position = new Vector3(Canvas.FromScreen(dragTarget, finger) + offset - half, dragTarget.Position.Z);
        cellParam!.OnDrag?.Invoke(new Vector3(finger + offset, 0f));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (!isDragging)
            return;
        isDragging = false;
        // Let go over nothing, or with the pointer lost, OnDrop isn't asked, yet DecideItem still
        // brings the icon home.
        DecideItem(e.Over is not null && !e.IsLost, e.Position, isClick: false, StartDrop()).Forget();
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (isTouchEnabled && isDragging && !isCarried)
        {
            // The finger only slipped as it tapped.
            (isDragging, isEnableClick) = (false, true);
            ResetItemPosition();
        }
        OnClick();
    }

    /// <summary>A tap, wherever it came from.</summary>
    public void OnClick()
    {
        if (!isTouchEnabled || !isEnableClick)
            return;
        if (IsShowLackDialog)
            ShowLackDialog();
        else
            ThrowItemByClick();
    }

    /// <summary>
    /// Checks neither touch nor shortage, which OnClick does first. The drop position stays at its
    /// default, so OnDrop has to go by isClick.
    /// </summary>
    public void ThrowItemByClick()
    {
        TakeUp();
        Play(TweenAnimIndex_Bound, 0f, default).Forget();
        DecideItem(isHitObj: true, default, isClick: true, StartDrop()).Forget();
    }

    void TakeUp() => DefaultPosition = Canvas.ToScreen(dragTarget, dragTarget.Position);

    /// <summary>
    /// Linked to DestroyToken, so the token is cancelled by CancelDrop or with the cell itself.
    /// </summary>
    CancellationToken StartDrop() => (dropCancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken)).Token;

    /// <summary>Lets the bar decide, and is ready for the next touch whatever comes of it.</summary>
    async Task DecideItem(bool isHitObj, Vector2 dropPos, bool isClick, CancellationToken token)
    {
        try
        {
            if (isHitObj && cellParam?.OnDrop is { } drop)
                await drop(this, dropPos, isClick, token);
        }
        finally
        {
            // Runs even if OnDrop throws. After CancelDrop it leaves the cell alone: the icon has
            // its own reset there, and a new drag may be under way.
            if (this.IsAlive() && !token.IsCancellationRequested)
            {
                ResetItemPosition();
                isEnableClick = true;
                cellParam?.OnEndDrag?.Invoke();
            }
        }
    }

    /// <summary>The icon goes back into its cell.</summary>
    public void ResetItemPosition()
    {
        if (dragTarget.Parent != dragTargetDefaultParent)
            dragTarget.SetParent(dragTargetDefaultParent, keepWorld: false);
        // After SetParent, because an anchored position counts from the parent.
        dragTarget.AnchoredPosition = dragTargetDefaultIcnPos;
        iconImage.Transform.LocalScale = defaultIconImageScale;
    }

    /// <summary>Whatever is on its way counts no more.</summary>
    public void CancelDrop()
    {
        dropCancellation?.Cancel();
        dropCancellation = null;
        ResetItemPosition();
        (isEnableClick, isDragging) = (true, false);
    }

    /// <summary>Lets the dragged icon fly on by itself. The field doesn't hear the player meanwhile.</summary>
    public async Task PlayDropAnimation(UIDropItem.DropAnimationParam flight, Action onFrame, CancellationToken token)
    {
        // Also keeps a speed of zero out of the division below, where 600 units at a speed of 1200
        // give a duration of 0.5.
        if (flight.AnimationSpeed <= 0f)
            return;
        using var hold = InputManager.GetInstance()?.KeepBlocked();
        var duration = Vector2.Distance(dragTarget.LocalPosition.ToVector2(), flight.OffsetPosition) / flight.AnimationSpeed;
        var way = new TweenSequence()
            .Append(dragTarget.LocalMoveTo(new Vector3(flight.OffsetPosition, 0f), duration).Ease(flight.MoveEase))
            .Join(dragTarget.SpinTo(new Vector3(0f, 0f, flight.RotateY), duration).Ease(flight.RotateEase));
        way.Updated = onFrame;
        await way.EndWith(token);
        token.ThrowIfCancellationRequested();
    }
}
