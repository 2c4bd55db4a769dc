using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Lures. Each also exists as an item, so that inventories can hold it.</summary>
public class LureData : ServerDataModel<Lure, int>
{
    protected override void OnSaveItem(Lure lure)
    {
        var items = ServerDataManager.I.Item;
        lure.Item = items.Get(lure.LureId);
        if (lure.Item is not null)
            return;
        lure.Item = new Item
        {
            ItemId = lure.LureId,
            AreaId = lure.AreaId,
            AssetPrefixId = lure.AssetPrefixId,
            Name = lure.Name,
            Description = lure.Description,
            ItemType = (int)ItemType.Lure,
        };
        items.Save(lure.Item, single: true);
    }

    /// <summary>Those that the player has had, and then those that the player's level allows to hear of.</summary>
    public List<(Lure Lure, UserLure? Own)> GetKnown()
    {
        var own = ServerDataManager.I.UserLure;
        return
        [
            .. own.GetAllByList().OrderBy(static lure => lure.LureId).Where(lure => ContainsKey(lure.LureId))
                .Select(lure => (Get(lure.LureId)!, (UserLure?)lure)),
            .. GetAllByList().Where(lure => !own.ContainsKey(lure.LureId) && !string.IsNullOrEmpty(lure.HintText)
                && lure.OpenUserLevel <= PlayerArea.Level).Select(static lure => (lure, (UserLure?)null)),
        ];
    }

    /// <summary>The lures that can bring the item: one entry for each catch, none where its lure is missing.</summary>
    public List<Lure?> GetListByItemId(int itemId) => ServerDataManager.I.LureReward.GetAllByList()
        .Where(reward => reward.Reward.Id == itemId)
        .Select(reward => Get(reward.LureId))
        .ToList();
}
