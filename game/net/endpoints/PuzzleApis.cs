/*
 * Names the POST endpoints under /api/puzzle, all with authorization. Top, start, retry and
 * upgrade-pass ask for the manifest check, while finish and use-skill go without it.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class PuzzleFinishApi()
    : Api<PuzzleFinishRequest, PuzzleFinishResponse>(HTTPMethods.Post, "/api/puzzle/finish", authorize: true);

/// <summary>
/// Not to be confused with ApiCall.Retries: that counts how often one call is sent again, while
/// this is a call of its own with its own Idempotency-Key.
/// </summary>
public sealed class PuzzleRetryApi()
    : Api<PuzzleRetryRequest, PuzzleRetryResponse>(HTTPMethods.Post, "/api/puzzle/retry", authorize: true, checkAssetBundleManifest: true);

public sealed class PuzzleStartApi()
    : Api<PuzzleStartRequest, PuzzleStartResponse>(HTTPMethods.Post, "/api/puzzle/start", authorize: true, checkAssetBundleManifest: true);

public sealed class PuzzleTopApi()
    : Api<PuzzleTopRequest, PuzzleTopResponse>(HTTPMethods.Post, "/api/puzzle/top", authorize: true, checkAssetBundleManifest: true);

public sealed class PuzzleUpgradePassApi()
    : Api<PuzzleUpgradePassRequest, PuzzleUpgradePassResponse>(
        HTTPMethods.Post, "/api/puzzle/upgrade-pass", authorize: true, checkAssetBundleManifest: true);

public sealed class PuzzleUseSkillApi()
    : Api<PuzzleUseSkillRequest, PuzzleUseSkillResponse>(HTTPMethods.Post, "/api/puzzle/use-skill", authorize: true);
