using Mewkin2.Net;
using Mewkin2.VisualScripting;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Lessons.Teaching;
using static Mewkin2.MarkerName;
using static Mewkin2.TutorialUI;
using Making = Mewkin2.VisualScripting.FollowArrowProductItem;
using Site = Mewkin2.VisualScripting.FollowArrowWasteland;

namespace Authoring.Behaviours.Lessons;

/// <summary>
/// From the first look at the island and the first loaf to the third house, and what the main
/// screen wins by them. Each lesson has one goal, and few words.
/// </summary>
sealed class MainLessons : IContent
{
    const int Bakery = 1001, JamHouse = 1002, JamHouseSite = 2002, FishingHut = 1003, RoundLoaf = 100101, Loaf = 10100002;

    public void Declare(ContentList list)
    {
        list.Add(
            "tutorial/setting",
            static () => new TutorialSetting { Name = "setting", PuzzleFlashCurve = Moves.Through((0, 0), (0.35f, 0.45f), (0.9f, 0)) });
        list.Add(
            "tutorial/first_look",
            static () => new Course("first_look").Then("look down", new LookDown { Name = "look down", seconds = 1.2f }).Make());
        list.Add("tutorial/first_loaf", static () => FirstLoaf.Make());
        list.Add("tutorial/second_house", static () => SecondHouse.Make());
        list.Add("tutorial/third_house", static () => ThirdHouse.Make());
        list.Add("tutorial/first_customers", static () => FirstCustomers.Make());
        list.Add("tutorial/first_sale", static () => FirstSale.Make());
        list.Add("tutorial/shop_opens", static () => ShopOpens.Make());
        list.Add("tutorial/first_puzzle", static () => FirstPuzzle.Make());
        list.Add("tutorial/all_yours", static () => AllYours.Make());
    }

    static Course FirstLoaf => new Course("first_loaf")
        .Then("arrive", IslandInView, Around(0))
        .Then("look", FlyTo(Bakery))
        .Then("smell", IsIdle(Bakery), Say(Kinako, "${USER_NAME}！\nまってたニャ！", "くんくん…\nいい においニャ！"))
        .Then("wait", IsIdle(Bakery), new WaitForProduction
        {
            Name = "wait", settingFacilityType_FacilityId = Bakery, type = WaitForProduction.Type.Num, productCount = 1,
        })
        // While it baked, the player may have looked into the bakery, where nothing would lead on.
        .Then("come back", IsIdle(Bakery), BackToTheIsland)
        .Then("be back", IsIdle(Bakery), IslandInView)
        .Then("look again", IsIdle(Bakery), FlyTo(Bakery))
        .Then("take", IsIdle(Bakery), new SpotlightCollectItemIcon { Name = "take", facilityId = Bakery, withArrow = true })
        .Then("taste", HasWork(Bakery), Say(Kinako, "やきたてニャ！\nもう 1こ、おねがいニャ。"))
        .Then("order", HasWork(Bakery), new Making
        {
            Name = "order", settingFacilityType_FacilityId = Bakery, recipeId = RoundLoaf, completeCount = 1, isSkipCollect = true,
            dataList = [Only(Making.Type.BuildingSpace), Only(Making.Type.RecipeSelect), Only(Making.Type.StartProduct)],
            balloonTarget = Bystander,
            balloonDataList =
            [
                new() { State = Making.ProductState.None, Text = "つぎは なにニャ？" },
                new() { State = Making.ProductState.WaitAssign, Text = "つぎは なにニャ？" },
                new() { State = Making.ProductState.Productiong, Text = "やいてるニャ！" },
            ],
        })
        .Then("watch", new WaitForSeconds { Name = "watch", seconds = 3 })
        .Then("leave", BackToTheIsland, Around(-1))
        .Then(
            "count", new UnlockMainUI { Name = "coins", lockUI = UnlockMainUI.LockUI.Coin },
            new UnlockMainUI { Name = "level", lockUI = UnlockMainUI.LockUI.UserLevel, anchor = TransitionAnchor.All });

    /// <summary>Neither of the bakers, who have their paws full.</summary>
    static Making.BalloonTargetData Bystander => new() { Type = TutorialManager.CharaSelectType.PlayerCharaId, playerCharaId = 1002 };

    /// <summary>How far the camera goes: below 0 over the whole island.</summary>
    static SetCameraSubSetting Around(int place) => new() { Name = "the camera's place", Index = place };

    static Making.Data Only(Making.Type step) => new()
    {
        State = step, ForceTap = true, OffsetPosition = step == Making.Type.BuildingSpace ? AtTheHouse : default,
        ArrowDirection = step switch
        {
            Making.Type.BuildingSpace => ArrowDirection.Up,
            // Above a recipe the screen says what to do.
            Making.Type.RecipeSelect => ArrowDirection.Right,
            _ => ArrowDirection.Auto,
        },
    };

