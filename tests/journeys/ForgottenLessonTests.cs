using Mewkin2.Puzzle;
using Server;
using Feature = Mewkin2.FeatureTutorialType;

namespace Journeys.Tests;

/// <summary>The lessons of features and islands are cut off at each of their steps, and the player comes to the same place again.</summary>
public sealed class ForgottenLessonTests : IDisposable
{
    const int Home = 101, Springs = 102, Ferry = 1, Balloon = 3, Field = 1012, Barn = 1013, Wheat = 1, EraseAll = 19;

    readonly PlayedGame game = PlayedGame.OnIsland("forgotten-features");

    static TutorialManager Lessons => TutorialManager.I;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_lesson_comes_to_its_end_all_the_same()
    {
        LearnOnBoard(Feature.PuzzleSkill, Wheat);
        game.Journey.Tap("Around/Buttons/Auto");
        PuzzlePlay.CloseResult(game, "result");
        GoHome();
        LearnOnBoard(Feature.PuzzleProblem, EraseAll);

        // A problem may be somebody's very first board. It loses no move to the lesson.
        var board = PuzzlePlay.Map.Copy();
        GuideTests.Forget(Feature.PuzzleSkill);
        Assert.True(Lessons.IfNeedPlayFeatureTutorial(Feature.PuzzleSkill));
        new Pupil(game).Follow(static () => !Lessons.IsFeatureTutorial);
        Assert.Equal(board, PuzzlePlay.Map);

        game.Restart(() => game.Change(GrowUp));
        FirstPlay.AwaitIsland(game, "grown-up");
        var ways = new Dictionary<Feature, Action>
        {
            [Feature.Mission] = UIOpen.OpenMission,
            [Feature.RepairMission] = UIOpen.OpenObjectiveMission,
            [Feature.EditMode] = UIOpen.OpenMulitipleEditModeTop,
            [Feature.BuyDeco] = UIOpen.OpenShop,
            [Feature.Lottery] = UIOpen.OpenLottery,
            [Feature.Expedition] = static () => FacilityManager.I.CurrentExpeditionControl!.OnTapChara(),
            [Feature.Farmland] = static () => Enter(Field),
            [Feature.AnimalFarm] = static () => Enter(Barn),
            [Feature.BuildingFacility] = static () => UIOpen.OpenBuildView(World.Current.Find<FacilityBuilding>()!),
        };
        // The others come with some news, and are asked for as that would do it.
        foreach (var lesson in Enum.GetValues<Feature>().Except([
            Feature.PuzzleSkill, Feature.PuzzleProblem, Feature.Shipping, Feature.FerryStory, Feature.Area_Base,
        ]))
            Learn((int)lesson, ways.GetValueOrDefault(lesson, () => Lessons.IfNeedPlayFeatureTutorial(lesson)));
        Learn(TutorialManager.KeyOfArea(Home), static () => Lessons.IfNeedPlayAreaTutorial(Home));
        game.Sail(Springs);
        Learn(TutorialManager.KeyOfArea(Springs), static () => Lessons.IfNeedPlayAreaTutorial(Springs));
        Learn((int)Feature.Shipping, static () => Lessons.IfNeedPlayFeatureTutorial(Feature.Shipping));
    }

    void Learn(int lesson, Action goThere)
    {
        GuideTests.Forget(lesson);
        Begin();
        Follow(new Pupil(game) { Forgets = true, ComesBack = Begin }, lesson);
        GoHome();

        void Begin()
        {
            game.Journey.Until(static () => PlayedGame.IsFree, "the island is the player's");
            goThere();
            game.Journey.Until(() => Lessons.CurrentFeatureType == lesson, $"lesson {lesson} begins");
        }
    }

    void LearnOnBoard(Feature lesson, int ticket)
    {
        GuideTests.Forget(lesson);
        PuzzlePlay.Visit(game);
        PuzzlePlay.Open(game, ticket);
        Follow(
            new Pupil(game) { Forgets = true, Stays = true, ComesBack = () => Assert.True(Lessons.IfNeedPlayFeatureTutorial(lesson)) },
            (int)lesson);
    }

    void Follow(Pupil pupil, int lesson)
    {
        pupil.Follow(() => Lessons.IsReadFeatureTutorial(lesson));
        Assert.True(pupil.StepCount > 1, $"lesson {lesson} was never cut off");
        Assert.True(Lessons is { Holds.IsEmpty: true, DisableButtons: [], HideMarkers: [] }, $"lesson {lesson} keeps something");
    }

    void GoHome()
    {
        game.Journey.Until(static () => PlayedGame.IsAtRest, "nothing is on its way");
        var leaving = GameManager.I.ForceBackToGameTop();
        game.Journey.Until(() => leaving.IsCompleted && PlayedGame.IsFree, "the island is back");
    }

    static void Enter(int farm) => GameManager.I.StartFacilityView(FacilityManager.I.GetFacilityByFacilityId(farm)!);

    /// <summary>
    /// Field and barn stand, the balloon flies, a chest lies where the thicket
    /// was, and the player has been to the second island.
    /// </summary>
    internal static void GrowUp(Player player)
    {
        var (belongings, repairs) = (new Belongings(player, Home), new Repairs(player));
        belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 12).Sum(static level => level.NextExp));
        belongings.Give(ItemCategory.Coin, 0, 5000);
        repairs.Unlock();
        foreach (var place in (int[])[Ferry, Balloon])
        {
            foreach (var item in PlayedGame.RepairOf(player.Tables, place))
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
            repairs.Repair(player.Repairs.Find(place)!.UserFixedAreaFacilityId);
        }
        var wild = new Wastelands(player);
        player.Diary.Buried.Clear();
        wild.Bury(Home);
        foreach (var rubble in player.Tables.Rubble.Where(static rubble => rubble.AreaId == Home))
        {
            foreach (var item in rubble.RequiredItemAmounts!)
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
            wild.Dismantle(Home, rubble.PositionInfo);
        }
        foreach (var farm in (int[])[Field, Barn])
            new Construction(player)
                .Build(farm, Home, player.Tables.Parks.SelectMany(static park => Enumerable.Range(0, park.Columns * park.Rows)
                    .Select(cell => new PositionInfo { PosX = cell % park.Columns, PosY = cell / park.Columns, ParkId = park.ParkId }))
                    .First(place => new Places(player).HasRoom(Home, place, player.Tables.Facility(farm).ObjectSize)));
        player.Area(Springs).Visited = true;
        player.LevelUps.Clear();
    }
}
