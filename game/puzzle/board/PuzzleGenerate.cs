/*
 * Makes the grids of piece ids that a board starts from, indexed by column and then by row. Fill
 * creates each of them: server boards begin empty and get their listed pieces, while dealt boards
 * are filled in a fixed pattern and then mixed by Shuffle, which swaps cells in place.
 * MakeMapRandom draws each cell by itself and needs no mixing.
 */
namespace Mewkin2.Puzzle;

/// <summary>Lays boards out: as the server dealt them, or dealt on the device.</summary>
public static class PuzzleGenerate
{
    public static int[,] Generate(Net.PuzzleBoard board) => MakeMapData(board);

    /// <summary>Null when there is nothing to deal.</summary>
    public static int[,]? Generate(int[] counts, int[] pieceIds, BoardPosition size)
        => Array.Exists(counts, static count => count > 0) ? MakeMap(counts, pieceIds, size) : null;

    /// <summary>A piece that lies beside the board is left out.</summary>
    public static int[,] MakeMapData(Net.PuzzleBoard board)
    {
        var map = MakeEmpty(new(board.ColumnNum, board.RowNum));
        // As uint a negative position becomes huge, so one comparison checks both ends.
        foreach (var piece in board.PiecePositions)
            if ((uint)piece.XPos < (uint)board.ColumnNum && (uint)piece.YPos < (uint)board.RowNum)
                map[piece.XPos, piece.YPos] = piece.PieceId;
        return map;
    }

    /// <summary>
    /// Deals runs of each kind, over and over until the board is full: counts of 2, 0, 1 on six
    /// cells give kinds 0, 0, 2, 0, 0, 2 before the shuffle. At least one count must be above zero
    /// for the search for the next kind to end; Generate checks that first.
    /// </summary>
    public static int[,] MakeMap(int[] counts, int[] pieceIds, BoardPosition size)
    {
        var (kind, placed) = (0, 0);
        return Shuffle(Fill(size, _ =>
        {
            while (counts[kind] <= 0)
                kind = (kind + 1) % counts.Length;
            var piece = pieceIds[kind];
            if (++placed >= counts[kind])
                (kind, placed) = ((kind + 1) % counts.Length, 0);
            return piece;
        }));
    }

    public static int[,] MakeMap(BoardPosition size) => MakeMapEqually(size);
    public static int[,] MakeMapEqually(BoardPosition size) => Shuffle(Fill(size, static index => index % PuzzleConstant.PieceCategory));
    public static int[,] MakeMapRandom(BoardPosition size) => Fill(size, static _ => RandomIndex());
    public static int RandomIndex() => Random.Shared.Next(400) / 100;

    /// <summary>How often the most frequent of the first kinds lies there.</summary>
    public static int GetMax(int[,] map) => Enumerable.Range(0, PuzzleConstant.PieceCategory + 1).Max(map.Count);

    static int[,] MakeEmpty(BoardPosition size) => Fill(size, static _ => PuzzleConstant.InvalidItemId);

    /// <summary>
    /// Asks column by column from the bottom up, and MakeMap's running count relies on that order.
    /// On an 8 by 4 board the cell (2,1) has index 9.
    /// </summary>
    static int[,] Fill(BoardPosition size, Func<int, int> pieceAt)
    {
        var map = new int[size.x, size.y];
        for (var x = 0; x < size.x; x++)
            for (var y = 0; y < size.y; y++)
                map[x, y] = pieceAt(x * size.y + y);
        return map;
    }

    static int[,] Shuffle(int[,] map) => Shuffle(map, 0, map.Columns());

    /// <summary>Each cell of these columns changes places with any other of them.</summary>
    public static int[,] Shuffle(int[,] map, int fromColumn, int toColumn)
    {
        // The end column is left out. Swaps stay within the range, so its number of each kind
        // doesn't change.
        for (var x = fromColumn; x < toColumn; x++)
            for (var y = 0; y < map.Rows(); y++)
            {
                var (otherX, otherY) = (Random.Shared.Next(fromColumn, toColumn), Random.Shared.Next(map.Rows()));
                (map[x, y], map[otherX, otherY]) = (map[otherX, otherY], map[x, y]);
            }
        return map;
    }
}
