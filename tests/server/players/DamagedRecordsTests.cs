namespace Server.Tests;

/// <summary>Disks and memory err: one wrong bit somewhere in what a player has, or a record that is gone.</summary>
public sealed class DamagedRecordsTests(ITestOutputHelper output) : IDisposable
{
    const int Tries = 300, SecondArea = 102;

    sealed class Undone : Exception;

    readonly string file = Path.Combine(Directory.CreateTempSubdirectory("mewkin-damaged").FullName, "players.db");
    readonly Random random = new(11);

    [Fact]
    public void Nobody_is_locked_out_by_one_damaged_or_lost_record()
    {
        var clock = new GameClock();
        string token;
        using (var life = new IslandPlayer(new GameTables(), isLate: false, clock.Now))
        {
            for (var day = 0; day < 2; day++)
            {
                life.WaitUntil(TimeSpan.FromHours(18));
                life.Visit(TimeSpan.FromMinutes(30));
            }
            clock.Advance(TimeSpan.FromDays(2));
            using (var fresh = new Database(file))
                token = fresh.InOneGo(() =>
                {
                    var (player, key) = new Players(fresh, new Island(new GameTables(), clock, random)).Register("モチ");
                    player.Conclude(new UserRegisterResponse());
                    return key;
                });
            life.MoveTo(file);
        }
        using var database = new Database(file);
        var players = new Players(database, new Island(new GameTables(), clock, random));
        database.InOneGo(() =>
        {
            var traveller = players.Recognise(token)!;
            traveller.Areas.Add(new UserArea { UserAreaId = Belongings.NewId(), AreaId = SecondArea, Level = 1, NextExp = 10 });
            new Field(traveller).Enter(SecondArea);
            traveller.Conclude(new AreaTopResponse());
            return 0;
        });
        var rows = database.All(
            "SELECT rowid, kind, data FROM records",
            static row => (Id: row.GetInt64(0), Kind: row.GetString(1), Data: row.GetFieldValue<byte[]>(2)));
        var failures = new List<string>();
        void Try(string kind, string damage, params object[] values)
        {
            try
            {
                database.InOneGo<int>(() =>
                {
                    database.Run(damage, values);
                    Enter(players.Recognise(token)!);
                    // What was mended stays so.
                    Enter(players.Recognise(token)!);
                    throw new Undone();
                });
            }
            catch (Undone) { }
            catch (Exception error)
            {
                failures.Add(
                    $"{kind}: {error.GetType().Name}: {error.Message} {error.StackTrace?.Split('\n').FirstOrDefault(static line => line.Contains("Server."))}");
            }
        }
        foreach (var (id, kind, _) in rows)
            Try(kind, "DELETE FROM records WHERE rowid = $0", id);
        for (var i = 0; i < Tries; i++)
        {
            var (id, kind, data) = rows[random.Next(rows.Count)];
            var bit = random.Next(data.Length * 8);
            data = [.. data];
            data[bit / 8] ^= (byte)(1 << bit % 8);
            Try(kind, "UPDATE records SET data = $0 WHERE rowid = $1", data, id);
        }
        output.WriteLine(string.Join('\n', failures.Order()));
        Assert.Empty(failures);
    }

    /// <summary>From the title to the island.</summary>
    static void Enter(Player player)
    {
        Arrival.Return(player);
        Wire(new UserTopResponse { UserStorage = player.Everything() });
        player.Conclude(new UserTopResponse());
        new Field(player).Enter(player.User.CurrentAreaId);
        player.Conclude(new AreaTopResponse());
    }

    static void Wire(object response) => RunningServer.Pack(response);

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);
}
