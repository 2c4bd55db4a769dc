using System.Net;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Server.Tests;

public sealed class GameServerTests(ITestOutputHelper output) : IDisposable
{
    readonly RunningServer server = new();

    /// <summary>Counted is what they cost of two cores, not how long they take: others may keep the machine busy.</summary>
    [Fact]
    public async Task Two_hundred_requests_a_second_are_no_trouble()
    {
        const int requests = 200, side = 4, most = 2 * 1000 / requests;
        string token = await server.Register();
        var storage = await server.Look(token);
        var (facilities, mewkin) = (storage.UserFacility!, storage.UserChara![0].UserCharaId);
        double best = double.MaxValue;
        // At first the runtime compiles what runs often.
        for (int round = 0; round < 10 && best > most; round++)
        {
            var before = Environment.CpuUsage.TotalTime;
            await Parallel.ForEachAsync(
                Enumerable.Range(0, requests), new ParallelOptions { MaxDegreeOfParallelism = side },
                async (i, _) => await Change(i));
            best = Math.Min(best, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / requests);
        }
        output.WriteLine($"{best:0.00} ms of a core for each");
        Assert.InRange(best, 0, most);

        // Each one changes something, so each one is written.
        async Task Change(int i)
        {
            var slot = new UserFacilitySlot { UserFacilityId = facilities[i % 2].UserFacilityId, UserCharaId = mewkin };
            byte[] body = RunningServer.Pack(new FacilityAssignRequest { AreaId = 101, UserFacilitySlots = [slot] });
            Assert.Equal(HttpStatusCode.OK, (await server.Send("/api/facility/assign", body, token)).Status);
        }
    }

    /// <summary>The files as they lie there after an answer are what a killed server would leave.</summary>
    /// <param name="hasAnotherEnded">A second game on the same island, which took a picture.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_was_confirmed_outlives_the_server(bool hasAnotherEnded)
    {
        string token = await server.Register();
        if (hasAnotherEnded)
        {
            using var other = new Database(Path.Combine(server.Folder, "players.db"));
            other.KeepSpare();
            other.KeepLastSpare();
        }
        await server.Send("/api/user/change-name", RunningServer.Pack(new UserChangeNameRequest { Name = "ワラビ" }), token);
        string left = Directory.CreateTempSubdirectory("mewkin-killed").FullName;
        foreach (string file in Directory.GetFiles(server.Folder, "players.db*").Where(file => !file.EndsWith("-shm")))
            File.Copy(file, Path.Combine(left, Path.GetFileName(file)));
        using (var database = new Database(Path.Combine(left, "players.db")))
            Assert.Equal(
                "ワラビ",
                new Players(database, new Island(new GameTables(), new GameClock(), Random.Shared)).Recognise(token)!.User.Name);
        Directory.Delete(left, recursive: true);
    }

    [Fact]
    public async Task A_new_players_island_lies_in_one_file()
    {
        string token = await server.Register();
        string copy = Path.Combine(server.Folder, "copy.db");
        File.Copy(Path.Combine(server.Folder, "players.db"), copy);
        using var database = new Database(copy);
        Assert.Equal(
            "キナコ",
            new Players(database, new Island(new GameTables(), new GameClock(), Random.Shared)).Recognise(token)!.User.Name);
    }

    static readonly Dictionary<string, Action<string>> misfortunes = new()
    {
        ["overwritten"] = static file => File.WriteAllText(file, string.Concat(Enumerable.Repeat("lost", 5000))),
        ["cut in half"] = static file => File.WriteAllBytes(file, File.ReadAllBytes(file)[..(int)(new FileInfo(file).Length / 2)]),
        ["emptied"] = static file => File.WriteAllBytes(file, []),
        ["a folder"] = static file =>
        {
            File.Delete(file);
            Directory.CreateDirectory(file);
        },
        ["a rescue that found no room"] = static file =>
        {
            new Database(file + ".empty").Dispose();
            File.Move(file + ".empty", file, overwrite: true);
        },
        ["a rescue that was broken off"] = static file =>
        {
            File.WriteAllText(file, "lost");
            File.WriteAllText(file + ".new", "half of it");
        },
        ["a rescue that was all but done"] = static file =>
        {
            File.Move(file, file + ".rescued");
            File.WriteAllText(file + "-wal", "lost");
        },
    };

    public static TheoryData<string> Misfortunes => [.. misfortunes.Keys];

    [Theory]
    [MemberData(nameof(Misfortunes))]
    public async Task Players_have_all_that_they_had_when_their_file_was_last_whole(string misfortune)
    {
        string token = await server.Register();
        await server.Send("/api/user/change-name", RunningServer.Pack(new UserChangeNameRequest { Name = "ワラビ" }), token);
        for (int i = 0; i < 2; i++)
        {
            server.Restart(folder => misfortunes[misfortune](Path.Combine(folder, "players.db")));
            Assert.Equal("ワラビ", (await server.Look(token)).User!.Name);
        }
        Assert.NotEmpty(Directory.GetFileSystemEntries(server.Folder, "players.db*"));
    }

