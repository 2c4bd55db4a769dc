using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class PremiumShopBuyApi()
    : Api<PremiumShopBuyRequest, PremiumShopBuyResponse>(HTTPMethods.Post, "/api/premium-shop/buy", authorize: true, checkAssetBundleManifest: true);

public sealed class PremiumShopListApi()
    : Api<PremiumShopListRequest, PremiumShopListResponse>(HTTPMethods.Post, "/api/premium-shop/list", authorize: true, checkAssetBundleManifest: true);
