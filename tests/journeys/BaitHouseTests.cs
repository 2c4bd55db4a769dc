using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>Fish bite again, so somebody has a use for the old boat on the beach.</summary>
public sealed class BaitHouseTests
{
    const int Bridge = 5, Boat = 9, House = 1021, Spoon = 10100203, Nails = 10100026;

    static FacilityControl? Baits => FacilityManager.I.GetFacilityByFacilityId(House);

    [Fact]
    public void The_bridge_opens_the_old_boat_and_the_boat_becomes_a_house_that_works()
    {
        using var game = PlayedGame.OnIsland("bait");
        game.GrowUp(7, static tables => [.. PlayedGame.RepairOf(tables, Bridge), .. PlayedGame.RepairOf(tables, Boat), new ItemAmount { ItemId = Nails, Amount = 3 }]);
        var journey = game.Journey;
        var boat = FacilityManager.I.GetFixedAreaFacilityPlanning(Boat)!;
        game.Tap(boat.CachedTransform, "too-early", static () => GameUI.I.FrontUI.IsRented(FrontUIType.HintWindow), "it says what it waits for");
        Assert.Null(boat.Mewkin);

        game.Mend(Bridge, "bridge");
        game.Mend(Boat, "boat");
        journey.Until(static () => PlayedGame.IsFree && Baits is not null && GameUI.I.Top.IsVisible(TransitionAnchor.All), "it is a house");
        game.TakePicture("bait-house");

        Open(game);
        journey.Tap("Level/LevelUp");
        journey.Until(static () => GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp } && !CommonUI.I.Shield.IsFilled, "it can grow");
        game.HandOver("level-up");
        journey.Until(static () => Baits!.Data!.Level == 2 && GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign } && !CommonUI.I.Shield.IsFilled, "it has grown");
        journey.Tap("Recipe0");
        journey.Tap("Make");
        journey.Until(static () => Baits!.Data!.Creation.Length == 1, "a spoon is ordered");
        game.TakePicture("ordered");
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => PlayedGame.IsFree && Baits!.MewkinWorks.All(static work => work is { Worker.StateWork.IsWorking: true }), "two are at work");

        game.ReturnAfter(TimeSpan.FromMinutes(16));
        FirstPlay.AwaitIsland(game, "spoon-done");
        game.LookAt(Baits!.CachedTransform.Position, 20f, "the house");
        game.TakePicture("spoon");
        game.Tap(Baits.GetFullBounds().Center, static () => ServerDataManager.I.UserItem.Get(Spoon) is { Amount: > 0 }, "the spoon is the player's");
    }

    static void Open(PlayedGame game)
    {
        game.LookAt(Baits!.CachedTransform.Position, 24f, "the house");
        game.Tap(Baits.GetFullBounds().Center, static () => GameUI.I.Stacker is { Peek: UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign }, IsProcessing: false } && !CommonUI.I.Shield.IsFilled, "its screen is open");
        game.TakePicture("inside");
    }
}
