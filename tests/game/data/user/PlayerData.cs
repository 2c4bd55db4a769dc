/*
 * Sets up the data that the user tests share: a world, a data manager, one user area and a clock
 * that moves only through Pass. Build stores the facility "mill" together with its master, and
 * Produce stores runs that point to it by that id, so a test that reads runs through the facility
 * calls Build first.
 */
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests;

/// <summary>A new data manager whose server clock stands still until the test moves it.</summary>
sealed class PlayerData : TimeProvider
{
    public const int AreaId = 101;

    DateTimeOffset now = DateTimeOffset.FromUnixTimeSeconds(2_000_000_000);

    public PlayerData(int level = 1)
    {
        _ = new World();
        Data = new SceneObject("data").Add<ServerDataManager>();
        Data.Time = new ServerTime(this);
        // The level is not kept on the user but in the area record saved next, which is found
        // through this area id.
        Data.User = new User { CurrentAreaId = AreaId };
        Data.UserArea.Save(new UserArea { UserAreaId = "area", AreaId = AreaId, Level = level }, single: true);
        ServiceLocator<IFacilityManager>.Bind(Field);
    }

    public ServerDataManager Data { get; }
    public FieldFacilities Field { get; } = new();

    public long Now => now.ToUnixTimeSeconds();

    public override DateTimeOffset GetUtcNow() => now;

    public void Pass(int seconds) => now = now.AddSeconds(seconds);

    /// <summary>Builds a facility whose master is known.</summary>
    public IUserFacility Build(FacilityType type = FacilityType.Default, int places = 0, params UserFacilitySlot[] slots)
    {
        Data.Facility.Save(
            new Facility { FacilityId = 1001, FacilityType = (int)type, AssignCount = places, ObjectSize = new ObjectSize() },
            single: true);
        Data.UserFacility.Save(
            new UserFacility { UserFacilityId = "mill", FacilityId = 1001, AreaId = AreaId, Slots = slots }, single: true);
        // Tests get what the store holds under the id, so they see the record as any other reader
        // would.
        return Data.UserFacility.Get("mill")!;
    }

    /// <summary>A production run that starts so many seconds from now.</summary>
    public IUserFacilityCreation Produce(string id, int startsIn, int useTime)
    {
        // Both dates are worked out in UTC and turned into local time last, so a change to or from
        // daylight saving time cannot alter the length of the run.
        var start = now.UtcDateTime.AddSeconds(startsIn);
        var run = new UserFacilityCreation
        {
            UserFacilityCreationId = id,
            UserFacilityId = "mill",
            RecipeId = 5,
            CreationCount = 2,
            UseTime = useTime,
            CreationStartDate = start.ToLocalTime(),
            CreationEndDate = start.AddSeconds(useTime).ToLocalTime(),
        };
        Data.UserFacilityCreation.Save(run, single: true);
        return run;
    }
}
