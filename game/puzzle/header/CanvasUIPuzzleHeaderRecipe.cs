/*
 * Shows one wanted piece with a number and a completion mark, and hides itself when it is given no
 * piece. SetUp fills the entry anew; afterwards SetLinkCount and Complete update it.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>A piece, how many of it are wanted, and a mark once they are there.</summary>
public sealed class CanvasUIPuzzleHeaderRecipe : CanvasUIBase
{
    /// <summary>
    /// Passed as linkValue, this shows the recipe's own count instead of a linked one.
    /// </summary>
    const int OwnCount = -1;

    public Label linkCount = null!;
    public SceneObject completeIcon = null!;
    public SimpleTweenSequencePlayer? sequencePlayer;
    public CanvasUIPuzzleCellPiece cellPiece = null!;

    PuzzlePieceInfo? puzzlePieceInfo;
    int shownCount;

    public int PieceId { get; private set; } = -1;
    public int Count => puzzlePieceInfo?.Count ?? 0;

    public void SetUp(PuzzlePieceInfo? info, int linkValue, bool isChecked)
    {
        puzzlePieceInfo = info;
        Owner.SetActive(info is not null);
        PieceId = info?.PuzzlePiece.PuzzlePieceId ?? -1;
        if (info is null)
            return;
        Get<CanvasGroup>()?.Alpha = 1f;
        completeIcon.SetActive(isChecked);
        // Forced, because shownCount may still hold a higher number from the piece shown before.
        SetLinkCount(linkValue == OwnCount ? info.Count : linkValue, isForce: true);
        cellPiece.Setup(info.PuzzlePiece);
    }

    public void Complete(bool enable, bool isImmediate)
    {
        // Read before the icon is switched, so the animation plays only when the mark newly
        // appears.
        var isNew = enable && !completeIcon.ActiveSelf;
        completeIcon.SetActive(enable);
        if (!isNew || sequencePlayer is null)
            return;
        sequencePlayer.Play(0);
        if (isImmediate)
            sequencePlayer.Skip();
    }

    /// <summary>Without force it only counts up.</summary>
    public void SetLinkCount(int count, bool isForce)
    {
        // With 5 shown, an unforced 3 is ignored and a 7 is written.
        if (isForce || shownCount < count)
            linkCount.Text = (shownCount = count).ToString();
    }
}
