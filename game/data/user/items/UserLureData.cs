using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Lures also lie in the inventory, as items of the same id.</summary>
public class UserLureData : ServerDataModel<UserLure, int>
{
    public bool IsObtainedByLure(int lureRewardId) => Find(lure => lure.ObtainedLureRewardIds?.Contains(lureRewardId) == true) is not null;

    protected override void OnSaveItem(UserLure lure) =>
        ServerDataManager.I.UserItem.Save(new UserItem { ItemId = lure.LureId, Amount = lure.Amount }, single: true);
}
