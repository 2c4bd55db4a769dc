using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One more game with the same ticket, as long as there is one.</summary>
public sealed class UIPuzzleResultRetryButton : Component
{
    public UIPuzzleTicket puzzleTicket = null!;
    public UIItemAmount itemAmount = null!;

    /// <summary>The one that was played with is gone since the game began.</summary>
    public void Setup(UserPuzzlePass pass)
    {
        var held = ServerDataManager.I.UserPuzzlePass.Get(pass.UserPuzzlePassId) ?? pass;
        Owner.SetActive(held.Amount > 0);
        if (held.Amount < 1)
            return;
        puzzleTicket.Setup(held.PuzzlePass);
        itemAmount.UpdateData(held.Amount, 0, 0f);
    }
}
