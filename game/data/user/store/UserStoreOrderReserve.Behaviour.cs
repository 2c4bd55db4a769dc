/*
 * Tells whether a reserve's customer is already arriving, and finds its mewkin by the reserve's
 * id.
 */
namespace Mewkin2.Net;

public partial class UserStoreOrderReserve : IStoreOrderData
{
    /// <summary>The customer's arrival is on its way.</summary>
    public bool IsOpening { get; private set; }

    public IStoreCustomerMewkin? Mewkin
    {
        // A dead or missing mewkin is looked up again at the next read.
        get => field.IsAlive() ? field : field = ServiceLocator<IStoreCustomers>.Instance?.GetMewkin(UserStoreOrderReserveId);
        set;
    }

    public string GetUserStoreOrderId() => UserStoreOrderReserveId;

    public void PrepareOpen() => IsOpening = true;
}
