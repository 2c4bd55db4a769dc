using Mewkin2.Net;

namespace Mewkin2;

public sealed partial class StoreCustomerControl
{
    /// <summary>Where an order's customer stands; it lasts as long as the field does.</summary>
    public sealed class OrderData : IServerData<string>
    {
        int cachedAreaId;
        public string UserStoreOrderId = "";
        public bool IsOpen = true;
        public int Index = -1; // the place in the line; 0 is at the counter
        public bool IsCreateMewkin;
        public bool IsComplete;
        public bool IsNeedInsertAnim;
        public bool IsNeedNewAnim;
        public int SortOrder;
        public DateTime? StartAt;

        public string GetKey() => UserStoreOrderId;
        public Net.UserStoreOrder? UserStoreOrder => ServerDataManager.I.UserStore.GetOrder(UserStoreOrderId);
        public Net.UserStore? UserStore => ServerDataManager.I.UserStore.GetStoreByUserStoreOrderId(UserStoreOrderId);

        /// <summary>That of its store; -1 when no store has the order any more.</summary>
        public int AreaId => cachedAreaId < 1 ? cachedAreaId = UserStore?.AreaId ?? -1 : cachedAreaId;
    }
}
