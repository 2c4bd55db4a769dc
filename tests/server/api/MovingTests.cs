using static Server.Tests.RunningServer;
using HttpStatusCode = System.Net.HttpStatusCode;

namespace Server.Tests;

public sealed class MovingTests : IDisposable
{
    const string Password = "nyanko-8";

    readonly string suitcases = Directory.CreateTempSubdirectory("mewkin-suitcases").FullName;

    public void Dispose() => Directory.Delete(suitcases, recursive: true);

    static async Task<(HttpStatusCode Status, AccountAuthAuthMigrationNumberResponse? Answer)> Open(
        RunningServer server, long number, string password, string? key = null, string? resident = null,
        IslandChoice choice = default)
    {
        var request = new AccountAuthAuthMigrationNumberRequest
        {
            MigrationNumber = number, MigrationPassword = password, Resident = resident, Choice = choice,
        };
        var (status, body, _) = await server.Send("/api/account-auth/auth-migration-number", Pack(request), key: key);
        return (status, status == HttpStatusCode.OK ? Unpack<AccountAuthAuthMigrationNumberResponse>(body) : null);
    }

    static async Task<AccountAuthCreateMigrationNumberResponse> Make(RunningServer server, string token)
        => Unpack<AccountAuthCreateMigrationNumberResponse>(
            (await server.Send(
                "/api/account-auth/create-migration-number",
                Pack(new AccountAuthCreateMigrationNumberRequest { MigrationPassword = Password, ReadLessons = "4,12" }),
                token)).Body);

