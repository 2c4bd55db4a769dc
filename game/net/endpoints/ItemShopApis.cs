/*
 * Names the POST endpoint /api/item-shop/buy, with authorization and manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class ItemShopBuyApi()
    : Api<ItemShopBuyRequest, ItemShopBuyResponse>(HTTPMethods.Post, "/api/item-shop/buy", authorize: true, checkAssetBundleManifest: true);
