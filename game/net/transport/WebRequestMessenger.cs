using System.Diagnostics;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Vorneth.Net;

/// <summary>Carries requests over HTTP. Whatever keeps an answer from coming looks the same to the caller: status 0.</summary>
public sealed class WebRequestMessenger : IApiMessenger, IDisposable
{
    const int LongestBody = 256 << 20;

    /// <summary>Where there are any, a client that is made trusts them in place of the system's authorities.</summary>
    public static X509Certificate2Collection TrustedAuthorities { get; } = [];

    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    sealed record Answer(int Status, HttpHeaders Headers, byte[] Body);

    readonly Stopwatch watch = new();
    readonly HttpClient client;
    readonly TimeProvider time;

    public WebRequestMessenger(CertificateHandler? certificateHandler = null, TimeProvider? time = null)
        => (client, this.time) = (MakeClient(certificateHandler), time ?? TimeProvider.System);

    /// <summary>A client with this trust, for downloads too. It has no time-out of its own.</summary>
    public static HttpClient MakeClient(CertificateHandler? certificateHandler = null)
    {
        certificateHandler ??= new DefaultCertificateHandler();
        return new HttpClient(new SocketsHttpHandler
        {
            UseCookies = false,
            UseProxy = false,
            SslOptions =
            {
                CertificateChainPolicy = TrustedAuthorities.Count == 0 ? null : TrustOnly(TrustedAuthorities),
                RemoteCertificateValidationCallback = (_, certificate, chain, errors) => certificate is X509Certificate2 shown
                    && chain is not null && (certificateHandler.ValidateCertificate(shown, chain, errors) || Refuse(shown, chain, errors)),
            },
        })
        {
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LongestBody,
        };
    }

    /// <summary>Windows would ask its maker for authorities that it doesn't know. Where a firewall swallows that, it takes 15 seconds.</summary>
    static X509ChainPolicy TrustOnly(X509Certificate2Collection authorities)
    {
        var policy = new X509ChainPolicy
        {
            TrustMode = X509ChainTrustMode.CustomRootTrust, RevocationMode = X509RevocationMode.NoCheck, DisableCertificateDownloads = true,
        };
        policy.CustomTrustStore.AddRange(authorities);
        return policy;
    }

    /// <summary>What the request fails with names no reason.</summary>
    static bool Refuse(X509Certificate2 shown, X509Chain chain, SslPolicyErrors errors)
    {
        var reason = errors == SslPolicyErrors.None
            ? "it isn't the expected one"
            : string.Join(", ", chain.ChainStatus.Select(static status => $"{status.Status}").Prepend($"{errors}"));
        Faults.Warn($"the certificate {shown.Subject} from {shown.Issuer} is refused: {reason}");
        return false;
    }

    public void Send(ApiRequest request, Action<ApiResponse> callback)
    {
        var message = BuildRequest(request);
        watch.Restart();
        Deliver(request, Task.Run(() => Exchange(message, request.Timeout)), callback);
        request.IsAutoRetrying = false;
    }

    async void Deliver(ApiRequest request, Task<Answer> exchange, Action<ApiResponse> callback)
        => callback(await ProcessResponse(request, exchange));

    static HttpRequestMessage BuildRequest(ApiRequest request)
    {
        var message = new HttpRequestMessage(GetMethod(request.Method), request.Uri);
        if (request.Method > HttpMethod.Head)
            message.Content = new ByteArrayContent(request.RawData ?? []);
        foreach (var field in request.Headers)
        {
            string value = field.Values[^1];
            if (!message.Headers.TryAddWithoutValidation(field.Key, value))
                message.Content?.Headers.TryAddWithoutValidation(field.Key, value);
        }
        return message;
    }

    static System.Net.Http.HttpMethod GetMethod(HttpMethod method) => method switch
    {
        HttpMethod.Get => System.Net.Http.HttpMethod.Get,
        HttpMethod.Head => System.Net.Http.HttpMethod.Head,
        HttpMethod.Post => System.Net.Http.HttpMethod.Post,
        HttpMethod.Put => System.Net.Http.HttpMethod.Put,
        HttpMethod.Delete => System.Net.Http.HttpMethod.Delete,
        _ => throw new NotSupportedException($"Unsupported HTTP Method:{method}"),
    };

    async Task<Answer> Exchange(HttpRequestMessage message, TimeSpan? timeout)
    {
        using var _ = message;
        int seconds = (int)(timeout?.TotalSeconds ?? 0);
        using var patience = new CancellationTokenSource();
        // A device that falls asleep on the way loses one second by it, however long it sleeps.
        await using var timer = seconds > 0 ? time.CreateTimer(_ => CountDown(ref seconds, patience), null, second, second) : null;
        using var answer = await client.SendAsync(message, patience.Token);
        var headers = new HttpHeaders();
        foreach (var (name, values) in answer.Headers.Concat(answer.Content.Headers))
        {
            foreach (string value in values)
                headers.Add(name, value);
        }
        return new Answer((int)answer.StatusCode, headers, await answer.Content.ReadAsByteArrayAsync(patience.Token));
    }

    static void CountDown(ref int seconds, CancellationTokenSource patience)
    {
        if (Interlocked.Decrement(ref seconds) == 0)
            patience.Cancel();
    }

    async Task<ApiResponse> ProcessResponse(ApiRequest request, Task<Answer> exchange)
    {
        try
        {
            var answer = await exchange;
            return new ApiResponse(request, answer.Status, answer.Headers, answer.Body, watch.ElapsedMilliseconds);
        }
        catch (Exception e)
        {
            Faults.Warn($"no answer from {request.Uri.GetLeftPart(UriPartial.Path)}: {Reasons(e)}");
            return ApiResponse.None(request, watch.ElapsedMilliseconds);
        }
    }

    /// <summary>Of an encrypted connection that fails, only the innermost one says why.</summary>
    static string Reasons(Exception error) => error.InnerException is { } cause ? $"{error.Message} {Reasons(cause)}" : error.Message;

    public void Dispose() => client.Dispose();
}
