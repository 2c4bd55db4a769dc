/*
 * Previews a group's points with PuzzleUtility.CalcScore, the same sum that PuzzleScore adds on
 * deletion; a single piece or none hides it.
 */
using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>The points that the chosen group would bring.</summary>
public sealed class CanvasUIPuzzleHeaderAddScore : CanvasUIPuzzleHeaderPreview
{
    public Label _score = null!;

    public void Setup(int linkCount, int pieceId)
    {
        if (linkCount <= 1)
        {
            Hide();
            return;
        }
        Show();
        _score.Text = string.Format(FormatScore, PuzzleUtility.CalcScore(linkCount, pieceId));
        _score.MarkLayout();
    }
}
