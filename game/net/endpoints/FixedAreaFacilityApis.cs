/*
 * Names the POST endpoint for repairs under /api/fixed-area-facility, with authorization and
 * manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class FixedAreaFacilityRepairApi()
    : Api<FixedAreaFacilityRepairRequest, FixedAreaFacilityRepairResponse>(
        HTTPMethods.Post, "/api/fixed-area-facility/repair", authorize: true, checkAssetBundleManifest: true);
