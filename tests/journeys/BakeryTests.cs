using Engine.Input;
using Server;
using Vorneth.CanvasUIExtension;

namespace Journeys.Tests;

/// <summary>From the first loaf, which bakes at arrival, to the next ones.</summary>
public sealed class BakeryTests
{
    const int Bakery = 1001, Loaf = 10100002, Nails = 10100026;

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

        game.Restart(() => game.Change(static player =>
        {
            new Belongings(player, 101)
                .Learn(player.Tables.Levels.Where(static level => level.Level < 3).Sum(static level => level.NextExp));
            // The dialog of a new level would come between the two hasty taps.
            player.LevelUps.Clear();
            player.Area(101).NextExp = 100;
            player.Items.Find(Nails)!.Amount = 0;
        }));
        FirstPlay.AwaitIsland(game, "again");
        Assert.Equal(ordered, House.Data!.Creation.Select(static run => run.UserFacilityCreationId).Order());
        GoThere(game);
        game.Journey.Until(static () => House.ReceivableItemCount == 3, "all loaves are done");
        CollectInHaste(game);
        Assert.All(House.MewkinWorks, Assert.Null);
        ComeBackToLevelUp(game);
    }

    /// <summary>The first one is taken by itself; a tap on the house fetches those that would follow in their own time.</summary>
    static void CollectInHaste(PlayedGame game)
    {
        var icon = House.CollectIcon!;
        game.Journey.Until(
            () => icon is { Alpha: 1f }
                && icon.items.Count(
                    static cell => cell is { IsUsing: true, Owner.Active: true, TweenSequencePlayer.PlayingSequnece: null }) == 3,
            "three loaves float over the bakery");
        var house = House.GetFullBounds().Center;
        game.AwaitView(house, "it can be tapped right after");
        game.Journey.Tap(icon.items[0].Owner);
        game.Journey.Until(static () => !House.IsCollecting, "the first one is the player's, and the others still wait");
        // As if the next one were done just now.
        House.UpdateCollectableIcon();
        Assert.True(icon.items[2].IsExistLateCollectRoutine);
        game.Journey.Play(game.Journey.Hand.Tap(PlayedGame.OnScreen(house)));
        game.Journey.Until(() => !icon.items[2].IsExistLateCollectRoutine, "the others follow at once");
        Assert.InRange(icon.items[2].CurrentCollectTimer, 0, icon.secondCollectDelay + icon.secondDelayOffset);
        game.Journey.Until(static () => Loaves == 4 && !House.CheckCollectMadeItem, "all loaves are the player's");
        Assert.True(GameUI.I.Stacker.IsEmpty, "the house was opened");
    }

    /// <summary>A nail is missing for the next level. The shop has it in view already when the player would rather go back.</summary>
    static void ComeBackToLevelUp(PlayedGame game)
    {
        static bool IsAtCarpenter()
            => PlayedGame.IsAtRest && GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp };
        Open(game);
        game.Journey.Tap("Level/LevelUp");
        game.Journey.Until(static () => IsAtCarpenter() && Hand.TryFind("Missing0") is not null, "the carpenter wants a nail");
        game.AwaitStill(Hand.Find("Missing0"));
        game.Journey.Tap("Missing0");
        game.Await<UIItemLackDialog>("where-nails-are");
        game.Journey.Tap("Ways/Shop");
        game.Journey.Until(
            static () => PlayedGame.IsAtRest
                && GameUI.I is { Stacker.Peek: UIShopTop { shopPopup.IsOpen: true }, Top.ItemCollecting.TransitionState: UITransitionState.Show },
            "the shop shows nails");
        game.TakePicture("nails");
        game.Journey.Tap("ItemCollecting");
        game.Journey.Until(IsAtCarpenter, "the player stands where the nail was missing");
        game.TakePicture("level-up");
    }

    /// <summary>The player taps what floats above the bakery.</summary>
    internal static void Collect(PlayedGame game, int loavesThen)
    {
        game.Journey.Until(static () => House.CheckCollectMadeItem, "a loaf is done");
        game.TakePicture("done");
        game.Tap(House.GetFullBounds().Center, () => Loaves == loavesThen && !House.CheckCollectMadeItem, "the loaf is the player's");
        game.TakePicture("collected");
    }

    /// <summary>Whoever closes the window right after the last tap finds all loaves ordered, too.</summary>
    internal static void Order(PlayedGame game, int loaves)
    {
        Open(game);
        // Whoever is in a hurry taps twice.
        game.Journey.Tap("Recipe0");
        game.Journey.Tap("Recipe0");
        for (var i = 0; i < loaves; i++)
            game.Journey.Tap("Make");
        game.TakePicture("ordered");
    }

    static void Open(PlayedGame game)
        => game.Enter(
            House, static () => GameUI.I.Stacker.Peek is UIAssign { CurrentState: IAssignGradeupableUI.State.CreateAssign },
            "the bakery's screen is open");

    internal static void GoThere(PlayedGame game) => game.LookAt(House.CachedTransform.Position, 24f, "the bakery");

    static void AwaitBakers(PlayedGame game, string picture)
    {
        game.Journey.Until(
            static () => House.MewkinWorks.All(static work => work is { Worker.StateWork.IsWorking: true }),
            "both bakers are at work");
        game.TakePicture(picture);
    }
}
