/*
 * Opens a hint window above the ranking button, one at a time: hintWindow blocks further taps
 * until the window's callback clears it.
 */
using Engine.UI;
using Multilingual;

namespace Mewkin2;

/// <summary>Says that there will be a ranking.</summary>
public sealed class UIPuzzleTopScoreRanking : Component
{
    static readonly Vector2 HintOffset = new(0, 70);

    UIHintWindow? hintWindow;

    public void OnClickRanking()
    {
        if (hintWindow is not null)
            return;
        // The offset is scaled with the canvas, so the gap looks alike at each screen size.
        var place = new Vector2(Transform.Position.X, Transform.Position.Y) + HintOffset * Canvas.ScaleAt(Transform);
        hintWindow = GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow,
            new UIHintWindow.HintParam(Text(TextIdPuzzleUI.Top_ScoreRanking_ComingSoon), place, () => hintWindow = null)) as UIHintWindow;
    }
}
