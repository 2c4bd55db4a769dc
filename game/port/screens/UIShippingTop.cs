/*
 * Prepares a trip: the player picks a destination, loads trades into the hold and starts.
 * SelectLocation is the centre, as it settles which loads stay and hands the same ReserveData to
 * the hold and the trade list. Cells and places send events through the Stacker; the handlers here
 * change ReserveData, and its OnChangeReserve refreshes the trade cells and the inventory.
 * Starting sends the loads to the server, and OnStarted then empties the hold and sends the ship
 * off. OnOpen must set the parameter first, since the port is read from it.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.SimpleEvent;

namespace Mewkin2;

/// <summary>A trip of the ship is prepared: where it leads, what it takes along, what that brings, and who goes.</summary>
public sealed partial class UIShippingTop : UITripTop<UIShippingTop.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public required ShippingControl Target;
        public Action? onClose;
    }

    /// <summary>
    /// What goes with an event must fit its handler: an index for CancelReward, a ShippingReward
    /// for AddReward and SubReward.
    /// </summary>
    public enum Event { CancelReward = 0, AddReward = 1, SubReward = 2, TryReserveCreatin = 3, TransitionAssign = 4 }

    public const string AssetPath = "UI/Shipping/Shipping_Top";

    /// <summary>Of where the ship is to go.</summary>
    public Label destinationName = null!;

    public UIShippingTradeInfo shippingTradeInfo = null!;
    public UIShippingRewardList shippingRewardList = null!;

    /// <summary>The player's things, those that a trade takes first.</summary>
    public UIAssignItemInventory uiAssignItemInventory = null!;

    Param param = null!;
    ShippingDestination? selectedShippingDestination;
    ReserveData reserveData = new();
    /// <summary>
    /// The trade whose materials were shown last, kept so that a further tap on it doesn't reset
    /// the panel.
    /// </summary>
    int selectedShippingRewardId;

    ShippingControl shippingControl => param.Target;
    protected override TripControl Place => shippingControl;
    protected override string Title => shippingControl.Shipping!.Name;

    /// <summary>A port without a record is as good as new.</summary>
    int CargoCount => shippingControl.UserShipping?.CargoCount ?? shippingControl.Shipping!.CargoCount;

    protected override void ShowAround(bool isOn)
    {
        if (isOn)
            AppGameSceneManager.Dispatch(
                ShippingScene.Event.StartViewMode, new ShippingScene.ViewParam(ShippingScene.ViewModeType.ViewMode, null));
        else
            AppGameSceneManager.Dispatch(ShippingScene.Event.EndViewMode);
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        reserveData = new ReserveData();
        // The data is new, so the inventory must be tied to it again, both for changes and for the
        // stock that remains after the loads.
        reserveData.OnChangeReserve += uiAssignItemInventory.ListUpdate;
        uiAssignItemInventory.StockOf = reserveData.GetStock;
        var shippingDestinations = ServerDataManager.I.ShippingDestination.GetAllByList().Where(
            destination => destination.ShippingId == shippingControl.Shipping!.ShippingId).ToArray();
        // Places beyond the number of destinations get null, and SelectLocation ignores a null
        // that comes back from a tap.
        for (var i = 0; i < locationItems.Length; i++)
            locationItems[i].Setup(shippingDestinations.ElementAtOrDefault(i), place =>
            {
                SoundEffects.Play(SE_ID.Facility_TapRecipe);
                SelectLocation((ShippingDestination?)place);
            });
        uiAssignItemInventory.OnPullOut = OnClickItemInventory;
        // The destination in the record wins; without one the first of the port is taken, so the
        // port then needs at least one.
        SelectLocation(shippingControl.UserShipping?.ShippingDestination ?? shippingDestinations[0]);
        InitLevelUpState();
        Arrive();
        return null;
    }

    public override IEnumerator? OnClose()
    {
        Depart();
        shippingTradeInfo.Close();
        param.onClose?.Invoke();
        return null;
    }

    protected override void OnLeft() => reserveData.Clear();

    /// <summary>The ship always goes somewhere; each port has goods of its own. Asked for the same once more, it keeps its loads.</summary>
    public void SelectLocation(ShippingDestination? destination)
    {
        if (destination is null)
            return;
        // Say three loads take 10 each of a thing and a level-up has left 20: the stock is -10, so
        // the last of these loads goes, the stock is 0 and the other two stay. Another destination
        // has other trades, so there the hold starts empty.
        if (destination == selectedShippingDestination)
            reserveData.PutBackUncovered();
        else
            reserveData.Clear();
        selectedShippingDestination = destination;
        destinationName.Text = destination.Name;
        shippingTradeInfo.Setup(
            new UIShippingTradeInfo.Param(shippingControl.Shipping!, destination, shippingControl.UserShipping, reserveData));
        shippingRewardList.Setup(new UIShippingRewardList.Param
        {
            Destination = destination, CargoCount = CargoCount, ReserveData = reserveData,
        });
        foreach (var item in locationItems)
            item.SetSelectedFlag(destination);
        // Whoever was elsewhere meanwhile may have other things by now.
        reserveData.SetDirty();
    }

    [EventHandler(Event.AddReward)]
    public void OnAddReward(ShippingReward reward)
    {
        if (uiAssignItemInventory.TransitionLock)
            return;
        // The checks go in order: a full hold ends the matter with an alert, missing materials
        // give another alert, and too low a player level adds nothing without a word. In the last
        // two cases, as after success, the materials of the trade are still shown.
        if (reserveData.List.Count >= CargoCount)
        {
            shippingTradeInfo.ShowAlert(Text(TextIdShipping.FullReserveAlertMessage));
            return;
        }
        if (!reserveData.IsCovered(reward))
            shippingTradeInfo.ShowAlert(Text(TextIdShipping.LessMaterialAlertMessage));
        else if (ServerDataManager.I.UserArea.Level >= reward.RequiredUserLevel)
            reserveData.Add(reward);
        ShowMaterials(reward);
    }

    /// <summary>Those of the trade that was touched last. Asked for the same again, the panel stays as the player has left it.</summary>
    void ShowMaterials(ShippingReward reward)
    {
        if (reward.ShippingRewardId == selectedShippingRewardId)
            return;
        selectedShippingRewardId = reward.ShippingRewardId;
        ShowInventory(reward);
        uiAssignItemInventory.Show();
    }

    void OnClickItemInventory() => ShowInventory(null);

    void ShowInventory(ShippingReward? reward)
    {
        // With null, as when the inventory calls OnPullOut, the trade touched last is used. If
        // there is none, materials stay null and only the goods that the trades bring are handed
        // on.
        reward ??= ServerDataManager.I.ShippingReward.Get(selectedShippingRewardId);
        var materials = reward is null
            ? null
            : Array.ConvertAll(reward.RequiredItems, static item => new RecipeMaterial { ItemId = item.ItemId, UseCount = item.Amount });
        int[] brought =
        [
            .. selectedShippingDestination!.Rewards.Select(static trade => trade.Reward.RewardItem?.ItemId ?? 0).Where(static id => id > 0),
        ];
        uiAssignItemInventory.Setup(materials, brought, [], show: false);
        uiAssignItemInventory.ResetScroll();
    }

    [EventHandler(Event.SubReward)]
    public void OnSubReward(ShippingReward reward)
    {
        if (uiAssignItemInventory.TransitionLock)
            return;
        reserveData.Cancel(reward);
        ShowMaterials(reward);
    }

    [EventHandler(Event.CancelReward)]
    public void OnCacnelReward(int index)
    {
        // A tap on an empty place sends an index beyond the list and ends here.
        if (reserveData.List.ElementAtOrDefault(index) is not { } load)
            return;
        reserveData.Cancel(index);
        // Coming out, the panel fills itself by what was chosen last.
        selectedShippingRewardId = load.ShippingRewardId;
        ShowInventory(load);
        uiAssignItemInventory.Show();
    }

    public void OnClickStartAdventure()
    {
        if (IsClosing || !CanStart(selectedShippingDestination!.RequiredCoin))
            return;
        if (reserveData.List.Count == 0)
            shippingTradeInfo.ShowAlert(Text(TextIdShipping.NoSelectStartAlertMessage));
        else
            SendStartApi(Request, OnStarted).Forget();
    }

    /// <summary>
    /// A trade loaded twice is sent twice, as the ids are not merged. A Mewkin must be assigned by
    /// now, for its id goes along.
    /// </summary>
    async Task Request() => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ShippingStartApi
    {
        Param =
        {
            ShippingDestinationId = selectedShippingDestination!.ShippingDestinationId,
            ShippingRewardIds = [.. reserveData.List.Select(static load => load.ShippingRewardId)],
            UserCharaIds = [shippingControl.AssignMewkin!.Data.UserCharaId],
        },
    }, isSheild: true);

    void OnStarted()
    {
        // The loads go first, or GetStock would go on taking their materials off what the player
        // has.
        reserveData.Clear();
        shippingControl.StartShipping();
    }
}
