namespace Mewkin2.Net;

[Serializable]
public partial class PremiumShopBuyRequest
{
    public int PremiumShopPackageId;
    public int Amount;

    /// <summary>The premium currency that the player holds, not the price.</summary>
    public int GoldAmount;
}

[Serializable]
public partial class PremiumShopBuyResponse : AppResponse
{
    public PremiumShopPackage[]? PremiumShopPackages;
}
