/*
 * Shows the played ticket and its count with the results; it stays hidden until Setup switches it
 * on, fills it and plays the In animation, after which UpdateTicketCount changes just the number.
 */
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>The ticket that was played with, and how many are left.</summary>
public sealed class UIPuzzleResultHeader : Component
{
    /// <summary>
    /// The values are indexes into sequencePlayer, so they have to match the order of its
    /// sequences.
    /// </summary>
    public enum AnimType
    {
        In = 0,
        Out = 1,
    }

    /// <summary>By <see cref="AnimType"/>.</summary>
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    public UIPuzzleTicket puzzleTicket = null!;
    public UIItemAmount ticketAmount = null!;

    protected override void OnCreate() => Owner.SetActive(false);

    public void Setup(UserPuzzlePass pass)
    {
        Owner.SetActive(true);
        puzzleTicket.Setup(pass.PuzzlePass);
        ticketAmount.UpdateData(pass.Amount, 1, 0f);
        sequencePlayer.Play((int)AnimType.In);
    }

    public void UpdateTicketCount(int count) => ticketAmount.UpdateData(count, 0, 0f);
    public void Close() { }
}
