namespace Server.Tests;

public sealed class BridgeTests : IDisposable
{
    const int Place = 5, Crumbs = 10100201, CrumbTime = 40, WishToFish = 169;

    readonly Settled island = new();

    public BridgeTests()
    {
        new Belongings(island.Player, 101).Learn(12 + 30 + 60 + 100 + 150);
        foreach (var item in island.Tables.Places.Single(static place => place.FixedAreaFacilityId == Place).RepairItemAmount)
            island.Give(ItemCategory.Item, item.ItemId, item.Amount);
        island.Save();
        new Repairs(island.Player).Repair(island.Player.Repairs.Find(Place)!.UserFixedAreaFacilityId);
        island.Save();
    }

    Bridge Bridge => new(island.Player);
    UserFishing Mended => island.Player.Bridges.Single();
    int Lures => island.Player.Lures.Find(Crumbs)!.Amount;
    string Angler(int number = 0) => island.Player.Mewkins.ElementAt(island.Player.Mewkins.Count - 1 - number).UserCharaId;

    void Cast(int spot = 0, int angler = 0, int lure = Crumbs)
        => Bridge.Start(Mended.UserFishingId, [new FishingStart { SpotNo = spot, LureId = lure, UserCharaId = Angler(angler) }]);

    [Fact]
    public void What_bites_is_settled_at_the_cast_and_landed_once()
    {
        var lures = Lures;
        Cast();
        Assert.Equal(lures - 1, Lures);
        var fish = island.Tables.Catches.Single(row => row.LureRewardId == island.Player.Catches.Single().LureRewardId);
        Assert.Equal(Crumbs, fish.LureId);
        island.Refuses(() => Bridge.Receive(Mended.UserFishingId, [0]));

        island.Wait(CrumbTime + 1);
        Bridge.Receive(Mended.UserFishingId, [0, 0]);
        Assert.Equal(1, island.Player.Missions.Find(WishToFish)!.Count);
        Assert.Equal(1, island.Holds(fish.Reward.Id));
        Assert.Equal([fish.LureRewardId], island.Player.Lures.Find(Crumbs)!.ObtainedLureRewardIds!);
        island.Refuses(() => Bridge.Receive(Mended.UserFishingId, [0]));
        Cast();
    }

    [Fact]
    public void A_fish_that_the_game_no_longer_has_keeps_no_spot()
    {
        Cast();
        island.Wait(CrumbTime + 1);
        var bite = island.Player.Catches.Single().LureRewardId;
        island.Tables.Fixed.LureReward = Array.FindAll(island.Tables.Catches, row => row.LureRewardId != bite);
        Arrival.Return(island.Player);
        Assert.Empty(island.Player.Catches);
        Cast();
    }

    [Fact]
    public void One_Mewkin_fishes_at_one_spot_with_a_lure_that_is_there()
    {
        Cast();
        island.Refuses(() => Cast(spot: 0, angler: 1));
        island.Refuses(() => Cast(spot: 1, angler: 0));
        island.Refuses(() => Cast(spot: 2, angler: 1));
        island.Refuses(() => Cast(spot: 1, angler: 1, lure: 10100202));
        Cast(spot: 1, angler: 1);
        island.Refuses(() => new Port(island.Player).Depart(1, [1], [Angler()]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_angler_and_a_baker_change_places_whichever_is_told_first(bool isHouseFirst)
    {
        var bakery = island.Player.Facilities.First(static house => house.Slots!.Length > 0);
        new Production(island.Player).Welcome(bakery, 1000);
        (bakery.Slots![0].UserCharaId, bakery.Slots[0].IsWorking) = (Angler(1), true);
        Cast();
        Action[] moves =
        [
            () => new Construction(island.Player)
                .Assign(101, [new UserFacilitySlot { UserFacilityId = bakery.UserFacilityId, UserCharaId = Angler() }]),
            () => Bridge.Assign(Mended.UserFishingId, [new FishingAssign { SpotNo = 0, UserCharaId = Angler(1) }]),
        ];
        foreach (var move in isHouseFirst ? moves : moves.Reverse())
            move();
        Assert.Equal(
            (Angler(1), Angler()),
            (Mended.UserCharaAssignment![0].UserCharaId, island.Player.Facilities.Get(bakery.UserFacilityId).Slots![0].UserCharaId));
        island.Refuses(() => new Port(island.Player).Depart(1, [1], [Angler(1)]));
    }

    [Fact]
    public void A_level_brings_one_more_spot_and_keeps_who_fishes()
    {
        Cast();
        foreach (var item in island.Tables.Fixed.FishingLevel![1].RequiredItems)
            island.Give(ItemCategory.Item, item.ItemId, item.Amount);
        island.Refuses(() => Bridge.Raise(Mended.UserFishingId, 2));
        island.Give(ItemCategory.UserExp, 0, island.Area.NextExp);
        island.Area.Coin += 1000;
        Bridge.Raise(Mended.UserFishingId, 2);
        Assert.Equal([0, 1, 2], Mended.UserCharaAssignment!.Select(static spot => spot.SlotIndex));
        Assert.Equal(Angler(), Mended.UserCharaAssignment![0].UserCharaId);
        island.Refuses(() => Bridge.Raise(Mended.UserFishingId, 4));
    }

    [Fact]
    public void An_impatient_player_pays_for_each_fish_and_gives_the_family_password_once()
    {
        Cast();
        Cast(spot: 1, angler: 1);
        island.Player.Gold.FreeGold = 2 * island.Tables.PriceOfTime(CrumbTime);
        island.Player.FamilyLocks.Add(FamilyLock.Of("1234"));
        island.Player.FamilyLocks.First().IsOpen = true;
        Bridge.Hurry(Mended.UserFishingId, [0, 1]);
        Assert.Equal(0, island.Player.Gold.Sum);
        Bridge.Receive(Mended.UserFishingId, [0, 1]);
    }

    public void Dispose() => island.Dispose();
}
