/*
 * Plays what follows a deletion: pieces fall within their columns, then whole columns slide
 * sideways. FallAnimation takes both kinds of moves from DeleteInfo, and Go gives a view its new
 * Position at once while a Running counter tells when the pictures have caught up. Taps are let in
 * before the slides end, because the positions are already final by then.
 */
namespace Mewkin2.Puzzle;

// What lay above comes down, and what stood beside moves up.
public sealed partial class CanvasUIPuzzleCellManager
{
    float _fallDuration, _slideDuration, _fallWaitTime;

    async Task FallAnimation(DeleteInfo info, CancellationToken token)
    {
        await Wait.Seconds(_fallWaitTime, token);
        var falls = new Running();
        var (column, delay) = (-1, 0f);
        // Views are looked up by Position, which Go changes at once, so lower moves of a column
        // must come first or two views would share a place.
        for (var i = 0; i < info.MoveFrom.Count; i++)
        {
            var (from, to) = (info.MoveFrom[i], info.MoveTo[i]);
            if (GetCell(from) is not { } cell)
                continue;
            if (from.x != column)
                (column, delay) = (from.x, UIManager.I.IsAutoPlay ? 0f : Random.Shared.NextSingle() * Data.PuzzleConfig.FallRandomDelay);
            Go(cell, to, delay, _fallDuration, CellAnim.Fall, falls);
        }
        await Land(info, token);
        if (!UIManager.I.IsAutoPlay)
            await Wait.Until(() => falls.Count == 0, token);
        var slides = new Running();
        // Order matters here too: 3 to 2, then 4 to 3 moves each column once, but the other way
        // round column 4 would be carried on to 2.
        foreach (var (index, (from, to)) in info.MoveX.Index())
            foreach (var cell in _cells)
                if (cell.Position.x == from)
                    Go(cell, new(to, cell.Position.y), Data.PuzzleConfig.SlideDelay * index, _slideDuration, CellAnim.Slide, slides);
        if (Board.IsFinish)
            Header.ReloadButtonDisabled();
        else
        {
            // Whoever is quick taps while the columns still move.
            PieceDeleteTapBlock(false);
            _isClickBlock = false;
        }
        await Wait.Until(() => slides.Count == 0, token);
    }

    sealed class Running
    {
        public int Count;
    }

    /// <summary>The view belongs to its new place at once; its picture follows.</summary>
    void Go(CanvasUIPuzzleCell cell, BoardPosition to, float delay, float duration, CellAnim motion, Running running)
    {
        cell.Move(to);
        cell.Owner.Name = $"{to}";
        running.Count++;
        cell.Travel(CellPosition(to), delay, duration, () => cell.PlayTween(motion), () => running.Count--);
    }

    /// <summary>What a column falls onto gives way a little.</summary>
    async Task Land(DeleteInfo info, CancellationToken token)
    {
        var hasWaited = false;
        // Targets (2,3) and (2,4) leave (2,3) as the lowest, so the view at (2,2) gives way; row 0
        // has nothing beneath it.
        foreach (var lowest in info.MoveTo.GroupBy(static to => to.x).Select(static column => column.MinBy(static to => to.y)))
        {
            if (lowest.y < 1)
                continue;
            if (!hasWaited)
                await Wait.Seconds(Data.PuzzleConfig.BoundWaitTime, token);
            hasWaited = true;
            GetCell(lowest + BoardPosition.Down)?.PlayTween(CellAnim.Stepped);
        }
    }
}
