namespace Mewkin2.Net;

[Serializable]
public partial class LotteryDrawRequest
{
    public int LotteryHandleId;

    /// <summary>How many draws at once.</summary>
    public int BundleCount;

    /// <summary>What the player held, before the draw, of the thing that pays for it.</summary>
    public int BeforeAmount;

    /// <summary>From the player's lottery attribute.</summary>
    public string? Token;
}

[Serializable]
public partial class LotteryDrawResponse : AppResponse
{
    public LotteryPerformance? Performance;
    public LotteryResult? Result;
}
