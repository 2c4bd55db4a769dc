/*
 * Ties a customer of the store to one order by its id and looks after the two things it can carry:
 * a bag that fills with items, and the reward it pays with. The order is looked up by id at each
 * read, so whoever uses it must cope with null. SetHoldObject takes the objects in; after that
 * SetBagItem, ResetBagItems and SetupOrderRewardObj change how they look. Behaviour in the store
 * is left to StateStore, which is entered by an event and steered by flags on its blackboard.
 */
using Engine.Rendering;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Somebody who comes for an order of the store, with a bag for what they get and something to pay with.</summary>
public sealed class StoreCustomerMewkin : MewkinBase, IStoreCustomerMewkin
{
    public const string BlackboardKey_StartComplete = "StartComplete";
    const float RewardScaleTime = 0.3f;

    /// <summary>Below the field.</summary>
    public static readonly Vector3 HiddenPosition = UniqueNPC.PositionStandby;

    StoreBagHoldObject? bag;
    StoreOrderRewardObj? orderRewardObj;
    /// <summary>
    /// Slot for the next picture in the bag. It grows along with holdItemId, and ResetBagItems sets
    /// both back together.
    /// </summary>
    int insertItemCount;

    /// <summary>What is in the bag.</summary>
    readonly List<int> holdItemId = new(4);

    public Chara? CharaData { get; set; }
    public string userStoreOrderId { get; set; } = "";
    string IStoreCustomerMewkin.UserStoreOrderId => userStoreOrderId;

    /// <summary>Null when the customer has nothing to wait for any more.</summary>
    public UserStoreOrder? UserStoreOrder => ServerDataManager.I.UserStore.GetOrder(userStoreOrderId);
    public bool IsVip => UserStoreOrder is { IsVip: true };
    public bool IsHoldedStoreBag => bag.IsAlive();
    public bool IsHoldedStoreReward => orderRewardObj.IsAlive();
    public StoreBagHoldObject? Bag => bag.OrNull();
    public StoreOrderRewardObj? OrderRewardObj => orderRewardObj.OrNull();
    public override CharaFlag Flag => base.Flag | CharaFlag.StoreCustomer;
    public override IMewkinData? MewkinData => CharaData;
    public override bool IsFree => false;

    public void SetupStoreCustomer(string orderId)
    {
        userStoreOrderId = orderId;
        SetupOrderRewardObj();
    }

    internal override bool GoHome(CharaManager field) => field.Customers.Return(this);

    protected override void Leave()
    {
        SetBagUIMode(false);
        ResetBagItems();
        base.Leave();
    }

    protected override void OnSetUpState(StateFree free) => AddState<StateStore>(Event.ToStore);

    /// <summary>On the field it has no time: only the store's screen has something to say to it. A finger on it means the store.</summary>
    protected override bool AnswersTaps => false;

    protected override void OnTapAction() { }

    public void TapAction()
    {
        if (StateStore is { } state && GameUI.IsValid && GameUI.I.Stacker.Peek is UIStoreTop screen)
            screen.OnPushCustomer(state.Order);
    }

    /// <summary>Waits out of sight for its turn.</summary>
    public void Hidden()
    {
        MoveControl.MoveStop(false);
        SetMovePoint(null, true);
        CachedTransform.Position = HiddenPosition;
    }

    /// <summary>It has everything that it wished for.</summary>
    public void StartCompleteLoopAction()
    {
        if (StateStore is not { } state)
            return;
        Model.AimEnd(0f);
        state.SetBoolBlackboard(BlackboardKey_StartComplete, true);
    }

    /// <summary>It needs only one of each kind.</summary>
    public void SetHoldObject(HoldObject held)
    {
        switch (held)
        {
            // Only a second bag is destroyed here. The bag already held, passed in again, goes on
            // to the next bag case and is emptied.
            case StoreBagHoldObject when IsHoldedStoreBag && held != bag:
            // Without a living reward in hand the left side is null and doesn't equal a Path, so a
            // first reward gets through to the last case.
            case StoreOrderRewardObj other when OrderRewardObj?.Path == other.Path:
                held.Owner.Destroy();
                break;
            case StoreBagHoldObject newBag:
                bag = newBag;
                // ResetBagItems works on the field, so the new bag has to be stored in it first.
                ResetBagItems();
                break;
            case StoreOrderRewardObj reward:
                OrderRewardObj?.Owner.Destroy();
                orderRewardObj = reward;
                reward.Transform.SetParent(Model.LeftGrip, keepWorld: false);
                SetupOrderRewardObj();
                break;
        }
    }

    public void ResetBagItems()
    {
        if (!bag.IsAlive())
            return;
        insertItemCount = 0;
        holdItemId.Clear();
        bag.AllHiddenSprite();
        bag.ChangeAnimationController(null);
    }

    /// <param name="isSingle">Nothing else comes into the bag.</param>
    public void SetBagItem(int itemId, bool isSingle, Sprite? picture)
    {
        // Items 7, 9 and 7 again fill slots 0 and 1; the third call changes nothing.
        if (holdItemId.Contains(itemId))
            return;
        holdItemId.Add(itemId);
        bag.OrNull()?.SetItemSprite(isSingle, insertItemCount, picture);
        insertItemCount++;
    }

    public void SetBagBillboardTarget(Transform? target) => bag.OrNull()?.ChangeBillboardTarget(target);

    public void SetBagUIMode(bool isUIMode)
    {
        if (!bag.IsAlive())
            return;
        if (isUIMode)
            bag.StartIndoorMode();
        else
            bag.SetDefaultRenderingMode();
        bag.Owner.SetLayerRecursively(isUIMode ? LayerDefine.UI : LayerDefine.Default);
    }

    public void SetupOrderRewardObj()
    {
        // Extra rewards come before ordinary ones, and only the first is shown. With neither, the
        // object keeps its look; with no order left it shrinks away.
        if (UserStoreOrder is not { } order)
            SetOrderRewardVisible(isVisible: false, isImmediate: false);
        else if ((order.ExtraRewards?.FirstOrDefault() ?? order.Rewards?.FirstOrDefault()) is { } reward)
            OrderRewardObj?.SetupReward(reward);
    }

    public void SetOrderRewardVisible(bool isVisible, bool isImmediate)
    {
        if (OrderRewardObj is not { } reward)
            return;
        // An older tween still running would write to the same scale.
        reward.ScaleTween?.Kill();
        if (isImmediate)
        {
            // Full size is set even for hiding, because an earlier shrink may have left the scale
            // at zero.
            reward.Transform.LocalScale = Vector3.One;
            reward.Owner.SetActive(isVisible);
            return;
        }
        // It must be active for the shrinking as well; at the end of that it has zero scale but is
        // still active.
        reward.Owner.SetActive(true);
        var (from, to) = isVisible ? (0f, 1f) : (1f, 0f);
        reward.ScaleTween = Tweens.FromTo(from, to, RewardScaleTime, scale => reward.Transform.LocalScale = new Vector3(scale))
            .EndWith(reward);
    }
}
