using System.Net;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>The game's server, in the program of the player who plays on it. Nobody outside this machine can reach it.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>By its number: names are looked up elsewhere, which takes time on some machines and fails on others.</summary>
    static readonly IPAddress host = IPAddress.Loopback;

    static readonly TimeSpan patience = TimeSpan.FromDays(7);

    readonly WebApplication app;
    readonly Database database;
    readonly X509Certificate2 certificate;

    /// <summary>Host and port, as <see cref="ServerHosts.Use"/> takes them.</summary>
    public string Address { get; }

    /// <summary>Clients know the server by this authority's key.</summary>
    public X509Certificate2 Authority { get; }

    GameServer(WebApplication app, Database database, X509Certificate2 authority, X509Certificate2 certificate)
    {
        (this.app, this.database, Authority, this.certificate) = (app, database, authority, certificate);
        Address = $"{host}:{new Uri(app.Urls.Single()).Port}";
    }

    public static async Task<GameServer> StartAsync(GameServerOptions options)
    {
        OpenFolder(options.Folder);
        using var authority = LocalAuthority.Open(options.Folder);
        var certificate = authority.Issue(host);
        var app = Build(certificate, options);
        var database = new Database(Path.Combine(options.Folder, "players.db"));
        var island = new Island(options.Tables, options.Clock, options.Luck)
        {
            Suitcase = new Suitcase(options.SuitcaseFolder, options.Clock),
        };
        var content = new ContentFiles(options.ContentFolder);

        var routes = new Routes();
        var api = new ApiEndpoints(routes, database, new Players(database, island), island.Clock);
        AddCalls(api, island, content);
        content.AddTo(routes);
        WebPages.AddTo(routes, api);
        LotteryPages.AddTo(routes, island);
        NewsPage.AddTo(routes, island);

        app.Run(routes.Answer);
        await app.StartAsync();
        return new GameServer(app, database, authority.Certificate, certificate);
    }

    static void OpenFolder(string folder)
    {
        AppFolders.MakeForOwner(folder);
        if (OperatingSystem.IsWindows() || (File.GetUnixFileMode(folder) & ~AppFolders.ForOwner) == 0)
            return;
        // Older versions left it open to others.
        try
        {
            File.SetUnixFileMode(folder, AppFolders.ForOwner);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"others on this machine may look at the players: {error.Message}");
        }
    }

    /// <summary>All that the game may ask.</summary>
    public static void AddCalls(ApiEndpoints api, Island island, ContentFiles content)
    {
        var tables = new FixedTables(island.Tables.Fixed);
        api.AddGame(island.Clock, tables, content);
        api.AddFixedData(tables);
        api.AddUser();
        api.AddAccount(island.Suitcase);
        api.AddCollection();
        api.AddCamera();
        api.AddSettings();
        api.AddArea();
        api.AddFacility();
        api.AddStore();
        api.AddTrips();
        api.AddDeco();
        api.AddShop();
        api.AddWasteland();
        api.AddNpc();
        api.AddSpawnObject();
        api.AddChara();
        api.AddTalk();
        api.AddMission();
        api.AddTutorial();
        api.AddPuzzle();
        api.AddLottery();
        api.AddWhatLiesOutside();
    }

    static WebApplication Build(X509Certificate2 certificate, GameServerOptions options)
    {
        // Only the listener: settings files, their watchers and a router would take memory and time to start.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        var identity = ValueTask.FromResult(Identify(certificate));
        builder.Services.AddSingleton<IHostLifetime, GameLifetime>();
        builder.Logging.AddProvider(new FaultLog(options.OnFault)).AddFilter(FaultLog.Hears);
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            BePatient(kestrel.Limits);
            kestrel.Listen(host, options.Port, listener =>
            {
                listener.Protocols = HttpProtocols.Http1;
                listener.UseHttps(new TlsHandshakeCallbackOptions { OnConnection = _ => identity, HandshakeTimeout = patience });
            });
        });
        return builder.Build();
    }

    /// <summary>
    /// Its authority is looked for on this machine alone. Otherwise Windows would ask its maker, and where a firewall swallows
    /// that, the server starts 15 seconds later.
    /// </summary>
    static SslServerAuthenticationOptions Identify(X509Certificate2 certificate) => new()
    {
        ServerCertificateContext = SslStreamCertificateContext.Create(certificate, additionalCertificates: null, offline: true),
    };

    /// <summary>Who asks lives in the same program: a caller that seems slow has slept with the device, and wakes with it.</summary>
    static void BePatient(KestrelServerLimits limits)
    {
        limits.KeepAliveTimeout = limits.RequestHeadersTimeout = patience;
        limits.MinRequestBodyDataRate = limits.MinResponseDataRate = null;
    }

    /// <summary>Whoever ends the program from outside means the game; by itself the server would keep that signal.</summary>
    sealed class GameLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken token) => Task.CompletedTask;
        public Task StopAsync(CancellationToken token) => Task.CompletedTask;
    }

    public async ValueTask DisposeAsync()
    {
        await app.DisposeAsync();
        // Windows keeps its key in a file until then.
        certificate.Dispose();
        database.KeepLastSpare();
        database.Dispose();
    }
}
