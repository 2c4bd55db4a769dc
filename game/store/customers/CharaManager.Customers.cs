/*
 * Makes a store customer for an order. The path, chosen by VIP or by area and skin, names both the
 * template to load and the pool entry to rent from; the customer is then tied to the order, hidden
 * and added to the manager.
 */
using Mewkin2.Net;

namespace Mewkin2;

// Whoever comes to the store.
public sealed partial class CharaManager
{
    /// <summary>
    /// Area 2 with skin 3 ends in _0002_03.
    /// </summary>
    const string Path_CustomerMewkin = "chara/chr_2{0:D4}_{1:D4}_{2:D2}";

    /// <summary>By the templates of their looks.</summary>
    [field: NotSaved] internal SceneObjectPool<string, StoreCustomerMewkin> Customers => field ??= new(CachedTransform);

    static string GetCustomerPath(int areaId, int skinId) => string.Format(Path_CustomerMewkin, NPCID.STORE_CUSTOMER, areaId, skinId);

    public async Task<StoreCustomerMewkin> CreateStoreCustomerMewkin(UserStoreOrder order, CancellationToken cancellationToken = default)
    {
        var path = order.IsVip ? GetNpcPath(NPCID.STORE_CUSTOMER_VIP) : GetCustomerPath(CurrentAreaId, order.SkinId);
        var template = await LoadOr<Template>(path, null);
        // Checked before renting, so a cancelled call takes nobody from the pool.
        cancellationToken.ThrowIfCancellationRequested();
        var customer = Customers.RentOrPool(path, (template ?? Resource!.MewkinBaseTemplate).Root)!;
        customer.SetUp(null);
        customer.SetupStoreCustomer(order.UserStoreOrderId);
        customer.Hidden();
        // The Min keeps an id shorter than four characters from throwing.
        customer.Owner.Name = "StoreCustomer_" + order.UserStoreOrderId[..Math.Min(4, order.UserStoreOrderId.Length)];
        Add(customer);
        return customer;
    }
}
