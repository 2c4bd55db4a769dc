namespace Mewkin2.Net;

[Serializable]
public partial class Lottery
{
    public int LotteryId;
    public int LotteryScheduleId;
    public LotteryHandle[] Handles;
    public LotteryRecommendation[] Recommendations;
    public string BannerAssetName;
    public string WebViewUrl;
    public DateTime? StartAt;
    public DateTime? EndAt; // absent: permanent
}

/// <summary>One way to draw.</summary>
[Serializable]
public class LotteryHandle
{
    public int LotteryHandleId;
    public ObjectAmount[] Costs;
    public int DrawCount;
    public int MaxBundleCount; // most uses at once
    public string ButtonText;
}

/// <summary>A featured prize and the Mewkin that shows it.</summary>
[Serializable]
public partial class LotteryRecommendation
{
    public LotteryRecommendationType Type;
    public int ObjectId;
    public int MannequinCharaId;
    public int[] MannequinObjectIds;
    public LotteryAppearanceGroup AppearanceGroup;
    public bool New;
}

public enum LotteryRecommendationType
{
    CharaModel = 1,
    Deco = 2,
}