    /// <param name="isKilled">Both computers go off after each step, whoever waits for an answer.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task An_island_lives_on_where_its_suitcase_is_opened_and_nowhere_else(bool isKilled)
    {
        using RunningServer old = new(suitcases), next = new(suitcases), late = new(suitcases);
        var token = await old.Register();
        void Pass()
        {
            if (!isKilled)
                return;
            old.Restart();
            next.Restart();
        }
        var made = await Make(old, token);
        Pass();
        // What happens after packing comes along, too.
        await old.Send("/api/user/change-name", Pack(new UserChangeNameRequest { Name = "ずんだ" }), token);
        Pass();

        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(next, made.MigrationNumber, "nyanko-9")).Status);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(next, made.MigrationNumber + 1, Password)).Status);
        // The first answer gets lost on the way: the same call again brings a key that fits.
        await Open(next, made.MigrationNumber, Password, "key");
        Pass();
        var arrived = (await Open(next, made.MigrationNumber, Password, "key")).Answer!;
        Assert.Equal(HttpStatusCode.OK, (await old.Send("/api/user/top", Pack(new UserTopRequest()), token)).Status);
        Pass();
        var island = await next.Look(arrived.UserToken);
        Pass();
        Assert.Equal(("ずんだ", arrived.UserId), (island.User!.Name, island.User.Id));
        Assert.Equal("4,12", arrived.ReadLessons);
        Assert.NotEmpty(island.UserFacility!);
        Assert.Equal(HttpStatusCode.Unauthorized, (await old.Send("/api/user/top", Pack(new UserTopRequest()), token)).Status);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(late, made.MigrationNumber, Password)).Status);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(old, made.MigrationNumber, Password)).Status);
        Assert.Equal("ずんだ", (await next.Look((await Open(next, made.MigrationNumber, Password)).Answer!.UserToken)).User!.Name);
    }

    [Fact]
    public async Task A_puzzle_that_was_left_half_done_gives_back_its_ticket()
    {
        using RunningServer old = new(suitcases), next = new(suitcases);
        var token = await old.Register();
        var ticket = (await old.Look(token)).UserPuzzlePass![0];
        async Task<int> Count(RunningServer server, string token)
            => Array.Find((await server.Look(token)).UserPuzzlePass!, held => held.PuzzlePassId == ticket.PuzzlePassId)!.Amount;

        await old.Send(new PuzzleStartApi().Path, Pack(new PuzzleStartRequest { UserPuzzlePassId = ticket.UserPuzzlePassId }), token);
        Assert.Equal(ticket.Amount - 1, await Count(old, token));
        var number = (await Make(old, token)).MigrationNumber;
        Assert.Equal(ticket.Amount, await Count(next, (await Open(next, number, Password)).Answer!.UserToken));
    }

    [Fact]
    public async Task Whoever_enters_late_finds_the_island_as_it_is_by_then()
    {
        using RunningServer old = new(suitcases), next = new(suitcases), other = new(suitcases);
        var token = await old.Register();
        var number = (await Make(old, token)).MigrationNumber;
        string first = (await Open(next, number, Password)).Answer!.UserToken,
            second = (await Open(other, number, Password)).Answer!.UserToken;
        await old.Send("/api/user/change-name", Pack(new UserChangeNameRequest { Name = "ずんだ" }), token);

        // The computer goes off after the island was taken, and before that was noted.
        byte[] before = [];
        next.Restart(folder => before = File.ReadAllBytes(Path.Combine(folder, "players.db")));
        Assert.Equal("ずんだ", (await next.Look(first)).User!.Name);
        next.Restart(folder => File.WriteAllBytes(Path.Combine(folder, "players.db"), before));
        Assert.Equal("ずんだ", (await next.Look(first)).User!.Name);

        Assert.Equal(HttpStatusCode.Unauthorized, await Enter(old, token));
        Assert.Equal(HttpStatusCode.Unauthorized, await Enter(other, second));
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(other, number, Password)).Status);
    }

    static async Task<HttpStatusCode> Enter(RunningServer server, string token)
        => (await server.Send("/api/user/top", Pack(new UserTopRequest()), token)).Status;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_number_that_holds_no_more_leaves_the_island_where_it_is(bool isReplaced)
    {
        using RunningServer old = new(suitcases), next = new(suitcases);
        var token = await old.Register();
        var arrived = (await Open(next, (await Make(old, token)).MigrationNumber, Password)).Answer!.UserToken;
        if (isReplaced)
            await Make(old, token);
        else
        {
            old.Clock.Advance(TimeSpan.FromDays(30));
            next.Clock.Advance(TimeSpan.FromDays(30));
        }
        Assert.Equal(HttpStatusCode.Unauthorized, await Enter(next, arrived));
        Assert.Equal(HttpStatusCode.OK, await Enter(old, token));
        Assert.Equal(
            HttpStatusCode.OK,
            await Enter(next, (await Open(next, (await Make(old, token)).MigrationNumber, Password)).Answer!.UserToken));
    }

    [Fact]
    public async Task An_island_waits_in_one_suitcase_only_and_in_none_once_its_account_is_deleted()
    {
        using RunningServer old = new(suitcases), next = new(suitcases);
        var token = await old.Register();
        var first = await Make(old, token);
        var second = await Make(old, token);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(next, first.MigrationNumber, Password)).Status);
        await old.Send("/api/user/delete-user", Pack(new UserDeleteUserRequest()), token);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(next, second.MigrationNumber, Password)).Status);
    }

    /// <param name="isFoundAgain">Otherwise the player gives the move up.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task While_the_suitcase_is_out_of_reach_the_player_is_told_so_and_nothing_changes(bool isFoundAgain)
    {
        var stick = Path.Combine(suitcases, "stick");
        using var server = new RunningServer(stick);
        var token = await server.Register();
        await Make(server, token);
        async Task<HttpStatusCode> Rename()
            => (await server.Send("/api/user/change-name", Pack(new UserChangeNameRequest { Name = "ずんだ" }), token)).Status;

        Directory.Move(stick, stick + "-unplugged");
        File.WriteAllText(stick, "");
        Assert.Equal(HttpStatusCode.UnprocessableEntity, await Rename());
        if (isFoundAgain)
        {
            File.Delete(stick);
            Directory.Move(stick + "-unplugged", stick);
        }
        else
            await server.Send("/api/account-auth/delete-migration-number", Pack(new AccountAuthDeleteMigrationNumberRequest()), token);
        Assert.Equal("キナコ", (await server.Look(token)).User!.Name);
        Assert.Equal(HttpStatusCode.OK, await Rename());
        Assert.Empty(server.Faults);
    }

    [Fact]
    public async Task An_island_comes_back_to_where_it_lived_before()
    {
        using RunningServer home = new(suitcases), away = new(suitcases);
        async Task<string> Move(RunningServer from, string token, RunningServer to)
        {
            var moved = (await Open(to, (await Make(from, token)).MigrationNumber, Password)).Answer!.UserToken;
            await to.Look(moved);
            return moved;
        }
        var token = await Move(home, await home.Register(), away);
        await away.Send("/api/user/change-name", Pack(new UserChangeNameRequest { Name = "ずんだ" }), token);
        token = await Move(away, token, home);
        Assert.Equal("ずんだ", (await home.Look(token)).User!.Name);
    }

    /// <summary>Nobody tells the old home of a file that is copied by hand.</summary>
    [Theory]
    [InlineData(IslandChoice.Brought, "ずんだ")]
    [InlineData(IslandChoice.Here, "キナコ")]
    public async Task Of_an_island_that_comes_home_on_a_stick_the_player_keeps_the_one_that_is_wanted(IslandChoice choice, string expected)
    {
        string homeFolder = Path.Combine(suitcases, "home"), awayFolder = Path.Combine(suitcases, "away");
        using RunningServer home = new(homeFolder), away = new(awayFolder);
        static async Task<long> Take(RunningServer from, string token, string fromFolder, string toFolder)
        {
            var made = await Make(from, token);
            var file = AccountAuthCreateMigrationNumberResponse.FileOf(made.MigrationNumber);
            Directory.CreateDirectory(toFolder);
            File.Copy(Path.Combine(fromFolder, file), Path.Combine(toFolder, file));
            return made.MigrationNumber;
        }
        var resident = await home.Register();
        var token = (await Open(away, await Take(home, resident, homeFolder, awayFolder), Password)).Answer!.UserToken;
        away.Clock.Advance(TimeSpan.FromDays(3));
        await away.Look(token);
        await away.Send("/api/user/change-name", Pack(new UserChangeNameRequest { Name = "ずんだ" }), token);
        var number = await Take(away, token, awayFolder, homeFolder);

        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(home, number, Password, resident: await home.Register("ゴマ"))).Status);
        var question = (await Open(home, number, Password, resident: resident)).Answer!;
        Assert.True(question.BroughtPlayedAt > question.HerePlayedAt);
        Assert.Equal((1, 1), (question.HereLevel, question.BroughtLevel));
        Assert.Equal("キナコ", (await home.Look(resident)).User!.Name);
        Assert.Equal(resident, (await Open(home, number, Password, resident: resident, choice: choice)).Answer!.UserToken);
        Assert.Equal(expected, (await home.Look(resident)).User!.Name);
    }

    [Fact]
    public async Task A_clock_that_is_behind_takes_no_island_away_after_its_number_has_run_out()
    {
        using RunningServer old = new(suitcases), behind = new(suitcases);
        var token = await old.Register();
        var number = (await Make(old, token)).MigrationNumber;
        old.Clock.Advance(TimeSpan.FromDays(30));
        await old.Look(token);
        Assert.Equal(HttpStatusCode.UnprocessableEntity, (await Open(behind, number, Password)).Status);
        Assert.Equal(HttpStatusCode.OK, await Enter(old, token));
    }

    [Fact]
    public async Task Only_who_knows_the_grown_ups_password_takes_it_away()
    {
        using var server = new RunningServer(suitcases);
        var token = await server.Register();
        async Task<bool> Set(string password, string again) => (await server.Send(
            "/api/user-setting/set-parental-password",
            Pack(new UserSettingSetParentalPasswordRequest { Password = password, ConfirmPassword = again }),
            token)).Status == HttpStatusCode.OK;
        async Task<bool> Reset(string password) => (await server.Send(
            "/api/user-setting/reset-parental-password",
            Pack(new UserSettingResetParentalPasswordRequest { Password = password }), token)).Status == HttpStatusCode.OK;

        Assert.Equal(
            (false, false, true, false),
            (await Set("123", "123"), await Set("1234", "1235"), await Set("1234", "1234"), await Set("9999", "9999")));
        Assert.True((await server.Look(token)).UserSetting!.IsParentPassword);
        Assert.Equal((false, true, false), (await Reset("9999"), await Reset("1234"), await Reset("1234")));
        Assert.False((await server.Look(token)).UserSetting!.IsParentPassword);
    }
}
