using System.Collections.Concurrent;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Vorneth.Net;
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Server.Tests;

/// <summary>A real server with a folder of its own, and plain requests to it.</summary>
public sealed class RunningServer : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("mewkin-server").FullName;
    GameServer server;
    HttpClient http = null!;

    public GameClock Clock { get; } = StillTime.Clock();
    public ConcurrentQueue<string> Faults { get; } = new();
    public string Folder => folder;

    readonly string suitcases;

    /// <param name="suitcases">Shared with other servers where islands move between them.</param>
    public RunningServer(string? suitcases = null)
    {
        this.suitcases = suitcases ?? Path.Combine(folder, "suitcases");
        server = Start();
    }

    GameServer Start()
    {
        var options = new GameServerOptions
        {
            Folder = folder, ContentFolder = Path.Combine(folder, "content"), SuitcaseFolder = suitcases, Clock = Clock,
            OnFault = Faults.Enqueue,
        };
        var started = GameServer.StartAsync(options).GetAwaiter().GetResult();
        ServerHosts.Use(started.Address, started.Authority);
        http = new HttpClient(new SocketsHttpHandler
        {
            SslOptions = { CertificateChainPolicy = TrustOnly(started.Authority) },
        }) { BaseAddress = new Uri("https://" + started.Address) };
        return started;
    }

    static X509ChainPolicy TrustOnly(X509Certificate2 authority) => new()
    {
        TrustMode = X509ChainTrustMode.CustomRootTrust, CustomTrustStore = { authority }, RevocationMode = X509RevocationMode.NoCheck,
    };

    /// <param name="meanwhile">Happens to its folder while it doesn't run.</param>
    public void Restart(Action<string>? meanwhile = null)
    {
        Stop();
        meanwhile?.Invoke(folder);
        server = Start();
    }

    void Stop()
    {
        http.Dispose();
        server.DisposeAsync().AsTask().Wait();
    }

    public async Task<(HttpStatusCode Status, byte[] Body, string? Token)> Send(
        string path, byte[] body, string? token = null, string? key = null, bool isGet = false,
        CancellationTokenSource? patience = null)
    {
        using var request = new HttpRequestMessage(isGet ? System.Net.Http.HttpMethod.Get : System.Net.Http.HttpMethod.Post, path);
        if (!isGet)
            request.Content = new ByteArrayContent(body);
        if (token is not null)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        request.Headers.Add("Idempotency-Key", key ?? Guid.NewGuid().ToString());
        using var response = await http.SendAsync(request, patience?.Token ?? default);
        string? given = response.Headers.TryGetValues("Authorization", out var values) ? values.Single()["Bearer ".Length..] : null;
        return (response.StatusCode, await response.Content.ReadAsByteArrayAsync(), given);
    }

    /// <summary>Sends this to the letter, and reads the beginning of the answer.</summary>
    public async Task<string> Exchange(string request)
    {
        var address = new Uri("https://" + server.Address);
        using var client = new TcpClient(address.Host, address.Port);
        await using var stream = new SslStream(client.GetStream());
        await stream.AuthenticateAsClientAsync(new SslClientAuthenticationOptions
        {
            TargetHost = address.Host,
            CertificateChainPolicy = TrustOnly(server.Authority),
        });
        await stream.WriteAsync(Encoding.ASCII.GetBytes(request));
        var answer = new byte[64];
        return Encoding.ASCII.GetString(answer, 0, await stream.ReadAsync(answer));
    }

    public Task<string> Text(string path) => http.GetStringAsync(path);

    public async Task<HttpStatusCode> Status(string path)
    {
        using var response = await http.GetAsync(path);
        return response.StatusCode;
    }

    public static byte[] Pack(object request) => ApiOptions.MakeDefaultSerializer().Serialize(request.GetType(), request);
    public static T Unpack<T>(byte[] body) => ApiOptions.MakeDefaultSerializer().Deserialize<T>(body)!;

    public async Task<string> Register(string name = "キナコ")
        => (await Send("/api/user/register", Pack(new UserRegisterRequest { Name = name }))).Token!;

    public async Task<UserStorage> Look(string token)
        => Unpack<UserTopResponse>((await Send("/api/user/top", Pack(new UserTopRequest()), token)).Body).UserStorage!;

    public void Dispose()
    {
        Stop();
        TestFolder.Remove(folder);
    }
}
