/*
 * Carries out the steps that order, achieve and reward the talk's mission, and the one in which
 * the player chooses a name. `PlayCmdAchievedMission` holds back the coin counter and sends the
 * request without waiting; `PlayCmdMissionReward` later lets the icons fly and releases the
 * counter through `CountCoins`. Renaming repeats dialog and request until `TryRename` succeeds or
 * `Playing` is cancelled. While rewards fly or names are asked for, the sub menu is closed or
 * locked, and it comes back in a `finally`.
 */
using Mewkin2.Net;

namespace Mewkin2;

// The talk's mission, and the player's name.
public sealed partial class UITalkTop
{
    const string Rename_RetryTitle = "エラー", Rename_DialogTitle = "自己紹介";
    const string Rename_NGWordRetryMessage = "ユーザー名に不適切な表現が含まれています";
    const int Rename_NameLengthMax = UIUserNameEdit.UserNameMaxLength;
    const string RewardIcons = "UI/Mission/MissionRewardCollectIconController";

    static readonly string Rename_NameLengthRetryMessage = $"名前は1文字から{Rename_NameLengthMax}文字の間で登録できます";
    static readonly Vector3 RewardOffset = new(0, 0.5f, 0);

    /// <summary>
    /// Notes that this talk has stopped the counter, so `CountCoins` doesn't release it for
    /// somebody else or twice.
    /// </summary>
    bool hasHeldCoins;

    /// <summary>It is read out, and the talk goes on by itself.</summary>
    Task PlayCmdOrderMissionSetting(CmdOrderMissionSetting command)
        => TalkMission is not { } mission ? Task.CompletedTask
            : ShowMessage(
                GetActor(command.SlotId) ?? param.Target,
                MakeMessage(command.SlotId, mission.GetMissionText(isMultiLine: true), BalloonID.NORMAL), isWaitTap: false,
                isHideIcon: true, Playing);

    static MissionController Missions => GameManager.I.MissionController;

    Task PlayCmdOrderMission(CmdOrderMission command)
        => TalkMission is { } mission ? Missions.RequestMissionOrderApi(mission.UserMissionId, param.TargetUID) : Task.CompletedTask;

    /// <summary>The talk goes on meanwhile.</summary>
    void PlayCmdAchievedMission(CmdAchievedMission command)
    {
        if (TalkMission is not { } mission)
            return;
        // The counter waits for the coins that fly to it.
        hasHeldCoins = GameUI.I.Top.Header.IsDisableUpdateCoinAmount = true;
        // The counter is stopped before this request, as the answer may bring the new amount
        // before the coins have flown.
        Missions.RequestMissionAchieveApi(mission).Forget();
    }

    void CountCoins()
    {
        // If the game's UI is gone the flag stays set, since there is no counter to release.
        if (!hasHeldCoins || !GameUI.IsValid)
            return;
        hasHeldCoins = GameUI.I.Top.Header.IsDisableUpdateCoinAmount = false;
        GameUI.I.Top.Header.UpdateCoinNum(isAnimation: true, UIGameTopHeader.CoinTweenDuration);
    }

