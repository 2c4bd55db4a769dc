using Microsoft.AspNetCore.Http;
using Vorneth.MessagePack;
using Vorneth.Net;

namespace Server.Tests;

/// <summary>The server's own calls with no network in between, on a clock that only the test moves: weeks pass in seconds.</summary>
public sealed class QuickServer : IDisposable
{
    readonly Routes routes = new();
    readonly Database database = new(":memory:");
    readonly MessagePackFormatter format = ApiOptions.MakeDefaultSerializer();
    string? token;

    public GameClock Clock { get; }
    public GameTables Tables { get; }
    public int Requests { get; private set; }

    public QuickServer(GameTables tables, int seed, DateTimeOffset? start = null)
    {
        Clock = StillTime.Clock(start);
        Tables = tables;
        var island = new Island(tables, Clock, new Random(seed));
        GameServer.AddCalls(new ApiEndpoints(routes, database, new Players(database, island), Clock), island, new ContentFiles(null));
    }

    /// <exception cref="Refusal">The server said no.</exception>
    public TResponse Send<TRequest, TResponse>(Api<TRequest, TResponse> call) where TRequest : new()
    {
        Requests++;
        var answer = new MemoryStream();
        var exchange = new DefaultHttpContext
        {
            Request = { Method = call.Method == HTTPMethods.Get ? HttpMethods.Get : HttpMethods.Post, Path = call.Path },
            Response = { Body = answer },
        };
        if (call.Method == HTTPMethods.Get)
            exchange.Request.QueryString = new QueryString("?" + new QueryBuilder(format.Context).Build(call.Param!));
        else
            exchange.Request.Body = new MemoryStream(format.Serialize(typeof(TRequest), call.Param!));
        if (call.Authorize)
            exchange.Request.Headers.Authorization = UserAuth.BearerKey + token;
        routes.Answer(exchange).GetAwaiter().GetResult();
        if (exchange.Response.StatusCode != 200)
            throw new Refusal($"{call.Path}: {format.Deserialize<ApiError>(answer.ToArray())!.Message}");
        if (exchange.Response.Headers.Authorization is [{ } given])
            token = given[UserAuth.BearerKey.Length..];
        return format.Deserialize<TResponse>(answer.ToArray())!;
    }

    /// <summary>All that the player has moves to the first player of another server's file.</summary>
    public void MoveTo(string file)
    {
        using var other = new Database(file);
        other.InOneGo(() =>
        {
            other.Run("DELETE FROM records WHERE player = 1");
            foreach (var (kind, key, data) in database.All(
                "SELECT kind, key, data FROM records ORDER BY rowid",
                static row => (row.GetString(0), row.GetString(1), row.GetFieldValue<byte[]>(2))))
                other.Run("INSERT INTO records VALUES (1, $0, $1, $2)", kind, key, data);
            return 0;
        });
    }

    public void Dispose() => database.Dispose();
}
