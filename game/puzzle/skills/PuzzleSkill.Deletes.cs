/*
 * Holds the magnet and the two line deletes. Magnet waits for a tap, then moves the main pieces
 * step by step through Attract until they join the target's group or the passes run out. The
 * deletes share one path: the first tap selects a line through IsSecondTap, a tap in that line
 * breaks its cells with Break, and EndLine closes the skill. They share selectCell and the
 * callbacks of bootParam with the other skills.
 */
namespace Mewkin2.Puzzle;

// Pieces that are drawn together, and whole lines that go.
public sealed partial class PuzzleSkill
{
    const float MagnetTargetCellArrowOffset = 170f;

    /// <summary>Draws the pieces that the ticket is about towards the one nearest to the upper left corner.</summary>
    async Task Magnet(CancellationToken token)
    {
        var main = UI.Manager.PuzzlePass.MainPuzzlePieceId;
        // The key counts steps from the upper left corner, with y growing upwards. On 7 rows the
        // cell (1, 6) gets 1 + 6 - 6 = 1 and (0, 4) gets 0 + 6 - 4 = 2, so the first one becomes
        // the target.
        var cells = Cells.Where(cell => cell.Piece.PuzzlePieceId == main)
            .OrderBy(cell => cell.Position.x + board.Map.Rows() - 1 - cell.Position.y).ToList();
        if (cells is not [var target, ..])
        {
            bootParam.OnComplete(null);
            return;
        }
        var place = target.Transform.Position;
        effectManager.ShowArrow(new Vector2(place.X, place.Y + MagnetTargetCellArrowOffset * Engine.UI.Canvas.ScaleAt(target.Transform)));
        await WaitTapBoard(effectManager.HideArrow, token);
        bootParam.OnSelectFinish();
        effectManager.HideArrow();
        // Pieces already joined to the target are there, and moving them could tear the group
        // apart.
        ExcludeCellsListByTargetConnect(cells, target);
        // Each pass moves each remaining piece by one step at most. Attract returns the cell to go
        // on with, or null for a piece that is done, and OfType drops the nulls.
        for (var pass = 0; pass < Config.MagnetMoveCount && cells.Count > 0; pass++)
        {
            cells = [.. cells.Select(cell => Attract(cell, target)).OfType<CanvasUIPuzzleCell>()];
            if (cells.Count > 0)
                await Wait.Seconds(Config.MagnetMoveDelay, token);
        }
        bootParam.OnComplete(null);
    }

    void ExcludeCellsListByTargetConnect(List<CanvasUIPuzzleCell> cells, CanvasUIPuzzleCell targetCell)
    {
        var group = board.GetConnectCells(targetCell);
        cells.RemoveAll(cell => group.Contains(cell.Position));
    }

    bool CheckTargetCellConnect(CanvasUIPuzzleCell cell, CanvasUIPuzzleCell targetCell)
        => board.GetConnectCells(targetCell).Contains(cell.Position);

    /// <summary>One step towards the target.</summary>
    /// <returns>Where the piece is now, if it has to go on.</returns>
    CanvasUIPuzzleCell? Attract(CanvasUIPuzzleCell cell, CanvasUIPuzzleCell target)
    {
        if (CheckTargetCellConnect(cell, target))
            return null;
        var at = cell.Position;
        var (dx, dy) = (target.Position.x - at.x, target.Position.y - at.y);
        BoardPosition across = new(dx >= 0 ? 1 : -1, 0), up = new(0, dy >= 0 ? 1 : -1);
        // The longer way goes first, and sideways wins a tie. From (3, 4) to a target at (0, 6),
        // dx is -3 and dy is 2, so (2, 4) is tried first, and the cell below if that place is
        // empty.
        var isUpright = Math.Abs(dx) < Math.Abs(dy);
        var next = CellAt(at + (isUpright ? up : across))
            ?? (isUpright ? CellAt(at + across) ?? CellAt(at + across + BoardPosition.Down) : CellAt(at + BoardPosition.Down));
        if (next is null)
            return null;
        // Changing places with the same kind would alter nothing, so the other direction is tried.
        // In the example above that is (3, 5).
        if (next.Piece.PuzzlePieceId == cell.Piece.PuzzlePieceId)
            next = isUpright ? CellAt(at + across) ?? CellAt(at + across + BoardPosition.Down) : dy != 0 ? CellAt(at + up) : next;
        // Blocked for now; the piece stays on the list, since others may clear the way by the next
        // pass.
        if (next is null || next.Piece.PuzzlePieceId == cell.Piece.PuzzlePieceId)
            return cell;
        ExchangeCells(cell, next);
        // After the exchange the piece sits in next, so that is the cell to follow.
        return CheckTargetCellConnect(next, target) ? null : next;
    }

    Task VerticalDelete(CancellationToken token) => TakeTaps(OnTapVerticalDelete, Unselect, token);
    Task HorizontalDelete(CancellationToken token) => TakeTaps(OnTapHorizontalDelete, Unselect, token);

    void OnTapVerticalDelete(CanvasUIPuzzleCell tapCell, Action onComplete)
    {
        if (!IsSecondTap(tapCell, static (a, b) => a.x == b.x))
            return;
        // Goes from the top row down, so nothing of the column is left above a piece that breaks.
        for (var y = board.Map.Rows() - 1; y >= 0; y--)
            Break(new(tapCell.Position.x, y));
        EndLine(onComplete);
    }

    void OnTapHorizontalDelete(CanvasUIPuzzleCell tapCell, Action onComplete)
    {
        if (IsSecondTap(tapCell, static (a, b) => a.y == b.y))
            TapHorizontalDeleteImpl(tapCell.Position.y, onComplete).Forget();
    }

    /// <summary>Piece by piece from the right; what lies above falls into the row and stays.</summary>
    async Task TapHorizontalDeleteImpl(int row, Action onComplete)
    {
        // Taps are cut off before the first wait, because the row is cleared over several frames
        // and a further tap could start it again.
        SetTaps(null);
        // Only a cell that really broke costs a frame; gaps are passed over at once.
        for (var x = board.Map.Columns() - 1; x >= 0; x--)
            if (Break(new(x, row)))
                await Wait.NextFrame();
        EndLine(onComplete);
    }

    /// <summary>A tap in the chosen line takes it; any other chooses another one.</summary>
    bool IsSecondTap(CanvasUIPuzzleCell tapCell, Func<BoardPosition, BoardPosition, bool> isInLine)
    {
        selectEffect.OrNull()?.Stop();
        if (selectCell is { } chosen && isInLine(chosen.Position, tapCell.Position))
            return true;
        Select(tapCell);
        return false;
    }

    bool Break(BoardPosition at)
    {
        if (CellAt(at) is not { } cell)
            return false;
        // Read before the delete, so that the effect appears where the piece stood, whatever
        // happens to the cell.
        var place = cell.Transform.Position;
        board.DeleteSoloCell(cell);
        Fit(effectManager.PlayOneShotForUI(EffectId.Puzzle_PieceDelete, null, place, isWorld: true));
        return true;
    }

    /// <summary>
    /// The selection is cleared first, then the end of choosing is reported, then the waiting for
    /// taps is released, and completion comes last.
    /// </summary>
    void EndLine(Action onComplete)
    {
        Unselect();
        bootParam.OnSelectFinish();
        onComplete();
        bootParam.OnComplete(null);
    }
}
