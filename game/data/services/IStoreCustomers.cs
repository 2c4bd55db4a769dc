namespace Mewkin2;

/// <summary>The customers of the store on the field, and what only this client knows of their orders.</summary>
public interface IStoreCustomers
{
    int OrderDatasCount { get; }
    StoreCustomerControl.OrderData? GetData(string userStoreOrderId);

    /// <summary>Does nothing when the order has its data.</summary>
    void CreateData(string userStoreOrderId);

    void SaveData(StoreCustomerControl.OrderData data);
    void Remove(string userStoreOrderId);

    /// <summary>Looks anew which customers are still to come.</summary>
    void ReloadUnOpenOrders();

    /// <summary>The store takes as many orders as the player's level allows.</summary>
    void ReloadMaxOrderCount();

    IStoreCustomerMewkin? GetMewkin(string userStoreOrderId);
}

public interface IStoreCustomerMewkin
{
    string UserStoreOrderId { get; }
}
