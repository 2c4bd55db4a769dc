namespace Server.Tests;

/// <summary>A player who has just arrived, with a clock and dice of the test's own.</summary>
public sealed class Settled : IDisposable
{
    readonly Database database = new(":memory:");
    readonly Players players;
    readonly string token;

    public GameClock Clock { get; }
    public GameTables Tables { get; } = new();
    public Player Player { get; private set; }

    public Settled(GameClock? clock = null)
    {
        Clock = clock ?? StillTime.Clock();
        // Tests may wait for any time of the year.
        Tables.SeasonCards = [];
        players = new Players(database, new Island(Tables, Clock, new Random(1)));
        (Player, token) = players.Register("モチ");
        Save();
    }

    /// <summary>What a request does when it ends; the next one reads everything anew.</summary>
    public AppResponse Save()
    {
        var response = new AreaRemoveObjectResponse();
        Player.Conclude(response);
        Player = players.Recognise(token)!;
        return response;
    }

    /// <summary>The request is refused, and what it had begun is undone.</summary>
    public void Refuses(Action request)
    {
        Save();
        Assert.Throws<Refusal>(request);
        Forget();
    }

    /// <summary>Whatever was not saved has never happened.</summary>
    public void Forget() => Player = players.Recognise(token)!;

    public UserArea Area => Player.Area(101);
    public int Holds(int itemId) => Player.Items.Find(itemId)?.Amount ?? 0;
    public UserFacility Facility(int facilityId) => Player.Facilities.First(facility => facility.FacilityId == facilityId);
    public void Wait(double seconds) => Clock.Advance(TimeSpan.FromSeconds(seconds));

    public void Give(ItemCategory type, int id, int amount) => new Belongings(Player).Give(type, id, amount);

    /// <summary>From the first level, with all that comes on the way.</summary>
    public void RiseTo(int level)
        => Give(ItemCategory.UserExp, 0, Tables.Levels.Where(row => row.Level < level).Sum(static row => row.NextExp));

    public static PositionInfo At(int x, int y, int park = 101001) => new() { PosX = x, PosY = y, ParkId = park };

    /// <summary>Somewhere on the island where a facility has room, wall to wall with the next one if possible.</summary>
    public PositionInfo? RoomFor(int facilityId) => RoomFor(Tables.Facility(facilityId).ObjectSize);

    public PositionInfo? RoomFor(ObjectSize size)
    {
        return Tables.Parks.SelectMany(park => Enumerable.Range(0, park.Columns * park.Rows)
            .Select(cell => At(cell % park.Columns, cell / park.Columns, park.ParkId)))
            .OrderBy(place => place.PosX % size.X + place.PosY % size.Y)
            .FirstOrDefault(place => new Places(Player).HasRoom(101, place, size));
    }

    public void Dispose() => database.Dispose();
}