    [Fact]
    public async Task What_is_lost_or_damaged_comes_back_from_the_second_copy()
    {
        string token = await server.Register();
        server.Clock.Advance(TimeSpan.FromDays(1));
        var before = await server.Look(token);
        foreach (string misfortune in (string[])
        [
            "UPDATE records SET data = x'00' WHERE kind IN ('UserGold', 'User', 'UserItem')", "DELETE FROM records",
            "UPDATE players SET token = x'00'",
        ])
        {
            server.Restart(folder =>
            {
                using var file = new SqliteConnection($"Data Source={Path.Combine(folder, "players.db")};Pooling=False");
                file.Open();
                using var command = file.CreateCommand();
                command.CommandText = misfortune;
                Assert.NotEqual(0, command.ExecuteNonQuery());
            });
            var after = await server.Look(token);
            Assert.Equal(
                (before.User!.Name, before.UserGold!.Sum, before.UserArea![0].Coin),
                (after.User!.Name, after.UserGold!.Sum, after.UserArea![0].Coin));
            Assert.Equal(Describe(before), Describe(after));
        }

        static string[] Describe(UserStorage island) =>
        [
            .. island.UserItem!.Select(static item => $"{item.Amount} of {item.ItemId}").Order(),
            .. island.UserDeco!.Select(static deco => $"{deco.Amount} of {deco.DecoId}, {deco.UseAmount} in sight").Order(),
        ];
    }

    [Fact]
    public async Task Whoever_leaves_the_game_open_has_a_second_copy_of_the_last_hour()
    {
        string token = await server.Register();
        await server.Send("/api/user/change-name", RunningServer.Pack(new UserChangeNameRequest { Name = "ワラビ" }), token);
        server.Clock.Advance(TimeSpan.FromHours(2));
        await server.Look(token);
        string copy = Path.Combine(server.Folder, "copy.db");
        File.Copy(Path.Combine(server.Folder, "players.db.spare"), copy + ".spare");
        using var database = new Database(copy);
        Assert.Equal(
            "ワラビ",
            new Players(database, new Island(new GameTables(), new GameClock(), Random.Shared)).Recognise(token)!.User.Name);
    }

