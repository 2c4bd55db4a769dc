/*
 * Plays the board to its end without the player. StartAutoPlay sets the pace and starts a loop
 * that removes one group per round, first one of main pieces if that is preferred, else the first
 * one found from the chosen corner. Between rounds the loop waits for isAutoWait, which the delete
 * animation raises and lowers. When no group is left, it finishes the board.
 */
namespace Mewkin2.Puzzle;

// The board plays by itself.
public sealed partial class CanvasUIPuzzleCellManager
{
    public enum AutoPlayDeletePoint
    {
        TopLeft = 0,
        TopRight = 1,
        BottomLeft = 2,
        BottomRigth = 3,
    }

    /// <summary>The corner where it begins.</summary>
    public AutoPlayDeletePoint AutoDeletePoint { get; set; } = AutoPlayDeletePoint.TopRight;

    /// <summary>The pieces that the ticket is about go first.</summary>
    public bool IsAutoMainByPreference { get; set; } = true;

    public void StartAutoPlay()
    {
        // A delete that still blocks the board, a run already going or a finished board makes this
        // do nothing.
        if (isBlockAutoPlay || UIManager.I.IsAutoPlay || Board.IsFinish)
            return;
        var config = Data.PuzzleConfig;
        _fallDuration = config.AutoPlayFallDuration;
        _slideDuration = config.AutoPlaySlideDuration;
        _fallWaitTime = config.AutoPlayFallWaitTime;
        SelectDisable(isTapBackground: false);
        AutoPlay(DestroyToken).Forget();
    }

    async Task AutoPlay(CancellationToken token)
    {
        UIManager.I.SetAutoPlay(true, OnTapAutoPlay);
        Clock.Scale = Data.PuzzleConfig.AutoPlaySpeedScale;
        try
        {
            var pace = new StepPace();
            while (Board.CanDeleteAnywhere())
            {
                await Wait.Until(() => !isAutoWait, token);
                if (!(IsAutoMainByPreference && DeleteMainPieceByPreference()))
                    DeletePieceByDirection(AutoDeletePoint);
                await pace.Next(Data.PuzzleConfig.AutoPlayDeleteDuration, token);
            }
            // The last group must have fallen before the board is finished.
            await Wait.Until(() => !isAutoWait, token);
        }
        finally
        {
            // Cancelling ends here too, so the whole game doesn't stay at the faster or slower
            // clock; the finish below is then skipped.
            Clock.Scale = 1f;
        }
        await Wait.NextFrame(token);
        UIManager.I.SetAutoPlay(false);
        Board.Finish();
    }

    /// <summary>Who is in a hurry taps.</summary>
    static void OnTapAutoPlay() => Clock.Scale = Data.PuzzleConfig.AutoPlaySpeedScaleHigh;

    /// <summary>
    /// Without a main piece the comparison with null fails for each cell, so the answer is false
    /// and the corner decides.
    /// </summary>
    bool DeleteMainPieceByPreference()
        => _cells.Find(cell => cell.Piece.PuzzlePieceId == MainPiece?.PuzzlePieceId
            && Board.GetConnectCells(cell).Count >= Data.PuzzleConfig.DeleteMinCount) is { } cell
            && DeleteConnectPiece(cell.Position.x, cell.Position.y);

    /// <summary>From the upper corners row by row, from the lower ones column by column.</summary>
    bool DeletePieceByDirection(AutoPlayDeletePoint point)
    {
        var (columns, rows) = (Board.Map.Columns(), Board.Map.Rows());
        var isFromTop = point is AutoPlayDeletePoint.TopLeft or AutoPlayDeletePoint.TopRight;
        var isFromLeft = point is AutoPlayDeletePoint.TopLeft or AutoPlayDeletePoint.BottomLeft;
        for (var i = 0; i < columns * rows; i++)
        {
            // Row 0 is the lowest. With 7 columns and 8 rows, step 9 is column 2, row 6 from
            // TopLeft, and column 1, row 1 from BottomLeft; the right corners mirror the column, 2
            // becoming 4.
            var (across, up) = isFromTop ? (i % columns, rows - 1 - i / columns) : (i / rows, i % rows);
            if (DeleteConnectPiece(isFromLeft ? across : columns - 1 - across, up))
                return true;
        }
        return false;
    }

    bool DeleteConnectPiece(int x, int y)
    {
        var group = Board.GetConnectCells(Board.Map[x, y], new(x, y));
        if (group.Count < Data.PuzzleConfig.DeleteMinCount)
            return false;
        Board.Delete(Board.Map[x, y], group, new(x, y));
        return true;
    }
}
