/*
 * Lets a store's staff place be assigned through IAssignSlotData, with its mewkin looked up from
 * UserCharaId at each read.
 */
namespace Mewkin2.Net;

public partial class UserStoreSlot : IAssignSlotData
{
    MewkinLink mewkin;

    public UserStoreSlot() { }

    public UserStoreSlot(UserStore store) => UserStoreId = store.UserStoreId;

    public string? AssignUserCharaId => UserCharaId;
    public int AssignSlotIndex => 0;
    public IPlayerMewkin? Mewkin => mewkin.Get(UserCharaId);

    public void SetUserCharaId(string? userCharaId) => UserCharaId = userCharaId;

    /// <summary>
    /// Slots without a server id equal nothing, not even themselves.
    /// </summary>
    public bool IsEqual(IAssignSlotData? other) =>
        other is UserStoreSlot slot && !string.IsNullOrEmpty(UserStoreSlotId) && UserStoreSlotId == slot.UserStoreSlotId;
}
