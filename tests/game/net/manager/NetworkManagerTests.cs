/*
 * Drives the real NetworkManager against the loopback server and checks what is sent, how failures
 * are shown, when calls are repeated and how many run at once. A test sets Server.Answer, starts a
 * call, steps the world until it ends, and then compares Server.Requests, Dialogs and
 * TitleScreen.Returns. Most tests call LogIn first, which gives the manager a token and a user.
 * Retries need a queued decision for each dialog, because an empty queue means no.
 */
using Mewkin2.Net;
using Microsoft.AspNetCore.Http;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests.Net;

public class NetworkManagerTests : NetworkFixture
{
    static Task Answer(HttpContext context, object? body, int status = 200) => LoopbackServer.Send(context, body, status);

    static ApiError Refusal(ErrorType type) => new() { Message = "なまえ", Code = 12, Type = (int)type };

    void LogIn()
    {
        Network.Init("content 1", "the player's key");
        // The 0.9 shows that the signature uses whole seconds, cut and not rounded: it is signed
        // as 1700000000.
        ServerDataManager.I.User = new User { Id = "p1", LastAccessAt = DateTime.UnixEpoch.AddSeconds(1_700_000_000.9) };
    }

    [Fact]
    public void A_call_carries_the_games_headers_and_its_response_is_applied_before_anybody_hears_of_it()
    {
        LogIn();
        Server.Answer = context => Answer(
            context,
            new UserChangeNameResponse { UserStorage = new UserStorage { User = new User { Id = "p1", Name = "Tama" } } });
        string? nameAtSuccess = null;
        // Reads the name from the shared data and not from the response, so it is Tama only if the
        // response was applied before OnSuccess ran.
        var api = new UserChangeNameApi { Param = { Name = "Tama" }, OnSuccess = _ => nameAtSuccess = ServerDataManager.I.User!.Name };

        var future = Network.RequestAwaitable(api, true);
        StepUntil(() => future.Completed);

        Assert.True(future.Succeeded);
        Assert.Equal("Tama", nameAtSuccess);
        Assert.True(Server.Requests.TryDequeue(out var seen));
        Assert.Equal("Bearer the player's key", seen.Headers.Authorization);
        Assert.Equal("content 1", seen.Headers["AssetBundle-Manifest"]);
        Assert.Equal("", seen.Headers["fixed-data-version"]);
        // SHA-256 of "gaRuYW1lpFRhbWE=_p1_1700000000"
        Assert.Equal("gaRuYW1lpFRhbWE=", Convert.ToBase64String(seen.Body));
        Assert.Equal(Signature("gaRuYW1lpFRhbWE=_p1_1700000000"), seen.Headers["X-Rxumea"]);
    }

