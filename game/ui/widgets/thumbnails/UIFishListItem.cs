using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A fish that can be caught, with how many the player has of it.</summary>
public sealed class UIFishListItem : Component
{
    public enum UIType
    {
        CaughtFish = 0,
        Nothing = 1,
        Silhouette = 2,
    }

    /// <summary>One look of the entry.</summary>
    [Serializable]
    public sealed class UIInfo
    {
        public UIType Type;
        public SceneObject Root = null!;
        public UIThumbnailBase? Thumbnail;
        public SceneObject? itemAmount;

        public UIItemAmount? ItemAmount => itemAmount?.Get<UIItemAmount>();
    }

    public sealed class Data
    {
        public int ItemId { get; set; }
        public int Amount { get; set; }
        public bool IsObtained { get; set; }

        /// <summary>Whether a fish that was never caught keeps its name to itself; none leaves it as it is.</summary>
        public bool? NeedUnknown { get; set; }

        /// <summary>What a lure catches. Of a fish that it has never caught there is nothing to count.</summary>
        public static Data Of(LureReward fish, UserLure? lure, bool? needUnknown = null)
        {
            var isObtained = lure?.ObtainedLureRewardIds?.Contains(fish.LureRewardId) == true;
            return new Data
            {
                ItemId = fish.Reward.Id,
                IsObtained = isObtained,
                Amount = isObtained ? ServerDataManager.I.UserItem.Get(fish.Reward.Id)?.Amount ?? 0 : 0,
                NeedUnknown = needUnknown,
            };
        }
    }

    public List<UIInfo> uiInfoList = [];
    public UIStoreBadge? storeBadge;

    public void Init(Data data)
    {
        var wanted = data.Amount >= 1 ? UIType.CaughtFish : UIType.Nothing;
        foreach (var look in uiInfoList)
            look.Root.SetActive(false);
        if (uiInfoList.Find(look => look.Type == wanted) is not { } chosen)
            return;
        chosen.Root.SetActive(true);
        chosen.Thumbnail?.SetIconByItemID(data.ItemId);
        chosen.ItemAmount?.UpdateData(data.Amount, 0, 0f);
        if (data.NeedUnknown is { } isUnknown && chosen.Thumbnail?.Get<UIItemInfoAttach>() is { } info)
            info.needUnknown = isUnknown;
        storeBadge?.Setup(data.ItemId);
    }
}
