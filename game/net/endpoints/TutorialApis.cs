/*
 * Names the POST endpoint /api/tutorial/complete, authorized but without manifest check.
 */
using Vorneth.Net;

namespace Mewkin2.Net;

public sealed class TutorialCompleteApi()
    : Api<TutorialCompleteRequest, TutorialCompleteResponse>(HTTPMethods.Post, "/api/tutorial/complete", authorize: true);