    /// <summary>
    /// The signed text is the body in base64, the user's id and LastAccessAt in Unix seconds,
    /// joined by underscores.
    /// </summary>
    static string Signature(string text)
        => Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(text)));

    [Fact]
    public void The_player_may_have_a_call_sent_again_and_the_server_can_tell_that_it_is_the_same()
    {
        LogIn();
        int asked = 0, succeeded = 0;
        // The first two sendings are refused and the third succeeds, which uses up both queued
        // decisions.
        Server.Answer = context => ++asked < 3
            ? Answer(context, Refusal(ErrorType.Retryable), 422)
            : Answer(context, new MissionListResponse());
        Decisions.Enqueue(true);
        Decisions.Enqueue(true);

        Await(Network.RequestAsync(new MissionListApi { OnSuccess = _ => succeeded++ }, false));

        Assert.Equal(1, succeeded);
        Assert.Equal([(ErrorType.Retryable, "なまえ", 12), (ErrorType.Retryable, "なまえ", 12)], Dialogs);
        // One key over all three sendings is what lets the server recognise a repeat.
        Assert.Single(Server.Requests.Select(seen => seen.Headers["Idempotency-Key"].ToString()).Distinct());
        // A missing header also reads as an empty string here, so the first sending needs no
        // count.
        Assert.Equal(["", "1", "2"], Server.Requests.Select(seen => seen.Headers["Retry-Count"].ToString()));
    }

    /// <summary>
    /// A row holds the status, the body, the dialog expected (null for none) and the returns to the
    /// title. A status of 200 fails too when the body is a bare number or empty, and the empty one
    /// goes to the title without a dialog.
    /// </summary>
    public static TheoryData<int, object?, ErrorType?, int> Failures => new()
    {
        { 422, Refusal(ErrorType.Default), ErrorType.Default, 1 },
        { 422, Refusal(ErrorType.Notification), ErrorType.Notification, 0 },
        { 422, Refusal(ErrorType.Expired), ErrorType.Expired, 1 },
        { 500, null, ErrorType.Default, 1 },
        { 502, null, ErrorType.Default, 1 },
        { 200, 5, ErrorType.Default, 1 },
        { 200, null, null, 1 },
    };

    /// <summary>
    /// The rows hold plain objects that the runner may be unable to serialise, so they are read
    /// when the test runs and not at discovery.
    /// </summary>
    [Theory, MemberData(nameof(Failures), DisableDiscoveryEnumeration = true)]
    public void A_failure_is_shown_and_ends_at_the_title_unless_it_is_a_notice(int status, object? body, ErrorType? shown, int returns)
    {
        Reports.Expect($"failed with status {status}");
        LogIn();
        Server.Answer = context => Answer(context, body, status);

        var call = Network.RequestAsync(new MissionListApi(), false);
        // Await would throw the failure here, while the test wants to look at it on the finished
        // task.
        StepUntil(() => call.IsCompleted);

        Assert.IsAssignableFrom<NetworkManager.NetworkException>(call.Exception!.InnerException);
        // Single also proves that the failure was not shown twice.
        Assert.Equal(shown, Dialogs.Count == 0 ? null : Assert.Single(Dialogs).Type);
        Assert.Equal(returns, TitleScreen.Returns);
    }

    [Theory]
    [InlineData(ErrorType.Notification, 1, 0)]
    [InlineData(ErrorType.Default, 0, 1)]
    public void Only_a_refusal_is_told_in_the_callers_own_words(ErrorType type, int own, int shown)
    {
        Reports.Expect("failed with status 422");
        LogIn();
        Server.Answer = context => Answer(context, Refusal(type), 422);
        int told = 0;

        var call = Network.RequestAsync(new MissionListApi { TellRefusal = () => Task.FromResult(told++) }, false);
        StepUntil(() => call.IsCompleted);

        Assert.Equal(type == ErrorType.Notification, call.Exception!.InnerException is NetworkManager.NotifyException);
        // The number shown also serves as the number of returns. A notice gives (1, 0, 0), so the
        // caller's words replace the dialog; a default error gives (0, 1, 1), so TellRefusal is
        // not asked.
        Assert.Equal((own, shown, shown), (told, Dialogs.Count, TitleScreen.Returns));
    }

    [Fact]
    public void A_dropped_connection_asks_the_player()
    {
        LogIn();
        int asked = 0;
        Server.Answer = context =>
        {
            // Cuts the connection on the first sending, so the answer below reaches the client
            // only on the second.
            if (++asked == 1)
                context.Abort();
            return Answer(context, new MissionListResponse());
        };
        Decisions.Enqueue(true);

        Await(Network.RequestAsync(new MissionListApi(), false));

        // No server error arrived, so the dialog has neither a message nor a code.
        Assert.Equal([(ErrorType.Retryable, null, 0)], Dialogs);
    }

    [Theory]
    [InlineData(500, 0)]
    [InlineData(422, 4)]
    public void An_awaited_call_that_ignores_errors_ends_without_a_response(int status, int type)
    {
        LogIn();
        Server.Answer = context => Answer(context, new ApiError { Type = type }, status);
        // The two rows reach the same end differently: with 500 the call itself ignores errors,
        // with 422 it does not and the type in the server's error does it.
        var api = new StoreAddOrdersApi { IgnoreError = type == 0 };

        Assert.Null(Await(Network.RequestAsync(api, false)));
        Assert.Empty(Dialogs);
    }

    [Fact]
    public void A_new_players_token_is_kept_and_sent_from_then_on()
    {
        Server.Answer = context =>
        {
            // There was no LogIn, and only this answer carries a token, so the second call can
            // have it only if the manager kept it.
            if (context.Request.Path == "/api/user/register")
                context.Response.Headers.Authorization = "Bearer fresh";
            return Answer(context, new UserRegisterResponse());
        };

        Await(Network.RequestAsync(new UserRegisterApi(), false));
        Await(Network.RequestAsync(new OpinionPostApi(), false));

        // Stored without the Bearer prefix, which is put back for sending.
        Assert.Equal("fresh", RegisterUtil.GetRegisteredUserToken());
        Assert.Equal("Bearer fresh", Server.Requests.Last().Headers.Authorization);
    }

    [Fact]
    public void A_refused_token_is_kept_and_the_title_hears_of_it_until_the_server_knows_it_again()
    {
        Reports.Expect("failed with status 401");
        LogIn();
        Server.Answer = context => Answer(context, new ApiError { Message = "who are you?" }, 401);
        Assert.ThrowsAny<NetworkManager.NetworkException>(() => Await(Network.RequestAsync(new OpinionPostApi(), false)));
        Assert.Equal(1, TitleScreen.Returns);

        Restart();
        // The refusal outlives the manager and the data, and so does the token, which a later call
        // can still use.
        Assert.True(UserAuth.IsRefused);
        Assert.Equal("the player's key", RegisterUtil.GetRegisteredUserToken());

        Server.Answer = context => Answer(context, new OpinionPostResponse());
        // One accepted call is enough to clear the refusal.
        Await(Network.RequestAsync(new OpinionPostApi(), false));
        Assert.False(UserAuth.IsRefused);
    }

    [Fact]
    public void Waiting_calls_move_on_when_the_handlers_are_made_anew()
    {
        LogIn();
        // Holds every answer back, so the calls are still under way when Init runs a second time.
        var gate = new TaskCompletionSource();
        Server.Answer = async context =>
        {
            await gate.Task;
            await Answer(context, new OpinionPostResponse());
        };
        var calls = Enumerable.Range(0, 3).Select(_ => Network.RequestAsync(new OpinionPostApi(), false)).ToArray();
        StepUntil(() => !Server.Requests.IsEmpty);

        Network.Init("content 2");
        gate.SetResult();
        foreach (var call in calls)
            Await(call);

        // Counts keys and not requests, so a call that is sent again under its own key still
        // passes.
        Assert.Equal(3, Server.Requests.Select(seen => seen.Headers["Idempotency-Key"].ToString()).Distinct().Count());
    }

    [Fact]
    public void Calls_end_with_the_manager()
    {
        LogIn();
        // Never answers, but ends when the client goes away, so the server is not left with an
        // open request.
        Server.Answer = context => Task.Delay(Timeout.Infinite, context.RequestAborted);
        var call = Network.RequestAsync(new OpinionPostApi(), false);
        StepUntil(() => !Server.Requests.IsEmpty);

        Network.Owner.Destroy();

        Assert.ThrowsAny<OperationCanceledException>(() => Await(call));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 3)]
    [InlineData(20, 8)]
    public void Tables_are_loaded_side_by_side(int tables, int lanes)
    {
        int running = 0, most = 0, failures = 0;
        var allLanesBusy = new TaskCompletionSource();
        Server.Answer = async context =>
        {
            // Requests are handled on several threads, so running and most change only under this
            // lock.
            lock (Server)
            {
                most = Math.Max(most, ++running);
                // No answer leaves until the expected number run at once, so too few lanes would
                // hang the test and not pass it. The short delay after the gate gives a surplus
                // call time to show up in most.
                if (running == lanes)
                    allLanesBusy.TrySetResult();
            }
            await allLanesBusy.Task;
            await Task.Delay(10);
            lock (Server)
                running--;
            // Table 2 is refused three times and loads on the fourth sending, which uses the three
            // queued decisions. Other tables do not touch the counter.
            bool fails = context.Request.Query["hash"] == "2" && Interlocked.Increment(ref failures) <= 3;
            await Answer(context, fails ? Refusal(ErrorType.Retryable) : new FixedDataLoadResponse(), fails ? 422 : 200);
        };
        for (int i = 0; i < 3; i++)
            Decisions.Enqueue(true);
        var loaded = new List<string>();
        var loads = Enumerable.Range(0, tables).Select(i =>
        {
            var api = new FixedDataLoadApi { Param = { Hash = $"{i}" } };
            api.OnSuccess = _ => loaded.Add(api.Param.Hash);
            return api;
        }).ToList();

        Await(Network.RequestFixeDataApiList(loads, false));

        Assert.Equal(lanes, most);
        // Loads finish in any order, so the hashes are sorted as numbers; as text, 10 would come
        // before 2. A table loaded twice or not at all fails here.
        Assert.Equal(loads.Select(api => api.Param.Hash), loaded.OrderBy(int.Parse));
        // Whether 0, 3 or 20 tables were loaded, the manager must come to hold exactly four
        // handlers, which may take some steps.
        StepUntil(() => Network.Owner.Components.OfType<Vorneth.Net.ApiHandler>().Count() == 4);
    }
}
