/*
 * Names the GET endpoint /api/payments/list, with authorization and manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class PaymentsListApi()
    : Api<PaymentsListRequest, PaymentsListResponse>(
        HTTPMethods.Get, "/api/payments/list", authorize: true, checkAssetBundleManifest: true);
