using System.Numerics;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Server;
using Vorneth;
using Xunit;

namespace Journeys.Tests;

/// <summary>Somebody sits at the bridge with a ball of bread crumbs, and what bites is in the collection ever after.</summary>
public sealed class FishingTests
{
    const int Place = 5, Crumbs = 10100201;

    static FishingControl Bridge => FacilityManager.I.CurrentFishingControl!;
    static int Lures => ServerDataManager.I.UserItem.Get(Crumbs)?.Amount ?? 0;
    static int Fish => ServerDataManager.I.LureReward.GetAllByLureId(Crumbs, includeSecret: true).Sum(static fish => ServerDataManager.I.UserItem.Get(fish.Reward.Id)?.Amount ?? 0);
    static bool IsFree => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled && !CameraManager.I.Control.IsControlStop;

    [Fact]
    public void A_fish_bites_while_the_player_is_away()
    {
        using var game = PlayedGame.OnIsland("fishing");
        game.Restart(() => game.Change(static player =>
        {
            var belongings = new Belongings(player, 101);
            belongings.Learn(400);
            foreach (var item in player.Tables.Places.Single(static place => place.FixedAreaFacilityId == Place).RepairItemAmount)
                belongings.Give(ItemCategory.Item, item.ItemId, item.Amount);
            var repairs = new Repairs(player);
            repairs.Unlock();
            repairs.Repair(player.Repairs.Find(Place)!.UserFixedAreaFacilityId);
        }));
        var journey = game.Journey;
        FirstPlay.AwaitIsland(game, "bridge-mended");
        var lures = Lures;
        Look(game);
        Tap(game, Bridge.Spots[0]);
        journey.Until(static () => GameUI.I.Stacker is { Peek: UIFishingTop, IsProcessing: false } && !CommonUI.I.Shield.IsFilled && Bridge.Spots[0].IsAssigned, "somebody sits there, and the lures lie ready");
        game.TakePicture("lures");
        var card = Engine.World.Current.FindAll<UIProductionPalletItem>().First(static card => card.Owner.Active);
        var from = Hand.CenterOf(card.Owner);
        journey.Play(journey.Hand.Press(from).Wait(2).Move(Bridge.Spots[0].ScreenPos - from, 14).Wait(4));
        game.TakePicture("cast");
        journey.Play(journey.Hand.Lift());
        journey.Until(static () => Bridge.Spots[0] is { IsGrowth: true, Creation: not null }, "the line is out");
        Assert.Equal(lures - 1, Lures);
        journey.Play(journey.Hand.Strike(Key.Escape));
        journey.Until(static () => IsFree, "the player is back");
        game.TakePicture("waiting");

        game.ReturnAfter(TimeSpan.FromMinutes(2));
        FirstPlay.AwaitIsland(game, "a-bite");
        journey.Until(static () => Bridge.Spots[0].IsHervest, "something hangs on the line");
        Look(game);
        game.TakePicture("caught");
        Tap(game, Bridge.Spots[0]);
        journey.Until(static () => Fish == 1 && Bridge.Spots[0].IsWaiting, "the fish is the player's");
        game.TakePicture("fish");
    }

    static void Tap(PlayedGame game, FishingProductionCell spot) => game.Journey.Play(game.Journey.Hand.Tap(spot.ScreenPos));

    static void Look(PlayedGame game)
    {
        var isThere = false;
        game.Journey.Until(static () => IsFree, "nothing else goes on");
        CameraManager.I.Control.MoveLookAtAndDistance(Bridge.Spots[0].Transform.Position + new Vector3(1, 0, 0), 20f, 0.3f, onComplete: () => isThere = true, autoXRotation: true);
        game.Journey.Until(() => isThere && IsFree, "the camera finds the bridge");
    }
}
