/*
 * Offers the choices that the skills build on: by kind, by group, by distance, or at random.
 * IsSolo asks the board for a cell's group, and most of the other choices rest on it or on
 * GetPieces. Nothing here changes the board; the methods only return cells, positions or indices
 * for the caller to act on.
 */
namespace Mewkin2.Puzzle;

// Which pieces an item chooses. Those that stand alone go first, so that groups stay.
public sealed partial class PuzzleSkill
{
    /// <summary>
    /// Returns distinct numbers in rising order, with min included and max left out. Asking for 5
    /// between 0 and 3 gives 0, 1, 2, because the count is cut to the size of the range; an empty
    /// range gives an empty array.
    /// </summary>
    static int[] GetRandomIds(int num, int min, int max)
    {
        var drawn = new SortedSet<int>();
        while (drawn.Count < Math.Min(num, max - min))
            drawn.Add(Random.Shared.Next(min, max));
        return [.. drawn];
    }

    bool IsSolo(CanvasUIPuzzleCell cell) => board.GetConnectCells(cell).Count <= 1;

    static CanvasUIPuzzleCell[] GetPieces(IEnumerable<CanvasUIPuzzleCell> cells, int targetPieceId)
        => [.. cells.Where(cell => cell.Piece.PuzzlePieceId == targetPieceId)];
    CanvasUIPuzzleCell[] GetSoloPieces(IEnumerable<CanvasUIPuzzleCell> cells, int targetPieceId)
        => [.. GetPieces(cells, targetPieceId).Where(IsSolo)];
    CanvasUIPuzzleCell[] GetConnectPieces(IEnumerable<CanvasUIPuzzleCell> cells, int targetPieceId)
        => [.. GetPieces(cells, targetPieceId).Where(cell => !IsSolo(cell))];

    /// <summary>
    /// Draws indices rather than cells, so no cell comes twice, and returns all joined cells when
    /// there are fewer than randomCount.
    /// </summary>
    CanvasUIPuzzleCell[] GetRandomConnectPieces(IEnumerable<CanvasUIPuzzleCell> cells, int targetPieceId, int randomCount)
    {
        var joined = GetConnectPieces(cells, targetPieceId);
        return [.. GetRandomIds(randomCount, 0, joined.Length).Select(index => joined[index])];
    }

    /// <summary>
    /// FindIndex gives -1 for an unknown id, which becomes 0, so the result can't tell "first" from
    /// "not found".
    /// </summary>
    int GetTargetPieceIndex(int targetPieceId) => Math.Max(0, Array.FindIndex(pieces, piece => piece.PuzzlePieceId == targetPieceId));

    /// <summary>One piece of each kind in turn, until there are enough; at least one.</summary>
    List<CanvasUIPuzzleCell> GetChangeCells(IEnumerable<CanvasUIPuzzleCell> cells, IEnumerable<int> changePieceIds, int changeCount)
    {
        var (rest, ids, chosen) = (cells.ToList(), changePieceIds.ToList(), new List<CanvasUIPuzzleCell>());
        // With kinds 1 and 2 and a count of 3 the turns go 1, 2, 1. The inner loop walks over a
        // copy, because kinds that have run out are removed from ids on the way; once none is
        // left, fewer cells than asked for are returned.
        while (ids.Count > 0)
            foreach (var id in ids.ToArray())
            {
                var candidates = GetSoloPieces(rest, id) is { Length: > 0 } solo ? solo : GetConnectPieces(rest, id);
                if (candidates.Length == 0)
                {
                    ids.Remove(id);
                    continue;
                }
                var cell = candidates[Random.Shared.Next(candidates.Length)];
                // Taken out of rest so that no later turn can choose the same cell.
                rest.Remove(cell);
                chosen.Add(cell);
                // Checked after adding, which is why a count of 0 still yields one cell.
                if (chosen.Count >= changeCount)
                    return chosen;
            }
        return chosen;
    }

    /// <summary>The largest group; empty on a board without any of the pieces.</summary>
    List<BoardPosition> GetMostCombine(IEnumerable<CanvasUIPuzzleCell> cells)
        => cells.Where(cell => Array.Exists(pieces, piece => piece.PuzzlePieceId == cell.Piece.PuzzlePieceId))
            .Select(board.GetConnectCells).MaxBy(static group => group.Count)
            ?? [];

    /// <summary>
    /// Averages local positions. Without targets the sum is zero and is divided by 1, so the result
    /// is the zero vector and not NaN.
    /// </summary>
    static Vector2 GetCellsCenterPos(IReadOnlyList<CanvasUIPuzzleCell> cells, IReadOnlyList<BoardPosition> targetCells)
        => GetCellsByPositions(cells, targetCells).Aggregate(Vector2.Zero, static (sum, cell) => sum + PlaceOf(cell))
            / Math.Max(1, targetCells.Count);

    static Vector2 PlaceOf(CanvasUIPuzzleCell cell) => new(cell.Transform.LocalPosition.X, cell.Transform.LocalPosition.Y);

    /// <summary>
    /// Cells that stand alone come first, since false sorts before true; within each half the
    /// farthest from targetPos leads. Cells of targetCells are left out, and fewer than selectCount
    /// may come back.
    /// </summary>
    List<CanvasUIPuzzleCell> GetFarSameCells(
        IEnumerable<CanvasUIPuzzleCell> cells, IReadOnlyList<BoardPosition> targetCells, Vector2 targetPos, int pieceId,
        int selectCount)
        => [.. GetPieces(cells, pieceId)
            .Where(cell => !targetCells.Contains(cell.Position))
            .OrderBy(cell => !IsSolo(cell))
            .ThenByDescending(cell => Vector2.Distance(PlaceOf(cell), targetPos))
            .Take(selectCount)];

    /// <summary>
    /// The counterpart for other kinds: nearest first, without regard to groups.
    /// </summary>
    static List<CanvasUIPuzzleCell> GetNearOtherCells(
        IEnumerable<CanvasUIPuzzleCell> cells, Vector2 targetPos, int pieceId, int selectCount)
        => [.. cells.Where(cell => cell.Piece.PuzzlePieceId != pieceId)
            .OrderBy(cell => Vector2.Distance(PlaceOf(cell), targetPos)).Take(selectCount)];

    /// <summary>
    /// Keeps the order of targetCells. A position without a cell gives null, which OfType drops.
    /// </summary>
    static CanvasUIPuzzleCell[] GetCellsByPositions(IReadOnlyList<CanvasUIPuzzleCell> cells, IReadOnlyList<BoardPosition> targetCells)
        => [.. targetCells.Select(at => cells.FirstOrDefault(cell => cell.Position == at)).OfType<CanvasUIPuzzleCell>()];
}
