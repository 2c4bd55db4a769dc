using Mewkin2.Net;

namespace Mewkin2;

// Whoever comes to the store.
public sealed partial class CharaManager
{
    /// <summary>By the templates of their looks.</summary>
    [field: NotSaved] internal SceneObjectPool<string, StoreCustomerMewkin> Customers => field ??= new(CachedTransform);

    static string GetCustomerPath(int areaId, int skinId) => $"{GetNpcPath(NPCID.STORE_CUSTOMER)}_{areaId:D4}_{skinId:D2}";

    public async Task<StoreCustomerMewkin> CreateStoreCustomerMewkin(UserStoreOrder order, CancellationToken cancellationToken = default)
    {
        var path = order.IsVip ? GetNpcPath(NPCID.STORE_CUSTOMER_VIP) : GetCustomerPath(CurrentAreaId, order.SkinId);
        var template = await LoadOr<Template>(path, null);
        cancellationToken.ThrowIfCancellationRequested();
        var customer = Customers.RentOrPool(path, (template ?? Resource!.MewkinBaseTemplate).Root)!;
        customer.SetUp(null);
        customer.SetupStoreCustomer(order.UserStoreOrderId);
        customer.Hidden();
        customer.Owner.Name = "StoreCustomer_" + order.UserStoreOrderId[..Math.Min(4, order.UserStoreOrderId.Length)];
        Add(customer);
        return customer;
    }
}
