/*
 * Names the POST endpoint /api/npc/move, with authorization and manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class NpcMoveApi()
    : Api<NpcMoveRequest, NpcMoveResponse>(HTTPMethods.Post, "/api/npc/move", authorize: true, checkAssetBundleManifest: true);
