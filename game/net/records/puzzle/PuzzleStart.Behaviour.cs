namespace Mewkin2.Net;

public partial class PuzzleStartResponse
{
    const int EmptyCell = -1;

    /// <summary>The ticket that the game is played with.</summary>
    public PuzzlePass? PuzzlePass => field ??= ServerDataManager.I.PuzzlePass.Get(PuzzlePassId);

    /// <summary>Links the pieces of the reward table; the ticket adds nothing.</summary>
    public void SetupPieceRewardInfo(PuzzlePass? pass)
    {
        foreach (var info in PuzzlePieceRewardInfo ?? [])
            info.Piece = ServerDataManager.I.PuzzlePiece.Get(info.PuzzlePieceId);
    }

    /// <summary>Lays the board out anew from a flat map of piece ids, row by row.</summary>
    public void SetupBoardData(List<int>? mapData)
    {
        if (mapData is not { Count: > 0 })
            return;
        var positions = new List<PuzzlePiecePosition>();
        for (var x = 0; x < PuzzleBoard.ColumnNum; x++)
            for (var y = 0; y < PuzzleBoard.RowNum; y++)
                if (mapData[x * PuzzleBoard.RowNum + y] is not EmptyCell and var pieceId)
                    positions.Add(new PuzzlePiecePosition { XPos = x, YPos = y, PieceId = pieceId });
        PuzzleBoard.PiecePositions = [.. positions];
    }

    /// <summary>Deals the problem once more.</summary>
    public void RetryProblem(PuzzleRetryResponse response)
    {
        PuzzleBoard = response.PuzzleBoard;
        ForProblem!.RetryCount = response.RemainRetry;
        ForProblem.CurrentRetryCount++;
    }
}
