using Mewkin2.Net;

namespace Game.Tests.Data;

public class ServerDataModelTests
{
    class Parks : ServerDataModel<Park, int>
    {
        public readonly List<string> Calls = [];
        protected override void OnClear() => Calls.Add("clear");
        protected override void OnUpdated() => Calls.Add("updated");
        protected override void OnSaveItem(Park park) => Calls.Add($"save {park.ParkId}");
        protected override void OnRemove(Park park) => Calls.Add($"remove {park.ParkId} of {Count}");

        public string TakeCalls()
        {
            var calls = string.Join(", ", Calls);
            Calls.Clear();
            return calls;
        }
    }

    sealed class CopyingParks : Parks, IValueUpdatable<Park>
    {
        public void CopyValue(Park source, Park destination) => destination.AreaId = source.AreaId;
    }

    static Park Park(int id, int areaId = 0) => new() { ParkId = id, AreaId = areaId };

    [Fact]
    public void Hooks_tell_of_every_change()
    {
        var parks = new Parks();
        parks.Clear();
        parks.Save(null);
        parks.Save(null, single: true);
        Assert.Equal("", parks.TakeCalls());

        parks.Save([Park(1), Park(2)]);
        Assert.Equal("save 1, save 2, updated", parks.TakeCalls());
        parks.Save([]);
        Assert.Equal("updated", parks.TakeCalls());
        parks.Save(Park(2), single: false);
        Assert.Equal("save 2", parks.TakeCalls());
        Assert.False(parks.Remove(9, single: true));
        Assert.Equal("updated", parks.TakeCalls());
        Assert.True(parks.Removes([1, 9]));
        Assert.Equal("remove 1 of 2, updated, updated, updated", parks.TakeCalls());
        parks.Clear();
        Assert.Equal("clear, updated", parks.TakeCalls());
    }

    [Fact]
    public void Records_keep_their_order_and_are_found_after_changes()
    {
        var parks = new Parks();
        parks.Save([Park(5), Park(3), Park(8), Park(1)]);
        var before = parks.GetAll();
        var live = parks.GetAllByList();

        parks.Save([Park(3, areaId: 2), Park(9)]);
        parks.Remove(5, single: true);

        Assert.Equal([3, 8, 1, 9], live.Select(park => park.ParkId));
        Assert.Equal([5, 3, 8, 1], before.Select(park => park.ParkId));
        foreach (var park in parks.GetAll())
            Assert.Same(park, parks.Get(park.ParkId));
        Assert.Equal(2, parks.Get(3)!.AreaId);
        Assert.False(parks.TryGet(5, out _));
        Assert.Null(parks.GetByIndex(4));
    }

    [Fact]
    public void A_store_that_copies_values_keeps_its_records()
    {
        var parks = new CopyingParks();
        var first = Park(1);
        parks.Save([first]);
        parks.TakeCalls();

        parks.Save([Park(1, areaId: 7)]);

        Assert.Same(first, parks.Get(1));
        Assert.Equal(7, first.AreaId);
        Assert.Equal("updated", parks.TakeCalls());
    }
}
