/*
 * Describes a puzzle board by its size and the piece at each position. The ForTool classes carry
 * the same layout, with an id for the board and a step number for each position.
 */
namespace Mewkin2.Net;

/// <summary>The board that the server deals.</summary>
[Serializable]
public partial class PuzzleBoard
{
    public int RowNum;
    public int ColumnNum;
    public PuzzlePiecePosition[] PiecePositions;
}

[Serializable]
public class PuzzlePiecePosition
{
    public int XPos;
    public int YPos;
    /// <summary>
    /// Key of a PuzzlePiece record; it names a kind, so several positions can share it.
    /// </summary>
    public int PieceId;
}

[Serializable]
public class PuzzleBoardForTool
{
    public int Id;
    public int RowNum;
    public int ColumnNum;
    public PuzzlePiecePositionForTool[] PiecePositions;
}

[Serializable]
public class PuzzlePiecePositionForTool
{
    public int XPos;
    public int YPos;
    public int PieceId;
    public int StepNumber;
}
