using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Vorneth.Logging;
using Vorneth.Net;

namespace Server;

/// <summary>
/// Answers the game's calls, each by the declaration that the client sends it by. A request is read, recognised, done and
/// saved as one piece; a refused one leaves nothing behind.
/// </summary>
public sealed class ApiEndpoints(Routes routes, Database database, Players players, GameClock clock)
{
    const int LargestRequest = 64 * 1024;
    const string MessagePack = "application/msgpack";

    static readonly TimeSpan spareLasts = TimeSpan.FromHours(1);

    readonly Answers answers = new(database, clock);

    /// <summary>By the call's path: what tells a player once more what was done.</summary>
    readonly Dictionary<string, Func<Player, byte[], byte[]>> repeats = [];

    DateTime sparedAt;

    /// <summary>Answers a player.</summary>
    public void Answer<TRequest, TResponse>(Api<TRequest, TResponse> call, Func<Player, TRequest, TResponse> answer)
        where TRequest : new() where TResponse : AppResponse
    {
        repeats.Add(call.Path, Repeat<TResponse>);
        Map<TRequest>(call, (caller, request) => caller.Conclude(answer(caller.Player!, request)));
    }

    /// <summary>The same answer, but with the player's records as they are by now.</summary>
    static byte[] Repeat<TResponse>(Player player, byte[] body) where TResponse : AppResponse
    {
        var response = Wire.Format.Deserialize<TResponse>(body)!;
        if (response.UserStorage is not { } told)
            return body;
        player.Renew(told);
        return Wire.Format.Serialize(response);
    }

    /// <summary>Does what a player asks for; the changed records are all the answer.</summary>
    public void Do<TRequest, TResponse>(
        Api<TRequest, TResponse> call, Action<Player, TRequest> act) where TRequest : new() where TResponse : AppResponse, new()
        => Answer(call, (player, request) =>
        {
            act(player, request);
            return new TResponse();
        });

    /// <summary>Answers whoever asks.</summary>
    public void AnswerAnyone<TRequest, TResponse>(Api<TRequest, TResponse> call, Func<Caller, TRequest, TResponse> answer)
        where TRequest : new() where TResponse : AppResponse
        => Map<TRequest>(call, (caller, request) => caller.Conclude(answer(caller, request)));

    /// <param name="call">Takes long.</param>
    /// <param name="prepare">Does what concerns no player, so that others needn't wait for it, and gives what answers then.</param>
    public void AnswerAnyone<TRequest, TResponse>(
        Api<TRequest, TResponse> call, Func<TRequest, Task<Func<Caller, TResponse>>> prepare)
        where TRequest : new() where TResponse : AppResponse
        => Map<TRequest>(call, async request =>
        {
            var answer = await prepare(request);
            return caller => caller.Conclude(answer(caller));
        });

    /// <summary>Says of a call that what it asks for lies outside of this machine.</summary>
    public void Decline(Api call) => Map<object>(call, (_, _) => throw new Refusal("この島は よその サービスとは つながっていません。"));

    void Map<TRequest>(Api call, Func<Caller, TRequest, Answer> answer) where TRequest : new()
        => Map<TRequest>(call, request => Task.FromResult<Func<Caller, Answer>>(caller => answer(caller, request)));

    void Map<TRequest>(Api call, Func<TRequest, Task<Func<Caller, Answer>>> prepare) where TRequest : new()
        => routes.Add(
            call.Method == HTTPMethods.Get ? HttpMethods.Get : HttpMethods.Post, call.Path,
            context => Handle(context, call, prepare));

    /// <summary>A page to read, about what a player has. Reading may change something.</summary>
    /// <param name="address">Below that of all pages.</param>
    /// <param name="write">Gives what stands in the frame.</param>
    /// <param name="message">What it tells the game as soon as it is seen.</param>
    public void AddPage(string address, Func<Player, string> write, string message = "") => routes.AddPage(address, context =>
    {
        var page = database.InOneGo(() =>
        {
            if (players.Recognise(BearerOf(context.Request)) is not { } player)
                return null;
            var written = write(player);
            player.Conclude(new AppResponse());
            return written;
        });
        return page is null ? Routes.Refuse(context, StatusCodes.Status401Unauthorized) : WebPages.Show(context, page, message);
    });

