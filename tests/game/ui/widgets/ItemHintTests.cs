using Mewkin2.Net;
using static Mewkin2.UIItemLackDialog;

namespace Game.Tests.Ui;

/// <summary>Where the shortage dialog sends the player.</summary>
public class ItemHintTests
{
    const int Bread = 1, Mill = 12, Bakery = 30, SiteOfBakery = 31, Port = 1, Balloon = 2;

    readonly ServerDataManager data = new PlayerData().Data;

    public ItemHintTests()
    {
        data.Item.Save([
            new Item { ItemId = Bread, Name = "bread", ItemType = (int)ItemType.SecondaryProduct },
            new Item { ItemId = 2, Name = "tuna", ItemType = (int)ItemType.Fish },
        ]);
        data.Facility.Save([
            new Facility { FacilityId = Mill, Name = "mill", ObjectSize = new ObjectSize() },
            new Facility { FacilityId = Bakery, Name = "bakery", ObjectSize = new ObjectSize() },
        ]);
        data.Recipe.Save([Makes(1, Bakery), Makes(2, Mill)]);
    }

    static Recipe Makes(int id, int facility) => new() { RecipeId = id, FacilityId = facility, CreateItemId = Bread, RecipeMaterial = [] };

    void Sell(ShopItemCategory category, ItemCategory type, int id, int level = 1) => data.UserShopItemPackages.Save([new ShopItemPackages
    {
        ShopItemCategory = (int)category, ShopItemPackageStructs = [new ShopItemPackage
        {
            AreaId = PlayerData.AreaId,
            Category = category,
            Content = [new ShopItem { ItemCategory = (int)type, ContentId = id }],
            PurchaseLimitLevel = level,
        }],
    }]);

    void Repair(
        int place, FixedAreaFacilityType type, FixedAreaFacilityAfterObjectType becomes, int id, int area = PlayerData.AreaId,
        FixedAreaFacilityStatus status = FixedAreaFacilityStatus.Repaired)
    {
        data.FixedAreaFacility.Save([new FixedAreaFacility
        {
            FixedAreaFacilityId = place,
            Type = type,
            AreaId = area,
            AfterObjects = [new FixedAreaAfterObject { Type = becomes, AfterObjectId = id }],
        }]);
        data.UserFixedAreaFacility.Save([
            new UserFixedAreaFacility { UserFixedAreaFacilityId = $"{place}", FixedAreaFacilityId = place, Status = status },
        ]);
    }

    /// <summary>A ship brings bread for tuna.</summary>
    void SendShip(int tuna, int level = 1)
    {
        Repair(Port, FixedAreaFacilityType.Shipping, FixedAreaFacilityAfterObjectType.Shipping, 1);
        data.ShippingDestination.Save([new ShippingDestination { ShippingDestinationId = 1, ShippingId = 1, RequiredUserLevel = level }]);
        data.ShippingReward.Save([new ShippingReward
        {
            ShippingRewardId = 1,
            ShippingDestinationId = 1,
            Reward = new Reward(ItemCategory.Item, Bread, 1),
            RequiredItems = [new ItemAmount { ItemId = 2, Amount = 1 }],
        }]);
        data.UserItem.Save([new UserItem { ItemId = 2, Amount = tuna }]);
    }

    void Build(int facility) => data.UserFacility.Save(
        new UserFacility { UserFacilityId = $"{facility}", FacilityId = facility, AreaId = PlayerData.AreaId }, single: true);

    static ItemHint Find(
        Mewkin2.UIItemLackDialog.Type type = Mewkin2.UIItemLackDialog.Type.Normal, int item = Bread, bool isInFacility = false)
        => ItemHints.Find(new Mewkin2.UIItemLackDialog.Param { Type = type, ItemId = item, IsFromFacility = isInFacility });

    [Fact]
    public void The_facility_that_the_player_has_is_best()
    {
        Assert.Equal((ButtonType.None, Bakery), (Find().Type, Find().FacilityId));
        data.FacilityPlan.Save([new FacilityPlan { FacilityPlanId = 1, FacilityId = SiteOfBakery, CreateFacilityId = Bakery }]);
        foreach (var (type, id) in new[] { (ItemCategory.Facility, Bakery), (ItemCategory.FacilityPlan, SiteOfBakery) })
        {
            Sell(ShopItemCategory.Facility, type, id);
            Assert.Equal((ButtonType.Shop, Bakery), (Find().Type, Find().FacilityId));
        }
        Build(Mill);
        Assert.Equal((ButtonType.Facility, Mill), (Find().Type, Find().FacilityId));
        Build(Bakery);
        Assert.Equal(Mill, Find().FacilityId);
    }

