namespace Mewkin2.Net;

public partial class PuzzleBoard
{
    /// <summary>The kinds on the board, in the order in which they first appear.</summary>
    public int[] GetPieceIds() => PiecePositions.Select(position => position.PieceId).Distinct().ToArray();

    public PuzzlePiece[] GetPieces() =>
        GetPieceIds().Select(id => ServerDataManager.I.PuzzlePiece.Get(id)).OfType<PuzzlePiece>().ToArray();
}
