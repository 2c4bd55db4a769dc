/*
 * Sends what is handed over to the building site as a volley of icons instead of the base bar's
 * single flight, and plays a sound during a drag. The base's TryPresentItem decides whether a drop
 * counts, awaits OnDropDirector here for the flight, and then goes on to OnSelectItem. The flying
 * icons are a fixed set of cells under dropItemAnimRoot, found in Init and picked again when they
 * are no longer in use, so Init must have finished before the first drop.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The bar of building sites: what the player hands over flies there in a volley of icons.</summary>
public class UIBuildTopDropItem : UIDropItem, ICompleteAction<int, Sprite?>
{
    public const string BlackboardKey_IsBoundAction = "IsBoundAction";

    /// <summary>An icon that can't be had doesn't hold up a delivery.</summary>
    const float IconPatience = 3f;

    /// <summary>Where the icons land.</summary>
    public RectTransform dropAnimTargetRect = null!;
    public SceneObject dropItemAnimRoot = null!;
    public int maxItemAnimCount = 7;
    /// <summary>
    /// OnDropDirector also reckons with these two to know when the last icon has landed, so they
    /// must match what the cells were given in Init.
    /// </summary>
    public float dropItemAnimTime = 1f, dropItemAnimDelay = 0.1f;

    public Curve dropItemAnimCurveX = Curve.Linear(), dropItemAnimCurveY = Curve.Linear(), dropItemAnimCurveScale = Curve.Linear();
    public Curve dropItemAnimCurveXFromDrag = Curve.Linear(),
        dropItemAnimCurveYFromDrag = Curve.Linear(),
        dropItemAnimCurveScaleFromDrag = Curve.Linear();

    UIDropItemDirectorCell[] dropAnimCells = [];
    AudioHandler? dragSeHandler;

    public RectTransform DropAnimTargetRect => dropAnimTargetRect;

    protected override void OnCreate()
    {
        base.OnCreate();
        dropItemAnimRoot.SetActive(false);
    }

    public override async Task Init()
    {
        dropItemAnimRoot.SetActive(false);
        await base.Init();
        // The root has just been hidden, so its cells are found only because inactive ones are
        // searched too.
        dropAnimCells = [.. dropItemAnimRoot.FindAll<UIDropItemDirectorCell>(inactive: true)];
        foreach (var cell in dropAnimCells)
            cell.Init(dropItemAnimTime, new(dropItemAnimCurveX, dropItemAnimCurveY, dropItemAnimCurveScale),
                new(dropItemAnimCurveXFromDrag, dropItemAnimCurveYFromDrag, dropItemAnimCurveScaleFromDrag), this);
    }

    public override void OnStartShow()
    {
        base.OnStartShow();
        dropItemAnimRoot.SetActive(false);
    }

    public override void OnStartDrag(UIDropItemCell cell)
    {
        base.OnStartDrag(cell);
        // A sound left over from an earlier drag would lose its handle on the next line and could
        // no longer be stopped.
        StopDragSE();
        dragSeHandler = SoundManager.GetInstance()?.SE.Play(SE_ID.UI_ProductionBeginDrag);
    }

    public override void OnEndDrag()
    {
        base.OnEndDrag();
        StopDragSE();
    }

    public void StopDragSE()
    {
        dragSeHandler?.Stop(isImmidiate: true);
        dragSeHandler = null;
    }

    public override Task TryPresentItem(UIDropItemCell cell, Vector2 dropPos, bool isClick, CancellationToken token)
    {
        // Before the base checks anything, so that the sound also ends when the drop is refused.
        StopDragSE();
        return base.TryPresentItem(cell, dropPos, isClick, token);
    }

    /// <summary>One after the other, from the cell or from where the finger let go.</summary>
    protected override async Task OnDropDirector(UIDropItemCell cell, bool isClick, CancellationToken token)
    {
        // Without an item there is no flight, but TryPresentItem goes on to OnSelectItem, which
        // reports the missing item.
        if (ServerDataManager.I.Item.Get(cell.ItemId) is not { } item)
            return;
        // Counted before anything is waited for: the server may take them away meanwhile.
        var count = Math.Min(
            Math.Min(ServerDataManager.I.UserItem.Get(item.ItemId)?.Amount ?? 0, param!.GetNeedCount?.Invoke(item.ItemId) ?? 1),
            maxItemAnimCount);
        // Taken before the icon is waited for: TryPresentItem has already freed the drag, and a
        // new one would move dragPoint.
        var start = GetStart(cell, isClick);
        var sprite = await LoadIcon(item, token);
        dropItemAnimRoot.SetActive(true);
        // With 12 owned, 9 still needed and a maximum of 7, seven icons set off. With a count of 0
        // none does, and OnLastItemDropped isn't called.
        for (var i = 0; i < count; i++)
        {
            var isLast = i == count - 1;
            if (RentDirectorCell() is { } flying)
            {
                flying.Use(cell, start, ToLocal(dropAnimTargetRect.Position.ToVector2()), sprite, item.ItemId, isClick);
                SoundEffects.Play(SE_ID.UI_ItemGiving);
                if (isLast)
                {
                    cell.ResetItemPosition();
                    param.OnLastItemDropped?.Invoke();
                }
                await Wait.Seconds(dropItemAnimDelay, token);
            }
        }
        // The delay after the last icon has already passed, so only the rest of its flight is
        // left: 1 - 0.1 = 0.9 seconds.
        await Wait.Seconds(Math.Abs(dropItemAnimTime - dropItemAnimDelay), token);
    }

    /// <summary>
    /// A tap starts from the cell's own place, a drag from half an icon's height below the last
    /// drag point.
    /// </summary>
    Vector2 GetStart(UIDropItemCell cell, bool isClick)
    {
        var start = ToLocal(Canvas.FromScreen(Transform, isClick ? cell.DefaultPosition : dragPoint));
        return isClick ? start : start - new Vector2(0f, cell.IconImage.Owner.RectTransform.Size.Y / 2f);
    }

    protected Vector2 ToLocal(Vector2 world) => dropItemAnimRoot.RectTransform.ToLocal(world);

    static async Task<Sprite?> LoadIcon(Item item, CancellationToken token)
    {
        // The loading itself isn't cancelled when patience runs out; the volley then flies with a
        // null sprite, as it does when loading fails.
        var loading = item.LoadIconOrNone(cache: true);
        for (var waited = 0f; !loading.IsCompleted && waited < IconPatience; waited += Clock.UnscaledDelta)
            await Wait.NextFrame(token);
        return loading.IsCompletedSuccessfully ? loading.Result : null;
    }

    /// <summary>
    /// Null while all cells are in use; the volley then leaves that icon out and doesn't wait for
    /// it.
    /// </summary>
    protected UIDropItemDirectorCell? RentDirectorCell() => Array.Find(dropAnimCells, static cell => !cell.IsUse);

    /// <summary>Nothing that is on its way counts any more.</summary>
    public void CancelDrop()
    {
        foreach (var slot in cellItems)
            (slot.EnableCell as UIDropItemCell)?.CancelDrop();
        // Cells that aren't flying get UseEnd as well.
        foreach (var flying in dropAnimCells)
            flying.UseEnd();
        StopDragSE();
        ResetDraggingState();
    }

    /// <summary>
    /// Does nothing here; a derived bar can override it, since Init hands this object to the flying
    /// cells as their ICompleteAction.
    /// </summary>
    public virtual void OnComplete(int itemId, Sprite? sprite) { }
}
