using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// What stands on the pages.
public sealed partial class UILevelUp
{
    /// <summary>More than these wouldn't fit; the player has the others all the same.</summary>
    const int DefaultMaxReward = 8;

    /// <summary>From so many on they take two lines, and are smaller.</summary>
    const int TwoLines = 5;

    public Label title = null!;
    public GridLayout rewardItemGridLayoutGroup = null!;
    public UILevelUpReward rewardTemplate = null!;
    public float oneLineItemScale = 1f, twoLineItemScale = 0.8f;

    // The second page: a thing of the island, how many more there are, or both.
    public Label popup2Message = null!;
    public UIThumbnailBase popup2Thumbnail = null!;
    public Label popup2Count = null!;

    readonly List<UILevelUpReward> thumbnails = [];

    static ServerDataManager Data => ServerDataManager.I;

    void SetupPopup1()
    {
        var news = param.levelUpData;
        (title.Text, levelText.Text) = (news.TopMessage ?? "", $"{param.level - 1}");
        var rewards = GetUnlocks(news).Concat(news.Reward ?? []).Take(DefaultMaxReward).ToArray();
        var scale = rewards.Length < TwoLines ? oneLineItemScale : twoLineItemScale;
        rewardItemGridLayoutGroup.CellSize *= scale;
        foreach (var reward in rewards)
        {
            var thumbnail = rewardTemplate.Owner.Copy(rewardItemGridLayoutGroup.Transform).Get<UILevelUpReward>()!;
            thumbnail.Owner.SetActive(true);
            thumbnail.Setup(reward, scale);
            thumbnails.Add(thumbnail);
        }
    }

    /// <summary>What can be bought or brought home from now on looks like a gift, without an amount.</summary>
    static IEnumerable<Reward> GetUnlocks(UserLevelUpPopup news)
    {
        foreach (var item in news.OpenShopItems ?? [])
            yield return new Reward { Type = (ItemCategory)item.ItemCategory, Id = item.ContentId };
        foreach (var id in news.OpenShippingRewardIds ?? [])
            if (Data.ShippingReward.Get(id) is { } shipment)
                yield return new Reward { Type = shipment.Reward.Type, Id = shipment.Reward.Id };
    }

    bool SetupPopup2()
    {
        var news = param.levelUpData;
        popup2Thumbnail.Owner.SetActive(false);
        popup2Count.Text = "";
        if (news.RepairableMessage is { Length: > 0 } repairable)
        {
            popup2Message.Text = repairable;
            if (news.RepairableFixedAreaFacilityIds is [var id, ..])
                Data.FixedAreaFacility.Get(id)?.LoadIcon(ShowPopup2Icon);
            return true;
        }
        if (news is { AddMaxOrderCountMessage: { Length: > 0 } customers, AddMaxOrderCount: > 0 })
        {
            (popup2Message.Text, popup2Count.Text) = (customers, $"+{news.AddMaxOrderCount}");
            return true;
        }
        if (news.OpenFishingLevelMessage is not { Length: > 0 } fishing)
            return false;
        popup2Message.Text = fishing;
        return true;
    }

    void ShowPopup2Icon(Sprite? icon)
    {
        popup2Thumbnail.Owner.SetActive(icon is not null);
        popup2Thumbnail.SetIcon(icon);
    }

    bool SetupPopup3()
    {
        infoMessage.Text = param.levelUpData.PuzzleCoinBonusMessage ?? "";
        return infoMessage.Text != "";
    }
}