    [Fact]
    public void Whoever_is_told_of_a_house_that_comes_with_a_level_hears_which_one()
    {
        data.Recipe.Save([
            Makes(1, Bakery),
            new Recipe { RecipeId = 2, FacilityId = Bakery, CreateItemId = Bread, RecipeMaterial = [], OpenUserLevel = 9 },
        ]);
        Assert.DoesNotContain('\n', Find().Text);
        data.Recipe.Get(1)!.OpenUserLevel = 9;
        Assert.Contains('\n', Find().Text);
    }

    [Theory]
    [InlineData(Mewkin2.UIItemLackDialog.Type.MoveArea, ButtonType.Facility)]
    [InlineData(Mewkin2.UIItemLackDialog.Type.CropMaterial, ButtonType.None)]
    [InlineData(Mewkin2.UIItemLackDialog.Type.NotEnoughToken, ButtonType.None)]
    public void What_the_player_was_about_to_do_decides_whether_there_is_a_way(Mewkin2.UIItemLackDialog.Type type, ButtonType way)
    {
        Build(Mill);
        Assert.Equal(way, Find(type).Type);
    }

    [Theory]
    [InlineData(PlayerData.AreaId, false, ButtonType.Facility)]
    [InlineData(PlayerData.AreaId + 1, true, ButtonType.None)]
    public void The_way_leads_to_what_makes_a_material_and_another_island_is_told_of(int area, bool isTold, ButtonType way)
    {
        data.Item.Save([new Item { ItemId = 3, Name = "toast", ItemType = (int)ItemType.SecondaryProduct }]);
        data.Recipe.Save([new Recipe
        {
            RecipeId = 3,
            FacilityId = Bakery,
            CreateItemId = 3,
            RecipeMaterial = [new RecipeMaterial { ItemId = Bread, UseCount = 1 }],
        }]);
        data.UserFacility.Save(new UserFacility { UserFacilityId = "mill", FacilityId = Mill, AreaId = area }, single: true);
        var hint = Find(Mewkin2.UIItemLackDialog.Type.NotEnoghMaterial, item: 3);
        Assert.Equal((way, isTold), (hint.Type, hint.Text.Contains('\n')));
    }

    [Fact]
    public void A_house_in_storage_is_told_of_before_the_puzzle()
    {
        data.Item.Save([new Item { ItemId = 3, Name = "toast", ItemType = (int)ItemType.SecondaryProduct }]);
        data.Recipe.Save([new Recipe
        {
            RecipeId = 3,
            FacilityId = Bakery,
            CreateItemId = 3,
            RecipeMaterial = [new RecipeMaterial { ItemId = Bread, UseCount = 1 }],
        }]);
        data.PuzzlePiece.Save([new PuzzlePiece { PuzzlePieceId = 1, RewardType = ItemCategory.Item, RewardId = Bread }]);
        data.PuzzlePass.Save([new PuzzlePass { PuzzlePassId = 1, MainPuzzlePieceId = 1, Rarity = PuzzlePassRarity.Normal }]);
        data.UserPuzzlePass.Save([new UserPuzzlePass { UserPuzzlePassId = "pass", PuzzlePassId = 1, Amount = 1 }]);
        Assert.Equal(ButtonType.None, Find(Mewkin2.UIItemLackDialog.Type.NotEnoghMaterial, item: 3).Type);
        data.UserFacilityPossession.Save(new UserFacilityPossession { FacilityId = Mill, PossessionCount = 1 }, single: true);
        foreach (var hint in new[] { Find(), Find(Mewkin2.UIItemLackDialog.Type.NotEnoghMaterial, item: 3) })
            Assert.Equal((ButtonType.Facility, Mill), (hint.Type, hint.FacilityId));
    }

    [Fact]
    public void A_puzzle_is_the_way_to_what_the_player_cannot_make()
    {
        data.PuzzlePiece.Save([new PuzzlePiece { PuzzlePieceId = 1, RewardType = ItemCategory.Item, RewardId = Bread }]);
        data.PuzzlePass.Save([new PuzzlePass { PuzzlePassId = 1, MainPuzzlePieceId = 1, Rarity = PuzzlePassRarity.Normal }]);
        Assert.Equal(ButtonType.None, Find().Type);
        data.UserPuzzlePass.Save([new UserPuzzlePass { UserPuzzlePassId = "pass", PuzzlePassId = 1, Amount = 1 }]);
        Assert.Equal((ButtonType.Puzzle, ButtonType.Puzzle), (Find().Type, Find(Mewkin2.UIItemLackDialog.Type.MoveArea).Type));
        Build(Mill);
        Assert.Equal(ButtonType.Facility, Find().Type);
    }

