using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A prize as a picture in a frame.</summary>
public sealed class UILotteryItems : Component
{
    public UIThumbnailReward thumbnailReward = null!;

    public Reward? Reward { get; private set; }

    public void Setup(int id, ItemCategory type) => thumbnailReward.Setup(Reward = new Reward(type, id, 1));

    /// <summary>With how many there are, where it isn't one.</summary>
    public static string NameOf(ObjectAmount prize)
        => Grantable.GetName(prize.ObjectType, prize.ObjectId) + (prize.Amount > 1 ? $" ×{prize.Amount}" : "");
}
