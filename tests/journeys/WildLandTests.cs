using System.Numerics;
using Engine;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Server;
using Vorneth.CanvasUIExtension;
using Xunit;

namespace Journeys.Tests;

/// <summary>Somebody clears up: a weed, the rock on the brook, and a chest that nobody knew of.</summary>
public sealed class WildLandTests
{
    const int Bread = 10100002, Rope = 10100028, Board = 10100013;

    static bool IsFree => PlayedGame.IsFree;
    static DecoWasteland? Weed(string asset) => World.Current.FindAll<DecoWasteland>().Find(weed => weed.Owner.Name.Contains(asset, StringComparison.Ordinal));

    [Fact]
    public void A_weed_a_rock_and_a_treasure_make_room_and_pay()
    {
        using var game = PlayedGame.OnIsland("wild");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(player.Tables.Levels.Where(static level => level.Level < 6).Sum(static level => level.NextExp));
            foreach (var item in (int[])[Bread, Rope, Board])
                belongings.Give(ItemCategory.Item, item, 4);
            belongings.Give(ItemCategory.Coin, 0, 500);
            new Wastelands(player).Sow(101);
        }));
        FirstPlay.AwaitIsland(game, "grown-up");
        var journey = game.Journey;
        journey.Until(static () => Weed("120001") is not null && Weed("120005") is not null, "weeds have come up");

        var (weed, coins) = (Weed("120001")!, Coins);
        GameUI.I.Top.OpenItemCollecting(new(ItemCategory.Item, Bread, 1, new(UIItemCollecting.ReturnTransitionParam.TransitionType.Wasteland, weed)));
        journey.Until(static () => IsFree && GameUI.I.Top.ItemCollecting is { TransitionState: UITransitionState.Show }, "the bread for it is there");
        game.TakePicture("gathered");
        journey.Tap("ItemCollecting");
        journey.Until(IsAsked, "the player is led back to the weed");
        Deliver(game, 1, "bread");
        journey.Until(() => weed.IsGone && IsFree, "the weed is out");
        Assert.True(Coins > coins, "the weed paid nothing");

        var chest = Weed("120005")!;
        Tap(game, chest.CachedTransform, "chest", () => chest.IsGone || GameUI.I.Stacker.Peek is not null and not UITalkTop);
        game.TakePicture("treasure");
        journey.Until(() => chest.IsGone && GameUI.I.Stacker.Peek is not null && !GameUI.I.Stacker.IsProcessing && !CommonUI.I.Shield.IsFilled, "the treasure is shown");
        var shown = Clock.UnscaledNow + 1.5f;
        journey.Until(() => Clock.UnscaledNow > shown, "all of it has come");
        game.TakePicture("found");
        journey.Tap("Footer/Close");
        journey.Until(static () => IsFree, "the treasure is the player's");

        var rock = World.Current.Find<Wasteland>()!;
        Tap(game, rock.CachedTransform, "rock", IsAsked);
        Deliver(game, 2, "tools");
        journey.Until(static () => CommonUI.I.Stacker is { Peek: UITreasureBoxRewardDialog, IsProcessing: false }, "it pays");
        journey.Tap("Footer/Close");
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIRemovalUniqueWastelandDialog, IsProcessing: false } && CommonUI.I.Stacker.IsEmpty && !CommonUI.I.Shield.IsFilled, "the brook flows");
        game.TakePicture("brook");
        game.Tap("OpenRiverDialog/Paper/Close", "brook-seen");
        journey.Until(static () => IsFree && World.Current.Find<Wasteland>() is null, "the rock is gone for good");
    }

    static int Coins => ServerDataManager.I.UserArea.GetByAreaId(101)!.Coin;

    static void Deliver(PlayedGame game, int kinds, string picture)
    {
        var journey = game.Journey;
        journey.Until(() => GameUI.I.Stacker is { Peek: UIWasteland, IsProcessing: false } && !CommonUI.I.Shield.IsFilled && World.Current.FindAll<UIDropItemCell>().Count == kinds, "it is asked for what it takes");
        game.TakePicture(picture);
        foreach (var cell in World.Current.FindAll<UIDropItemCell>())
        {
            journey.Play(journey.Hand.Tap(Hand.CenterOf(cell.Owner)));
            var flown = Clock.UnscaledNow + 0.6f;
            journey.Until(() => Clock.UnscaledNow > flown, "it has flown");
        }
    }

    static bool IsAsked() => GameUI.I.Stacker.Peek is UIWasteland;

    static void Tap(PlayedGame game, Transform thing, string picture, Func<bool> answered)
    {
        game.LookAt(thing.Position, 16f, "the place");
        game.TakePicture(picture);
        game.Tap(thing.Position + new Vector3(0, 0.25f, 0), answered, "it is touched");
    }
}
