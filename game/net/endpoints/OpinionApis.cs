/*
 * Names the POST endpoint /api/opinion/post, authorized but without manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class OpinionPostApi()
    : Api<OpinionPostRequest, OpinionPostResponse>(HTTPMethods.Post, "/api/opinion/post", authorize: true);
