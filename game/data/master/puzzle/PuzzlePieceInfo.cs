namespace Mewkin2.Net;

/// <summary>So many pieces of one kind.</summary>
[Serializable]
public class PuzzlePieceInfo
{
    public PuzzlePiece PuzzlePiece;
    public int Count;

    public PuzzlePieceInfo() { }

    public PuzzlePieceInfo(int pieceId, PuzzlePieceType pieceType, int itemId, int count)
    {
        PuzzlePiece = new PuzzlePiece { PuzzlePieceId = pieceId, PuzzlePieceType = pieceType, RewardId = itemId };
        Count = count;
    }
}

/// <summary>The pieces that a skill turns into others.</summary>
[Serializable]
public class PuzzlePieceConversion
{
    public PuzzlePieceInfo[] ConversionTargetPieces;
    public int AfterConversionPuzzlePieceId;

    public int TargetPieceCount => ConversionTargetPieces?.Sum(piece => piece.Count) ?? 0;
}
