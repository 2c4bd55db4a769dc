/*
 * Carries out the items that recolour, swap, break or redeal pieces, and reports the end of each
 * through a callback. The methods that recolour or swap choose the cells and pass them to
 * ChangeCells or PlayExchangeCells, which start the effects, wait, and only then write the new
 * pieces into cells and map. Breaking is led by taps: SelectBreakCell turns the taps on pieces to
 * OnTapSelectBreak and waits while that counts breakCellCount down. A cancelled token ends a wait
 * with an exception, so the steps after that wait do not run.
 */
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

// What items can do to a board. Each tells its own end.
public sealed partial class PuzzleSkill
{
    /// <summary>
    /// Breaks still to be made. SelectBreakCell sets it before it takes over the taps, and each
    /// piece broken takes one off.
    /// </summary>
    int breakCellCount;

    public Task TargetChangeCells(
        IReadOnlyList<CanvasUIPuzzleCell> cells, PuzzlePieceConversion conversion, Action? onComplete, CancellationToken token)
        => ChangeCells(GetChangeCells(
            cells, conversion.ConversionTargetPieces.Select(static target => target.PuzzlePiece.PuzzlePieceId),
            conversion.TargetPieceCount), conversion.AfterConversionPuzzlePieceId, onComplete, token);

    /// <summary>Turns others into the piece of which there are most.</summary>
    public Task MostChangeCells(IReadOnlyList<CanvasUIPuzzleCell> cells, int changeCount, Action? onComplete, CancellationToken token)
    {
        var most = board.GetMostPieceCountId();
        // The most frequent piece and kinds with none on the board are left out of the ids, so
        // only kinds that can really turn into another are offered.
        return ChangeCells(GetChangeCells(
            cells, pieces.Select(static piece => piece.PuzzlePieceId).Where(id => id != most && board.GetPieceCount(id) > 0),
            changeCount), most, onComplete, token);
    }

    /// <summary>Brings far pieces to the largest group.</summary>
    public Task MostCombineExtendCells(
        IReadOnlyList<CanvasUIPuzzleCell> cells, int changeCount, Action? onComplete, CancellationToken token)
    {
        var group = GetMostCombine(cells);
        // With no group, the empty lists make PlayExchangeCells report the end at once, so the
        // caller is not left waiting.
        if (group.Count == 0 || cells.FirstOrDefault(cell => cell.Position == group[0]) is not { } first)
            return PlayExchangeCells(cells, [], [], group, onComplete, token);
        var (pieceId, center) = (first.Piece.PuzzlePieceId, GetCellsCenterPos(cells, group));
        var far = GetFarSameCells(cells, group, center, pieceId, changeCount);
        // The number of far pieces is the limit here, because there may be fewer near ones. With 5
        // far and 3 near, far is then cut to 3, and each piece has a partner.
        var near = GetNearOtherCells(cells, center, pieceId, far.Count);
        return PlayExchangeCells(cells, far[..near.Count], near, group, onComplete, token);
    }

    public async Task SelectBreakCell(IReadOnlyList<CanvasUIPuzzleCell> cells, int breakCount, Action? onComplete, CancellationToken token)
    {
        breakCellCount = breakCount;
        var isFinish = false;
        SetTaps(cell => OnTapSelectBreak(cell, cells, () =>
        {
            isFinish = true;
            onComplete?.Invoke();
        }));
        try
        {
            await Wait.Until(() => isFinish, token);
        }
        catch (OperationCanceledException)
        {
            // Only the mark is taken back. Pieces broken before the cancel have already left the
            // board, and nothing here restores them.
            Unselect();
            throw;
        }
        finally
        {
            GiveTapsBack();
        }
    }

    void OnTapSelectBreak(CanvasUIPuzzleCell tapCell, IReadOnlyList<CanvasUIPuzzleCell> cells, Action? onComplete)
    {
        selectEffect.OrNull()?.Stop();
        // The first tap marks a piece, and a second on the same piece breaks it. Tapping A, B, B
        // moves the mark from A to B and breaks B alone.
        if (selectCell != tapCell)
        {
            Select(tapCell);
            return;
        }
        // Parent and place are read before the piece is deleted, since the burst appears there
        // afterwards.
        var (parent, place) = (tapCell.Transform.Parent!, tapCell.Transform.Position);
        board.DeleteSoloCell(tapCell);
        var burst = PuzzleEffectManager.PlayShared(EffectId.Puzzle_Skill_Artist_PieceDelete, parent, place, isWorld: true);
        Fit(burst);
        burst?.Get<SimpleTweenSequencePlayer>()?.Play(0);
        // With a count of 2, the first break leaves 1 and the taps stay here; the second leaves 0
        // and ends the wait. An empty list ends it early, as no piece is left to tap.
        if (--breakCellCount > 0 && cells.Count > 0)
            return;
        GiveTapsBack();
        selectCell = null;
        onComplete?.Invoke();
    }

