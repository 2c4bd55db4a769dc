/*
 * Sends real HTTPS requests to a server on this machine and checks what arrives, what comes back
 * and which certificates are accepted. The constructor ties the world to the test's thread and
 * makes the server's host and authority known, so it must run before any Send. Each test sets the
 * server's Answer, then calls Send, which steps the world until the callback has run. Any failure
 * on the way shows as status 0 with no body or headers.
 */
using System.Security.Cryptography.X509Certificates;
using Mewkin2.Net;
using Vorneth.Net;
using HttpMethod = Vorneth.Net.HttpMethod;

namespace Game.Tests.Net;

public class WebRequestMessengerTests : IDisposable
{
    readonly World world = new();
    readonly LoopbackServer server = new();

    public WebRequestMessengerTests()
    {
        world.TakeThread();
        ServerHosts.Use(server.Host, LoopbackServer.Authority);
    }

    public void Dispose()
    {
        // The thread goes back to the test runner, which must not be left with this world's
        // context.
        SynchronizationContext.SetSynchronizationContext(null);
        server.Dispose();
        GC.SuppressFinalize(this);
    }

    ApiResponse Send(
        Uri uri, CertificateHandler? certificates = null, HttpMethod method = HTTPMethods.Post, double seconds = 120,
        TimeProvider? time = null)
    {
        using var messenger = new WebRequestMessenger(certificates, time);
        ApiResponse? response = null;
        int thread = Environment.CurrentManagedThreadId;
        messenger.Send(new ApiRequest(method, uri, [1, 2, 3]) { Timeout = TimeSpan.FromSeconds(seconds) }, answer =>
        {
            // The answer must come on the thread that sent the request and only once, although the
            // network works on others.
            Assert.Equal(thread, Environment.CurrentManagedThreadId);
            Assert.Null(response);
            response = answer;
        });
        // Blocking instead of stepping would hang, since the callback needs this thread.
        world.StepUntil(() => response is not null);
        return response!;
    }

    /// <summary>
    /// Send passes three bytes every time, but a GET must arrive without a body.
    /// </summary>
    [Theory]
    [InlineData(HTTPMethods.Post, 422, 3)]
    [InlineData(HTTPMethods.Get, 200, 0)]
    [InlineData(HTTPMethods.Put, 502, 3)]
    public void Requests_arrive_and_answers_come_back_whole(HttpMethod method, int status, int sent)
    {
        server.Answer = context =>
        {
            context.Response.StatusCode = status;
            context.Response.Headers["Retry-After"] = "7";
            return context.Response.Body.WriteAsync(new byte[] { 9, 8 }).AsTask();
        };

        var response = Send(new Uri(server.Uri, "/api/pet?a=1"), new CustomCertificateHandler(), method);

        Assert.Equal((status, "7"), (response.StatusCode, response.Headers.GetFirst("retry-after")));
        Assert.Equal([9, 8], response.RawData);
        Assert.True(server.Requests.TryDequeue(out var seen));
        Assert.Equal(
            (method.ToString().ToUpperInvariant(), "/api/pet", "?a=1", sent),
            (seen.Method, seen.Path, seen.Query, seen.Body.Length));
        Assert.Equal("application/msgpack", seen.Headers.Accept);
    }

    /// <summary>
    /// Only the slow case waits for the 1.9 seconds; the others fail sooner.
    /// </summary>
    [Theory]
    [InlineData("dropped before the answer")]
    [InlineData("dropped within the answer")]
    [InlineData("too slow")]
    [InlineData("nobody there")]
    public void Without_an_answer_the_status_is_zero(string fault)
    {
        server.Answer = async context =>
        {
            if (fault == "too slow")
                await Task.Delay(Timeout.Infinite, context.RequestAborted);
            if (fault == "dropped within the answer")
            {
                // Promises 100 bytes and sends 10. The flush makes sure that the client has the
                // start of a good answer before the connection drops, and those 10 bytes must not
                // turn up in RawData.
                context.Response.ContentLength = 100;
                await context.Response.Body.WriteAsync(new byte[10]);
                await context.Response.Body.FlushAsync();
            }
            context.Abort();
        };

        var response = Send(fault == "nobody there" ? new Uri("https://localhost:1") : server.Uri, seconds: 1.9);

        Assert.True(response.IsTimeout);
        Assert.Empty(response.RawData);
        Assert.Equal(0, response.Headers.Length);
    }

    /// <summary>When it wakes, each of its timers goes off once, whatever it has missed.</summary>
    sealed class SleepyDevice : TimeProvider
    {
        Action? timers;

        public void Sleep() => timers!();

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            // Keeps the callback for Sleep and hands out a real timer with no due time, so it does
            // not go off by itself unless somebody changes it.
            timers += () => callback(state);
            return System.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, period);
        }
    }

    [Fact]
    public void A_device_that_falls_asleep_on_the_way_gets_its_answer_when_it_wakes()
    {
        var device = new SleepyDevice();
        server.Answer = _ =>
        {
            // The timers go off while the request is still open, so a single tick must not be
            // taken for a timeout, however long the wait was meant to be.
            device.Sleep();
            return Task.CompletedTask;
        };
        Assert.True(Send(server.Uri, time: device).IsSuccess);
    }

    /// <summary>
    /// The two flags say whether a request should succeed without a certificate handler and with
    /// the custom one.
    /// </summary>
    public static TheoryData<string, X509Certificate2, bool, bool> Certificates()
    {
        var intermediate = LoopbackServer.Issue("localhost", LoopbackServer.Authority);
        return new()
        {
            { "from the authority", intermediate, true, true },
            { "by itself", LoopbackServer.Issue("localhost", null), false, false },
            { "from a stranger", LoopbackServer.Issue("localhost", LoopbackServer.Issue("Stranger", null)), false, false },
            { "for another host", LoopbackServer.Issue("elsewhere", LoopbackServer.Authority, "elsewhere.test"), false, false },
            { "out of date", LoopbackServer.Issue("localhost", LoopbackServer.Authority, days: -1), false, false },
        };
    }

    [Theory, MemberData(nameof(Certificates), DisableDiscoveryEnumeration = true)]
    public void Only_sound_certificates_are_taken(string kind, X509Certificate2 certificate, bool byDefault, bool withPin)
    {
        using var shown = new LoopbackServer(certificate);

        // kind stands on both sides so that a failure tells which certificate it was.
        Assert.Equal(
            (kind, byDefault, withPin),
            (kind, Send(shown.Uri).IsSuccess, Send(shown.Uri, new CustomCertificateHandler()).IsSuccess));
    }

    [Fact]
    public void Why_a_certificate_is_refused_is_told()
    {
        using var shown = new LoopbackServer(LoopbackServer.Issue("elsewhere", LoopbackServer.Authority, "elsewhere.test"));
        using var told = new Hearing();
        Send(shown.Uri);
        Assert.Contains("RemoteCertificateNameMismatch", string.Concat(told));
        Assert.Contains($"no answer from {shown.Uri.GetLeftPart(UriPartial.Authority)}", string.Concat(told));
    }

    [Fact]
    public void A_sound_certificate_with_another_key_than_expected_is_refused()
    {
        // The server's certificate stays the same and only the expected key changes. The default
        // check does not look at that key and succeeds; the custom handler refuses, which shows as
        // a timeout.
        ServerHosts.PublicKey = Convert.ToHexString(LoopbackServer.Issue("Other", null).GetPublicKey());

        Assert.True(Send(server.Uri).IsSuccess);
        Assert.True(Send(server.Uri, new CustomCertificateHandler()).IsTimeout);
    }
}
