using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A puzzle ticket that the player has just got. The puzzle's button comes in for it, catches it, and goes again.</summary>
public sealed class UIShopTopGetPuzzlePassAnimation : Component
{
    const float ButtonTime = 0.3f;

    public UIHomePuzzleButton homePuzzleButton = null!;
    public UIPuzzleTicket ticket = null!;
    public RectTransform ticketAnimDistTarget = null!;

    /// <summary>Seconds of the flight. The curves are read by them.</summary>
    public float ticketAnimDelay = 1f;

    /// <summary>The part of the way across; what is added to the way up; and the size.</summary>
    public Curve ticketAnimCurveX = Curve.Linear(), ticketAnimCurveY = Curve.Linear(), ticketAnimCurveScale = Curve.Linear();

    /// <summary>Whoever buys quickly has the next ticket before the button has gone.</summary>
    int latest;

    protected override void OnCreate()
    {
        ticket.Owner.SetActive(false);
        homePuzzleButton.Owner.SetActive(false);
    }

    /// <summary>Ends when the button has the ticket.</summary>
    public async Task Play(PuzzlePass pass, CancellationToken token = default)
    {
        var number = ++latest;
        homePuzzleButton.Owner.SetActive(true);
        homePuzzleButton.PlayInOutTween(true);
        ticket.Setup(pass);
        ticket.Owner.SetActive(true);
        try
        {
            await PlayThrowTicketAnim(token);
            if (number != latest || !this.IsAlive())
                return;
            SoundEffects.Play(SE_ID.Store_RewardTicket_In);
            ticket.Owner.SetActive(false);
            var isCaught = false;
            homePuzzleButton.PlayCatchTween(() => isCaught = true);
            await Wait.Until(() => isCaught || number != latest || !this.IsAlive(), token);
        }
        finally
        {
            if (this.IsAlive() && number == latest)
                Leave(number).Forget();
        }
    }

    Task PlayThrowTicketAnim(CancellationToken token)
    {
        var rect = ticket.Owner.RectTransform;
        rect.AnchoredPosition = Vector2.Zero;
        return UIHomePuzzleButton.ThrowTicket(
            rect, ticketAnimDistTarget.LocalPosition.ToVector2(), ticketAnimDelay, ticketAnimCurveX, ticketAnimCurveY,
            ticketAnimCurveScale, token);
    }

    async Task Leave(int number)
    {
        ticket.Owner.SetActive(false);
        homePuzzleButton.PlayInOutTween(false);
        await Wait.Seconds(ButtonTime, DestroyToken);
        if (number == latest)
            homePuzzleButton.Owner.SetActive(false);
    }
}