    /// <summary>Deals the game anew after a tap.</summary>
    public async Task BoardReset(Action? onComplete, CancellationToken token)
    {
        // Nothing has begun yet, so a cancel has nothing to take back.
        await WaitTapBoard(null, token);
        GameUI.I.Stacker.Get<UIPuzzleBoardPlay>()?.BootBoardResetSkill();
        onComplete?.Invoke();
    }

    async Task ChangeCells(IReadOnlyList<CanvasUIPuzzleCell> changeCells, int targetPieceId, Action? onComplete, CancellationToken token)
    {
        if (changeCells.Count == 0)
        {
            onComplete?.Invoke();
            return;
        }
        foreach (var (index, cell) in changeCells.Index())
        {
            cell.Transform.SetAsLastSibling();
            // Only the first effect gets onComplete, so the end is not reported once per cell. It
            // hangs on that effect and not on the writing of the pieces below.
            effectManager.PlayPieceChangeSkill(cell, index == 0 ? onComplete : null);
        }
        // The old pieces stay in cells and map during this wait; a cancel here leaves them
        // unchanged.
        await Wait.Seconds(Config.ChangePieceTime, token);
        var target = pieces[GetTargetPieceIndex(targetPieceId)];
        foreach (var cell in changeCells)
            ChangePiece(cell, target);
    }

    /// <summary>
    /// Swaps cellsA[i] with cellsB[i], so both lists must be equally long. The targetCells are only
    /// framed, not changed.
    /// </summary>
    async Task PlayExchangeCells(
        IReadOnlyList<CanvasUIPuzzleCell> cells, IReadOnlyList<CanvasUIPuzzleCell> cellsA,
        IReadOnlyList<CanvasUIPuzzleCell> cellsB, IReadOnlyList<BoardPosition> targetCells, Action? onComplete,
        CancellationToken token)
    {
        if (cellsA.Count == 0)
        {
            onComplete?.Invoke();
            return;
        }
        var isOver = false;
        foreach (var (index, (cellA, cellB)) in cellsA.Zip(cellsB).Index())
        {
            cellA.Transform.SetAsLastSibling();
            cellB.Transform.SetAsLastSibling();
            // The first pair speaks for all when it sets isOver. These effects do not get the
            // caller's token, so a cancel does not reach them through it.
            effectManager.PlayPieceExchangeSkill(cellA, cellB, index == 0 ? () => isOver = true : null, CancellationToken.None).Forget();
        }
        // ToArray starts the frames now. Left lazy, they would first be played by the loop that is
        // meant to stop them.
        var frames = GetCellsByPositions(cells, targetCells).Select(static cell => PuzzleEffectManager.PlayShared(
            EffectId.Puzzle_Skill_PieceMassFrame, cell.Transform.Parent!, cell.Transform.Position, isWorld: true)).ToArray();
        await Wait.Until(() => isOver, token);
        foreach (var (cellA, cellB) in cellsA.Zip(cellsB))
            ExchangeCells(cellA, cellB);
        // The fraction is dropped: 1.8 waits 1 second, and 0.8 becomes 0.
        await Wait.Seconds(MathF.Truncate(Config.ExchangeEndWaitTime), token);
        foreach (var frame in frames)
            frame.OrNull()?.Stop();
        onComplete?.Invoke();
    }

    /// <summary>Two pieces slide past each other and have changed places.</summary>
    async Task PlayExchangeCellsAnim(CanvasUIPuzzleCell cellA, CanvasUIPuzzleCell cellB, Action? onComplete)
    {
        cellA.SetEffect(true, board.PieceScale);
        cellB.SetEffect(true, board.PieceScale);
        var (startA, startB) = (cellA.Transform.Position, cellB.Transform.Position);
        await Tweens.FromTo(0f, 1f, Config.AdjacentExchangeTime, share =>
        {
            // Keeps each view between the two places, even if the tween hands over a share outside
            // 0 to 1.
            share = Math.Clamp(share, 0f, 1f);
            cellA.Transform.Position = Vector3.Lerp(startA, startB, share);
            cellB.Transform.Position = Vector3.Lerp(startB, startA, share);
        }).Ease(Ease.OutQuad).EndWith(cellA);
        cellA.SetEffect(false);
        cellB.SetEffect(false);
        (cellA.Transform.Position, cellB.Transform.Position) = (startA, startB);
        // The views are back at their own places by now, because the pieces trade cells and the
        // cells do not move. Had the views stayed swapped, the second exchange would hide the
        // first.
        ExchangeCells(cellA, cellB);
        onComplete?.Invoke();
    }
}
