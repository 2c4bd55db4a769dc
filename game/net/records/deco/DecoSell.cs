/*
 * Sells decorations in bulk, so one request can cover several kinds, each with its own amount.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class DecoSellRequest
{
    public DecoSale[] Sales;
}

/// <summary>So many of one decoration.</summary>
[Serializable]
public class DecoSale
{
    public string UserDecoId;
    public int Amount;
}

[Serializable]
public partial class DecoSellResponse : AppResponse;
