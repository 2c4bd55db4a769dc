using Authoring.Screens;
using Mewkin2;
using Mewkin2.VisualScripting;
using static Authoring.Behaviours.Lessons.Teaching;
using static Mewkin2.MarkerName;
using static Mewkin2.TutorialUI;

namespace Authoring.Behaviours.Lessons;

/// <summary>A few words when the player first comes to something, and where it helps, the way there.</summary>
sealed class FeatureLessons : IContent
{
    const int Bakery = 1001, SecondArea = 102;

    public void Declare(ContentList list)
    {
        Add(FeatureTutorialType.BuildingToShop, static name => new Course(name)
            .Then("tell", Say(Clerk, "たりないものは、\nここから さがせるニャ。")));
        Add(FeatureTutorialType.OpenAreaToken, static name => new Course(name)
            .Then("tell", Say(Clerk, "船の きっぷニャ！\nむこうの しまへ いくのに いるニャ。")));
        Add(FeatureTutorialType.Mission, static name => new Course(name)
            .Then("tell", Say(Mitarashi, "みんなの おねがいニャ。\nかなえると おれいが もらえるニャ！")));
        Add(FeatureTutorialType.PuzzleProblem, static name => new Course(name)
            .Then("tell", Say(Clerk, "すこしの てかずで とけたら、\nいいものが もらえるニャ！")));
        Add(FeatureTutorialType.PuzzleSkill, static name => new Course(name)
            .Then("show", new OpenTutorialDialog
            {
                Name = "show", type = OpenTutorialDialog.Type.Image, Title = "パズルの あそびかた", EnableFade = true,
                Pages =
                [
                    new() { ImagePath = PuzzleLessonPictures.Group, Description = "つながった おなじ ピースを\n2かい タップして けそう！" },
                    new() { ImagePath = PuzzleLessonPictures.Large, Description = "大きい ピースは、\nなんこぶんにも なるよ。" },
                ],
            }));
        Add(FeatureTutorialType.BuildingFacility, static name => new Course(name)
            .Then("arrive", new WaitFoundMarker { Name = "arrive", key = Wasteland_Button_Back })
            .Then("tell", Say(Carpenter, "まえと おなじニャ。\nざいりょうを、ぽーんニャ！")));
        Add(FeatureTutorialType.FacilityLevelup, static name => new Course(name)
            .Then("arrive", IslandInView)
            .Then("tell", Say(Carpenter, "いえも レベルアップできるニャ。\nパン工房を みるニャ！"))
            .Then("look", FlyTo(Bakery))
            .Then("visit", new ShowArrowAtBuildingSpace { Name = "visit", settingFacilityType_FacilityId = Bakery, Offset = new(AtTheHouse.X, AtTheHouse.Y), arrowDirection = ArrowDirection.Up, NeedCollectItem = true })
            // A house of the highest level has no such button.
            .Then("see", new WaitFoundMarker { Name = "see", key = Assign_Button_GradeUp }).OrLeave()
            .Then("press", static () => When.Not(new IsFindMarker { Name = "is there", Marker = Assign_Button_GradeUp }), Press(Assign_Button_GradeUp)));
        Add(FeatureTutorialType.RepairMission, static name => new Course(name)
            .Then("tell", Say(Mayor, "船を なおせば、\nむこうの しまへ いけるんじゃ。"))
            .Then("open", new OpenFunction { Name = "open", OpenType = OpenFunction.Type.RepairMission }));

        Add(FeatureTutorialType.Expedition, static name => new Course(name)
            .Then("tell", Say(Clerk, "なかまを おくりだすと、\nおみやげを もって かえるニャ！"))
            .Then("open", new OpenFunction { Name = "open", OpenType = OpenFunction.Type.Expedition }));
        Add(FeatureTutorialType.Lottery, static name => new Course(name)
            .Then("tell", Say(Clerk, "くじびきけん 1まいで、\nハンドルを 1かい ぐるりニャ！"))
            .Then("open", new OpenFunction { Name = "open", OpenType = OpenFunction.Type.Lottery })
            .Then("draw", new FollowArrowLottery { Name = "draw", lotteryHandlType = FollowArrowLottery.HandleType.Ticket1 }).OrLeave());
        Add(FeatureTutorialType.LotteryTicket, static name => new Course(name)
            .Then("arrive", IslandInView)
            .Then("tell", Say(Clerk, "くじびきけんニャ！\n「メニュー」で ひけるニャ。")));
        Add(FeatureTutorialType.MewkinClothes, static name => new Course(name)
            .Then("tell", Say(Kinako, "ふくは ここニャ。\nにあうのを えらんでニャ！")));
        Add(FeatureTutorialType.AreaFrozen, static name => new Course(name)
            .Then("tell", Say(Mayor, "この さきの しまは、\nまだ くもの なかじゃ。")));
        Add(FeatureTutorialType.FixedFacility, static name => new Course(name)
            .Then("arrive", IslandInView)
            .Then("tell", Say(Carpenter, "したに なにか あったニャ！\nなおせば つかえるニャ。")));
        Add(FeatureTutorialType.Fishing, static name => new Course(name)
            .Then("arrive", IslandInView)
            .Then("tell", Say(Mitarashi, "つりばしニャ！ タップして、\nつりに いくニャ。")));
        Add(FeatureTutorialType.Shipping, static name => new Course(name)
            .Then("tell", Say(Mayor, "ほっほ、船が きたぞい！\nこの しまの ものと、\nとりかえっこ できるのう。")));
        Add(FeatureTutorialType.EditMode, static name => new Course(name)
            .Then("tell", Say(Carpenter, "タップした ものを うごかせるニャ。\n「しまう」なら、なぞるだけニャ！")));
        Add(FeatureTutorialType.BuyDeco, static name => new Course(name)
            .Then("tell", Say(Clerk, "かざりも あるニャ！\nみんな、あそびに くるニャよ。")));
        list.Add(TutorialManager.PathOf(TutorialManager.NameOfArea(SecondArea)), static () => new Course(TutorialManager.NameOfArea(SecondArea))
            .Then("arrive", IslandInView)
            .Then("celebrate", new ShowMoveAreaDirector { Name = "celebrate" })
            .Then("tell", Say(Mayor, "ほっほ、ゆげじゃ！\nまずは ひとふろ あびるかの。")).Make());

        void Add(FeatureTutorialType feature, Func<string, Course> make)
        {
            var name = TutorialManager.NameOf(feature);
            list.Add(TutorialManager.PathOf(name), () => make(name).Make());
        }
    }
}
