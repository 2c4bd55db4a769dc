using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>From the first loaf, which bakes at arrival, to the next ones.</summary>
public sealed class BakeryTests
{
    const int Bakery = 1001, Loaf = 10100002;

    static FacilityControl House => FacilityManager.I.GetFacilityByFacilityId(Bakery)!;
    static int Loaves => ServerDataManager.I.UserItem.Get(Loaf)?.Amount ?? 0;

    [Fact]
    public void Loaves_are_baked_collected_and_ordered_and_a_restart_takes_none_away()
    {
        using var game = new PlayedGame("bakery");
        FirstPlay.Play(game);
        GoThere(game);
        // The first loaf has been in the oven since the player arrived.
        Collect(game, 1);

        Order(game, 3);
        game.Journey.Play(game.Journey.Hand.Strike(Key.Escape));
        game.Journey.Until(static () => GameManager.I.IsGameTop, "back on the island");
        AwaitBakers(game, "baking");
        var ordered = House.Data!.Creation.Select(static run => run.UserFacilityCreationId).Order().ToArray();

        game.Restart();
        FirstPlay.AwaitIsland(game, "again");
        Assert.Equal(ordered, House.Data!.Creation.Select(static run => run.UserFacilityCreationId).Order());
        GoThere(game);
        game.Journey.Until(static () => House.ReceivableItemCount == 3, "all loaves are done");
        Collect(game, 4);
        Assert.All(House.MewkinWorks, Assert.Null);
    }

    /// <summary>The player taps what floats above the bakery.</summary>
    internal static void Collect(PlayedGame game, int loavesThen)
    {
        game.Journey.Until(static () => House.CheckCollectMadeItem, "a loaf is done");
        game.TakePicture("done");
        game.Tap(House.GetFullBounds().Center, () => Loaves == loavesThen && !House.CheckCollectMadeItem, "the loaf is the player's");
        game.TakePicture("collected");
    }

    internal static void Order(PlayedGame game, int loaves)
    {
        game.Tap(House.GetFullBounds().Center, static () => GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign }, "the bakery's screen is open");
        game.Journey.Tap("Recipe0");
        for (var i = 0; i < loaves; i++)
            game.Journey.Tap("Make");
        game.Journey.Until(() => House.Data!.Creation.Length == loaves, "the server knows of them");
        game.TakePicture("ordered");
    }

    internal static void GoThere(PlayedGame game) => game.LookAt(House.CachedTransform.Position, 24f, "the bakery");

    static void AwaitBakers(PlayedGame game, string picture)
    {
        game.Journey.Until(static () => House.MewkinWorks.All(static work => work is { Worker.StateWork.IsWorking: true }), "both bakers are at work");
        game.TakePicture(picture);
    }
}
