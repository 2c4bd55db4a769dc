/*
 * Names the GET endpoint /api/game/provision, without authorization or manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class GameProvisionApi()
    : Api<GameProvisionRequest, GameProvisionResponse>(HTTPMethods.Get, "/api/game/provision");
