/*
 * Finds a package by id among those a purchase returned.
 */
namespace Mewkin2.Net;

public partial class PremiumShopBuyResponse
{
    /// <summary>
    /// A null list is searched as an empty one, so it gives no match instead of throwing.
    /// </summary>
    public PremiumShopPackage? GetPackage(int premiumShopPackageId) =>
        Array.Find(PremiumShopPackages ?? [], package => package.PremiumShopPackageId == premiumShopPackageId);
}
