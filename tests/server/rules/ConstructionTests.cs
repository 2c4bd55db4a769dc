namespace Server.Tests;

public sealed class ConstructionTests : IDisposable
{
    const int Bakery = 1001, FishingHut = 1003, CafeSite = 2006, Cafe = 1006;
    const int Nails = 10100026, Planks = 10100013;

    readonly Settled island = new();

    Construction Construction => new(island.Player);
    PositionInfo PositionOf(UserFacility facility) => new Places(island.Player).PositionOf(facility).PositionInfo!.Single();

    [Fact]
    public void Only_what_is_owned_can_be_built_and_only_on_a_park_of_the_area()
    {
        island.Refuses(() => Construction.Build(FishingHut, 101, Settled.At(0, 0, 999)));
        island.Refuses(() => Construction.Build(FishingHut, 102, Settled.At(0, 0)));
        var hut = Construction.Build(FishingHut, 101, Settled.At(0, 2, 101004));

        Assert.Equal((0, 2), (PositionOf(hut).PosX, PositionOf(hut).PosY));
        Assert.Equal(3, hut.CreationCount);
        island.Refuses(() => Construction.Build(FishingHut, 101, Settled.At(0, 0)));
    }

    [Fact]
    public void Levels_are_reached_one_by_one_and_paid()
    {
        string bakery = island.Facility(Bakery).UserFacilityId;
        island.Refuses(() => Construction.LevelUp(bakery, 2));
        island.Area.Level = 3;
        island.Refuses(() => Construction.LevelUp(bakery, 3));
        Construction.LevelUp(bakery, 2);

        Assert.Equal((2, 4), (island.Facility(Bakery).Level, island.Facility(Bakery).CreationCount));
        var paid = island.Tables.LevelsOf(Bakery).First(level => level.Level == 2);
        Assert.Equal(
            (300 - paid.NeedCoin, 2 - paid.NeedItems[0].Amount, paid.Exp),
            (island.Area.Coin, island.Holds(Nails), island.Area.Exp));
        Assert.Contains("レベル2", Assert.Single(island.Player.Discoveries).Message);
    }

    [Fact]
    public void A_finished_site_becomes_its_facility_on_the_same_place()
    {
        island.Give(ItemCategory.Facility, CafeSite, 1);
        island.Give(ItemCategory.Coin, 0, 500);
        island.Give(ItemCategory.Item, Nails, 10);
        var site = Construction.Build(CafeSite, 101, Settled.At(6, 4, 101002));
        island.Refuses(() => Construction.Finish(site.UserFacilityId));
        island.Give(ItemCategory.Item, Planks, 6);
        var cafe = Construction.Finish(site.UserFacilityId);
        var response = island.Save();

        Assert.Equal(Cafe, cafe.FacilityId);
        Assert.NotEqual(site.UserFacilityId, cafe.UserFacilityId);
        Assert.Equal(cafe.UserFacilityId, response.UserStorage!.UserFacility!.Single().UserFacilityId);
        Assert.Equal(6, PositionOf(cafe).PosX);
        Assert.Equal(0, island.Holds(Planks));
    }

    [Fact]
    public void What_is_put_away_keeps_its_level_and_its_finished_work()
    {
        var bakery = island.Facility(Bakery);
        bakery.Level = 2;
        new Production(island.Player).Order(bakery.UserFacilityId, [new CreateData(100101)]);
        island.Refuses(() => new Field(island.Player).Store([PositionOf(bakery)]));
        island.Wait(10);
        new Field(island.Player).Store([PositionOf(bakery)]);
        island.Save();
        Assert.DoesNotContain(island.Player.Facilities, facility => facility.FacilityId == Bakery);

        Arrival.Return(island.Player);
        Assert.Equal(1, island.Holds(10100002));
        Assert.Equal(2, Construction.Build(Bakery, 101, Settled.At(12, 4)).Level);
    }

    [Fact]
    public void A_Mewkin_works_in_one_place()
    {
        string mewkin = island.Player.Mewkins.First().UserCharaId;
        foreach (int facility in (int[])[Bakery, 1007])
            Construction.Assign(101, [
                new UserFacilitySlot { UserFacilityId = island.Facility(facility).UserFacilityId, UserCharaId = mewkin },
            ]);

        Assert.Equal("", island.Facility(Bakery).Slots![0].UserCharaId);
        Assert.Equal(mewkin, island.Facility(1007).Slots![0].UserCharaId);
        island.Refuses(() => Construction.Assign(101, [
            new UserFacilitySlot { UserFacilityId = island.Facility(Bakery).UserFacilityId, UserCharaId = "nobody" },
        ]));
    }

    public void Dispose() => island.Dispose();
}
