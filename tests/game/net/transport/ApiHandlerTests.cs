/*
 * Drives the queue of API calls without a network. The handler sends through Messenger, which only
 * records each request with its callback, and a test then plays the server by answering the latest
 * one. Work that the handler spreads over frames goes on only when the world is stepped, so a test
 * must settle before it looks at the outcome. FeedApi writes down which of its callbacks ran, and
 * in what order.
 */
using Vorneth.Net;
using ApiHandler = Vorneth.Net.ApiHandler;

namespace Game.Tests.Net;

[Serializable]
public class FeedRequest
{
    public int PetId;
    public string? Note;
}

[Serializable]
public class FeedResponse
{
    public string Mood = "";
}

public class FeedApi : Api<FeedRequest, FeedResponse>
{
    public readonly List<string> Heard = [];

    public FeedApi(string path = "/api/pet/feed") : base(HTTPMethods.Post, path)
    {
        // Tests replace these in object initializers, which run after the constructor; a replaced
        // callback no longer writes to Heard unless the test does so itself.
        OnResponse = _ => Heard.Add("response");
        OnSuccess = data => Heard.Add($"success {data?.Mood}");
        OnComplete = _ => Heard.Add("complete");
    }
}

public class ApiHandlerTests
{
    sealed class Messenger : IApiMessenger
    {
        public readonly List<(ApiRequest Request, Action<ApiResponse> Answer, string? RetryCount)> Sent = [];

        public void Send(ApiRequest request, Action<ApiResponse> callback)
        {
            // Retry-Count is copied now, because a retry sends the same request object again with
            // the header changed.
            Sent.Add((request, callback, request.Headers.GetFirstOrNull("Retry-Count")));
            request.IsAutoRetrying = false;
        }

        public void Answer(int status, object? body = null, params (string, string)[] headers)
        {
            // Answers the latest request; earlier ones can only be answered through their entry in
            // Sent.
            var (request, answer, _) = Sent[^1];
            var all = new HttpHeaders();
            foreach (var (name, value) in headers)
                all.Add(name, value);
            answer(new ApiResponse(request, status, all, body is null ? [] : Formatters.Api.Serialize(body.GetType(), body), 1));
        }
    }

    readonly World world = new();
    readonly Messenger messenger = new();
    readonly ApiHandler handler;

    public ApiHandlerTests()
        => handler = new SceneObject("net").Add<ApiHandler>().Setup(messenger, new Uri("https://mewkin.test:81/ignored"), "key");

    void Answer(int status, object? body = null, params (string, string)[] headers)
    {
        messenger.Answer(status, body, headers);
        Settle();
    }

    /// <summary>
    /// Three frames make a tenth of a second, within which a retry after a 502 has to be sent.
    /// </summary>
    void Settle()
    {
        for (int i = 0; i < 3; i++)
            world.Step(1 / 30f);
    }

    [Fact]
    public void Calls_go_one_after_another_and_carry_what_they_should()
    {
        var first = new FeedApi { Param = { PetId = 5 }, Authorize = true };
        var second = new FeedApi("/api/pet/list") { Method = HTTPMethods.Get, Param = { PetId = 3, Note = "a b&c" } };
        handler.Request(first);
        handler.Request(second);

        // The second call is already queued but must not be sent until the first is answered.
        var request = Assert.Single(messenger.Sent).Request;
        Assert.Equal("https://mewkin.test:81/api/pet/feed", request.Uri.AbsoluteUri);
        Assert.Equal(5, Formatters.Api.Deserialize<FeedRequest>(request.RawData)!.PetId);
        Assert.Equal("Bearer key", request.Headers.GetFirst("authorization"));
        Assert.Matches("^[A-Za-z0-9]{16}$", request.Headers.GetFirst("Idempotency-Key"));

        Answer(200, new FeedResponse { Mood = "happy" }, ("Authorization", "Bearer new key"));

        Assert.Equal(["response", "success happy", "complete"], first.Heard);
        // The token is taken from the answer's header without its Bearer prefix.
        Assert.Equal("new key", handler.AccessToken);
        request = messenger.Sent[1].Request;
        // A GET carries its fields in the query, escaped and in camel case, and so has no body,
        // content type or idempotency key.
        Assert.Equal("https://mewkin.test:81/api/pet/list?petId=3&note=a%20b%26c", request.Uri.AbsoluteUri);
        Assert.Null(request.RawData);
        Assert.True(request.Headers.NotContains("Idempotency-Key") && request.Headers.NotContains("Content-Type"));
    }

    [Fact]
    public void An_overloaded_server_is_asked_five_times_with_the_same_request()
    {
        int announced = 0;
        Exception? error = null;
        var api = new FeedApi { OnBeforeSend = _ => announced++, OnException = args => { error = args.Exception; args.DequeueRequest(); } };
        handler.Request(api);
        for (int i = 0; i < 5; i++)
            Answer(502);

        // The first try has no count and the retries have 1 to 4. The fifth 502 is not retried but
        // ends in OnException, and OnBeforeSend ran once for all five.
        Assert.Equal([null, "1", "2", "3", "4"], messenger.Sent.Select(sent => sent.RetryCount));
        Assert.Single(messenger.Sent.Select(sent => sent.Request).Distinct());
        Assert.Equal(1, announced);
        Assert.IsType<ApiResponseException>(error);
    }

