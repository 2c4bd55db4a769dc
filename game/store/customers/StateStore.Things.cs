/*
 * Loads what a customer carries and puts it in its hands. InitModels fetches bag and reward side
 * by side, except for main staff, and then sets the model's mode from IsForUI. Both things are
 * remembered on the StoreCustomerMewkin, so a later run uses them again instead of loading. Since
 * the owner, the parameters or the bag may change during a load, they are looked at again after
 * it.
 */
using Mewkin2.Net;

namespace Mewkin2;

// What a customer carries: a bag in the right hand, and in the store what it pays with in the left one.
public sealed partial class StateStore
{
    const string Path_AssetBundle_Bag = "facility/fct_obj_005", Path_AssetBundle_Bag_Vip = "chara/chr_20020_basket";
    const string Path_AssetBundle_RewardCoin = "facility/fct_902800_wallet", Path_AssetBundle_RewardCoin_Vip = "chara/chr_20020_wallet";
    const string PathRewardTicketAssetBundle = "facility/fct_902800_ticket";
    const string PathRewardStoneAssetBundle_NoSubscribe = "facility/fct_902800_travelstone_01",
        PathRewardStoneAssetBundle_Subscribe = "facility/fct_902800_travelstone_02";

    async Task InitModels()
    {
        // Kept to compare after the loads: if other parameters have come meanwhile, this run
        // leaves the mode alone.
        var parameter = Parameter!;
        if (parameter.Type != Type.MainStaff)
            await Task.WhenAll(IfNeedHoldBag(), IfNeedHoldReward());
        if (!Owner.IsAlive() || Parameter != parameter)
            return;
        if (parameter.IsForUI)
            Owner.Model.StartStoreFieldMode();
        else
            Owner.Model.EndStoreFieldMode();
    }

    async Task IfNeedHoldBag()
    {
        Owner.ChangeAnimationController(ServiceLocator<ICharaManager>.Instance.Resource?.StoreCustomerOverrideController);
        if (Owner.FindHoldingObject(CharaBase.JointType.RightGrip) is not null)
            return;
        // Something other than the reward in the left hand is moved over and serves as the bag,
        // which frees that hand for the reward.
        if (Owner.FindHoldingObject(CharaBase.JointType.LeftGrip) is { } held and not StoreOrderRewardObj)
            Owner.HoldObject(held, CharaBase.JointType.RightGrip);
        else if (mewkin is { } customer)
            await HoldBag(customer);
    }

    async Task HoldBag(StoreCustomerMewkin customer)
    {
        if ((customer.Bag
            ?? await Take<StoreBagHoldObject>(customer.IsVip ? Path_AssetBundle_Bag_Vip : Path_AssetBundle_Bag)) is not { } bag)
            return;
        // Two runs can load a bag at the same time. The one that finishes second finds the
        // customer already has one and destroys its own.
        if (customer.Bag is { } own && own != bag)
        {
            bag.Owner.Destroy();
            return;
        }
        customer.HoldObject(bag, CharaBase.JointType.RightGrip);
        customer.SetHoldObject(bag);
        customer.SetBagBillboardTarget(null);
    }

    async Task IfNeedHoldReward()
    {
        if (mewkin is not { } customer)
            return;
        var order = customer.UserStoreOrder;
        // With no order, a reward already held keeps its path and so isn't exchanged. With
        // neither, PathOfReward falls through to the ordinary wallet.
        var path = order is null && customer.OrderRewardObj is { } held ? held.Path : PathOfReward(order);
        // Loads only when the path differs from that of the present reward. If Take gives null,
        // the present one stays.
        if (customer.OrderRewardObj?.Path != path && await Take<StoreOrderRewardObj>(path) is { } reward)
        {
            reward.Path = path;
            customer.SetHoldObject(reward);
        }
        // Parameter is read only now, so the newest IsForUI decides whether the reward is shown.
        if (!customer.IsAlive() || Parameter is not { } parameter)
            return;
        if (parameter.IsForUI && customer.OrderRewardObj is { } shown)
            customer.HoldObject(shown, CharaBase.JointType.LeftGrip);
        customer.SetOrderRewardVisible(parameter.IsForUI, isImmediate: true);
    }

    /// <summary>
    /// For tokens the added amount picks the model: 0 takes the first stone, 1 or more the second.
    /// </summary>
    static string PathOfReward(UserStoreOrder? order) => order?.GetRewardItemCategory() switch
    {
        ItemCategory.PuzzlePass => PathRewardTicketAssetBundle,
        ItemCategory.Token => order.RewardAddAmount < 1 ? PathRewardStoneAssetBundle_NoSubscribe : PathRewardStoneAssetBundle_Subscribe,
        _ => order is { IsVip: true } ? Path_AssetBundle_RewardCoin_Vip : Path_AssetBundle_RewardCoin,
    };

    /// <summary>Null when nobody is left to hold it.</summary>
    async Task<T?> Take<T>(string path) where T : HoldObject
    {
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(path);
        // The owner can be gone once the load ends; nothing is instantiated then, and callers must
        // expect null.
        if (!Owner.IsAlive())
            return null;
        var held = template.Instantiate<T>(Owner.CachedTransform);
        held.Init(isDuplicatedObject: false);
        return held;
    }
}
