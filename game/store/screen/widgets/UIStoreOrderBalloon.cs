/*
 * Shows the items of one customer's order in a balloon that is placed over a spot in the line, and
 * marks those the player can already deliver. Init binds the balloon to its spot and to the store
 * screen, Setup gives it an order, and Show and Hide play the transitions. The order and
 * transitionState together decide what is allowed: without an order nothing is shown, and a hide
 * happens at once.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What somebody in the line wishes for, over their head. A tap asks them to the counter.</summary>
public sealed class UIStoreOrderBalloon : Component
{
    /// <summary>
    /// The first two are entries of the sequence player; OneRow is the number of items that fit
    /// without the second row.
    /// </summary>
    const int ShowEntry = 0, HideEntry = 1, OneRow = 2;

    /// <summary>For a single wish, which fills it.</summary>
    public float singleBgScale = 0.8f, singleIconScale = 1.8f;

    /// <summary>From the place in the line upwards.</summary>
    public Vector3 offset;
    public UIStoreInfoItemCell[] itemCells = [];
    public SceneObject[] cellRoots = [];
    public SimpleTweenSequencePlayer sequencePlayer = null!;
    public Image bgImage = null!;

    /// <summary>The player has all of it.</summary>
    public Color completeColor = Color.White;

    UITransitionState transitionState = UITransitionState.Hide;
    Transform targetTransform = null!;
    int index;
    UIStoreTop owner = null!;

    [field: NotSaved] public UserStoreOrder? UserStoreOrder { get; private set; }
    public bool IsShow => transitionState != UITransitionState.Hide;

    /// <summary>
    /// Starts at scale zero, so that nothing is seen before the first Show.
    /// </summary>
    protected override void OnCreate() => Transform.Child(0).LocalScale = Vector3.Zero;

    public void Init(Transform target, int index, UIStoreTop owner)
    {
        (targetTransform, this.index, this.owner) = (target, index, owner);
        UpdatePosition();
    }

    public void UpdatePosition()
    {
        // The balloon lives on the canvas but its target in the world, so this has to be repeated
        // whenever the camera moves.
        Transform.Position = GameUI.I.Canvas.ScreenToWorldPosition(CameraManager.I.Main.OnScreen(targetTransform.Position + offset));
    }

    public void Setup(UserStoreOrder order)
    {
        // The same order is not drawn again; when only the held amounts change, UpdateItemCells
        // has to be called directly.
        if (order.UserStoreOrderId == UserStoreOrder?.UserStoreOrderId)
            return;
        UserStoreOrder = order;
        UpdatePosition();
        UpdateItemCells();
    }

    public void UpdateItemCells()
    {
        if (UserStoreOrder is null)
            return;
        var items = UserStoreOrder.DeliverItems ?? [];
        cellRoots.ElementAtOrDefault(1).SetActiveCheck(items.Length > OneRow);
        var isReady = true;
        for (var i = 0; i < itemCells.Length; i++)
        {
            itemCells[i].Owner.SetActive(i < items.Length);
            if (i >= items.Length)
                continue;
            // Amounts in orders now being sent are taken off first, so they don't count twice.
            // With 5 held and 2 being sent, a wish for 3 is complete and one for 4 is not. An item
            // the player doesn't hold is incomplete.
            var isComplete = ServerDataManager.I.UserItem.Get(items[i].Id) is { } held
                && held.Amount - (owner.StoreControl?.CurrentApiConnectionOrdersCount(items[i].Id) ?? 0) >= items[i].Amount;
            itemCells[i].Setup(items[i].Id, 1, 0, isComplete);
            isReady &= isComplete;
        }
        bgImage.Color = isReady ? completeColor : Color.White;
        (bgImage.Transform.LocalScale, itemCells[0].Transform.LocalScale) = items.Length == 1
            ? (new(singleBgScale), new(singleIconScale))
            : (Vector3.One, Vector3.One);
    }

    public void Show(bool isImmediate)
    {
        if (UserStoreOrder is null || transitionState is UITransitionState.Showing or UITransitionState.Show)
            return;
        Play(ShowEntry, UITransitionState.Showing, () => transitionState = UITransitionState.Show, isImmediate);
    }

    public void Hide(bool isImmediate, bool needDataReset)
    {
        if (transitionState is UITransitionState.Hiding or UITransitionState.Hide)
        {
            // Already hidden or on the way, so no second animation; the order still goes at once
            // if asked.
            if (needDataReset)
                ResetOrder();
            return;
        }
        Play(HideEntry, UITransitionState.Hiding, () =>
        {
            transitionState = UITransitionState.Hide;
            if (needDataReset)
                ResetOrder();
        }, isImmediate || UserStoreOrder is null);
    }

    void Play(int entry, UITransitionState during, Action onEnd, bool isImmediate)
    {
        // Set before playing, because an immediate Skip is meant to reach onEnd, which sets the
        // final state over this one.
        transitionState = during;
        sequencePlayer.Stop();
        sequencePlayer.Play(new TweenAnimationPlayParameter { targetDataIndex = entry, onEnd = onEnd });
        if (isImmediate)
            sequencePlayer.Skip();
    }

    public void ResetOrder() => UserStoreOrder = null;
    public void OnTap() => owner.OnPushCustomer(index + 1);
}
