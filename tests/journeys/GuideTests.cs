using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>Whoever has just got a first field, barn or decoration is led to the end by what shines and by what the paw shows.</summary>
public sealed class GuideTests
{
    const int Field = 1012, Barn = 1013, FlowerBed = 101005, Yarn = 10100023;

    [Fact]
    public void The_first_field_is_sown_as_the_paw_shows_it()
    {
        using var game = PlayedGame.OnIsland("first-field");
        GrowUp(game, 4, FeatureTutorialType.Farmland);
        Build(game, Field);
        var field = (GridManager)FacilityManager.I.GetFacilityByFacilityId(Field)!;
        Visit(game, field);
        new Pupil(game).Follow(static () => TutorialManager.I.IsAwaitingPlayer && PlayedGame.IsAtRest);
        game.Leave();
        game.Journey.Until(static () => PlayedGame.IsFree && !TutorialManager.I.IsFeatureTutorial, "whoever has had enough leaves");
        Forget(FeatureTutorialType.Farmland);
        Visit(game, field);
        AssertLearned(game, FeatureTutorialType.Farmland);
        game.Journey.Until(
            () => field.ProductionCells.Any(static cell => cell is { IsGrowth: true, Creation: not null }), "something grows");
        game.TakePicture("grows");
    }

    [Fact]
    public void The_first_barn_is_fed_as_the_paw_shows_it()
    {
        using var game = PlayedGame.OnIsland("first-barn");
        GrowUp(game, 8, FeatureTutorialType.AnimalFarm);
        Build(game, Barn);
        var barn = (AnimalFarm)FacilityManager.I.GetFacilityByFacilityId(Barn)!;
        Visit(game, barn);
        AssertLearned(game, FeatureTutorialType.AnimalFarm);
        game.Journey.Until(() => barn.Animals.Any(static animal => animal is { IsGrowth: true, Creation: not null }), "somebody eats");
        game.TakePicture("eats");

        // The house that makes nothing but yarn is still to come.
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is the player's");
        CommonUI.I.OpenItemDetailDialog(new Reward(ItemCategory.Item, Yarn, 1));
        game.Journey.Until(static () => CommonUI.I.Stacker is { Peek: UIItemDetailDialog, IsProcessing: false }, "where yarn comes from");
        game.TakePicture("yarn");
        game.Journey.Tap("Facility/Go");
        game.Await<UIAssign_Grid>("way-to-yarn");
    }

    [Fact]
    public void The_first_decoration_is_bought_and_put_up()
    {
        using var game = PlayedGame.OnIsland("first-decoration");
        GrowUp(game, 6, FeatureTutorialType.BuyDeco);
        var before = Count();
        game.Journey.Tap("Left/Shop");
        game.Journey.Until(static () => TutorialManager.I.IsFeatureTutorial, "the clerk has something to say");
        AssertLearned(game, FeatureTutorialType.BuyDeco);
        game.TakePicture("stands");
        Assert.Equal(before + 1, Count());

        static int Count() => FieldManager.I.CurrentArea!.GetDecoAll().Count(
            static deco => deco is { Id: FlowerBed, PositionInfo.UserAreaPositionId: not null });
    }

    /// <summary>The player has come so far, and only this is still new.</summary>
    static void GrowUp(PlayedGame game, int level, FeatureTutorialType lesson)
    {
        game.GrowUp(level, static _ => []);
        Forget(lesson);
        game.Journey.Until(static () => PlayedGame.IsFree, "the island is the player's");
    }

    internal static void Forget(FeatureTutorialType lesson) => Forget((int)lesson);

    internal static void Forget(int lesson)
    {
        int[] all = [.. Enum.GetValues<FeatureTutorialType>().Cast<int>(), TutorialManager.KeyOfArea(101), TutorialManager.KeyOfArea(102)];
        Preferences.SetText(TutorialManager.Key_FeatureTutorialReads, string.Join(',', all.Except([lesson])));
        Preferences.Flush();
        TutorialManager.I.InitFeatureTutorial();
    }

    /// <summary>From the menu to the lawn.</summary>
    internal static void Build(PlayedGame game, int house)
    {
        var (journey, lessons) = (game.Journey, TutorialManager.I);
        Press(MarkerName.MainUI_Button_BuildingMenu);
        journey.Until(
            () => PlayedGame.IsAtRest && lessons.GetMarker(MarkerName.BuildingMenu_ScrollView) is ScrollViewMarker,
            "the menu is open");
        var list = ((ScrollViewMarker)lessons.GetMarker(MarkerName.BuildingMenu_ScrollView)!).ScrollView!;
        var houses = list.Owner.FindInParents<ISearchableScrollView<int>>()!;
        journey.Until(() => houses.IsInitialized, "the houses are there");
        list.ScrollTo(houses.GetIndex(house), 0.05f);
        journey.Until(
            () => !list.IsAutoScrolling && houses.GetElement(house).GetMarker(ChildMarkerName.BuildingMenu_Button) is not null,
            "it is in sight");
        game.TakePicture("menu");
        journey.Tap(houses.GetElement(house).GetMarker(ChildMarkerName.BuildingMenu_Button)!.Owner);
        Press(MarkerName.BuildingMenu_Button_Decide);
        journey.Until(static () => GameUI.I.editButtons.HasTargettingObj && PlayedGame.IsAtRest, "it wants a place");
        game.TakePicture("in-hand");
        Press(MarkerName.EditObject_Put);
        journey.Until(
            () => FacilityManager.I.GetFacilityByFacilityId(house) is { Data.UserFacilityId: not "" } && PlayedGame.IsAtRest,
            "it stands");
        // There may be more of them.
        if (GameUI.I.editButtons.HasTargettingObj)
            journey.Tap("EditButtons/Ring/Buttons/Cancel");
        journey.Until(static () => PlayedGame.IsFree, "the island is the player's again");
        game.TakePicture("stands");

        void Press(MarkerName button)
        {
            journey.Until(
                () => PlayedGame.IsAtRest && lessons.GetMarker(button) is ButtonMarker { Owner.Active: true, Button.Interactable: true },
                $"{button} is there");
            journey.Play(journey.Hand.Tap(lessons.GetMarker(button)!.Owner).Wait(15));
        }
    }

    static void Visit(PlayedGame game, FacilityProductionControl farm)
    {
        game.Journey.Until(() => farm.ProductionCells.Count > 0, "the animals have moved in");
        game.LookAt(farm.ProductionCells[0].Transform.Position, 22f, "the farm");
        game.Tap(farm.ProductionCells[0].Transform.Position, static () => TutorialManager.I.IsFeatureTutorial, "somebody explains it");
    }

    static void AssertLearned(PlayedGame game, FeatureTutorialType lesson)
    {
        new Pupil(game).Follow(static () => !TutorialManager.I.IsFeatureTutorial);
        Assert.True(TutorialManager.I.IsReadFeatureTutorial(lesson));
        game.Journey.Until(static () => PlayedGame.IsAtRest, "nothing is left of the lesson");
    }
}
