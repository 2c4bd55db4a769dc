using Vorneth.Net;
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Server.Tests;

public sealed class DefenceTests : IDisposable
{
    readonly RunningServer server = new();
    readonly Random random = new(7);

    /// <summary>All that the player has, except the time of the visit.</summary>
    async Task<string> Possessions(string token)
    {
        var storage = await server.Look(token);
        storage.User!.LastAccessAt = default;
        return Json(RunningServer.Pack(storage));
    }

    static string Json(byte[] packed) => ApiOptions.MakeDefaultSerializer().AsJson(packed)!;

    [Fact]
    public async Task What_cannot_be_read_or_recognised_changes_nothing()
    {
        string token = await server.Register();
        string before = await Possessions(token);
        for (int i = 0; i < 500; i++)
        {
            var call = Mischief.Calls[random.Next(Mischief.Calls.Length)];
            bool isStranger = call.Authorize && i % 2 == 0;
            var body = isStranger ? RunningServer.Pack(new UserTopRequest()) : Damaged(call);
            var (status, answer, _) = await server.Send(call.Path, body, isStranger ? token[1..] + "0" : token);

            // Calls without a feature don't look at what comes with them.
            Assert.True(
                isStranger ? status == HttpStatusCode.Unauthorized : status is HttpStatusCode.BadRequest or (HttpStatusCode)422,
                $"{call.Path} answers {status}");
            Assert.NotEmpty(RunningServer.Unpack<ApiError>(answer).Message);
        }
        Assert.Equal(before, await Possessions(token));
        Assert.Empty(server.Faults);
    }

    [Theory]
    [InlineData("81A6617265614964CEFFFFFFFF", "a number beyond its field")]
    [InlineData("81A6617265614964D40500", "a kind of value that nobody knows")]
    [InlineData("81A6617265614964A131", "a text for a number")]
    public async Task A_value_of_the_wrong_kind_is_the_senders_fault(string body, string what)
    {
        var (status, _, _) = await server.Send("/api/area/top", Convert.FromHexString(body), await server.Register());

        Assert.Equal((what, HttpStatusCode.BadRequest), (what, status));
        Assert.Empty(server.Faults);
    }

    [Theory]
    [InlineData("7FFFFFFFFFFFFFFFFF")]
    [InlineData("nyan")]
    public async Task A_body_whose_size_is_no_number_is_refused(string size)
    {
        string answer = await server.Exchange(
            $"POST /api/user/top HTTP/1.1\r\nHost: localhost\r\nTransfer-Encoding: chunked\r\n\r\n{size}\r\n");
        Assert.StartsWith("HTTP/1.1 400", answer);
        Assert.Empty(server.Faults);
    }

    /// <summary>Cut off, or noise that is no record.</summary>
    byte[] Damaged(Api call)
    {
        if (random.Next(2) == 0 && new Mischief(random, "").RequestFor(call) is { Length: > 1 } whole)
            return whole[..random.Next(whole.Length)];
        var noise = new byte[random.Next(1, 200)];
        random.NextBytes(noise);
        noise[0] = (byte)(0xa1 + random.Next(8));
        return noise;
    }

    [Fact]
    public async Task Readable_mischief_is_answered_and_nobody_gets_rich_by_it()
    {
        string token = await server.Register();
        var (_, field, _) = await server.Send("/api/area/top", RunningServer.Pack(new AreaTopRequest { AreaId = 101 }), token);
        string tables = Json(RunningServer.Pack(new GameTables().Fixed));
        Mischief? mischief = null;
        for (int i = 0; i < 3000; i++)
        {
            if (i % 100 == 0)
                mischief = new Mischief(random, await Possessions(token) + Json(field) + tables);
            var call = Mischief.Calls[i % Mischief.Calls.Length];
            var (status, _, _) = await server.Send(call.Path, mischief!.RequestFor(call), token);
            Assert.True(status is HttpStatusCode.OK or (HttpStatusCode)422, $"{call.Path} answers {status}");
        }
        Assert.Empty(server.Faults);
        var storage = await server.Look(token);
        Assert.InRange(storage.UserArea!.Single().Coin, 0, 1000);
        // Presents bring a few.
        Assert.InRange(storage.UserGold!.Sum, 0, 45);
        Assert.All(storage.UserItem!, item => Assert.InRange(item.Amount, 0, 50));
    }