    static Course SecondHouse => new Course("second_house")
        .Then("arrive", IslandInView)
        .Then("look", Stands(JamHouse), FlyTo(JamHouseSite))
        .Then("ask", Stands(JamHouse), Say(Carpenter, "おべんとうの パンと くぎで、\nいえが たつニャ！"))
        .Then("give", Stands(JamHouse), new Site
        {
            Name = "give", targetType = Site.TargetType.BuildingFacility, facilityId = JamHouseSite,
            dataList =
            [
                new() { State = Site.Type.BuildingSpace, OffsetPosition = AtTheSite, ArrowDirection = ArrowDirection.Up },
                new() { State = Site.Type.BuildingUIAnimation },
                new() { State = Site.Type.ReturnButton },
            ],
        })
        .Then("build", new WaitFoundFacility
        {
            Name = "build", settingFacilityType_FacilityId = JamHouse, isWaitDirection = true, isLock = true,
        })
        .Then("settle", IslandInView)
        .Then("promise", Say(Carpenter, "たのしいニャ！\nもっと たてるニャ！"))
        .Then("win", Win(MainUI_Button_BuildingMenu));

    /// <summary>
    /// Where nothing stands in front of a house: on the lawn beside the bakery's, in a corner that
    /// leaves room for the next, unless somebody has put things there.
    /// </summary>
    static readonly Vector2Int[] OpenLawn = [new(4, 8), new(12, 8), new(8, 4)];

    static Course ThirdHouse => new Course("third_house")
        .Then("arrive", IslandInView)
        .Then("tell", Stands(FishingHut), Say(Mitarashi, "ぼくの つりごやも\nたててニャ！"))
        .Then("choose a place", Stands(FishingHut), new PriorityEditPosition { Name = "choose a place", Positions = [.. OpenLawn] })
        .Then("open", Stands(FishingHut), Press(MainUI_Button_BuildingMenu))
        .Then("choose", Stands(FishingHut), Choose(BuildingMenu_ScrollView, ChildMarkerName.BuildingMenu_Button, FishingHut))
        .Then("decide", Stands(FishingHut), Press(BuildingMenu_Button_Decide, ArrowDirection.Up))
        .Then("take up", Stands(FishingHut), new WaitForDecoMode { Name = "take up", isLock = true })
        .Then("put", new FollowArrowPlacement { Name = "put", dataList = [new() { State = FollowArrowPlacement.Type.PlacementButton }] })
        .Then("settle", new WaitForMainScene { Name = "settle", EnabelFree = true }).AgainUnless(Stands(FishingHut))
        .Then("unwrap", new WaitForSeconds { Name = "unwrap", seconds = 2.5f })
        .Then("thank", Say(Mitarashi, "やったニャ！\nみんなも おねがいが あるニャ。"))
        .Then("win", Win(MainUI_Button_IslandMission));

    static Course FirstCustomers => new Course("first_customers")
        .Then("arrive", IslandInView)
        .Then("see", new MoveCameraToObjectBase { Name = "see", key = Store_Object, distance = 24, LockMoveControl = true })
        .Then("tell", Say(Kinako, "パンの においで、\nおきゃくさんが きたニャ！"))
        .Then("win", Win(MainUI_Button_Store));

    /// <summary>The loaf that was ordered before the houses grew is for whoever has come by its smell.</summary>
    static Course FirstSale => new Course("first_sale")
        .Then("arrive", IslandInView)
        .Then("look", HasLoaf, FlyTo(Bakery))
        .Then("take", HasLoaf, new SpotlightCollectItemIcon { Name = "take", facilityId = Bakery, withArrow = true })
        .Then("go there", Press(MainUI_Button_Store, delay: 1.5f))
        .Then(
            "serve", new PlayArrowAnimation { Name = "show how", animationType = PlayArrowAnimation.ArrowAnimation.Store },
            new WaitForStoreDeliver { Name = "serve" }).OrLeave()
        .Then("enjoy", new StopArrowAnimation { Name = "put the paw away" }, new WaitForSeconds { Name = "enjoy", seconds = 3 })
        .Then("leave", BackToTheIsland);

    static UniversalConditionParam HasLoaf() => new ItemCondition { Name = "has a loaf", itemId = Loaf, count = 1 };

    static Course ShopOpens => new Course("shop_opens")
        .Then("arrive", IslandInView)
        .Then("come", new UnlockUserLockTool { Name = "come", Feature = GameFeature.ItemShop })
        .Then("see", Approach(NPCID.SHOP_KEEPER_ID))
        .Then("tell", Say(Clerk, NPCID.SHOP_KEEPER_ID, "bow", "おみせ、ひらいたニャ！\nかざりも あるニャよ。"))
        .Then("step back", StepBack)
        .Then("win", Win(MainUI_Button_Shop))
        .Then("win more", Win(MainUI_Button_Deco));

    /// <summary>Nobody says a word: somebody has just done so, and somebody else is about to.</summary>
    static Course FirstPuzzle => new Course("first_puzzle")
        .Then("arrive", IslandInView)
        .Then("win", Win(MainUI_Button_Puzzle));

    static Course AllYours => new Course("all_yours")
        .Then("arrive", IslandInView)
        .Then("tell", Say(Kinako, "パズルも できるニャ！\nここからは、すきに していいニャ！"))
        .Then("win", Win(MainUI_Button_Menu));
}
