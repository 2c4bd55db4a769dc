using System.Numerics;
using Engine;
using Mewkin2;
using Mewkin2.VisualScripting;
using static Authoring.Behaviours.Lessons.Teaching;
using static Mewkin2.MarkerName;
using static Mewkin2.TutorialUI;
using Making = Mewkin2.VisualScripting.FollowArrowProductItem;
using Site = Mewkin2.VisualScripting.FollowArrowWasteland;

namespace Authoring.Behaviours.Lessons;

/// <summary>From the first loaf to the third house. Each lesson has one goal, and few words.</summary>
sealed class MainLessons : IContent
{
    const int Bakery = 1001, JamHouse = 1002, JamHouseSite = 2002, FishingHut = 1003, RoundLoaf = 100101;

    public void Declare(ContentList list)
    {
        list.Add("tutorial/setting", static () => new TutorialSetting { Name = "setting", PuzzleFlashCurve = Moves.Through((0, 0), (0.35f, 0.45f), (0.9f, 0)) });
        list.Add("tutorial/first_loaf", static () => FirstLoaf.Make());
        list.Add("tutorial/second_house", static () => SecondHouse.Make());
        list.Add("tutorial/third_house", static () => ThirdHouse.Make());
    }

    static Course FirstLoaf => new Course("first_loaf")
        .Then("arrive", IslandInView)
        .Then("look", FlyTo(Bakery))
        .Then("smell", IsIdle(Bakery), Say(Kinako, "くんくん…\nいい においニャ！"))
        .Then("wait", IsIdle(Bakery), new WaitForProduction { Name = "wait", settingFacilityType_FacilityId = Bakery, type = WaitForProduction.Type.Num, productCount = 1 })
        // While it baked, the player may have opened something, which couldn't be closed any more.
        .Then("come back", IsIdle(Bakery), IslandInView)
        .Then("look again", IsIdle(Bakery), FlyTo(Bakery))
        .Then("take", IsIdle(Bakery), new SpotlightCollectItemIcon { Name = "take", facilityId = Bakery, withArrow = true })
        .Then("taste", HasWork(Bakery), Say(Kinako, "やきたてニャ！\nもう 1こ、おねがいニャ。"))
        .Then("order", HasWork(Bakery), new Making
        {
            Name = "order", settingFacilityType_FacilityId = Bakery, recipeId = RoundLoaf, completeCount = 1, isSkipCollect = true,
            dataList = [Only(Making.Type.BuildingSpace), Only(Making.Type.RecipeSelect), Only(Making.Type.StartProduct)],
        })
        .Then("watch", new WaitForSeconds { Name = "watch", seconds = 3 })
        .Then("leave", BackToTheIsland);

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
            dataList = [new() { State = Site.Type.BuildingSpace, OffsetPosition = AtTheSite, ArrowDirection = ArrowDirection.Up }, new() { State = Site.Type.BuildingUIAnimation }],
        })
        .Then("build", new WaitFoundFacility { Name = "build", settingFacilityType_FacilityId = JamHouse, isWaitDirection = true, isLock = true });

    /// <summary>Where nothing stands in front of a house: on the lawn beside the bakery's, unless somebody has put things there.</summary>
    static readonly Vector2Int[] OpenLawn = [new(6, 8), new(0, 8), new(8, 4)];

    static Course ThirdHouse => new Course("third_house")
        .Then("arrive", IslandInView)
        .Then("tell", Stands(FishingHut), Say(Mitarashi, "ぼくの つり小屋も\nたててニャ！"))
        .Then("choose a place", Stands(FishingHut), new PriorityEditPosition { Name = "choose a place", Positions = [.. OpenLawn] })
        .Then("open", Stands(FishingHut), Press(MainUI_Button_BuildingMenu))
        .Then("choose", Stands(FishingHut), Choose(BuildingMenu_ScrollView, ChildMarkerName.BuildingMenu_Button, FishingHut))
        .Then("decide", Stands(FishingHut), Press(BuildingMenu_Button_Decide))
        .Then("take up", Stands(FishingHut), new WaitForDecoMode { Name = "take up", isLock = true })
        .Then("put", new FollowArrowPlacement { Name = "put", dataList = [new() { State = FollowArrowPlacement.Type.PlacementButton }] })
        .Then("settle", new WaitForMainScene { Name = "settle", EnabelFree = true }).AgainUnless(Stands(FishingHut))
        .Then("unwrap", new WaitForSeconds { Name = "unwrap", seconds = 2.5f })
        .Then("thank", Say(Mitarashi, "やったニャ！ ここから さきは、\n${USER_NAME}の すきに するニャ。"));
}
