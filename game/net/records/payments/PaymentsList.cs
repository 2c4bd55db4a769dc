/*
 * Lists the products sold for real money, which is why their price is kept apart from premium
 * currency amounts.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PaymentsListRequest;

[Serializable]
public partial class PaymentsListResponse : AppResponse
{
    public IapProduct[]? IapProducts;
}

/// <summary>Star rubies for money.</summary>
[Serializable]
public class IapProduct
{
    public string ProductName;
    public uint Price; // in yen
    public string Description;
    public string AssetName;
}
