using Vorneth.Net;

namespace Server.Tests;

/// <summary>The file of somebody who has lived on the first island for some days, and has just reached the second.</summary>
sealed class PlayedFile : IDisposable
{
    const int SecondArea = 102;

    readonly Island island;

    public string Folder { get; } = Directory.CreateTempSubdirectory("mewkin-damaged").FullName;
    public string Name => Path.Combine(Folder, "players.db");
    public string Token { get; }

    public PlayedFile(Random random)
    {
        var clock = StillTime.Clock();
        island = new Island(new GameTables(), clock, random);
        using (var life = new IslandPlayer(new GameTables(), isLate: false, clock.Now))
        {
            for (var day = 0; day < 2; day++)
            {
                life.WaitUntil(TimeSpan.FromHours(18));
                life.Visit(TimeSpan.FromMinutes(30));
            }
            clock.Advance(TimeSpan.FromDays(2));
            using (var fresh = new Database(Name))
                Token = fresh.InOneGo(() =>
                {
                    var (player, key) = In(fresh).Register("モチ");
                    player.Conclude(new UserRegisterResponse());
                    return key;
                });
            life.MoveTo(Name);
        }
        using var database = new Database(Name);
        database.InOneGo(() =>
        {
            var traveller = In(database).Recognise(Token)!;
            traveller.Areas.Add(new UserArea { UserAreaId = Belongings.NewId(), AreaId = SecondArea, Level = 1, NextExp = 10 });
            new Field(traveller).Enter(SecondArea);
            traveller.Conclude(new AreaTopResponse());
            return 0;
        });
    }

    public Players In(Database database) => new(database, island);

    public void Enter(Database database) => Enter(In(database).Recognise(Token)!);

    /// <summary>From the title to the island.</summary>
    public static void Enter(Player player)
    {
        Arrival.Return(player);
        ApiOptions.MakeDefaultSerializer().Serialize(new UserTopResponse { UserStorage = player.Everything() });
        player.Conclude(new UserTopResponse());
        new Field(player).Enter(player.User.CurrentAreaId);
        player.Conclude(new AreaTopResponse());
    }

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
