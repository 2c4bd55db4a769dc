namespace Mewkin2.Net;

public partial class Lottery
{
    public bool IsPermanent => EndAt is null;

    public TimeSpan LimitTime => EndAt is { } end ? ServerDataManager.I.Time.GetRemainingTime(end) : TimeSpan.MaxValue;

    /// <summary>The page that tells the odds.</summary>
    public string OfferRateUrl => $"lottery/odds/{LotteryId}";

    public string BannerPath => $"banner/lottery/{BannerAssetName?.ToLowerInvariant()}";
}

public partial class LotteryRecommendation
{
    public const string MoviePathFormat = "chara/mov_chr_1{0:D7}_cos";

    public string GetMoviePath() => string.Format(MoviePathFormat, ObjectId);
}

public partial class LotteryItem
{
    /// <summary>Mewkins can play with it, or move in a way of their own when they wear it.</summary>
    public bool HasMotion => Content?.ObjectType switch
    {
        ItemCategory.Deco => ServerDataManager.I.Deco.Get(Content.ObjectId)?.HasMotion ?? false,
        ItemCategory.CharaModel => ServerDataManager.I.CharaModel.Get(Content.ObjectId)?.IsMotionModel ?? false,
        _ => false,
    };
}