    [Fact]
    public async Task A_repeated_request_gets_the_same_answer_and_happens_once()
    {
        byte[] name = RunningServer.Pack(new UserRegisterRequest { Name = "ゴマ" });
        var first = await server.Send("/api/user/register", name, key: "first");
        var second = await server.Send("/api/user/register", name, key: "first");
        Assert.Equal(first.Body, second.Body);
        Assert.Equal(
            HttpStatusCode.Unauthorized,
            (await server.Send("/api/mission/list", RunningServer.Pack(new MissionListRequest()), first.Token)).Status);

        var storage = await server.Look(second.Token!);
        byte[] order = RunningServer.Pack(new FacilityAddCreateStockRequest
        {
            UserFacilityId = storage.UserFacility![0].UserFacilityId,
            CreateData = [new CreateData(100101)],
        });
        var answers = await Task.WhenAll(
            Enumerable.Range(0, 8).Select(_ => server.Send("/api/facility/add-create-stock", order, second.Token, "order")));
        Assert.All(answers, answer => Assert.Equal(answers[0].Body, answer.Body));
        Assert.Single((await server.Look(second.Token!)).UserFacilityCreation!);
        Assert.Equal(HttpStatusCode.BadRequest, (await server.Send("/api/facility/collect", order, second.Token, "order")).Status);
    }

    [Fact]
    public async Task An_answer_that_was_lost_does_not_bring_back_what_has_changed_since()
    {
        var token = await server.Register();
        var house = (await server.Look(token)).UserFacility![0].UserFacilityId;
        Task<(HttpStatusCode, byte[] Body, string?)> Order(string key) => server.Send(
            "/api/facility/add-create-stock",
            RunningServer.Pack(new FacilityAddCreateStockRequest { UserFacilityId = house, CreateData = [new CreateData(100101)] }),
            token, key);
        await Order("lost");
        await Order("next");
        var told = RunningServer.Unpack<FacilityAddCreateStockResponse>((await Order("lost")).Body).UserStorage!;
        var now = await server.Look(token);
        Assert.Equal(
            now.UserItem!.Select(static item => (item.ItemId, item.Amount)), told.UserItem!.Select(static item => (item.ItemId, item.Amount)));
        Assert.Equal(2, told.UserFacilityCreation!.Length);
        Assert.Null(told.UserDeco);
    }

    [Fact]
    public async Task Who_deleted_an_account_hears_of_it_again_and_leaves_nothing_to_the_next()
    {
        byte[] name = RunningServer.Pack(new UserRegisterRequest { Name = "ゴマ" }), leave = RunningServer.Pack(new UserDeleteUserRequest());
        var registered = await server.Send("/api/user/register", name, key: "come");
        await server.Send("/api/user/delete-user", leave, registered.Token, "go");
        string next = await server.Register();

        var again = await server.Send("/api/user/delete-user", leave, registered.Token, "go");
        Assert.Equal(HttpStatusCode.OK, again.Status);
        Assert.True(RunningServer.Unpack<UserDeleteUserResponse>(again.Body).IsCompleted);
        Assert.Equal(
            HttpStatusCode.Unauthorized,
            (await server.Send("/api/user/top", RunningServer.Pack(new UserTopRequest()), registered.Token)).Status);
        await server.Send("/api/user/register", name, key: "come");
        Assert.Equal("キナコ", (await server.Look(next)).User!.Name);
    }

    [Fact]
    public async Task Calls_without_a_feature_say_that_it_comes_later()
    {
        string token = await server.Register();
        var (status, body, _) = await server.Send("/api/account-auth/auth-sns", RunningServer.Pack(new AccountAuthAuthSnsRequest()), token);
        Assert.Equal((HttpStatusCode)422, status);
        Assert.Equal((int)ErrorType.Notification, RunningServer.Unpack<ApiError>(body).Type);
    }

    public void Dispose() => server.Dispose();
}
