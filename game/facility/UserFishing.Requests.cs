/*
 * Sends one entry for each slot with just its SpotNo set, naming no Mewkin; without assignments
 * the list is empty.
 */
namespace Mewkin2.Net;

public partial class UserFishing
{
    public async Task RequestEmptySlotAllApi()
    {
        var places = Array.ConvertAll(UserCharaAssignment ?? [], slot => new FishingAssign { SpotNo = slot.SlotIndex });
        var api = new FishingAssignApi { Param = { UserFishingId = UserFishingId, FishingAssign = places } };
        await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
    }
}
