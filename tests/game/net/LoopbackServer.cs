/*
 * Runs Kestrel on a free loopback port with a certificate made on the spot, so that the client
 * under test goes through real TLS and HTTP. Each request is read whole and queued in Requests,
 * and then Answer, which a test may replace at any time, writes the response. Send packs a record
 * as the body with the formatter the client uses. A client must trust Authority to accept the
 * default certificate.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Primitives;

namespace Game.Tests.Net;

/// <summary>A real server over HTTPS on this machine, which answers as the test says.</summary>
public sealed class LoopbackServer : IDisposable
{
    public sealed record Seen(string Method, string Path, string Query, IHeaderDictionary Headers, byte[] Body);

    public static readonly X509Certificate2 Authority = Issue("Island authority", null);

    readonly WebApplication app;

    /// <summary>
    /// Filled on server threads while the test thread reads, hence the concurrent queue.
    /// </summary>
    public readonly ConcurrentQueue<Seen> Requests = new();
    public Func<HttpContext, Task> Answer = _ => Task.CompletedTask;

    public LoopbackServer(X509Certificate2? certificate = null)
    {
        certificate ??= Issue("localhost", Authority);
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system choose a free port, so several servers can run at once; the real
        // one is known only after the start.
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, listener =>
        {
            listener.Protocols = HttpProtocols.Http1;
            listener.UseHttps(certificate);
        }));
        app = builder.Build();
        app.Run(Handle);
        app.StartAsync().Wait();
        Host = $"localhost:{new Uri(app.Urls.Single()).Port}";
    }

    public string Host { get; }
    public Uri Uri => new("https://" + Host);

    async Task Handle(HttpContext context)
    {
        var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body);
        // Queued before Answer runs, so a test can see a request whose answer is still held back.
        // The headers are copied because Kestrel may reuse its collection once the request is
        // over.
        Requests.Enqueue(new Seen(context.Request.Method, context.Request.Path, context.Request.QueryString.Value ?? "",
            new HeaderDictionary(new Dictionary<string, StringValues>(context.Request.Headers, StringComparer.OrdinalIgnoreCase)),
            body.ToArray()));
        await Answer(context);
    }

    public static Task Send(HttpContext context, object? body, int status = 200)
    {
        context.Response.StatusCode = status;
        context.Response.ContentType = "application/msgpack";
        return body is null
            ? Task.CompletedTask
            : context.Response.Body.WriteAsync(Formatters.Api.Serialize(body.GetType(), body)).AsTask();
    }

    /// <summary>A certificate for this machine, from the authority or by itself.</summary>
    public static X509Certificate2 Issue(string name, X509Certificate2? authority, string host = "localhost", int days = 30)
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest($"CN={name}", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        var hosts = new SubjectAlternativeNameBuilder();
        hosts.AddDnsName(host);
        request.CertificateExtensions.Add(hosts.Build());
        // Starting in the past leaves room for a negative number of days, which gives a
        // certificate that has already run out.
        var from = DateTimeOffset.UtcNow.AddDays(-60);
        var until = DateTimeOffset.UtcNow.AddDays(days);
        if (authority is null)
        {
            request.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, false, 0, true));
            // An issued certificate must not outlive its authority, or Create throws. The extra
            // day covers one issued later: 31 days for the authority against 30 for the server.
            return request.CreateSelfSigned(from, until.AddDays(1));
        }
        using var issued = request.Create(authority, from, until, RandomNumberGenerator.GetBytes(8));
        // Create returns only the public part, and a server needs the private key as well.
        return issued.CopyWithPrivateKey(key);
    }

    public void Dispose() => app.DisposeAsync().AsTask().Wait();
}
