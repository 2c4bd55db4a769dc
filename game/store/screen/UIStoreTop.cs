using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The inside of the store, where the player serves its customers.</summary>
public sealed partial class UIStoreTop : AppStackableUIBase<UIStoreTop.Param>
{
    public class Param : AppUIStackerDefaultParam
    {
        public int StoreId;

        /// <summary>The store is one of several on a list.</summary>
        public bool IsFromList;

        public Param() => changeBGSibling = true;
    }

    public const string AssetPath = "UI/Store/StoreTop";

    UserStoreOrder? storeOrderData;
    StoreControl storeControl = null!;

    public UserStoreOrder? StoreOrderData => storeOrderData;
    public StoreControl? StoreControl => storeControl.OrNull();
    public void Welcome(StoreCustomerMewkin customer) { }
    public void ChangeStoreOrder(UserStoreOrder? order) => storeOrderData = order;
    public void OnPushCustomer(int index) { }
    public Task ShowInfo(string id) => Task.CompletedTask;
    public void ShowBalloon(int index) { }
    public void HideBalloon(string id) { }
}
