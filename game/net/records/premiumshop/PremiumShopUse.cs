/*
 * Uses a package, one per request as no amount is sent, and returns packages afresh.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PremiumShopUseRequest
{
    public int PremiumShopPackageId;
}

[Serializable]
public partial class PremiumShopUseResponse : AppResponse
{
    public PremiumShopPackage[]? PremiumShopPackages;
}
