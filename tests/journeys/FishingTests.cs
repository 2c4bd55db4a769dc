using System.Numerics;
using Engine.Input;

namespace Journeys.Tests;

/// <summary>Out on the water somebody sits with a ball of bread crumbs, and something bites.</summary>
public sealed class FishingTests
{
    const int Place = 5, Crumbs = 10100201;

    static FishingControl Bridge => FacilityManager.I.CurrentFishingControl!;
    static int Lures => ServerDataManager.I.UserItem.Get(Crumbs)?.Amount ?? 0;
    static int Fish => ServerDataManager.I.LureReward.GetAllByLureId(Crumbs, includeSecret: true)
        .Sum(static fish => ServerDataManager.I.UserItem.Get(fish.Reward.Id)?.Amount ?? 0);

    [Fact]
    public void The_bridge_is_mended_grows_and_brings_a_fish_while_the_player_is_away()
    {
        using var game = PlayedGame.OnIsland("fishing");
        game.GrowUp(7, static tables => PlayedGame.RepairOf(tables, Place).Concat(tables.Fixed.FishingLevel![1].RequiredItems));
        var journey = game.Journey;
        game.Mend(Place, "old-bridge");
        journey.Until(static () => PlayedGame.IsFree && Bridge.Spots[0].Owner.Active, "the bridge is whole");
        game.TakePicture("mended");

        Look(game);
        journey.Until(static () => World.Current.FindAll<UIPlacementAssignAlert>().Any(
            static alert => alert.IsVisible && alert.countText.Text == $"{Bridge.Data!.GetEmptySlotCount()}"), "the free places are told");
        game.TakePicture("free");
        Tap(game, static () => GameUI.I.Stacker is { Peek: UIFishingTop, IsProcessing: false }, "the lures lie ready");
        Assert.True(Engine.World.Current.Find<FishingControl>()!.bgmId > 0, "the bridge has no music");
        journey.Until(static () => !CommonUI.I.Shield.IsFilled && Bridge.Spots[0].IsAssigned, "somebody sits there");
        game.TakePicture("lures");
        journey.Tap("Level/LevelUp");
        journey.Until(
            static () => Screen is { CurrentState: IAssignGradeupableUI.State.FacilityLevelUp } && !CommonUI.I.Shield.IsFilled,
            "the carpenter is there");
        game.HandOver("longer");
        journey.Until(static () => Bridge.Spots[2].Owner.Active
            && Screen is { CurrentState: IAssignGradeupableUI.State.CreateAssign }
            && !CommonUI.I.Shield.IsFilled, "there is room for one more");
        game.TakePicture("third-spot");

        var lures = Lures;
        var card = Engine.World.Current.FindAll<UIProductionPalletItem>().First(static card => card.Owner.Active);
        var from = Hand.CenterOf(card.Owner);
        journey.Play(journey.Hand.Press(from).Wait(2).Move(Bridge.Spots[0].ScreenPos - from, 14).Wait(4));
        game.TakePicture("cast");
        journey.Play(journey.Hand.Lift());
        journey.Until(static () => Bridge.Spots[0] is { IsGrowth: true, Creation: not null }, "the line is out");
        Assert.True(Lures < lures);
        ShowWater(game);
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => PlayedGame.IsFree, "the player is back");
        game.TakePicture("waiting");

        game.ReturnAfter(TimeSpan.FromMinutes(2));
        FirstPlay.AwaitIsland(game, "a-bite");
        journey.Until(static () => Bridge.Spots[0].IsHervest, "something hangs on the line");
        Look(game);
        game.TakePicture("caught");
        Assert.Contains(
            World.Current.FindAll<UICollectItemOnFacilityIcon>(),
            static mark => Vector2.Distance(Hand.CenterOf(mark.Owner), Hand.CenterOf(Bridge.Spots[0].Owner)) < 200);
        Tap(game, static () => Fish > 0 && Bridge.Spots[0].IsWaiting, "the fish is the player's");
        journey.Until(
            static () => GameUI.I.Stacker is { Peek: UICollectionDetailDialog, IsProcessing: false } && !CommonUI.I.Shield.IsFilled,
            "the book tells of a new fish");
        game.TakePicture("fish");
        Assert.Contains(
            ServerDataManager.I.Lure.GetAll(),
            static lure => lure.Name == ((UICollectionDetailDialog)GameUI.I.Stacker.Peek!).infoItem.creationName.Text);
        // The first stars of its page, a reward for them, perhaps the page of another fish.
        while (!IsIslandBack)
        {
            var page = Page;
            journey.Play(journey.Hand.Strike(Key.Escape));
            journey.Until(
                () => IsIslandBack || PlayedGame.IsAtRest && Page is not null && Page != page,
                "the page closes, and perhaps the next one comes");
        }
    }

    /// <summary>Somebody else is brought to the bridge, but gets no lure. Nobody has to remember that.</summary>
    static void ShowWater(PlayedGame game)
    {
        game.Journey.Tap("Side/Workers");
        WorkTests.ChooseAnother(
            game, 1, static () => !Bridge.Spots[1].IsAssigned,
            static () => Screen is not null && PlayedGame.IsAtRest && Bridge.MewkinWorks[1] is not null);
    }

    static bool IsIslandBack => PlayedGame.IsFree && GameUI.I.Top.IsVisible(TransitionAnchor.All);

    static object? Page => CommonUI.I.Stacker.Peek ?? (object?)GameUI.I.Stacker.Peek;
    static UIFishingTop? Screen => GameUI.I.Stacker.GetUppermost<UIFishingTop>();

    static void Tap(PlayedGame game, Func<bool> answered, string what) => game.Tap(Bridge.Spots[0].Transform.Position, answered, what);

    static void Look(PlayedGame game) => game.LookAt(Bridge.Spots[0].Transform.Position + new Vector3(1, 0, 0), 20f, "the bridge");
}
