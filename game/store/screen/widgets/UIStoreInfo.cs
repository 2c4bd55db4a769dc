/*
 * Fills and moves the window with an order's wished items, experience and gift. UIStoreTop calls
 * Setup first, handing over itself and the function that counts what has been given.
 * ReloadInfoWindowWithShowHide then changes customers: it hides the window, waits, fills it
 * through ReloadInfoContents and may show it again. The stored order id is the key to showing:
 * without one, Show does nothing.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the customer at the counter wishes for, and what there is for it.</summary>
public sealed class UIStoreInfo : Component
{
    public static string Format_SubscribeAmount = "<size=30>＋</size>{0}";

    /// <summary>
    /// A pass for combo or erase-all problems takes its own colour whatever its rarity, as GetColor
    /// tests the type first; only other passes are coloured by rarity.
    /// </summary>
    public Color colorCoin,
        colorTicketNormal,
        colorTicketSilver,
        colorTicketGold,
        colorTicketRainbow,
        colorTicketProblemCombo,
        colorTicketProblemAll;
    /// <summary>
    /// Cell and wish share an index; cells beyond the number of wishes are switched off.
    /// </summary>
    public UIStoreInfoItemCell[] infoItemCells = [];
    public SceneObject infoItemCellRoot = null!;
    public UIStoreInfoRewardCell infoReward = null!;
    public UITransitionTweenAnimation infoTransition = null!;
    public Button removeButton = null!;

    /// <summary>Behind the gift, in its colour.</summary>
    public Image subBGImage = null!;
    public Image[] mainBGImages = [];

    /// <summary>Everything is there.</summary>
    public Color completeColor = Color.White;
    public Color tokenColor = Color.White;

    /// <summary>How many such tickets the player has.</summary>
    public UIItemAmount? ticketItemAmount;
    public UIStoreGift exRewardGift = null!;

    /// <summary>What a pass adds.</summary>
    public SceneObject? subscribeBadge;
    public Label? subscribeAmount;

    Func<int, int>? onGetReserveCount;
    UIStoreTop owner = null!;
    /// <summary>
    /// Set with each order and cleared by Reset.
    /// </summary>
    string? userStoreOrderId;

    /// <summary>
    /// False while the window is still sliding in, where IsInView is already true.
    /// </summary>
    public bool IsShow => infoTransition.CurrentState == UITransitionState.Show;

    /// <summary>On the way in, or there.</summary>
    public bool IsInView => infoTransition.CurrentState is UITransitionState.Showing or UITransitionState.Show;

    /// <param name="owner">The screen.</param>
    /// <param name="onGetReserveCount">Tells how many of an item the customer has been given.</param>
    public void Setup(UIStoreTop owner, Func<int, int> onGetReserveCount)
        => (this.owner, this.onGetReserveCount) = (owner, onGetReserveCount);

    /// <summary>The old wishes are gone before the new ones come.</summary>
    public async Task ReloadInfoWindowWithShowHide(UserStoreOrder? order, bool isAutoShow, CancellationToken token)
    {
        // No order means no customer to show: the window goes, and its contents stay as they were
        // so nothing changes during the way out.
        if (order is null)
        {
            Hide(isImmidiate: false);
            return;
        }
        userStoreOrderId = order.UserStoreOrderId;
        if (infoTransition.CanHide)
            infoTransition.Hide();
        // Filling waits until the window is out of sight, or the old customer's window would show
        // the new wishes while leaving.
        await Wait.Until(() => infoTransition.CurrentState != UITransitionState.Hiding, token);
        // The player may have left during the wait; then the window is neither filled nor shown.
        if (owner.IsExitView)
            return;
        ReloadInfoContents(order);
        ChangeRemoveEnable(true);
        if (isAutoShow)
            Show(isImmidiate: false);
    }

    public void ReloadInfoContents(UserStoreOrder? order)
    {
        if (order is null)
            return;
        userStoreOrderId = order.UserStoreOrderId;
        // An order without items counts as ready, since nothing in the loop can say otherwise.
        var items = order.DeliverItems ?? [];
        var isReady = true;
        for (var i = 0; i < infoItemCells.Length; i++)
        {
            infoItemCells[i].Owner.SetActive(i < items.Length);
            // The call stands on the right of a plain &=, which evaluates it even when isReady is
            // already false, so the remaining cells are still filled.
            if (i < items.Length)
                isReady &= ShowWish(infoItemCells[i], items[i]);
        }
        // Ready means that each wish shown is either given or in stock, not that all has been
        // handed over.
        foreach (var ground in mainBGImages)
            ground.Color = isReady ? completeColor : Color.White;
        var experience = order.GetRewardAmount(ItemCategory.UserExp);
        infoReward.Owner.SetActive(experience > 0);
        if (experience > 0)
            infoReward.Setup(ItemCategory.UserExp, experience);
        ShowGift(order);
    }

    /// <returns>Whether there is enough of it.</returns>
    bool ShowWish(UIStoreInfoItemCell cell, DeliverItem item)
    {
        // Two different answers: the cell is complete only by what was given, while the return
        // value also accepts stock. With 5 wished, 0 given and 6 owned, the cell is open but the
        // wish counts as ready. An item the player has no entry for compares as false.
        var given = onGetReserveCount?.Invoke(item.Id) ?? 0;
        var isComplete = given >= item.Amount;
        cell.Setup(item.Id, item.Amount, given, isComplete);
        return isComplete || ServerDataManager.I.UserItem.Get(item.Id)?.Amount >= item.Amount;
    }

    void ShowGift(UserStoreOrder order)
    {
        // Switched on before Setup, which switches the gift off for types it can't show.
        exRewardGift.Owner.SetActive(true);
        subscribeBadge.SetActiveCheck(order.RewardAddAmount > 0);
        if (subscribeAmount is not null)
            subscribeAmount.Text = string.Format(Format_SubscribeAmount, order.RewardAddAmount);
        var kind = order.GetRewardItemCategory();
        if (kind is not (ItemCategory.Token or ItemCategory.PuzzlePass or ItemCategory.Coin))
            return;
        // Coins are taken as the order's coin amount, with no id. Tokens and passes come from the
        // first extra reward, so an order of those kinds must have one.
        var reward = kind == ItemCategory.Coin
            ? new Reward(ItemCategory.Coin, 0, order.GetRewardAmount(ItemCategory.Coin))
            : order.ExtraRewards![0];
        exRewardGift.Setup(reward);
        // A pass that matches no colour gives null, and the background keeps the one it has.
        subBGImage.Color = GetColor(reward) ?? subBGImage.Color;
        ticketItemAmount?.Owner.SetActive(kind == ItemCategory.PuzzlePass);
        // A pass the player has none of has no entry, and counts as 0.
        if (kind == ItemCategory.PuzzlePass)
            ticketItemAmount?.UpdateData(ServerDataManager.I.UserPuzzlePass.GetByPuzzlePassId(reward.Id)?.Amount ?? 0, 0, 0f);
        else if (kind == ItemCategory.Token)
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.OpenAreaToken);
    }

    /// <returns>None where the colour stays as it is.</returns>
    Color? GetColor(Reward reward) => reward.Type switch
    {
        ItemCategory.Token => tokenColor,
        ItemCategory.Coin => colorCoin,
        _ => ServerDataManager.I.PuzzlePass.Get(reward.Id) switch
        {
            { PuzzlePassType: PuzzlePassType.ComboProblem } => colorTicketProblemCombo,
            { PuzzlePassType: PuzzlePassType.ErasingAllProblem } => colorTicketProblemAll,
            { Rarity: PuzzlePassRarity.Normal } => colorTicketNormal,
            { Rarity: PuzzlePassRarity.Silver } => colorTicketSilver,
            { Rarity: PuzzlePassRarity.Gold } => colorTicketGold,
            { Rarity: PuzzlePassRarity.Rainbow } => colorTicketRainbow,
            _ => null,
        },
    };

    /// <summary>
    /// Refuses without an order, when the transition can't show now, or when the player is leaving.
    /// An immediate show still starts the transition and then skips to its end.
    /// </summary>
    public void Show(bool isImmidiate)
    {
        if (string.IsNullOrEmpty(userStoreOrderId) || !infoTransition.CanShow || owner.OrNull() is { IsExitView: true })
            return;
        infoTransition.Show();
        if (isImmidiate)
            infoTransition.Skip();
    }

    /// <summary>
    /// Needs no order, so the window can also be hidden after Reset.
    /// </summary>
    public void Hide(bool isImmidiate)
    {
        if (!infoTransition.CanHide)
            return;
        infoTransition.Hide();
        if (isImmidiate)
            infoTransition.Skip();
    }

    /// <summary>Who is still being taught to serve customers sends nobody away.</summary>
    public void ChangeRemoveEnable(bool isEnabled)
        => removeButton.Interactable = isEnabled && ServerDataManager.I.User is { IsTutorialEnd: true };

    /// <summary>
    /// Doesn't hide the window; it only keeps it from being shown until another order is loaded.
    /// </summary>
    public void Reset() => userStoreOrderId = null;
    public void OnClickCell(int index) => owner.OrNull()?.OnClickInfoCell(index);
}
