using Mewkin2.Net;

namespace Mewkin2;

public partial class StoreCustomerControl
{
    /// <summary>Where an order's customer stands; it lasts as long as the field does.</summary>
    public partial class OrderData : IServerData<string>
    {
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
    }
}
