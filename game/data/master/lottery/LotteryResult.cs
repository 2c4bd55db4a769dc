namespace Mewkin2.Net;

/// <summary>The prizes of a draw, in order.</summary>
[Serializable]
public class LotteryResult
{
    public LotteryResultItem[] Items;
}

[Serializable]
public class LotteryResultItem
{
    public LotteryAppearanceGroup AppearanceGroup;
    public LotteryItem Item;
}

/// <summary>How a draw is staged.</summary>
[Serializable]
public class LotteryPerformance
{
    public string[] PromotionAssetNames;
    public LotteryBallPerformance[] BallPerformances;
    public string ResultAssetName;
}

[Serializable]
public class LotteryBallPerformance
{
    public string AssetName;
}
