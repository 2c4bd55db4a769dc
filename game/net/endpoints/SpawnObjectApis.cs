/*
 * Names the POST endpoint /api/spawn-object/tap, authorized but without manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class SpawnObjectTapApi()
    : Api<SpawnObjectTapRequest, SpawnObjectTapResponse>(HTTPMethods.Post, "/api/spawn-object/tap", authorize: true);