    /// <summary>
    /// At 30 frames a second, 50 frames are 1.67 s, too early for a wait of 2 s, and 70 are 2.33 s.
    /// A 429 without Retry-After is not sent again.
    /// </summary>
    [Theory]
    [InlineData(503, "2", 50, false)]
    [InlineData(503, "2", 70, true)]
    [InlineData(429, "0", 2, true)]
    [InlineData(429, null, 70, false)]
    public void The_server_says_when_to_come_back(int status, string? retryAfter, int frames, bool comesBack)
    {
        Reports.Expect("/api/pet/feed");
        handler.Request(new FeedApi());
        // Goes past Answer, whose settling would add three frames to the count.
        messenger.Answer(status, null, retryAfter is null ? [] : [("Retry-After", retryAfter)]);
        for (int i = 0; i < frames; i++)
            world.Step(1 / 30f);

        Assert.Equal(comesBack ? 2 : 1, messenger.Sent.Count);
    }

    [Fact]
    public void A_refused_call_waits_for_a_decision()
    {
        ApiErrorEventArgs? refusal = null;
        int heardByAll = 0;
        // An error adds 1 and a completion 10, so a total of 10 means that PreventGlobal held back
        // the error but not the completion.
        handler.OnErrorGlobal += _ => heardByAll++;
        handler.OnCompleteGlobal += _ => heardByAll += 10;
        var api = new FeedApi { OnError = args => { refusal = args; args.PreventGlobal(); } };
        handler.Request(api);
        handler.Request(new FeedApi("/api/next"));
        handler.Request(new FeedApi("/api/last"));

        Answer(422, new ApiError { Message = "not hungry", Code = 7, Type = 1 });

        Assert.Equal("not hungry", refusal!.Error.Message);
        Assert.Equal(["response", "complete"], api.Heard);
        Assert.Equal(10, heardByAll);
        Assert.Single(messenger.Sent);
        refusal.DequeueRequest();
        // The second call must do nothing. If it removed another entry, /api/next would be dropped
        // and /api/last would be the latest sent.
        refusal.DequeueRequest();
        Assert.Equal("/api/next", messenger.Sent[^1].Request.Uri.AbsolutePath);
    }

    [Fact]
    public void Nothing_that_fails_on_the_way_holds_up_the_queue()
    {
        Reports.Expect("/nobody-listens", "/broken-answer", "the caller's own fault");
        Exception? error = null;
        // This call fails before it is sent, so it is missing from the list at the end.
        handler.Request(new FeedApi("/no-manifest")
        {
            CheckAssetBundleManifest = true,
            OnException = args => { error = args.Exception; args.DequeueRequest(); },
        });
        Assert.Equal("AssetBundle-Manifest cannot be null or empty!", error!.Message);

        handler.Request(new FeedApi("/nobody-listens"));
        Answer(500);
        handler.Request(new FeedApi("/broken-listener") { OnSuccess = _ => throw new InvalidOperationException("the caller's own fault") });
        Answer(200, new FeedResponse());
        handler.Request(new FeedApi("/broken-answer"));
        // A bare 5 cannot be read as a FeedResponse, so a 200 fails here while its body is read.
        Answer(200, 5);
        handler.Request(new FeedApi("/nobody-minds") { IgnoreError = true });
        Answer(500);
        handler.Request(new FeedApi("/last"));

        Assert.Equal(
            ["/nobody-listens", "/broken-listener", "/broken-answer", "/nobody-minds", "/last"],
            messenger.Sent.Select(sent => sent.Request.Uri.AbsolutePath));
    }

    [Theory]
    [InlineData(true, "timeout")]
    [InlineData(false, "exception")]
    public void No_answer_is_a_timeout_where_somebody_looks_out_for_it(bool isWatched, string heard)
    {
        // An empty listener is enough. Without it a status of 0 goes to OnException, even though
        // the call has its own OnTimeout.
        if (isWatched)
            handler.OnTimeoutGlobal += _ => { };
        var api = new FeedApi();
        api.OnTimeout = _ => api.Heard.Add("timeout");
        api.OnException = _ => api.Heard.Add("exception");
        handler.Request(api);

        Answer(0);

        Assert.Equal(["response", heard, "complete"], api.Heard);
    }

    [Fact]
    public void An_answer_to_a_dropped_call_touches_nobody_else()
    {
        var dropped = new FeedApi();
        handler.Request(dropped);
        handler.ResetQueue();
        handler.Request(new FeedApi("/next"));

        // 0x80 is an empty map and a valid FeedResponse, so only the reset keeps the dropped call
        // from hearing a success.
        messenger.Sent[0].Answer(new ApiResponse(messenger.Sent[0].Request, 200, new HttpHeaders(), [0x80], 1));
        Settle();

        Assert.Empty(dropped.Heard);
        Assert.Equal(2, messenger.Sent.Count);
    }

    [Fact]
    public void Developers_can_answer_requests_themselves()
    {
        bool before = AppInfo.IsDebugBuild;
        AppInfo.IsDebugBuild = true;
        // The interceptor answers one matching call. The first feed call never reaches the
        // messenger, the second does, and with /other that makes two.
        handler.RequestInterceptors.Add(new UrlMatchInterceptor("feed", ApiResponseMock.Error(), 1));
        string? message = null;
        var api = new FeedApi { OnError = args => { message = args.Error.Message; args.DequeueRequest(); } };
        handler.Request(new FeedApi("/other") { OnSuccess = null });
        Answer(200, new FeedResponse());
        handler.Request(api);
        Settle();
        handler.Request(new FeedApi());
        // The flag is static, so it is put back before an assertion can fail.
        AppInfo.IsDebugBuild = before;

        Assert.Equal("Default Mock Message", message);
        Assert.Equal(2, messenger.Sent.Count);
    }
}
