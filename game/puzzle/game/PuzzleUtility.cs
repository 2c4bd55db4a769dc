namespace Mewkin2.Puzzle;

public static class PuzzleUtility
{
    /// <summary>What a group of this size is worth; nothing while no board is open.</summary>
    public static int CalcScore(int count, int pieceId)
        => UIManager.BoardView is { } view
            ? PuzzleRules.Score(count, view.MainPiece.IsMain(pieceId) ? Data.PuzzleConfig.ScoreMainPieceCoeff : 1)
            : 0;

    /// <summary>Which view stands where: -1 on empty cells, 0 where a piece has none.</summary>
    public static int[,] CreatePieceUniqueIds(IReadOnlyList<CanvasUIPuzzleCell> cells, int[,] map)
    {
        var ids = new int[map.Columns(), map.Rows()];
        for (var x = 0; x < map.Columns(); x++)
            for (var y = 0; y < map.Rows(); y++)
                ids[x, y] = map[x, y] == PuzzleConstant.InvalidItemId ? -1 : 0;
        foreach (var cell in cells)
            if (map.Holds(cell.Position, cell.Piece.PuzzlePieceId))
                ids[cell.Position.x, cell.Position.y] = cell.UniqueId;
        return ids;
    }
}
