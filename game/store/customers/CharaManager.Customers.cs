using Mewkin2.Net;

namespace Mewkin2;

// Whoever comes to the store.
public sealed partial class CharaManager
{
    static string GetCustomerPath(int areaId, int skinId) => $"{GetNpcPath(NPCID.STORE_CUSTOMER)}_{areaId:D4}_{skinId:D2}";

    public async Task<StoreCustomerMewkin> CreateStoreCustomerMewkin(UserStoreOrder order, CancellationToken cancellationToken = default)
    {
        var path = order.IsVip ? GetNpcPath(NPCID.STORE_CUSTOMER_VIP) : GetCustomerPath(CurrentAreaId, order.SkinId);
        var template = await LoadOr<Template>(path, null);
        cancellationToken.ThrowIfCancellationRequested();
        var customer = template?.Instantiate<StoreCustomerMewkin>(CachedTransform) ?? Assemble<StoreCustomerMewkin>("");
        customer.SetUp(null);
        customer.userStoreOrderId = order.UserStoreOrderId;
        customer.Hidden();
        customer.Owner.Name = "StoreCustomer_" + order.UserStoreOrderId[..Math.Min(4, order.UserStoreOrderId.Length)];
        Add(customer);
        return customer;
    }
}
