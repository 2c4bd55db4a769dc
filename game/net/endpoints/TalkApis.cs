using Vorneth.Net;

namespace Mewkin2.Net;

/// <summary>The player has listened to somebody until the end.</summary>
public sealed class TalkHeardApi()
    : Api<TalkHeardRequest, TalkHeardResponse>(HTTPMethods.Post, "/api/talk/heard", authorize: true);
