using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A tool to be dragged onto what it clears; a short tap uses it as well.</summary>
public sealed class UIWastelandSmallCell : Component, IPointerDown, IPointerUp, IDrag
{
    const float TapTime = 0.3f, PressedScale = 1.3f, PressDuration = 0.2f;

    public Image icon = null!, amountBG = null!;

    /// <summary>From the finger to the icon, so that it can be seen.</summary>
    public Vector2 DraggingOffset = new(0f, 80f);

    /// <summary>How much larger the target counts than it is, as a share of it: seen from near, and from far away.</summary>
    public float BoundsAddExtentsScaleMin, BoundsAddExtentsScaleMax = 0.5f;

    Vector3 defaultPos, defaultScale;
    Tween? scaleTween;
    ObjectBase target = null!;
    UserItem? item;
    int needAmount, currentAmount = -1;
    Action<Action?>? onUse;
    double tapTime;

    public bool HasEnoughAmount => item is not null && item.Amount >= needAmount;
    public bool IsShowLackDialog => !HasEnoughAmount;

    /// <summary>Once for each target.</summary>
    public bool IsUsed => onUse is null;

    protected override void OnCreate() => (defaultPos, defaultScale) = (Transform.LocalPosition, Transform.LocalScale);

    /// <param name="target">What it is to be dropped on.</param>
    /// <param name="item">The tool.</param>
    /// <param name="needAmount">How much of it is used up.</param>
    /// <param name="onUse">Gets what tells of a shortage, if there is one.</param>
    public void Setup(ObjectBase target, UserItem item, int needAmount, Action<Action?> onUse)
    {
        (this.target, this.item, this.needAmount, this.onUse, currentAmount) = (target, item, needAmount, onUse, -1);
        icon.Enabled = false;
        item.Item.LoadIconOrNone(cache: true).HandTo(picture =>
        {
            if (this.item == item && icon.IsAlive())
                icon.DrawSprite(picture, picture is not null);
        });
    }

    protected override void OnUpdate()
    {
        if (item is null || item.Amount == currentAmount)
            return;
        currentAmount = item.Amount;
        amountBG.Color = HasEnoughAmount ? Color.White : ColorConst.NotEnough;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!HasEnoughAmount)
            return;
        tapTime = Clock.Now;
        scaleTween?.Kill();
        scaleTween = Tweens.FromTo(defaultScale, defaultScale * PressedScale, PressDuration, scale => Transform.LocalScale = scale)
            .Ease(Ease.InOutQuad).EndWith(this);
        Follow(e);
    }

    void Follow(PointerEvent e) => Transform.Position
        = new Vector3(Canvas.FromScreen(Transform, e.Position) + DraggingOffset * Canvas.ScaleAt(Transform), 0f);

    public void OnDrag(PointerEvent e)
    {
        if (onUse is null || !HasEnoughAmount)
            return;
        Follow(e);
        var (bounds, rate) = (target.GetFullBounds(), Math.Clamp(CameraManager.I.Control.DistanceRate, 0f, 1f));
        var larger = bounds.Grown(bounds.Extents * float.Lerp(BoundsAddExtentsScaleMin, BoundsAddExtentsScaleMax, rate));
        if (larger.IsMetBy(CameraManager.I.Main.ScreenPointToRay(e.Position), CameraManager.Laycast3DLength))
            Use();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.CanClick && (!HasEnoughAmount || onUse is not null && Clock.Now <= tapTime + TapTime))
            Use();
        scaleTween?.Kill();
        (Transform.LocalPosition, Transform.LocalScale) = (defaultPos, defaultScale);
    }

    void Use()
    {
        if (onUse is not { } use)
            return;
        if (!HasEnoughAmount)
        {
            use(OpenLackDialog);
            return;
        }
        icon.Enabled = false;
        onUse = null;
        use(null);
    }

    void OpenLackDialog()
        => GameUI.I.Stacker.Push<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), new UIItemLackDialog.Param
        {
            ItemCategory = ItemCategory.Item, ItemId = item!.ItemId, NeedCount = needAmount,
            OnClickOK = static way => UIOpen.LeaveForLack(way).Forget(),
        });
}