    [Fact]
    public async Task Who_leaves_is_gone_from_the_second_copy_too()
    {
        string token = await server.Register();
        await server.Send("/api/user/delete-user", RunningServer.Pack(new UserDeleteUserRequest()), token);
        server.Restart(static folder =>
        {
            var file = Path.Combine(folder, "players.db");
            Assert.DoesNotContain("キナコ", Encoding.UTF8.GetString(File.ReadAllBytes(file)));
            File.WriteAllBytes(file, []);
        });
        Assert.Equal(
            HttpStatusCode.Unauthorized,
            (await server.Send("/api/user/top", RunningServer.Pack(new UserTopRequest()), token)).Status);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Wherever_the_players_file_is_damaged_somebody_can_play(bool hasSecondCopy)
    {
        const int page = 4096;
        string token = await server.Register();
        await server.Look(token);
        byte[] sound = [];
        server.Restart(folder => sound = File.ReadAllBytes(Path.Combine(folder, "players.db")));
        int rescued = 0;
        for (int at = 0; at < sound.Length; at += page)
        {
            string file = Path.Combine(server.Folder, $"{at}.db");
            byte[] damaged = [.. sound];
            new Random(at).NextBytes(damaged.AsSpan(at, page));
            File.WriteAllBytes(file, damaged);
            if (hasSecondCopy)
                File.Copy(Path.Combine(server.Folder, "players.db.spare"), file + ".spare");
            using var database = new Database(file);
            var players = new Players(database, new Island(new GameTables(), new GameClock(), Random.Shared));
            rescued += players.Recognise(token)?.User.Name == "キナコ" ? 1 : 0;
            string key = database.InOneGo(() =>
            {
                var (newcomer, given) = players.Register("モチ");
                newcomer.Conclude(new UserRegisterResponse());
                return given;
            });
            Assert.Equal("モチ", players.Recognise(key)!.User.Name);
        }
        // The answers take most of the file.
        Assert.InRange(rescued, hasSecondCopy ? sound.Length / page : sound.Length / page / 3, sound.Length / page);
    }

    [Fact]
    public async Task Why_no_encrypted_connection_comes_about_is_told()
    {
        var (usual, told) = (Faults.Sink, new TaskCompletionSource());
        Faults.Sink = line =>
        {
            usual(line);
            if (line.Contains(nameof(AuthenticationException)))
                told.TrySetResult();
        };
        var address = new Uri("https://" + ServerHosts.Api);
        using var client = new TcpClient(address.Host, address.Port);
        await client.GetStream().WriteAsync("GET / HTTP/1.1\r\n\r\n"u8.ToArray(), TestContext.Current.CancellationToken);
        await told.Task.WaitAsync(TimeSpan.FromMinutes(1), TestContext.Current.CancellationToken);
        Faults.Sink = usual;
    }

    [Fact]
    public void Whoever_sets_the_clock_back_still_trusts_the_server()
    {
        using var authority = X509CertificateLoader.LoadCertificateFromFile(Path.Combine(server.Folder, "authority.pem"));
        using var chain = new X509Chain
        {
            ChainPolicy =
            {
                TrustMode = X509ChainTrustMode.CustomRootTrust,
                CustomTrustStore = { authority },
                RevocationMode = X509RevocationMode.NoCheck,
                VerificationTime = DateTime.Now.AddYears(-1),
            },
        };
        Assert.True(chain.Build(authority));
    }

    [Fact]
    public void The_authority_stays_and_its_key_is_the_owners_alone()
    {
        string key = ServerHosts.PublicKey;
        server.Restart();
        Assert.Equal(key, ServerHosts.PublicKey);
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite,
                File.GetUnixFileMode(Path.Combine(server.Folder, "authority.pem")));
            File.SetUnixFileMode(server.Folder, File.GetUnixFileMode(server.Folder) | UnixFileMode.OtherRead | UnixFileMode.OtherExecute);
            server.Restart();
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(server.Folder));
        }
    }

    [Fact]
    public async Task Packages_are_handed_out_and_nothing_else()
    {
        var built = new BuiltContent(Path.Combine(server.Folder, "content"));
        built.WriteManifestHash("abc");
        Directory.CreateDirectory(Path.Combine(built.PackagesFolder, "bgm"));
        File.WriteAllText(built.FileOf("bgm/bgm_0001.ab"), "music");

        Assert.Equal("music", await server.Text("/release/assets/01/a/bgm/bgm_0001.ab?v=1"));
        foreach (string other in (string[])["bgm/bgm_0002.ab", "..%2F..%2Fplayers.db", "%2e%2e/%2e%2e/authority.pem", ""])
            Assert.True(
                await server.Status("/release/assets/01/a/" + other) is HttpStatusCode.NotFound or HttpStatusCode.BadRequest,
                other);
        Assert.Equal("abc", RunningServer.Unpack<GameProvisionResponse>(
            (await server.Send("/api/game/provision", [], isGet: true)).Body).AssetManifestHash);
    }

    [Theory]
    [InlineData("tos/terms")]
    [InlineData("tos/privacy")]
    [InlineData("tos/merchandising-any")]
    [InlineData("news/release")]
    [InlineData("help")]
    public async Task What_the_title_and_the_settings_lead_to_can_be_read(string page)
        => Assert.Contains("<h1>", await server.Text("/web/" + page));

    [Fact]
    public async Task The_page_of_licences_names_all_that_the_game_is_built_with()
    {
        string root = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "..", "..", ".."));
        string page = await server.Text("/web/tos/license");
        var packages = Directory.GetDirectories(root).SelectMany(static folder => Directory.GetFiles(folder, "*.csproj"))
            .SelectMany(static project => System.Xml.Linq.XDocument.Load(project).Descendants("PackageReference"))
            .Select(static package => package.Attribute("Include")!.Value).ToArray();
        Assert.NotEmpty(packages);
        // What belongs to a library is called like it.
        Assert.All(packages, package => Assert.True(page.Contains($">{package}<") || page.Contains($">{package.Split('.')[0]}<"), package));

        static string ThisFile([System.Runtime.CompilerServices.CallerFilePath] string path = "") => path;
    }

    [Fact]
    public async Task The_mayor_welcomes_the_player_and_answers_the_day_after_a_letter()
    {
        string token = await server.Register();
        async Task<int> Unread() => (await server.Look(token)).UserMessageSummary!.UnreadCount;
        async Task<string> Read() => Encoding.UTF8.GetString((await server.Send("/web/message/list", [], token, isGet: true)).Body);

        Assert.Equal(1, await Unread());
        Assert.Contains("messageUnreadCount:0", await Read());
        foreach (string words in (string[])["はやく", "<b>パン"])
            await server.Send("/api/opinion/post", RunningServer.Pack(new OpinionPostRequest { Body = words }), token);
        Assert.Equal(0, await Unread());
        server.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal(1, await Unread());
        Assert.Contains("「&lt;b&gt;パン」", await Read());
        Assert.Equal(0, await Unread());
    }

    [Fact]
    public async Task A_page_of_ones_own_things_is_shown_to_nobody_else()
    {
        var rubies = (await server.Look(await server.Register())).UserGold!.FreeGold;
        var (_, page, _) = await server.Send("/web/gold/detail", [], await server.Register(), isGet: true);
        Assert.Contains($"もらった ルビー　{rubies}<", Encoding.UTF8.GetString(page));
        Assert.Equal(HttpStatusCode.Unauthorized, await server.Status("/web/gold/detail"));
    }

    public void Dispose() => server.Dispose();
}