    [Fact]
    public void Journeys_come_last()
    {
        data.ExpeditionReward.Save([new ExpeditionReward { ExpeditionRewardId = 1, RewardType = ItemCategory.Item, RewardId = 2 }]);
        Repair(
            Balloon, FixedAreaFacilityType.Expedition, FixedAreaFacilityAfterObjectType.Expedition, 1,
            status: FixedAreaFacilityStatus.Locked);
        Assert.Equal(ButtonType.None, Find(item: 2).Type);
        Repair(Balloon, FixedAreaFacilityType.Expedition, FixedAreaFacilityAfterObjectType.Expedition, 1);
        Assert.Equal(ButtonType.Expedition, Find(item: 2).Type);
    }

    /// <summary>Its house is a ruin still, which counts where it can be repaired now.</summary>
    [Theory]
    [InlineData(PlayerData.AreaId, FixedAreaFacilityStatus.Broken, ButtonType.Facility)]
    [InlineData(PlayerData.AreaId, FixedAreaFacilityStatus.Locked, ButtonType.Shipping)]
    [InlineData(PlayerData.AreaId + 1, FixedAreaFacilityStatus.Broken, ButtonType.Shipping)]
    public void Nobody_is_sent_to_a_house_that_they_cannot_have_yet(int area, FixedAreaFacilityStatus status, ButtonType way)
    {
        Repair(3, FixedAreaFacilityType.Facility, FixedAreaFacilityAfterObjectType.Facility, Mill, area, status);
        SendShip(tuna: 1);
        Assert.Equal(way, Find(Mewkin2.UIItemLackDialog.Type.FixedFacility).Type);
    }

    [Theory]
    [InlineData(1, 1, 1, false, ButtonType.Shipping)]
    [InlineData(1, 1, 1, true, ButtonType.Shop)]
    [InlineData(0, 1, 1, false, ButtonType.Shop)]
    [InlineData(1, 9, 1, false, ButtonType.Shop)]
    [InlineData(0, 1, 9, false, ButtonType.None)]
    public void A_ship_that_cannot_sail_and_a_shelf_that_is_locked_are_no_ways(
        int cargo, int levelOfShip, int levelOfShop, bool isInFacility, ButtonType way)
    {
        SendShip(cargo, levelOfShip);
        Sell(ShopItemCategory.Material, ItemCategory.Item, Bread, levelOfShop);
        Assert.Equal(way, Find(isInFacility: isInFacility).Type);
    }

    [Theory]
    [InlineData(UserMissionStatus.InProgress, PlayerData.AreaId, ButtonType.ObjectiveMission)]
    [InlineData(UserMissionStatus.Received, PlayerData.AreaId, ButtonType.Expedition)]
    [InlineData(UserMissionStatus.InProgress, PlayerData.AreaId + 1, ButtonType.Expedition)]
    public void The_mayors_list_is_the_way_only_to_what_it_still_has_to_give(UserMissionStatus status, int area, ButtonType way)
    {
        data.ExpeditionReward.Save([new ExpeditionReward { ExpeditionRewardId = 1, RewardType = ItemCategory.Item, RewardId = 2 }]);
        Repair(Balloon, FixedAreaFacilityType.Expedition, FixedAreaFacilityAfterObjectType.Expedition, 1);
        data.UserMission.Save([new UserMission
        {
            UserMissionId = "rope",
            Category = MissionCategory.Objective,
            AreaId = area,
            Status = status,
            Rewards = [new Reward(ItemCategory.Item, 2, 1)],
        }]);
        Assert.Equal(way, Find(item: 2).Type);
    }

    [Fact]
    public void What_the_players_own_house_makes_is_not_awaited_from_the_mayor()
    {
        data.UserMission.Save([new UserMission
        {
            UserMissionId = "rope",
            Category = MissionCategory.Objective,
            AreaId = PlayerData.AreaId,
            Status = UserMissionStatus.InProgress,
            Rewards = [new Reward(ItemCategory.Item, Bread, 1)],
        }]);
        Assert.Equal(ButtonType.ObjectiveMission, Find().Type);
        Build(Mill);
        Assert.Equal(ButtonType.Facility, Find().Type);
    }
}
