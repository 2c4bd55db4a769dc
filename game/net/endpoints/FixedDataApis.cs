/*
 * Names the two GET endpoints under /api/fixed-data: checking the version wants authorization,
 * loading doesn't.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class FixedDataCheckVersionApi()
    : Api<FixedDataCheckVersionRequest, FixedDataCheckVersionResponse>(HTTPMethods.Get, "/api/fixed-data/check-version", authorize: true);

/// <summary>
/// ApiCall sends the saved fixed-data-version here too.
/// </summary>
public sealed class FixedDataLoadApi()
    : Api<FixedDataLoadRequest, FixedDataLoadResponse>(HTTPMethods.Get, "/api/fixed-data/load");
