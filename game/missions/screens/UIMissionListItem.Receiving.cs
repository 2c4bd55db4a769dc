/*
 * Takes a row from the press of its reward button to the end of the reward. OnClickAchievedButton
 * checks for overflow, then sends the request and hands it PlayReceiveDirector as the callback,
 * which starts Clear without waiting for it. Clear runs its steps strictly in turn: stamp,
 * progress callback, reward dialog, received callback and, for an area reward, the map.
 * TellOverflow is static and takes several missions, so one check can cover more than a single
 * row.
 */
using Mewkin2.Net;

namespace Mewkin2;

// The player takes the reward: a stamp, the reward's dialog, and whatever the reward opens.
public sealed partial class UIMissionListItem
{
    /// <summary>
    /// Follows the item names; its two leading line breaks leave an empty line between them and
    /// this sentence.
    /// </summary>
    const string OverflowText = "\n\nが所持上限を超えたため、おねがいを報告できませんでした";

    public void OnClickAchievedButton()
    {
        if (MissionParam is not { } row)
            return;
        if (TellOverflow([row.Mission]))
            return;
        // Runs before the request is sent, so the callback can't rely on the reward having been
        // granted.
        row.OnClickAchieved?.Invoke();
        GameManager.I.MissionController.RequestMissionAchieveApi(row.Mission, PlayReceiveDirector).Forget();
    }

    public void PlayReceiveDirector(MissionGroupProgress? progress) => Clear(progress).Forget();

    /// <summary>The list may have given the row another mission before all of it is over.</summary>
    async Task Clear(MissionGroupProgress? progress)
    {
        // Held for the whole sequence: after an await MissionParam may belong to another mission,
        // and the dialog and callbacks would then be given the wrong one.
        if (MissionParam is not { } row)
            return;
        await ClearDirection();
        if (row.OnUpdateProgress is { } update)
            await update(new UIMissionList.MissionProgressParam(progress, row.GroupType));
        await GameUI.I.Stacker.OpenAndWait<UIMissionRewardDialog>(
            UIMissionRewardDialog.AssetPath, new UIMissionRewardDialog.Param(row.Mission), _ =>
            {
                clearStamp.OrNull()?.SwitchToImageFromEffect();
                row.RebuildImpl?.Invoke();
            });
        if (row.OnRewardReceived is { } received)
            await received();
        // Missing rewards count as none, and an area reward without a positive id opens no map.
        if (Array.Find(row.Mission.Rewards ?? [], static reward => reward.Type == ItemCategory.AreaOpen) is { Id: > 0 } area)
            await ShowNewArea(area.Id);
    }

    /// <summary>The stamp alone.</summary>
    public Task ClearDirection()
    {
        // Needs a filled row. Clear has checked that already; any other caller must do so itself.
        var row = MissionParam!;
        hintButton?.Owner.SetActiveCheck(false);
        return clearStamp.PlayEffect(row.EffectRoot, () => achievedButton.Owner.SetActiveCheck(false), () =>
        {
            missionContent.Show(row.Mission, isClearDataCast: true);
            // Cleared before UpdateNewIcon, which reads this flag; in the other order the icon
            // would be judged by the old value.
            row.IsNew = false;
            UpdateNewIcon();
        }, isShield: true);
    }

    static async Task ShowNewArea(int areaId)
    {
        FieldManager.I.SetNewOpenAreaID(areaId);
        UIOpen.OpenMapView();
        if (GameUI.I.Stacker.Get<UIMissionTop>() is not { } screen)
            return;
        screen.IsPlayCancelSE = false;
        // Goes past the shield check of OnEscape, so the screen also leaves while input is
        // blocked.
        await screen.EscapeAwait();
    }

    /// <summary>False if there is room for everything. From wishes that end, the rest comes by post.</summary>
    public static bool TellOverflow(IEnumerable<UserMission> missions)
    {
        // An item that several missions bring is named once.
        OverflowItem[] overflow = [.. missions.Where(static mission => mission.EndAt == default)
            .SelectMany(static mission => FindOverflow(mission.Rewards)).DistinctBy(static item => item.ItemId)];
        // The dialog isn't awaited, so the caller learns the result while the message is still
        // open.
        if (overflow.Length > 0)
            CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, null, CreateGetRewardMessageOverflow(overflow)).Forget();
        return overflow.Length > 0;
    }

    /// <summary>
    /// Looks only at rewards of the Item kind and weighs each against the stock, where an item not
    /// held counts as 0. If the maximum were 99 and 95 were held, 4 more would fit (99) and 5 would
    /// not (100).
    /// </summary>
    static OverflowItem[] FindOverflow(Reward[]? rewards) =>
    [
        .. (rewards ?? [])
            .Where(static reward => reward.Type == ItemCategory.Item
                && (ServerDataManager.I.UserItem.Get(reward.Id)?.Amount ?? 0) + reward.Amount > Item.ItemAmountMax)
            .Select(static reward => new OverflowItem { ItemId = reward.Id, Count = reward.Amount }),
    ];

    /// <summary>Tells which rewards the player has no room for.</summary>
    public static string CreateGetRewardMessageOverflow(OverflowItem[] overflowItems)
        => string.Join('\n', overflowItems.Select(static item => ServerDataManager.I.Item.Get(item.ItemId)?.Name ?? "")) + OverflowText;
}