    async Task Handle<TRequest>(HttpContext context, Api call, Func<TRequest, Task<Func<Caller, Answer>>> prepare)
        where TRequest : new()
    {
        try
        {
            byte[] body = await ReadBody(context.Request);
            var request = typeof(TRequest) == typeof(object) ? new TRequest()
                : call.Method == HTTPMethods.Get ? Query.Read<TRequest>(context.Request.Query) : Read<TRequest>(body);
            var answer = await prepare(request);
            var (bytes, token, isOther) = database.InOneGo(() =>
            {
                // Done now, it would come after what the game has asked for since. A login would even send the player back to the title.
                context.RequestAborted.ThrowIfCancellationRequested();
                return Exchange(context.Request, call, body, answer);
            });
            if (token is not null)
            {
                // A whole island has come into being.
                database.GatherInOneFile();
                context.Response.Headers.Authorization = "Bearer " + token;
            }
            if (isOther || IsSpareOld(call))
                KeepSpare();
            await Send(context.Response, 200, bytes);
        }
        catch (OperationCanceledException) when (context.RequestAborted.IsCancellationRequested)
        {
            // Nobody waits for an answer.
        }
        catch (Refusal refusal)
        {
            // To the player many read the same.
            if (AppInfo.IsDebugBuild)
                Log.PutLog("server", LogLevel.Debug, $"{call.Path} is refused\n{refusal.StackTrace}");
            await Refuse(context.Response, refusal);
        }
        catch (SqliteException error) when (error.SqliteErrorCode == raw.SQLITE_FULL)
        {
            await Refuse(context.Response, Refusal.NoRoom());
        }
        catch (StorageException error)
        {
            await Refuse(context.Response, error.IsFull ? Refusal.NoRoom() : Refusal.SuitcaseOutOfReach());
        }
    }

    /// <summary>Some leave the game open for days. Those who come in are the first whose call this is about.</summary>
    bool IsSpareOld(Api call) => call.Authorize && (clock.Now - sparedAt).Duration() > spareLasts;

    void KeepSpare()
    {
        sparedAt = clock.Now;
        database.KeepSpare();
    }

    static Task Refuse(HttpResponse response, Refusal refusal) => Send(response, refusal.Status, Wire.Format.Serialize(refusal.Error));

    /// <returns>Also the token that it brings, and whether there are other players or other tokens now.</returns>
    (byte[] Body, string? Token, bool IsOther) Exchange(HttpRequest request, Api call, byte[] body, Func<Caller, Answer> answer)
    {
        var player = call.Authorize ? players.Recognise(BearerOf(request)) : null;
        string key = call.Method == HTTPMethods.Get ? "" : request.Headers["Idempotency-Key"].ToString();
        long owner = player?.Id ?? Answers.Nobody;
        if (key.Length > 0 && answers.Find(owner, key, call.Path, body) is { } earlier)
            return (
                player is not null && earlier.IsPast && repeats.TryGetValue(call.Path, out var repeat) ? repeat(player, earlier.Body) : earlier.Body,
                earlier.Newcomer is { } newcomer ? players.RenewToken(newcomer) : null, earlier.Newcomer is not null);
        if (call.Authorize && player is null)
            throw players.TurnAway(BearerOf(request));

        var caller = new Caller(player, players, request.Headers["fixed-data-version"].ToString());
        if (player is not null)
            CheckSignature(player.User, body, request.Headers["X-Rxumea"].ToString());
        var result = answer(caller);
        if (key.Length > 0 && !result.IsSecret)
            answers.Keep(player is { HasLeft: true } ? Answers.Nobody : owner, key, call.Path, body, result);
        return (result.Body, caller.Token, caller.Token is not null || result.IsSecret || player is { HasLeft: true });
    }

    /// <summary>The client signs with the access that it was last told of: one that signs otherwise has played on elsewhere.</summary>
    static void CheckSignature(User user, byte[] body, string signature)
    {
        if (signature.Length > 0 && signature != NetworkManager.EncryptHeaderHash(Convert.ToBase64String(body), user))
            throw new Refusal("べつの 場所で あそんだようです。タイトルから はじめなおしてください。", ErrorType.Default);
    }

    static string? BearerOf(HttpRequest request)
        => request.Headers.Authorization.ToString() is var header && header.StartsWith(UserAuth.BearerKey, StringComparison.Ordinal)
            ? header[UserAuth.BearerKey.Length..]
            : null;

    static async Task<byte[]> ReadBody(HttpRequest request)
    {
        if (request.ContentLength > LargestRequest)
            throw Refusal.Malformed();
        var body = new MemoryStream();
        var buffer = new byte[4096];
        try
        {
            for (int read; (read = await request.Body.ReadAsync(buffer)) > 0;)
            {
                if (body.Length + read > LargestRequest)
                    throw Refusal.Malformed();
                body.Write(buffer, 0, read);
            }
        }
        catch (IOException error) when (error is BadHttpRequestException || error.InnerException is OverflowException)
        {
            // A part says of itself that it is larger than any number, or something that is none.
            throw Refusal.Malformed();
        }
        return body.ToArray();
    }

    /// <summary>What is damaged, too large for its field or of another kind is the sender's fault, never the server's.</summary>
    static TRequest Read<TRequest>(byte[] body)
    {
        try
        {
            return Wire.Format.Deserialize<TRequest>(body) ?? throw Refusal.Malformed();
        }
        catch (Exception error) when (Wire.IsUnreadable(error))
        {
            throw Refusal.Malformed();
        }
    }

    static Task Send(HttpResponse response, int status, byte[] body) => Routes.Send(response, status, MessagePack, body);
}
