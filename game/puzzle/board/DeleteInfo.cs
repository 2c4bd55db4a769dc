namespace Mewkin2.Puzzle;

/// <summary>What one delete did to the board. Falls count within the columns as they were; the columns move afterwards.</summary>
public sealed class DeleteInfo(int pieceId, BoardPosition[] cells, BoardPosition tapPosition)
{
    public readonly int PieceId = pieceId;
    public readonly BoardPosition[] Cells = cells;
    public readonly BoardPosition TapPosition = tapPosition;
    public readonly List<BoardPosition> MoveFrom = [];
    public readonly List<BoardPosition> MoveTo = [];
    public readonly List<(int From, int To)> MoveX = [];

    public int DeleteCount => Cells.Length;

    public void Move(int fromX, int fromY, int toX, int toY)
    {
        MoveFrom.Add(new(fromX, fromY));
        MoveTo.Add(new(toX, toY));
    }

    public void MoveToX(int from, int to) => MoveX.Add((from, to));
}
