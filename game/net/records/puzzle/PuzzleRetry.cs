namespace Mewkin2.Net;

[Serializable]
public partial class PuzzleRetryRequest
{
    public string UserPuzzleId;

    /// <summary>No free retry is left.</summary>
    public bool UseRuby;

    /// <summary>The premium currency that the player holds.</summary>
    public int BeforeAmount;
}

[Serializable]
public partial class PuzzleRetryResponse : AppResponse
{
    public PuzzleBoard PuzzleBoard;
    public int RemainRetry;
}
