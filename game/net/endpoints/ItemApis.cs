/*
 * Names the POST endpoint /api/item/grant-use-up, authorized but without manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class ItemGrantUseUpApi()
    : Api<ItemGrantUseUpRequest, ItemGrantUseUpResponse>(HTTPMethods.Post, "/api/item/grant-use-up", authorize: true);
