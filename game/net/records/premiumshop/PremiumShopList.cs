/*
 * Lists the premium shop's packages; the request carries no filter.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class PremiumShopListRequest;

[Serializable]
public partial class PremiumShopListResponse : AppResponse
{
    public PremiumShopPackage[]? PremiumShopPackages;
}
