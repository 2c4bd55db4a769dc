using System.Numerics;
using Engine.Input;
using Server;

namespace Journeys.Tests;

/// <summary>What is mended opens the way to the next ruin, and that becomes a house of the island itself.</summary>
public sealed class MendedHouseTests
{
    const int Bridge = 5, Boat = 9, House = 1021, Spoon = 10100203, Nails = 10100026;

    const int Port = 6, Bottle = 10, GlassWorks = 1131, Rope = 10100028, Mug = 10200008;

    static FacilityControl? Baits => FacilityManager.I.GetFacilityByFacilityId(House);

    [Fact]
    public void The_bridge_opens_the_old_boat_and_the_boat_becomes_a_house_that_works()
    {
        using var game = PlayedGame.OnIsland("bait");
        game.GrowUp(7, static tables =>
        [
            .. PlayedGame.RepairOf(tables, Bridge),
            .. PlayedGame.RepairOf(tables, Boat),
            new ItemAmount { ItemId = Nails, Amount = 3 },
        ]);
        var journey = game.Journey;
        var boat = FacilityManager.I.GetFixedAreaFacilityPlanning(Boat)!;
        game.Tap(
            boat.CachedTransform, "too-early", static () => GameUI.I.FrontUI.IsRented(FrontUIType.HintWindow),
            "it says what it waits for");
        Assert.Null(boat.Mewkin);

        game.Mend(Bridge, "bridge");
        game.Mend(Boat, "boat");
        journey.Until(static () => PlayedGame.IsFree && Baits is not null && GameUI.I.Top.IsVisible(TransitionAnchor.All), "it is a house");
        game.TakePicture("bait-house");

        Open(game);
        journey.Tap("Level/LevelUp");
        journey.Until(static () => GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp }
            && !CommonUI.I.Shield.IsFilled, "it can grow");
        game.HandOver("level-up");
        journey.Until(static () => Baits!.Data!.Level == 2
            && GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign }
            && !CommonUI.I.Shield.IsFilled, "it has grown");
        journey.Tap("Recipe0");
        journey.Tap("Make");
        journey.Until(static () => Baits!.Data!.Creation.Length == 1, "a spoon is ordered");
        game.TakePicture("ordered");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(
            static () => PlayedGame.IsFree && Baits!.MewkinWorks.All(static work => work is { Worker.StateWork.IsWorking: true }),
            "two are at work");

        game.ReturnAfter(TimeSpan.FromMinutes(16));
        FirstPlay.AwaitIsland(game, "spoon-done");
        game.LookAt(Baits!.CachedTransform.Position, 20f, "the house");
        game.TakePicture("spoon");
        game.Tap(
            Baits.GetFullBounds().Center, static () => ServerDataManager.I.UserItem.Get(Spoon) is { Amount: > 0 },
            "the spoon is the player's");
        StaysWhereItIs(game);
    }

    /// <summary>It can be neither moved nor put away, and says so.</summary>
    static void StaysWhereItIs(PlayedGame game)
    {
        var journey = game.Journey;
        game.LookAt(Baits!.CachedTransform.Position, 24f, "the house");
        journey.Tap("Right/Rearrange");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UIMultipleEditModeTop, IsProcessing: false } && !CameraManager.I.Control.IsControlStop,
            "things can be moved");
        var house = Baits.GetFullBounds().Center;
        game.TapBeside(house);
        journey.Until(static () => GameUI.I.FrontUI.IsRented(FrontUIType.HintWindow), "it says that it stays");
        game.TakePicture("stays");
        journey.Tap("Modes/Tab0");
        game.TapBeside(house);
        journey.Play(journey.Hand.Wait(10));
        Assert.True(Baits is { IsSelectStorage: false, Owner.Active: true });
        game.TakePicture("not-stored");
    }

    [Fact]
    public void Whoever_is_busy_elsewhere_sees_the_star_of_a_repair_on_coming_back()
    {
        using var game = PlayedGame.OnIsland("late-star");
        game.GrowUp(7, static tables => PlayedGame.RepairOf(tables, Bridge));
        game.BringMaterials(Bridge, "bridge");
        game.Journey.Until(static () => PlayedGame.IsFree, "the carpenter hammers");
        game.Journey.Tap("Left/Store");
        game.Journey.Until(static () => FacilityManager.I.GetFixedAreaFacilityPlanning(Bridge) is null, "the bridge is whole");
        game.Leave();
        game.Journey.Until(static () => GameManager.I.IsGameTop && GameUI.I.Top.ItemInventory.HasMovingCollectIcon, "the star flies");
        game.TakePicture("star");
    }

    /// <summary>With the first ship somebody comes who knows what to do with a bottle of that size.</summary>
    [Fact]
    public void The_port_of_the_second_island_opens_the_glass_works()
    {
        using var game = PlayedGame.OnIsland("glass");
        game.Restart(() => game.Change(static player => PlayedGame.Settle(player, reached: 3, coins: 1000, Port, Bottle)));
        FirstPlay.AwaitIsland(game, "springs");
        game.Mend(Port, "port");
        game.Journey.Until(static () => FacilityManager.I.GetFixedAreaFacilityPlanning(Bottle) is { Mewkin: not null }
            && PlayedGame.IsAshore && GameUI.I.Top.IsVisible(TransitionAnchor.All), "somebody looks at the bottle");
        game.Mend(Bottle, "bottle");
        game.Journey.Until(static () => PlayedGame.IsFree && FacilityManager.I.GetFacilityByFacilityId(GlassWorks) is not null
            && GameUI.I.Top.IsVisible(TransitionAnchor.All), "it is a house");
        game.TakePicture("glass-works");

        CommonUI.I.OpenItemDetailDialog(new Reward(ItemCategory.Item, Rope, 1));
        game.Journey.Until(
            static () => CommonUI.I.Stacker is { Peek: UIItemDetailDialog { tradeCellRoots: [var first, ..] }, IsProcessing: false }
                && first.Find<UIThumbnailBase>()?.IconImage.Sprite is { } icon && icon == ServerDataManager.I.Item.Get(Mug)!.CachedIcon,
            "what a ship of this island wants for rope");
        game.TakePicture("rope");
        game.Leave();

        // Something asks for the ruin on the other island.
        UIOpen.GoTo(TransitionDestinationType.FixedAreaFacility, $"{Boat}").Forget();
        game.Journey.Until(
            static () => PlayedGame.Here == 101 && PlayedGame.IsAshore
                && Vector3.Distance(
                    CameraManager.I.Control.LookAtPosition,
                    FacilityManager.I.GetFixedAreaFacilities(Boat)[0].CachedTransform.Position) < 5f,
            "the player looks at it");
        game.TakePicture("old-boat");
    }

    [Fact]
    public void Whoever_sails_away_while_the_carpenter_hammers_sees_the_first_ship_later()
    {
        using var game = PlayedGame.OnIsland("missed-ship");
        game.Restart(() => game.Change(static player =>
        {
            PlayedGame.Settle(player, reached: 3, coins: 1000, Port);
            var repairs = new Repairs(player);
            repairs.Unlock();
            repairs.Repair(player.Repairs.Find(Port)!.UserFixedAreaFacilityId);
        }));
        FirstPlay.AwaitIsland(game, "springs");
        GuideTests.Forget(FeatureTutorialType.Shipping);
        if (PlayedGame.Here != 101)
            game.Sail(101);
        UIOpen.OpenMapView();
        game.Journey.Until(
            static () => GameUI.I.MapViewTransition is { IsMapView: true, IsPlayingMapAnimation: false } && PlayedGame.IsAtRest,
            "the map is there");
        game.TapIsland(102);
        game.Journey.Until(static () => World.Current.Find<CameraAdjustDirector>() is { Owner.Active: true }, "the ship comes");
        game.Journey.Until(static () => TutorialManager.I.IsFeatureTutorial, "the mayor has something to say");
        game.TakePicture("first-ship");
        new Pupil(game).Follow(static () => TutorialManager.I.IsReadFeatureTutorial(FeatureTutorialType.Shipping));
        game.Journey.Until(static () => PlayedGame.IsAshore && GameUI.I.Top.IsVisible(TransitionAnchor.All), "the island is the player's");
        game.TakePicture("port-whole");
    }

    static void Open(PlayedGame game)
    {
        game.LookAt(Baits!.CachedTransform.Position, 24f, "the house");
        game.Enter(
            Baits,
            static () => GameUI.I.Stacker is { Peek: UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign }, IsProcessing: false }
                && !CommonUI.I.Shield.IsFilled,
            "its screen is open");
        game.TakePicture("inside");
    }
}
