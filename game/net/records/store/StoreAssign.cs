/*
 * Sends store slots and brings back stores; either array may be null.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class StoreAssignRequest
{
    public UserStoreSlot[]? UserStoreSlots;
}

[Serializable]
public partial class StoreAssignResponse : AppResponse
{
    public UserStore[]? UserStores;
}
