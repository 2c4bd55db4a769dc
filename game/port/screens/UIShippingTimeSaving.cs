/*
 * Offers to end a trip early for payment and shows the rewards it brings. OnOpen hands the port to
 * the base class and fills the reward cells; Hurry asks the server, and only after an answer does
 * it bring the ship back and tell the caller through OnReduceTime.
 */
using System.Collections;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>The ship comes back at once, for rubies.</summary>
public sealed class UIShippingTimeSaving : UITripTimeSaving<UIShippingTimeSaving.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public required ShippingControl ShippingControl;
        public Action? OnReduceTime;
    }

    public const string AssetPath = "UI/Shipping/Shipping_TimeSaving_Dialog";

    /// <summary>What it brings.</summary>
    public UIItemAmountListItem[] rewardItemList = [];

    Param param = null!;

    protected override TextIdGame NameId => TextIdGame.Shipping;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        Begin(param!.ShippingControl);
        var rewards = param.ShippingControl.UserShipping?.Rewards ?? [];
        // Cells beyond the rewards are hidden; rewards beyond the cells are not shown.
        for (var i = 0; i < rewardItemList.Length; i++)
        {
            rewardItemList[i].Owner.SetActive(i < rewards.Length);
            if (i < rewards.Length)
                rewardItemList[i].Setup(new ItemAmount { ItemId = rewards[i].Id, Amount = rewards[i].Amount });
        }
        return null;
    }

    protected override async Task Hurry()
    {
        var port = param.ShippingControl;
        // Who was back already comes without a word.
        if (await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new ShippingReduceTimeApi { Param = { UserShippingId = port.UserShipping!.UserShippingId, GoldAmount = Balance } },
            isSheild: true) is null)
            return;
        // Reached only with an answer from the server; after null the port and the caller are left
        // alone. The port changes first, so OnReduceTime runs when the trip has been skipped.
        port.SkipShipping(isSkipReturnAnimation: true);
        param.OnReduceTime?.Invoke();
    }
}
