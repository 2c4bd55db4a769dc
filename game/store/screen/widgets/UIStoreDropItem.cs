using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The bar on the counter of the store. What flies from it lands in the customer's bag.</summary>
public sealed class UIStoreDropItem : UIBuildTopDropItem
{
    /// <summary>The row of cells.</summary>
    public RectTransform itemTableTransform = null!;

    /// <summary>How far the cells reach down from there, and what stays free below them.</summary>
    const float Depth = 300f + 24f;

    UIStoreTop storeTop = null!;

    public UIStoreDropItem() => maxItemAnimCount = int.MaxValue;

    public override async Task Init()
    {
        storeTop = Owner.FindInParents<UIStoreTop>()!;
        await base.Init();
    }

    /// <summary>The row lies on the counter, as far as the screen has room for it there, and things are caught behind it.</summary>
    public void SetupStoreDropPosition(Vector3 counter, Vector3 counterEnd)
    {
        SetHeight(itemTableTransform, counter);
        var least = Depth - ((RectTransform)itemTableTransform.Parent!).Rect.Height / 2f;
        itemTableTransform.AnchoredPosition = Vector2.Max(itemTableTransform.AnchoredPosition, new Vector2(float.NegativeInfinity, least));
        SetHeight(dropTargetRect, counterEnd);
    }

    static void SetHeight(RectTransform rect, Vector3 world)
    {
        var holder = (RectTransform)rect.Parent!;
        var y = holder.ToLocal(Canvas.FromScreen(rect, CameraManager.I.Main.OnScreen(world))).Y;
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };
    }

    /// <summary>What the server still has to answer for is as good as gone.</summary>
    public override int CalcDroppableCount(IDroppableItem? item)
    {
        var count = base.CalcDroppableCount(item);
        return item is UserItem && storeTop.OrNull()?.StoreControl is { } store
            ? count - store.CurrentApiConnectionOrdersCount(item.DropItemId)
            : count;
    }

    public override void OnComplete(int itemId, Sprite? sprite)
    {
        if (Receiver is not { } mewkin)
            return;
        mewkin.StateStore?.SetBoolBlackboard(BlackboardKey_IsBoundAction, true);
        (mewkin as StoreCustomerMewkin)?.SetBagItem(itemId, param?.DropItems is [_], sprite);
    }

    public override void OnRequestShowLackDialog(int itemId, int needCount)
    {
        if (GameUI.I.Stacker.Peek is UIItemLackDialogHint)
            return;
        GameUI.I.Stacker.Push<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half),
            new UIItemLackDialog.Param
            {
                ItemId = itemId,
                NeedCount = needCount,
                OnClickOK = way => param?.OnTapLackExplanationDialogMove?.Invoke(way),
            });
    }
}