    async Task PlayCmdMissionReward(CmdMissionReward command)
    {
        if (TalkMission is not { Rewards: { Length: > 0 } rewards } mission || SlotOrFirst(command.SlotId) is not { } slot)
            return;
        slot.PlayAnimation(adventureCtrl!.ResourceManager!.ResourceSequence.Get(command.Key), command.IsLoop);
        var icons = Assets.Load<Template>(RewardIcons).Instantiate<MissionRewardCollectIconController>(Transform);
        // The counters come where the buttons are.
        uiSubMenu.Close(Playing).Forget();
        try
        {
            // For tickets and star rubies the icons wait until the server has marked the mission
            // as received. The double negation also ends the wait when the mission is no longer in
            // the list.
            if (Array.Exists(rewards, static reward => reward.Type is ItemCategory.LotteryTicket or ItemCategory.FreeStarRuby))
                await Wait.Until(
                    () => ServerDataManager.I.UserMission.Get(mission.UserMissionId) is not { Status: not UserMissionStatus.Received },
                    Playing);
            // Icons rise from half a unit above the actor, or above the origin if the slot is
            // empty.
            var from = (slot.Mewkin?.CachedTransform.Position ?? Vector3.Zero) + RewardOffset;
            // A coin reward of 1500 has four digits and gives 4 icons, three tickets give 3. A
            // count of 0 is still played, while null leaves the reward out.
            foreach (var reward in rewards)
                if (CountOfIcons(reward) is { } count)
                    icons.Play(reward, count, from, mission.UserLotteryTickets ?? ServerDataManager.I.UserLotteryTicket, Playing).Forget();
            // The flights were started without being awaited, so their end is read from the
            // counter.
            await Wait.Until(() => icons.PlayingCount < 1, Playing);
        }
        finally
        {
            // Runs after a cancellation too: otherwise the icons would stay and the coin counter
            // would remain stopped.
            Utility.DestroySceneObject(icons);
            CountCoins();
            // A talk that is already closing mustn't bring its buttons back.
            if (!isClosing)
                uiSubMenu.Open();
        }
    }

    /// <summary>None for what doesn't fly.</summary>
    static int? CountOfIcons(Reward reward) => reward.Type switch
    {
        ItemCategory.Coin => reward.Amount <= 0 ? 0 : reward.Amount.ToString().Length,
        ItemCategory.LotteryTicket => reward.Amount,
        ItemCategory.Item or ItemCategory.Facility or ItemCategory.FreeStarRuby => 0,
        _ => null,
    };

    /// <summary>Asked until there is a name that the server takes.</summary>
    async Task PlayCmdRename(CmdRename command)
    {
        uiSubMenu.SetInteractiveBtn(false);
        try
        {
            // The work is in the condition: each round opens a new dialog and tries what was
            // typed. A refused name and a missing answer from the server both lead to another
            // round.
            while (!Playing.IsCancellationRequested && !await TryRename(await OpenRenameDialog()))
            {
            }
        }
        finally
        {
            // The buttons are freed after a cancellation as well, unless they have gone with the
            // screen.
            if (!IsGone)
                uiSubMenu.SetInteractiveBtn(true);
        }
    }

    async Task<string> OpenRenameDialog()
    {
        var input = Assets.Load<Template>(DialogContentInputName.AssetPath).Instantiate<DialogContentInputName>(Transform);
        input.Owner.SetActive(true);
        // Whoever likes the present one keeps it.
        input.SetDefaultText(ServerDataManager.I.User?.Name ?? "");
        try
        {
            await Ask(UIDialog.Param.Create(UIDialog.Type.OK, Rename_DialogTitle, input.Owner.RectTransform));
            // The text is read before the `finally` destroys the field it comes from.
            return input.GetSubmitText();
        }
        finally
        {
            Utility.DestroySceneObject(input);
        }
    }

    Task Ask(UIDialog.Param question)
    {
        question.IsDialog = true;
        // `WaitAsync` ends the waiting when the talk is cancelled; it doesn't close the dialog.
        return Stacker!.Show<UIDialog>(UIDialog.AssetPath, question).WaitAsync(Playing);
    }

    /// <returns>False when it can't be; the player has read why.</returns>
    async Task<bool> TryRename(string name)
    {
        var refusal = Rename_NameLengthRetryMessage;
        // An empty name is refused here without asking the server. `Length` counts UTF-16 units,
        // so one emoji may take two.
        if (name.Length is >= 1 and <= Rename_NameLengthMax)
        {
            // No response means no refusal text of our own; the loop simply asks again.
            if (await NetworkManager.Ask(new UserChangeNameApi { Param = { Name = name } }) is not { } response)
                return false;
            if (!response.IsNgWord)
                return true;
            refusal = Rename_NGWordRetryMessage;
        }
        await OpenRenameRetryDialog(refusal);
        return false;
    }

    Task OpenRenameRetryDialog(string message) => Ask(UIDialog.Param.Create(UIDialog.Type.OK, Rename_RetryTitle, message));
}
