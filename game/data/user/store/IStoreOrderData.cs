namespace Mewkin2.Net;

/// <summary>An order of a customer who is in the store or still to come.</summary>
public interface IStoreOrderData
{
    string GetUserStoreOrderId();
    IStoreCustomerMewkin? Mewkin { get; set; }
}
