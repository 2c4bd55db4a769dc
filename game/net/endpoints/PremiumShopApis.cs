/*
 * Names the POST endpoints under /api/premium-shop, all with authorization and the manifest check.
 * Buying and using are separate calls.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class PremiumShopBuyApi()
    : Api<PremiumShopBuyRequest, PremiumShopBuyResponse>(
        HTTPMethods.Post, "/api/premium-shop/buy", authorize: true, checkAssetBundleManifest: true);

/// <summary>Begins a pass that the player has bought.</summary>
public sealed class PremiumShopUseApi()
    : Api<PremiumShopUseRequest, PremiumShopUseResponse>(
        HTTPMethods.Post, "/api/premium-shop/use", authorize: true, checkAssetBundleManifest: true);

/// <summary>
/// A POST unlike the list of payments, so ApiCall gives it an X-Rxumea once a user is loaded.
/// </summary>
public sealed class PremiumShopListApi()
    : Api<PremiumShopListRequest, PremiumShopListResponse>(
        HTTPMethods.Post, "/api/premium-shop/list", authorize: true, checkAssetBundleManifest: true);
