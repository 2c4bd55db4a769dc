/*
 * Lets the player choose how many bundles to pay for with tickets and shows what would be left.
 * OnOpen reads the holding and sets up the counter, each change of which runs SetUseTicketCount;
 * confirming answers with the last count.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Asks how often to draw before tickets are spent. Answers with the number of bundles, or 0.</summary>
public sealed class UIUseLotteryTicketConfirmDialog : UIQuestion<UIUseLotteryTicketConfirmDialog.Param, int>
{
    public const string AssetPath = "UI/Lottery/Dialog_Lottery_TicketConfirm";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public LotteryHandle Handle = null!;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label beforeAmountText = null!, afterAmountText = null!;
    public Label bodyText1 = null!, bodyText2 = null!;
    public UIQuantity useAmount = null!;

    LotteryHandle lotteryHandle = null!;
    /// <summary>
    /// The holding is read once in OnOpen, and the texts are worked out from it.
    /// </summary>
    int held, currentUseCount = 1;

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        lotteryHandle = param!.Handle;
        held = LotteryCost.HoldingOf(lotteryHandle);
        window.Setup(() => Answer(currentUseCount), () => OnEscape(null));
        beforeAmountText.Text = $"{held}";
        // The most is what both the tickets and the handle allow: 25 held at 10 each with a limit
        // of 5 gives 2, as the division drops the rest.
        useAmount.Setup(new UIQuantity.Param
        {
            MaxCount = Math.Min(held / lotteryHandle.Costs[0].Amount, lotteryHandle.MaxBundleCount),
            Format = "D0",
            OnCountChanged = SetUseTicketCount,
        });
        // Fills the texts for the first count without waiting for a change.
        SetUseTicketCount(currentUseCount);
        return null;
    }

    void SetUseTicketCount(int count)
    {
        currentUseCount = count;
        // With 25 held and 10 a bundle, a count of 2 uses 20 and leaves 5.
        var used = count * lotteryHandle.Costs[0].Amount;
        afterAmountText.Text = $"{held - used}";
        bodyText1.Text = Text(TextIdLotteryUI.Ticket_Confirm_Body1, used);
        bodyText2.Text = Text(TextIdLotteryUI.Ticket_Confirm_Body2, count * lotteryHandle.DrawCount);
    }
}
