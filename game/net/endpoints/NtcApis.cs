/*
 * Names the POST endpoint /api/ntc/check, authorized but without manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class NtcCheckApi()
    : Api<NtcCheckRequest, NtcCheckResponse>(HTTPMethods.Post, "/api/ntc/check", authorize: true);
