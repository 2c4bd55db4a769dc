/*
 * Holds the prizes of a lottery and the groups that give them their look. Both group classes build
 * their ball icon path from AssetName with one shared format.
 */
namespace Mewkin2.Net;

/// <summary>A prize.</summary>
[Serializable]
public partial class LotteryItem
{
    public int LotteryItemId;
    public int LotteryAppearanceGroupId;
    public ObjectAmount Content;
    public bool New;
}

/// <summary>The look of a group of prizes.</summary>
[Serializable]
public class LotteryAppearanceGroup
{
    public const string BallIconPath = "ui/lottery/ui_lottery_ball{0}";

    public int LotteryAppearanceGroupId;
    public string AssetName;

    /// <summary>
    /// The lowering comes after the formatting and so covers the name too: Gold gives
    /// ui/lottery/ui_lottery_ballgold.
    /// </summary>
    public string GetBallIconPath() => string.Format(BallIconPath, AssetName).ToLowerInvariant();
}

[Serializable]
public class LotteryItemGroup
{
    public const string BallIconPath = LotteryAppearanceGroup.BallIconPath;

    public int LotteryItemGroupId;
    public string AssetName;

    public string GetBallIconPath() => string.Format(BallIconPath, AssetName).ToLowerInvariant();
}
