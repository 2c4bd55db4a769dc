using Authoring.Screens;
using Authoring.Talks;
using Mewkin2.Net;
using Mewkin2.VisualScripting;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Lessons.Teaching;
using static Mewkin2.MarkerName;
using static Mewkin2.TutorialUI;
using Buying = Mewkin2.VisualScripting.FollowArrowBuyItem;

namespace Authoring.Behaviours.Lessons;

/// <summary>A few words when the player first comes to something, and where it helps, the way there.</summary>
sealed class FeatureLessons : IContent
{
    const int Bakery = 1001,
        BunHouse = 1101,
        Field = 1012,
        Barn = 1013,
        Carrots = 101203,
        Eggs = 101301,
        FlowerBed = 101005,
        FirstArea = 101,
        SecondArea = 102,
        ThicketPark = 101004;

    static readonly Vector2Int BelowTheThicket = new(14, 5);

    /// <summary>From above a flower bed on the shelf, where another thing has its price, to the room that the flowers leave.</summary>
    static readonly Vector3 InItsCell = new(0, -140, 0);

    static UniversalConditionParam IsChestGone()
        => When.Not(new IsExistWasteland { Name = "is there", ParkId = ThicketPark, PositionInfo = BelowTheThicket });

    public void Declare(ContentList list)
    {
        Add(FeatureTutorialType.BuildingToShop, static name => new Course(name)
            .Then("tell", Say(Clerk, "たりないものは、\nここから さがせるニャ。")));
        Add(FeatureTutorialType.OpenAreaToken, static name => new Course(name)
            .Then("tell", Say(Clerk, "船の きっぷニャ！\nむこうの しまへ いくのに いるニャ。")));
        Add(FeatureTutorialType.Mission, static name => new Course(name)
            .Then("tell", Say(Mitarashi, "みんなの おねがいニャ。\nかなえると おれいが もらえるニャ！")));
        Add(FeatureTutorialType.PuzzleProblem, static name => new Course(name)
            .Then("arrive", new WaitForPuzzleStart { Name = "arrive" })
            .Then("tell", Say(Clerk, "おだいが できたら、\nいいものが もらえるニャ！"))
            .Then("show", new OpenTutorialDialog
            {
                Name = "show", type = OpenTutorialDialog.Type.Movie, Title = "パズルの あそびかた", EnableFade = true,
                FileName = PuzzleLessonFilm.Name, Description = "おだいの とおりに けすと クリア！\nしっぱいしても、やりなおせるよ。",
            }));
        Add(FeatureTutorialType.PuzzleSkill, static name => new Course(name)
            .Then("show", new OpenTutorialDialog
            {
                Name = "show", type = OpenTutorialDialog.Type.Image, Title = "パズルの あそびかた", EnableFade = true,
                Pages =
                [
                    new() { ImagePath = PuzzleLessonPictures.Group, Description = "つながった おなじ ピースを\n2かい タップして けそう！" },
                    new() { ImagePath = PuzzleLessonPictures.Helpers, Description = "「おたすけ」は、\nこまったときに つかえるよ。" },
                ],
            })
            .Then("try", new SpotlightPuzzlePiece { Name = "try", PiecePosition = new(3, 3), tapCount = 2, withArrow = true }));
        Add(FeatureTutorialType.BuildingFacility, static name => new Course(name)
            .Then("arrive", new WaitFoundMarker { Name = "arrive", key = Wasteland_Button_Back })
            .Then("tell", Say(Carpenter, "まえと おなじニャ。\nざいりょうを、ぽーんニャ！")));
        Add(FeatureTutorialType.FacilityLevelup, static name => new Course(name)
            .Then("arrive", IslandInView)
            .Then("see", Approach(NPCID.DAIKU_ID))
            .Then("tell", Say(Carpenter, NPCID.DAIKU_ID, "wave", "いえも レベルアップできるニャ。\nパンこうぼうを みるニャ！"))
            .Then("step back", StepBack)
            .Then("look", FlyTo(Bakery))
            .Then("visit", new ShowArrowAtBuildingSpace
            {
                Name = "visit",
                settingFacilityType_FacilityId = Bakery,
                Offset = new(AtTheHouse.X, AtTheHouse.Y),
                arrowDirection = ArrowDirection.Up,
                NeedCollectItem = true,
            })
            // A house of the highest level has no such button.
            .Then("see", new WaitFoundMarker { Name = "see", key = Assign_Button_GradeUp }).OrLeave()
            .Then(
                "press", static () => When.Not(new IsFindMarker { Name = "is there", Marker = Assign_Button_GradeUp }),
                Press(Assign_Button_GradeUp)).OrLeave());
        Add(FeatureTutorialType.RepairMission, static name => new Course(name)
            .Then("tell", Say(Mayor, "船を なおせば、\nむこうの しまへ いけるんじゃ。"))
            .Then("dream", new PlayMovie { Name = "dream", FileName = "movie_oceanmap_introduction_springs_bath" })
            .Then("open", new OpenFunction { Name = "open", OpenType = OpenFunction.Type.RepairMission }));

        Add(FeatureTutorialType.Expedition, static name => new Course(name)
            .Then("tell", Say(Clerk, "なかまを おくりだすと、\nおみやげを もって かえってくるニャ！"))
            .Then("open", new OpenFunction { Name = "open", OpenType = OpenFunction.Type.Expedition })
            .Then("send", new FollowArrowExpedition
            {
                Name = "send",
                dataList =
                [
                    new() { State = FollowArrowExpedition.Type.PlaceButton },
                    new() { State = FollowArrowExpedition.Type.DecideButton },
                ],
            }).OrLeave());
        Add(FeatureTutorialType.Lottery, static name => new Course(name)
            .Then("tell", Say(Clerk, "ふくびきチケット 1まいで、\nハンドルを 1かい ぐるりニャ！"))
            .Then("open", new OpenFunction { Name = "open", OpenType = OpenFunction.Type.Lottery })
            .Then("draw", new FollowArrowLottery { Name = "draw", lotteryHandlType = FollowArrowLottery.HandleType.Ticket1 }).OrLeave());
        Add(FeatureTutorialType.LotteryTicket, static name => new Course(name)
            // Whoever has bought them is told at the counter.
            .Then("arrive", IslandInView).OrWhen(new IsFindMarker { Name = "is shopping", Marker = RubyItemShop_ScrollView })
            .Then("tell", Say(Clerk, "ふくびきチケットニャ！\n「メニュー」で ひけるニャ。")));
        Add(FeatureTutorialType.MewkinClothes, static name => new Course(name)
            .Then("tell", Say(Kinako, "ふくは ここニャ。\nにあうのを えらんでニャ！")));
        Add(FeatureTutorialType.AreaFrozen, static name => new Course(name)
            .Then("tell", Say(Mayor, "この さきの しまは、\nまだ くもの なかじゃ。")));
        Add(FeatureTutorialType.FixedFacility, static name => new Course(name)
            .Then("arrive", IslandInView)
            // It may have been opened before the program ended, or none lay there.
            .Then("tell", IsChestGone, Say(Carpenter, "したに なにか あったニャ！"))
            .Then("look", IsChestGone, new MoveCameraToWasteland { Name = "look", PositionInfo = BelowTheThicket, distance = 18 })
            .Then("open", IsChestGone, new ShowArrowAtWasteland
            {
                Name = "open", PositionInfo = BelowTheThicket, Offset = new(0, 110), arrowDirection = ArrowDirection.Up,
            })
            .Then("enjoy", IslandInView)
            .Then("remember", new OpenStoryDialog { Name = "remember", TemplatePathes = UIStoryDialog.PagesOf(FirstArea) })
            .Then("go on", Say(Carpenter, "となりの ひみつきちも、\nなおせば つかえるニャ！")));
        Add(FeatureTutorialType.Fishing, static name => new Course(name)
            .Then("arrive", IslandInView)
            .Then("tell", Say(Mitarashi, "つりさんばしニャ！ タップして、\nつりに いくニャ。")));
        Add(FeatureTutorialType.Shipping, static name => new Course(name)
            .Then("tell", Say(Mayor, "ほっほ、船が きたぞい！\nこの しまの ものと、\nとりかえっこ できるのう。")));
        Add(FeatureTutorialType.EditMode, static name => new Course(name)
            .Then("tell", Say(Carpenter, "タップした ものを うごかせるニャ。\n「しまう」なら、なぞるだけニャ！")));
        Add(FeatureTutorialType.BuyDeco, static name => new Course(name)
            .Then("tell", Say(Clerk, "かざりも あるニャ！\nみんな、あそびに くるニャよ。"))
            .Then("buy", new Buying
            {
                Name = "buy", shopItemId = FlowerBed, itemCategory = ShopItemCategory.Deco,
                dataList =
                [
                    .. Enum.GetValues<Buying.Type>().Where(static step => step != Buying.Type.None)
                        .Select(static step => new Buying.FollowArrowBuyItemData
                        {
                            State = step,
                            OffsetPosition = step == Buying.Type.SelectItem ? InItsCell : default,
                        }),
                ],
            }).OrLeave());
        Add(FeatureTutorialType.Farmland, static name => new Course(name)
            .Then("tell", Say(Kinako, "たねを つまんで、\nはたけを なぞるニャ！"))
            .Then("sow", new FollowArrowFarmland
            {
                Name = "sow", settingFacilityType_FacilityId = Field, recipeId = Carrots, completeCount = 1, noWaitCollect = true,
                dataList = [new() { State = FollowArrowFarmland.Type.BuildingSpace, ArrowDirection = ArrowDirection.Up }],
            }).OrLeave());
        Add(FeatureTutorialType.AnimalFarm, static name => new Course(name)
            .Then("tell", Say(Kinako, "ごはんを つまんで、\nおくちまで はこぶニャ！"))
            .Then("feed", new FollowArrowAnimalFarm
            {
                Name = "feed", settingFacilityType_FacilityId = Barn, recipeId = Eggs, completeCount = 1, noWaitCollect = true,
                dataList =
                [
                    new() { State = FollowArrowAnimalFarm.Type.BuildingSpace, ArrowDirection = ArrowDirection.Up },
                    new() { State = FollowArrowAnimalFarm.Type.PlacementArrowAnim },
                    new() { State = FollowArrowAnimalFarm.Type.PlacementReturn },
                ],
            }).OrLeave());
        list.Add(
            TutorialManager.PathOf(TutorialManager.NameOfArea(FirstArea)),
            static () => new Course(TutorialManager.NameOfArea(FirstArea))
                .Then("arrive", IslandInView)
                .Then("celebrate", new ShowMoveAreaDirector { Name = "celebrate" })
                .Then("tell", Say(Kinako, "おかえりニャ！\nおみやげばなし、ききたいニャ！"), new PlayEffect { Name = "be glad", emotionID = EmotionID.Heart })
                .Then("calm down", new StopEffect { Name = "calm down" }).Make());
        list.Add(
            TutorialManager.PathOf(TutorialManager.NameOfArea(SecondArea)),
            static () => new Course(TutorialManager.NameOfArea(SecondArea))
                .Then("prepare", new Preload { Name = "prepare", TimelineFiles = [CameraFlights.AroundTheIsland] })
                .Then("arrive", IslandInView)
                .Then("look around", new PlayTimeline { Name = "look around", Target = CameraFlights.AroundTheIsland })
                .Then("land", new MoveCameraNormalize { Name = "land" })
                .Then("celebrate", new ShowMoveAreaDirector { Name = "celebrate" })
                .Then("listen", new OpenStoryDialog { Name = "listen", TemplatePathes = UIStoryDialog.PagesOf(SecondArea) })
                // Whoever taps on after the last word would sail away again, as long as the boat is in view.
                .Then("look", FlyTo(BunHouse))
                .Then("tell", Say(Mayor, "ほっほ、ゆげじゃ！\nまずは ひとふろ あびるかの。")).Make());

        void Add(FeatureTutorialType feature, Func<string, Course> make)
        {
            var name = TutorialManager.NameOf(feature);
            list.Add(TutorialManager.PathOf(name), () => make(name).Make());
        }
    }
}
